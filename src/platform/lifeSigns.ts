// Whatever arrives shows that the phone has a network.
let count = 0;

export function noteLifeSign() {
  count += 1;
}

/** Tells whether anything has arrived since now. */
export function watchLifeSigns() {
  const before = count;
  return () => count > before;
}
