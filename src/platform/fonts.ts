import { loadAsync } from 'expo-font';
import type { TextStyle } from 'react-native';

/** A font file and the text style that asks for it. */
export type FontFile = Pick<TextStyle, 'fontFamily' | 'fontWeight' | 'fontStyle'> & { file: string | number };

/**
 * Text drawn before its font is there keeps the system's, so the first text waits for this. An iOS build brings the whole
 * family along, where this could give it one face only.
 */
export async function loadFonts(files: readonly FontFile[]): Promise<void> {
  await Promise.all(files.map(({ fontFamily, file }) => fontFamily && loadAsync(fontFamily, file)));
}
