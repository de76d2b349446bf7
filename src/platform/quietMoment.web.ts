/** However busy the page is, nobody waits longer for what comes in a quiet moment. */
const LONGEST_MS = 1000;

/** The next moment in which the page has nothing to draw and nobody to answer. */
export const quietMoment = () =>
  new Promise<void>(resolve => {
    // Safari doesn't tell.
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout: LONGEST_MS });
  });
