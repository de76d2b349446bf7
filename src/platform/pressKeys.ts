/** Lets keys press whatever can be pressed, as a phone does by itself. */
export const pressWithKeys = () => {};
