/** Keeps the last answer, since screens ask the same again on every draw. */
export function remembered<Parts extends readonly unknown[], Answer>(work: (...parts: Parts) => Answer) {
  let last: { parts: Parts; answer: Answer } | undefined;

  return (...parts: Parts): Answer => {
    const isSame = last?.parts.length === parts.length && parts.every((part, index) => part === last?.parts[index]);
    if (!last || !isSame) last = { parts, answer: work(...parts) };
    return last.answer;
  };
}
