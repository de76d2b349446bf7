/** On a phone the rest of the app is in the same bundle: nothing comes that a tap would have to wait for. */
export const quietMoment = () => Promise.resolve();
