/** A phone keeps the caret where it is when a text is written anew. */
export const keepCaret = (_typed: string) => {};
