// What a key does in a text that is cleaned and formatted while somebody types.

/** Whether a single sign has come, wherever in the text. */
export const hasOneMore = (text: string, before: string) =>
  text.length === before.length + 1 &&
  [...text].some((_, place) => text.slice(0, place) + text.slice(place + 1) === before);

const getLetters = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '');

/** The place behind so many letters and digits. */
function findPlace(text: string, letters: number) {
  let place = 0;
  while (getLetters(text.slice(0, place)).length < letters && place < text.length) place += 1;
  return place;
}

type Entry = { text: string; caret: number };

/**
 * A phone's keyboard runs ahead of what is drawn: a key that went into the text as it was typed last goes into what is shown
 * for it.
 */
export function catchUp({ text, caret }: Entry, typed: string, shown: Entry): Entry {
  const isBackspace = hasOneMore(typed, text);
  const isShown = text === shown.text || hasOneMore(text, shown.text) || hasOneMore(shown.text, text);
  if (isShown || !(isBackspace || hasOneMore(text, typed))) return { text, caret };
  const head = shown.text.slice(0, shown.caret);
  const changed = isBackspace ? head.slice(0, -1) : head + text.charAt(caret - 1);
  return { text: changed + shown.text.slice(shown.caret), caret: changed.length };
}

type Typed = Entry & {
  /** What stood there before the key. */
  before: string;
  clean: (text: string) => string;
  /** Whether a sign that is gone stood in front of the caret. */
  isBackspace: boolean;
};

/** The text that is left, and where its caret belongs. */
export function readEntry({ text, caret, before, clean, isBackspace }: Typed) {
  let head = text.slice(0, caret);
  const tail = text.slice(caret);
  const rest = getLetters(tail);
  let kept = clean(text);
  const hasRest = () => getLetters(kept).endsWith(rest);

  // Backspace took a sign that the format puts back: the digit in front of it was meant.
  const isSignGone = isBackspace && kept === before && before.startsWith(head) && hasOneMore(before, text);
  // A key too many pushes nothing out at the end. A pasted number takes the place of all that stood there.
  const isPasted = text.length > before.length + 1 && kept === clean(head);
  while (head && (isSignGone ? kept === before : !isPasted && !hasRest())) {
    head = head.slice(0, -1);
    kept = clean(head + tail);
  }

  if (tail === '') return { text: kept, caret: kept.length };
  const letters = getLetters(kept).length;
  return { text: kept, caret: findPlace(kept, hasRest() ? letters - rest.length : letters) };
}
