/** A phone has the whole app in one bundle, and a module costs nothing before it is used. */
export const arriveInParts = false;
export const wasCutOff = (_error: unknown) => false;
