// What a key does in a text that is cleaned and formatted while somebody types.

/** Whether a single sign has come, wherever in the text. */
export const hasOneMore = (text: string, before: string) =>
  text.length === before.length + 1 &&
  [...text].some((_, place) => text.slice(0, place) + text.slice(place + 1) === before);

const getLetters = (text: string) => text.replace(/[^\p{L}\p{N}]/gu, '');
const dropLastLetter = (text: string) => text.replace(/[\p{L}\p{N}][^\p{L}\p{N}]*$/u, '');

/** The place behind so many letters and digits. */
function findPlace(text: string, letters: number) {
  let place = 0;
  while (getLetters(text.slice(0, place)).length < letters && place < text.length) place += 1;
  return place;
}

type Typed = {
  text: string;
  caret: number;
  /** What stood there before the key. */
  before: string;
  clean: (text: string) => string;
};

/** The text that is left, and where its caret belongs. */
export function readEntry({ text, caret, before, clean }: Typed) {
  let head = text.slice(0, caret);
  const tail = text.slice(caret);
  const rest = getLetters(tail);
  let kept = clean(text);
  const shorten = () => {
    head = dropLastLetter(head);
    kept = clean(head + tail);
  };
  const hasRest = () => getLetters(kept).endsWith(rest);

  // Backspace took a sign that the format puts back: the digit in front of it was meant.
  if (kept === before && hasOneMore(before, text)) shorten();
  // A key too many pushes nothing out at the end. A pasted number takes the place of all that stood there.
  const isPasted = text.length > before.length + 1 && kept === clean(head);
  while (!isPasted && !hasRest() && getLetters(head)) shorten();

  const letters = getLetters(kept).length;
  return { text: kept, caret: findPlace(kept, hasRest() ? letters - rest.length : letters) };
}
