const isInUse = (field: unknown): field is HTMLInputElement =>
  field instanceof HTMLInputElement && field === document.activeElement;

type Change = { target: unknown; nativeEvent: { text: string; inputType?: string } };

/** Where the caret stands in what has just been typed. Autofill also writes into fields that aren't in use. */
export const findCaret = ({ target, nativeEvent }: Change) =>
  (isInUse(target) ? target.selectionStart : null) ?? nativeEvent.text.length;

/** A computer's Delete key takes what stands behind the caret. */
export const isDeletedBehind = ({ nativeEvent }: Change) => nativeEvent.inputType === 'deleteContentForward';

/** A browser puts the caret behind a text that is written anew. By the next microtask it stands there. */
export const putCaret = (field: unknown, place: number) =>
  queueMicrotask(() => isInUse(field) && field.setSelectionRange(place, place));

/** An iPhone's browser zooms in on a field with a smaller font, so the digits stand one upon the other instead. */
export const narrowText = { fontSize: 16, letterSpacing: -9 };
