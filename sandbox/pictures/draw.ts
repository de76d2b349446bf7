import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';
import type { Poster } from '../world/ads';
import { ownDrawings } from './own';
import { type Ground, grounds, pictures } from './table';

const { resolve } = createRequire(import.meta.url);
const fonts = ['400Regular', '700Bold'].map(font => resolve(`@expo-google-fonts/asap/${font}/Asap_${font}.ttf`));

let drawings: Map<string, string> | undefined;

/** The renderer ends the whole process over a filter whose region begins or ends within a pixel, so each gets whole units. */
const alignFilters = (body: string) =>
  body.replace(/<filter [^>]*>/g, filter =>
    filter
      .replace(/ (x|y)="([^"]*)"/g, (_, name, value) => ` ${name}="${Math.floor(value) - 1}"`)
      .replace(/ (width|height)="([^"]*)"/g, (_, name, value) => ` ${name}="${Math.ceil(value) + 2}"`),
  );

/**
 * The set holds thousands of icons in some hundred megabytes, which take a second to parse. They are in the order of their
 * names, so ours are found in one quick walk.
 */
function readDrawings() {
  const set = readFileSync(resolve('@iconify-json/fluent-emoji/icons.json'));
  const own = new Map<string, string>(Object.entries(ownDrawings));
  const icons = [...pictures.values()].map(({ icon }) => icon).sort();
  let end = 0;
  return new Map(
    icons.map(icon => {
      const drawing = own.get(icon);
      if (drawing) return [icon, drawing];

      const entry = set.indexOf(`"${icon}": {`, end);
      if (entry < 0) throw new Error(`The set has no icon "${icon}"`);
      const start = set.indexOf('"body": ', entry) + '"body": '.length;
      end = set.indexOf('\n', start);
      return [icon, alignFilters(JSON.parse(set.toString('utf8', start, end).replace(/,$/, '')))];
    }),
  );
}

/** An icon is 32 units wide. `scale` is whole for the same reason as the regions of its filters. */
function place(icon: string, scale: number, x: number, y: number) {
  drawings ??= readDrawings();
  return `<g transform="translate(${x} ${y}) scale(${scale})">${drawings.get(icon)}</g>`;
}

const render = (width: number, height: number, content: string) =>
  new Resvg(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-family="Asap" fill="#2b2b2b">
    ${content}
  </svg>`,
    { font: { fontFiles: fonts, loadSystemFonts: false, defaultFontFamily: 'Asap' } },
  )
    .render()
    .asPng();

const draw = (width: number, height: number, ground: Ground, content: string) =>
  render(
    width,
    height,
    `<radialGradient id="light" cy="0.4"><stop stop-color="#fff" stop-opacity="0.7"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
    <rect width="${width}" height="${height}" fill="${grounds[ground]}"/>
    <rect width="${width}" height="${height}" fill="url(#light)"/>
    ${content}`,
  );

/** A picture as PNG; nothing for a name that isn't in the table. */
export function drawPicture(name: string) {
  const picture = pictures.get(name);
  return picture && draw(480, 480, picture.ground, place(picture.icon, 10, 80, 80));
}

/** A partner's mark, which stands on another picture. */
export function drawMark(name: string) {
  const picture = pictures.get(name);
  return picture && render(160, 160, place(picture.icon, 5, 0, 0));
}

const isGround = (name: string): name is Ground => Object.hasOwn(grounds, name);

/**
 * Food, alone or with what makes it special beside it: "mint.sandwich.bacon". All places for it are wide, and the upper
 * edge stays free for a badge.
 */
export function drawDish(name: string) {
  const [ground = '', ...names] = name.split('.');
  const [lead, companion] = names.map(one => pictures.get(one)?.icon);
  if (!isGround(ground) || !lead || names.length > 2 || (names.length === 2 && !companion)) return;
  const icons = companion ? place(lead, 8, 136, 80) + place(companion, 5, 360, 176) : place(lead, 8, 176, 80);
  return draw(608, 384, ground, icons);
}

/** Sizes are those of the app's places, doubled or tripled. */
const POSTERS = {
  card: { width: 622, height: 406, x: 40, y: 92, fontSize: 60, iconsX: 244, iconsY: 160 },
  banner: { width: 1125, height: 282, x: 56, y: 132, fontSize: 76, iconsX: 736, iconsY: 29 },
};

export function drawPoster({ shape, ground, drawing, headline, text }: Poster) {
  const { width, height, x, y, fontSize, iconsX, iconsY } = POSTERS[shape];
  const [lead, companion] = [drawing].flat().map(name => pictures.get(name)?.icon);
  return draw(
    width,
    height,
    ground,
    `<text x="${x}" y="${y}" font-size="${fontSize}" font-weight="700">${headline}</text>
    <text x="${x}" y="${y + fontSize * 0.8}" font-size="${fontSize / 2}">${text}</text>
    ${lead ? place(lead, 7, iconsX + 110, iconsY) : ''}${companion ? place(companion, 4, iconsX, iconsY + 96) : ''}`,
  );
}
