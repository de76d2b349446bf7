const countDigits = (text: string) => text.replace(/\D/g, '').length;

/** The place behind so many digits. */
function findPlace(text: string, digits: number) {
  let place = 0;
  while (countDigits(text.slice(0, place)) < digits && place < text.length) place += 1;
  return place;
}

/**
 * A browser puts the caret behind a text that is written anew. Whoever mends a digit in the middle of a formatted number
 * would go on typing at its end.
 */
export function keepCaret(typed: string) {
  const field = document.activeElement;
  if (!(field instanceof HTMLInputElement) || field.selectionStart === null) return;
  if (field.selectionStart >= typed.length) return;
  const digits = countDigits(typed.slice(0, field.selectionStart));
  // By then the text stands there anew, and the next key hasn't come yet.
  queueMicrotask(() => {
    const place = findPlace(field.value, digits);
    field.setSelectionRange(place, place);
  });
}

/** An iPhone's browser zooms in on a field with a smaller font, so the digits stand one upon the other instead. */
export const narrowText = { fontSize: 16, letterSpacing: -9 };
