/** In a browser each `import()` is a script of its own, which takes its time to come. */
export const arriveInParts = true;

/** The script didn't come, which says nothing of the code in it. */
export const wasCutOff = (error: unknown) => error instanceof Error && error.name === 'AsyncRequireError';
