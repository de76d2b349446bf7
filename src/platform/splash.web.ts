// The page itself is red, as a splash screen would be.
export function keepSplash() {}

export function hideSplash() {
  document.body.style.background = 'white';
}
