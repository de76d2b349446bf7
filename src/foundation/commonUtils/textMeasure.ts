/** Lines of a text that is wrapped word by word; `ratio` is the font size over the mean width of a character. */
export function getExpectedNumberOfLinesInText(
  text: string | null | undefined,
  fontSize: number,
  ratio: number,
  width: number,
): number {
  if (text === null || text === undefined) return 0;
  const capacity = Math.floor(width / (fontSize / ratio));
  let lines = 1;
  let length = 0;
  for (const word of text.split(' ')) {
    if (length > 0 && length + word.length + 1 > capacity) {
      lines += 1;
      length = 0;
    }
    length += (length > 0 ? 1 : 0) + word.length;
  }
  return lines;
}
