/*
 * Decides which names fit on the map at a given scale and writes them over the ground. The names
 * are listed once, the most important first; an arrangement then looks for places for them and
 * turns down those that overlap a place already taken. Arrangements are made for rounded scales
 * and kept, so a frame at a known step only shifts finished labels to the camera and writes those
 * in sight. Points stay in map degrees, with y growing upwards, until they are drawn.
 */
import { type Camera, type Point, type Size, toPoint } from './camera';
import type { Geography, Line } from './geography';
import { metersAPixel } from './ground';

/** The app's typeface, which has a family for each weight on one phone and one for all on the other. */
const FAMILY = '"Ruvo-Asap-Medium", "Ruvo Asap", system-ui, sans-serif';

/**
 * Loaded by the painter before anything is drawn, because the widths measured here are kept with
 * the arrangement and wouldn't be measured again if the font came later.
 */
export const TYPEFACE = `500 11px ${FAMILY}`;

/** Shown while a pixel is between so many metres. */
type Style = { font: string; color: string; from?: number; until: number; isBadge?: boolean };

/**
 * Both limits are in metres a pixel, so a town's name goes away when the map is close: 3.5 metres
 * a pixel is a scale of about 24,800 pixels a degree.
 */
const STYLES = {
  town: { font: `500 17px ${FAMILY}`, color: '#434843', from: 3.5, until: 500 },
  highway: { font: `500 11px ${FAMILY}`, color: '#7A5A12', until: 60, isBadge: true },
  lake: { font: `italic 500 12px ${FAMILY}`, color: '#3B7A97', until: 22 },
  river: { font: `italic 500 11px ${FAMILY}`, color: '#3B7A97', until: 20 },
  park: { font: `500 11px ${FAMILY}`, color: '#47763E', until: 5 },
  avenue: { font: `500 11px ${FAMILY}`, color: '#626762', until: 12 },
  street: { font: `500 10.5px ${FAMILY}`, color: '#757A75', until: 4.2 },
  lane: { font: `500 10.5px ${FAMILY}`, color: '#757A75', until: 6 },
} satisfies Record<string, Style>;

type Kind = keyof typeof STYLES;

/** A name and where it could stand: at a point, or along a line. */
type Name = { text: string; kind: Kind; line: readonly Point[] };
type Label = { text: string; style: Style; width: number; at: Point; angle: number };
type Box = { left: number; right: number; top: number; bottom: number };

const HEIGHT = 14;
const ROOM = 10;
const ROOM_AROUND_BADGE = 70;
/** A long road is named again and again. */
const REPEAT = 380;

function middleOf(area: readonly Point[]): Point {
  const xs = area.map(({ x }) => x);
  const ys = area.map(({ y }) => y);
  return { x: (Math.min(...xs) + Math.max(...xs)) / 2, y: (Math.min(...ys) + Math.max(...ys)) / 2 };
}

/** The most important first: they choose their places before the others. */
function listNames({ towns, roads, rivers, lakes, parks }: Geography): Name[] {
  // A line of one point marks a name that stands level at that point.
  const atMiddle =
    (kind: Kind) =>
    ({ name, area }: { name: string; area: Line }) => ({
      text: name,
      kind,
      line: [middleOf(area.map(toPoint))],
    });
  const named = roads.filter(({ name }) => name !== '');
  const alongRoads = (kind: 'highway' | 'avenue' | 'lane' | 'street') =>
    named.filter(road => road.kind === kind).map(({ name, line }) => ({ text: name, kind, line: line.map(toPoint) }));
  return [
    ...towns.map(({ name, center }) => ({ text: name, kind: 'town' as const, line: [toPoint(center)] })),
    ...alongRoads('highway'),
    ...lakes.map(atMiddle('lake')),
    ...parks.map(atMiddle('park')),
    ...rivers.map(({ name, line }) => ({ text: name, kind: 'river' as const, line: line.map(toPoint) })),
    ...alongRoads('avenue'),
    ...alongRoads('lane'),
    ...alongRoads('street'),
  ];
}

/** Text is read from the left, whichever way its road leads. */
const upright = (angle: number) => Math.atan(Math.tan(angle));

/** The places along a line that are straight for long enough. Neighbours begin at different ones. */
function placesAlong(line: readonly Point[], width: number, scale: number, turn: number) {
  const [first] = line;
  if (first && line.length === 1) return [{ at: first, angle: 0 }];
  return line.slice(1).flatMap((to, place) => {
    // The slice drops the first point, so the same index in the whole line gives the point before
    // `to`. Each stretch is judged by itself; a name is not led around a bend.
    const from = line[place] ?? to;
    const [x, y] = [to.x - from.x, to.y - from.y];
    const length = Math.hypot(x, y) * scale;
    if (length < width) return [];
    const count = Math.max(1, Math.floor(length / REPEAT));
    // Stays between -0.5 and 0.5, so the middle of a name can't leave its stretch. A stretch of
    // 1000 pixels has two names; with turn 1 the shift is -0.12 and they stand at about 0.21 and
    // 0.71 of the way. A single name keeps to the middle.
    const shift = count > 1 ? ((turn * 0.38) % 1) - 0.5 : 0;
    return Array.from({ length: count }, (_, index) => {
      const way = (index + 0.5 + shift * 0.6) / count;
      return { at: { x: from.x + x * way, y: from.y + y * way }, angle: upright(Math.atan2(y, x)) };
    });
  });
}

/**
 * The upright box that holds the turned text, in pixels from the map's zero point, not from the
 * camera. A text 60 wide at a right angle, with 10 of room, reaches 12 to each side and 35 up and
 * down.
 */
function boxAround({ x, y }: Point, width: number, angle: number, scale: number, room: number): Box {
  const [cos, sin] = [Math.abs(Math.cos(angle)), Math.abs(Math.sin(angle))];
  const halfWidth = (width * cos + HEIGHT * sin) / 2 + room / 2;
  const halfHeight = (width * sin + HEIGHT * cos) / 2 + room / 2;
  return {
    left: x * scale - halfWidth,
    right: x * scale + halfWidth,
    top: y * scale - halfHeight,
    bottom: y * scale + halfHeight,
  };
}

const overlaps = (one: Box, other: Box) =>
  one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom;

/** Writes the names. Where they stand depends on the scale alone, so that none jumps while the map is dragged. */
export function createLabels(geography: Geography) {
  const names = listNames(geography);
  // Kept by step of the scale. The camera's place plays no part in it, so maps that share the
  // drawing function can share the arrangements.
  const arranged = new Map<number, readonly Label[]>();

  function arrange(context: CanvasRenderingContext2D, scale: number): readonly Label[] {
    const meters = metersAPixel({ scale });
    const taken: Box[] = [];
    const labels: Label[] = [];
    for (const [turn, { text, kind, line }] of names.entries()) {
      const style: Style = STYLES[kind];
      if (meters > style.until || meters < (style.from ?? 0)) continue;
      context.font = style.font;
      const { width } = context.measureText(text);
      for (const { at, angle } of placesAlong(line, width + ROOM, scale, turn)) {
        const label = { text, style, width, at, angle: style.isBadge ? 0 : angle };
        const box = boxAround(at, width, label.angle, scale, style.isBadge ? ROOM_AROUND_BADGE : ROOM);
        // Only this place is lost; the same name may still find room further along its line.
        if (taken.some(other => overlaps(other, box))) continue;
        taken.push(box);
        labels.push(label);
      }
    }
    return labels;
  }

  return function drawLabels(context: CanvasRenderingContext2D, camera: Camera, { width, height }: Size) {
    // Half a step at a time: in between, the names only move apart.
    const step = Math.floor(Math.log2(camera.scale) * 2);
    // At a scale of 10,000 the step is 26, arranged for 8192. Rounding down matters: the camera's
    // scale is then not below the arranged one, and boxes that were apart there stay apart.
    const labels = arranged.get(step) ?? arrange(context, 2 ** (step / 2));
    arranged.set(step, labels);

    context.textAlign = 'center';
    context.textBaseline = 'middle';
    context.lineJoin = 'round';
    for (const label of labels) {
      const x = width / 2 + (label.at.x - camera.x) * camera.scale;
      const y = height / 2 - (label.at.y - camera.y) * camera.scale;
      const reach = label.width / 2;
      if (x < -reach || y < -reach || x > width + reach || y > height + reach) continue;
      write(context, label, x, y);
    }
  };
}

function write(context: CanvasRenderingContext2D, { text, style, width, angle }: Label, x: number, y: number) {
  context.save();
  context.translate(x, y);
  // Angles are counted with y upwards while a canvas counts y downwards, hence the minus.
  context.rotate(-angle);
  context.font = style.font;
  if (style.isBadge) {
    context.beginPath();
    context.roundRect(-width / 2 - 5, -8, width + 10, 16, 5);
    context.fillStyle = '#FFFFFF';
    context.strokeStyle = '#D9B364';
    context.lineWidth = 1;
    context.fill();
    context.stroke();
  } else {
    context.strokeStyle = 'rgba(255, 255, 255, 0.85)';
    context.lineWidth = 3;
    context.strokeText(text, 0, 0);
  }
  context.fillStyle = style.color;
  context.fillText(text, 0, 1);
  context.restore();
}
