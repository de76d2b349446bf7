/** A browser lays out whatever it is asked about. */
export function onceLaidOut(tell: () => void) {
  tell();
  return () => {};
}
