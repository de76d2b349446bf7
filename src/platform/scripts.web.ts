/** In a browser each `import()` is a script of its own, which takes its time to come. */
export const arriveInParts = true;
