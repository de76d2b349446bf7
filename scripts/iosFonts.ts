import { mkdir, readFile, writeFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { withDangerousMod } from 'expo/config-plugins';

const FAMILY = 'Ruvo Asap';
const FOLDER = 'ios/Fonts';
const FACES = ['400Regular', '500Medium', '600SemiBold', '700Bold'].flatMap(face => [face, `${face}_Italic`]);
const { resolve } = createRequire(import.meta.url);

/** Name ids of a font's family: the plain one, and the one that holds more than four faces together. */
const FAMILY_IDS = [1, 16];

const textFor = (platform: number) =>
  platform === 1 ? Buffer.from(FAMILY, 'latin1') : Buffer.from(FAMILY, 'utf16le').swap16();

/** The table of names with another family in it. */
function renameTable(table: Buffer) {
  const count = table.readUInt16BE(2);
  const textStart = table.readUInt16BE(4);
  const added: Buffer[] = [];
  let end = table.length - textStart;
  const renamed = Buffer.from(table);
  for (let record = 6; record < 6 + 12 * count; record += 12) {
    if (!FAMILY_IDS.includes(table.readUInt16BE(record + 6))) continue;
    const text = textFor(table.readUInt16BE(record));
    renamed.writeUInt16BE(text.length, record + 8);
    renamed.writeUInt16BE(end, record + 10);
    added.push(text);
    end += text.length;
  }
  return Buffer.concat([renamed, ...added]);
}

const checksum = (table: Buffer) => {
  let sum = 0;
  const padded = Buffer.concat([table, Buffer.alloc(-table.length & 3)]);
  for (let offset = 0; offset < padded.length; offset += 4) sum = (sum + padded.readUInt32BE(offset)) >>> 0;
  return sum;
};

/** iOS asks a font file itself for its family, so the family's name must stand in the file. */
export function renameFamily(font: Buffer) {
  const tables = font.readUInt16BE(4);
  const entry = Array.from({ length: tables }, (_, index) => 12 + 16 * index).find(
    offset => font.toString('latin1', offset, offset + 4) === 'name',
  );
  if (entry === undefined) throw new Error('The font has no names');
  const start = font.readUInt32BE(entry + 8);
  const table = renameTable(font.subarray(start, start + font.readUInt32BE(entry + 12)));
  const padding = Buffer.alloc(-font.length & 3);
  const renamed = Buffer.from(font);
  renamed.writeUInt32BE(checksum(table), entry + 4);
  renamed.writeUInt32BE(font.length + padding.length, entry + 8);
  renamed.writeUInt32BE(table.length, entry + 12);
  return Buffer.concat([renamed, padding, table]);
}

const fileOf = (face: string) => `${FOLDER}/Ruvo-Asap-${face}.ttf`;

/** What the fonts' own plugin puts into the iOS project; `withIosFonts` writes them there first. */
export const iosFonts = FACES.map(fileOf);

export const withIosFonts = (config: ExpoConfig) =>
  withDangerousMod(config, [
    'ios',
    async project => {
      await mkdir(join(project.modRequest.projectRoot, FOLDER), { recursive: true });
      for (const face of FACES) {
        const font = await readFile(resolve(`@expo-google-fonts/asap/${face}/Asap_${face}.ttf`));
        await writeFile(join(project.modRequest.projectRoot, fileOf(face)), renameFamily(font));
      }
      return project;
    },
  ]);
