/** What the set of icons lacks, drawn in its manner and on its 32 units. */

const across = (id: string, edge: string, middle: string) =>
  `<linearGradient id="${id}"><stop stop-color="${edge}"/><stop offset="0.35" stop-color="${middle}"/><stop offset="1" stop-color="${edge}"/></linearGradient>`;

/**
 * An `rx` of half the width rounds the ends. Call this last in a drawing: SVG paints in order, and
 * the gloss must lie over body and label.
 */
const shine = (x: number, y: number, height: number) =>
  `<rect x="${x}" y="${y}" width="1.6" height="${height}" rx="0.8" fill="#fff" opacity="0.45"/>`;

/**
 * The rim's pieces span 3 to 7.5 and 25.5 to 29.5, and the body 7 to 26, so they overlap by half a
 * unit and leave no gap.
 */
function can(edge: string, middle: string, label: string) {
  // Two icons can stand in one SVG, where ids must differ, so this one is made of the kind and the
  // edge colour: `#b8791a` gives `canb8791a`. Cans with the same edge but another middle would
  // clash, so each needs its own edge colour.
  const id = `can${edge.slice(1)}`;
  return `<defs>${across(id, edge, middle)}${across(`${id}rim`, '#8f9aa8', '#eef2f6')}</defs>
    <path fill="url(#${id}rim)" d="M11 3h10l2.5 4.5h-15zM8.5 25.5h15L21 29.5H11z"/>
    <path fill="url(#${id})" d="M8.5 7h15v19h-15z"/>
    <path fill="${label}" d="M8.5 19.5l15-8v5.5l-15 8z"/>
    <ellipse cx="16" cy="3.3" rx="5" ry="1" fill="#c3ccd6"/>
    ${shine(11, 8.5, 15)}`;
}

/**
 * The cap reaches down to 5.6 and so covers the neck's upper end at 5. The white stripe has to
 * follow the label, or the label would hide it.
 */
function bottle(edge: string, middle: string, label: string) {
  const id = `bottle${edge.slice(1)}`;
  return `<defs>${across(id, edge, middle)}</defs>
    <path fill="url(#${id})" d="M13.5 5h5v4c0 2 4 3 4 7v11.5a2.5 2.5 0 0 1-2.5 2.5h-8a2.5 2.5 0 0 1-2.5-2.5V16c0-4 4-5 4-7z"/>
    <rect x="13" y="2" width="6" height="3.6" rx="1" fill="${label}"/>
    <path fill="${label}" d="M9.5 17h13v7h-13z"/>
    <path fill="#fff" opacity="0.75" d="M9.5 19.5h13v2h-13z"/>
    ${shine(11.5, 13, 15)}`;
}

/** Of foil, sealed above and below. */
function bag(edge: string, middle: string, label: string) {
  // The prefix keeps a bag apart from a can or a bottle with the same edge colour.
  const id = `bag${edge.slice(1)}`;
  return `<defs>${across(id, edge, middle)}</defs>
    <path fill="url(#${id})" d="M7 5h18c-.8 3-.6 5 0 8 .6 4 .6 8-.1 12-.2 1.4-.1 1.7.1 2H7c.2-.3.3-.6.1-2-.7-4-.7-8-.1-12 .6-3 .8-5 0-8z"/>
    <path fill="${edge}" d="M6.5 2.5h19V6h-19zM6.5 26.5h19V30h-19z"/>
    <ellipse cx="16" cy="15" rx="6.5" ry="5" fill="${label}"/>
    <path fill="#f3c25b" d="M11.5 21.5c2-2 6-2.5 9-.5-1 3-6.5 3.8-9 .5z"/>
    ${shine(9.5, 8, 15)}`;
}

/**
 * Painted from the foot up, later shapes hiding parts of earlier ones: the yolk spans 15.1 to
 * 19.7, but the top half ends at 16.8, so just the yolk's lower part shows.
 */
const EGG_MUFFIN = `<defs>
    <linearGradient id="muffinTop" y2="1" x2="0"><stop stop-color="#f3bd76"/><stop offset="1" stop-color="#d98b45"/></linearGradient>
    <linearGradient id="muffinFoot" y2="1" x2="0"><stop stop-color="#f5cf95"/><stop offset="1" stop-color="#cf8442"/></linearGradient>
    <radialGradient id="muffinYolk" cy="0.3"><stop stop-color="#ffd75e"/><stop offset="1" stop-color="#fb9f1c"/></radialGradient>
  </defs>
  <path fill="url(#muffinFoot)" d="M5 22h22v2.5a4 4 0 0 1-4 4H9a4 4 0 0 1-4-4z"/>
  <path fill="#ffc531" d="M4 19.5h24l-5 2.5-3 3.5-3.5-3.5H5z"/>
  <path fill="#fff" d="M5.5 15.5h21c2.5 0 3 4 .5 4.5-2 .5-3 1.5-5 1s-3-.5-5 .2-4 .3-6-.4-3.5.2-5.5-.3c-2.5-.5-2.5-5 0-5z"/>
  <ellipse cx="19" cy="17.4" rx="4.5" ry="2.3" fill="url(#muffinYolk)"/>
  <path fill="url(#muffinTop)" d="M4.5 15.5C4.5 8.5 9 5 16 5s11.5 3.5 11.5 10.5c0 .8-.6 1.3-1.3 1.3H5.8c-.7 0-1.3-.5-1.3-1.3z"/>
  <path fill="#fff" opacity="0.35" d="M8 11.5C9.5 8.5 12 7.2 15 7c.8 0 .9 1 .1 1.2-2.6.6-4.3 1.8-5.6 4-.5.8-1.9.2-1.5-.7z"/>`;

/**
 * The first path is much like the cheese's outline, set 1.6 units lower, so that its darker colour
 * shows as the slice's thickness. The crust comes last, to cover the cheese's wide end.
 */
const CHEESE_PIZZA = `<defs>
    <radialGradient id="pizzaCheese" cx="0.8" cy="0.4" r="0.9"><stop stop-color="#ffe96b"/><stop offset="1" stop-color="#ffbd3d"/></radialGradient>
    <linearGradient id="pizzaCrust" x2="0.4" y2="1"><stop stop-color="#ffcf92"/><stop offset="1" stop-color="#d98f55"/></linearGradient>
  </defs>
  <path fill="#e0914b" d="M23.5 29.6L7.5 20.6 6 17 27 6l1 1v20c0 2.3-2.5 3.8-4.5 2.6z"/>
  <path fill="url(#pizzaCheese)" d="M23.5 28L7.5 19 6 16 25 4.5l3 3V25.5c0 2.3-2.5 3.7-4.5 2.5z"/>
  <path fill="#fff3b0" opacity="0.8" d="M20 12.5c1.5-.8 4-.5 4 1s-2.5 2-4 1.5-1.3-1.8 0-2.5zM15.5 18c1.2-.5 2.8 0 2.6 1.2s-2.2 1.3-3.1.7-.6-1.5.5-1.9zM22.5 20.5c1-.4 2.4.2 2.2 1.3s-1.9 1-2.6.5-.6-1.4.4-1.8z"/>
  <path fill="url(#pizzaCrust)" d="M28 8C19.4 8.4 11.9 13.3 8 20.4l-3.4-1.9c-1.4-.8-1.9-2.7-.9-4C10.4 5.4 20 2.7 24.9 1.9 26.6 1.6 28 2.9 28 4.6z"/>`;

/**
 * Keys are icon names as the table of pictures gives them, and are looked up here before the set,
 * so a key that the set also has replaces its icon. These drawings skip the alignment of filters,
 * so a filter added here must have whole units itself.
 */
export const ownDrawings = {
  'egg-muffin': EGG_MUFFIN,
  'cheese-pizza': CHEESE_PIZZA,
  'blue-bag': bag('#2f6fa8', '#7db7e3', '#fff'),
  'green-bag': bag('#3f8a4b', '#8fce8f', '#fff7d6'),
  'orange-bag': bag('#cf6a1c', '#ffb05c', '#fff'),
  'red-bag': bag('#a92c32', '#e8736f', '#fff3e0'),
  'beer-can': can('#b8791a', '#f2c14e', '#fff4d6'),
  'coffee-can': can('#4b2e20', '#8a5a3c', '#f0dcc0'),
  'energy-can': can('#20305f', '#4a68b8', '#ffd23f'),
  'seltzer-can': can('#7fb2c4', '#d8f0f7', '#f7dd6b'),
  'ale-bottle': bottle('#b98a2a', '#efcf7a', '#2f7a4d'),
  'cola-bottle': bottle('#34170f', '#7a3b26', '#c62f3b'),
  'juice-bottle': bottle('#e88a1a', '#ffc457', '#3f8f4f'),
  'milk-bottle': bottle('#6f4630', '#a97753', '#f4ead9'),
  'tea-bottle': bottle('#a65a1d', '#e0a057', '#f0b48a'),
  'water-bottle': bottle('#7fc0e0', '#dff3fb', '#2f7fc1'),
} as const;
