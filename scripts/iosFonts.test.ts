import { mkdtempSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Resvg } from '@resvg/resvg-js';
import { expect, it } from 'vitest';
import { renameFamily } from './iosFonts';

const { resolve } = createRequire(import.meta.url);
const regular = resolve('@expo-google-fonts/asap/400Regular/Asap_400Regular.ttf');
const bold = resolve('@expo-google-fonts/asap/700Bold/Asap_700Bold.ttf');

function widthIn(family: string, ...fontFiles: string[]) {
  const text = `<text y="50" font-family="${family}">Ruvo</text>`;
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="200" height="100">${text}</svg>`;
  return new Resvg(svg, { font: { fontFiles, loadSystemFonts: false } }).getBBox()?.width;
}

it('gives a font the family name that the app asks for, and leaves its letters', () => {
  const renamed = join(mkdtempSync(join(tmpdir(), 'ruvo-font-')), 'renamed.ttf');
  writeFileSync(renamed, renameFamily(readFileSync(bold)));
  expect(widthIn('Ruvo Asap', regular, renamed)).toBe(widthIn('Asap', bold));
  expect(widthIn('Asap', regular, renamed)).toBe(widthIn('Asap', regular));
  expect(widthIn('Asap', regular)).not.toBe(widthIn('Asap', bold));
});
