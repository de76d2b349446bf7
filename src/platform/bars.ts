let height = 0;

/** The root of the app tells it, as soon as the phone has measured itself. */
export function noteBars({ top, bottom }: { top: number; bottom: number }) {
  height = top + bottom;
}

/** How much of the window lies beneath the phone's own bars. A browser keeps its own out of the page. */
export const getBarsHeight = () => height;
