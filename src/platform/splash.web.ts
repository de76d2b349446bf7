// A browser has no splash screen: the page itself is red until the app draws.
export function keepSplash() {}
export function hideSplash() {}
