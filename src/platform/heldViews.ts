// An iPhone removes the native views of a hidden page, and makes new ones later. A web page would start afresh, so its view is
// held.
import { createContext, useContext, useEffect } from 'react';

/** How a view tells the page around it. */
export const HoldContext = createContext<(isHeld: boolean) => void>(() => {});

let count = 0;

export const areViewsHeld = () => count > 0;

/** Holds the views of the page that this is drawn on. */
export function useHeldViews(isHeld: boolean) {
  const tellPage = useContext(HoldContext);
  useEffect(() => {
    if (!isHeld) return;
    count += 1;
    tellPage(true);
    return () => {
      count -= 1;
      tellPage(false);
    };
  }, [isHeld, tellPage]);
}
