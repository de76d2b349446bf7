// An iPhone removes the native views of a hidden page, and makes new ones later. A web page would start afresh, so its view is
// held.
let count = 0;

export const areViewsHeld = () => count > 0;

/** Holds all views until the returned function is called. */
export function holdViews() {
  count += 1;
  return () => {
    count -= 1;
  };
}
