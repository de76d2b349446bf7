export const defineTask = () => {};
