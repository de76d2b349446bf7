/** A phone keeps the caret where it is when a text is written anew. */
export const keepCaret = (_typed: string) => {};

/** For a field whose text is read elsewhere: it takes hardly any room, so that every finger puts the caret behind it. */
export const narrowText = { fontSize: 1 };
