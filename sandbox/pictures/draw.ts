import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Resvg } from '@resvg/resvg-js';
import { grounds, pictures } from './table';

/** Ten pixels a unit. */
const WIDTH = 480;

let drawings: Map<string, string> | undefined;

/** The renderer ends the whole process over a filter whose region begins or ends within a pixel, so each gets whole units. */
const alignFilters = (body: string) =>
  body.replace(/<filter [^>]*>/g, filter =>
    filter
      .replace(/ (x|y)="([^"]*)"/g, (_, name, value) => ` ${name}="${Math.floor(value) - 1}"`)
      .replace(/ (width|height)="([^"]*)"/g, (_, name, value) => ` ${name}="${Math.ceil(value) + 2}"`),
  );

/** The set holds thousands of icons in some hundred megabytes, so it is read once and only ours are kept. */
function readDrawings() {
  const file = createRequire(import.meta.url).resolve('@iconify-json/fluent-emoji/icons.json');
  const { icons }: { icons: Record<string, { body: string }> } = JSON.parse(readFileSync(file, 'utf8'));
  return new Map(
    Object.values(pictures).map(({ icon }) => {
      const drawing = icons[icon];
      if (!drawing) throw new Error(`The set has no icon "${icon}"`);
      return [icon, alignFilters(drawing.body)];
    }),
  );
}

/** A picture as PNG; nothing for a name that isn't in the table. */
export function drawPicture(name: string) {
  const picture = Object.hasOwn(pictures, name) && pictures[name];
  if (!picture) return;
  drawings ??= readDrawings();
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 48 48">
    <radialGradient id="light" cy="0.4"><stop stop-color="#fff" stop-opacity="0.7"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
    <rect width="48" height="48" fill="${grounds[picture.ground]}"/>
    <rect width="48" height="48" fill="url(#light)"/>
    <g transform="translate(8 8)">${drawings.get(picture.icon)}</g>
  </svg>`;
  return new Resvg(svg, { fitTo: { mode: 'width', value: WIDTH } }).render().asPng();
}
