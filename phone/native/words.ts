/*
 * Measures text without a screen, from the advance widths in the Asap font files. The faces are
 * parsed once, while the module loads. `readWords` turns nested texts into one flat list of
 * measured words, and `breakLines` fills lines with them, so the layout can try several widths
 * without measuring the letters again.
 */
import { readFileSync } from 'node:fs';
import { type Font, parse } from 'opentype.js';
import { StyleSheet, type TextStyle } from 'react-native';
import { font, Styles, Weights } from '../../src/foundation/fonts';

/** Android has a name for each face, iOS tells them apart by weight and slant. */
const nameOf = ({ fontFamily, fontWeight, fontStyle }: TextStyle) => [fontFamily, fontWeight, fontStyle].join();

const faces = new Map<string, Font>();
// Faces are filed under what `font` gives on this platform, so a text finds its own only if its
// style has the same family, weight and slant.
for (const [name, weight] of Object.entries(Weights)) {
  for (const slant of Object.values(Styles)) {
    const face = `${weight}${name}${slant === Styles.Italic ? '_Italic' : ''}`;
    const file = readFileSync(require.resolve(`@expo-google-fonts/asap/${face}/Asap_${face}.ttf`));
    faces.set(nameOf(font(weight, slant)), parse(new Uint8Array(file).buffer));
  }
}

type Word = { width: number; withBlank: number; height: number; endsLine: boolean };

function split(text: string, style: TextStyle): Word[] {
  const { fontSize = 14, letterSpacing = 0, lineHeight = fontSize * 1.2, textTransform } = style;
  // Any other style is measured with the face of a plain `font()`.
  const face = faces.get(nameOf(style)) ?? faces.get(nameOf(font()));
  const widthOf = (part: string) => (face?.getAdvanceWidth(part, fontSize) ?? 0) + part.length * letterSpacing;
  const shown = textTransform === 'uppercase' ? text.toUpperCase() : text;
  const blank = widthOf(' ');
  // Splits behind a blank, a line break or a hyphen, which stays with the word before it: "Pick-up
  // now" gives "Pick-", "up " and "now".
  return shown.split(/(?<=[ \n-])/).map(word => {
    const letters = word.trimEnd();
    const width = widthOf(letters);
    const withBlank = width + blank * (word.length - letters.length);
    return { width, withBlank, height: lineHeight, endsLine: word.endsWith('\n') };
  });
}

type Text = { props: { style?: TextStyle; placeholder?: string }; children: (Text | string)[] | null };

/** Of a text, or of a field's hint. */
export function readWords({ props, children }: Text, above: TextStyle = {}): Word[] {
  const style = { ...above, ...StyleSheet.flatten(props.style) };
  // A field has null for children, so its hint is measured instead.
  const parts = children ?? [props.placeholder ?? ''];
  return parts.flatMap(part => (typeof part === 'string' ? split(part, style) : readWords(part, style)));
}

/** The size of words whose lines are this wide at most. */
export function breakLines(words: Word[], room = Number.POSITIVE_INFINITY, mostLines = Number.POSITIVE_INFINITY) {
  let [lines, x, width] = [1, 0, 0];
  for (const word of words) {
    if (x > 0 && x + word.width > room) [lines, x] = [lines + 1, 0];
    width = Math.max(width, x + word.width);
    x += word.withBlank;
    if (word.endsLine) [lines, x] = [lines + 1, 0];
  }
  // Each line counts as high as the tallest word of the whole text; `mostLines` limits the height,
  // not the width.
  const height = Math.max(...words.map(word => word.height));
  return { width: Math.ceil(width), height: Math.min(lines, mostLines) * height };
}
