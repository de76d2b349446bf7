// An iPhone takes the views of a hidden page away and makes new ones later. Most can be made anew; a web page would start afresh.
let count = 0;

export const areViewsHeld = () => count > 0;

/** Until the function that it answers is called. */
export function holdViews() {
  count += 1;
  return () => {
    count -= 1;
  };
}
