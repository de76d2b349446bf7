import { Asset } from 'expo-asset';
import type { FontFile } from './fonts';

/** The browser fetches a font when a text first asks for it, and redraws that text; so nothing waits. */
export async function loadFonts(files: readonly FontFile[]): Promise<void> {
  for (const { fontFamily = '', fontWeight = 'normal', fontStyle = 'normal', file } of files) {
    const source = `url(${JSON.stringify(Asset.fromModule(file).uri)})`;
    document.fonts.add(new FontFace(fontFamily, source, { weight: String(fontWeight), style: fontStyle }));
  }
}
