import type { TextInput, TextInputChangeEvent } from 'react-native';

/** Both phones tell it, though the framework's types don't know. */
type Caret = { selection?: { end: number } };

/** Where the caret stands in what has just been typed. Autofill writes without one, which looks as if the start had been deleted. */
export function findCaret({ nativeEvent }: TextInputChangeEvent, before: string) {
  const { text, selection }: typeof nativeEvent & Caret = nativeEvent;
  return selection && (selection.end > 0 || before.endsWith(text)) ? selection.end : text.length;
}

/** A phone's keyboard has no key for that. */
export const isDeletedBehind = (_event: TextInputChangeEvent) => false;

/**
 * For a text that is written anew, once it stands there. Of itself an iPhone keeps the caret's distance from the end, and an
 * Android moves it in proportion.
 */
export const putCaret = (field: TextInput | null, place: number) => field?.setSelection(place, place);

/** For a field whose text is read elsewhere: it takes hardly any room, so that every finger puts the caret behind it. */
export const narrowText = { fontSize: 1 };
