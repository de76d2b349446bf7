const fieldInUse = () => (document.activeElement instanceof HTMLInputElement ? document.activeElement : undefined);

/** Where the caret stands in what has just been typed. Autofill writes without one. */
export const findCaret = ({ nativeEvent }: { nativeEvent: { text: string } }) =>
  fieldInUse()?.selectionStart ?? nativeEvent.text.length;

/** A browser puts the caret behind a text that is written anew. By the next microtask it stands there. */
export const putCaret = (_field: unknown, place: number) =>
  queueMicrotask(() => fieldInUse()?.setSelectionRange(place, place));

/** An iPhone's browser zooms in on a field with a smaller font, so the digits stand one upon the other instead. */
export const narrowText = { fontSize: 16, letterSpacing: -9 };
