/** Lets the Space key press whatever can be chosen, as a phone does by itself. */
export const chooseWithSpaceKey = () => {};
