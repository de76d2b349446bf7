import { type Camera, type Size, toPoint } from './camera';
import type { Geography, Line, RoadKind } from './geography';
import { trace } from './trace';

const LAND = '#F5F3EB';
const FIELD = '#EEEFDC';
const WOOD = '#DCE8CB';
const TOWN = '#E8E5DE';
const PARK = '#CDE5BD';
const WATER = '#A5D3E6';
const RAIL = '#BDB6A8';

/** `width` is in pixels where a pixel is a metre; `until` says how many metres it may be at most. */
type Look = { width: number; least: number; until: number; color: string; edge: string };

const ROADS: readonly (readonly [RoadKind, Look])[] = [
  ['lane', { width: 9, least: 0.8, until: 70, color: '#FFFFFF', edge: '#DDD8CC' }],
  ['street', { width: 10, least: 0.7, until: 18, color: '#FFFFFF', edge: '#DDD8CC' }],
  ['avenue', { width: 15, least: 1.2, until: 45, color: '#FFFFFF', edge: '#D3CDC0' }],
  ['highway', { width: 21, least: 2.6, until: 500, color: '#FBDB91', edge: '#E0B158' }],
];

const METERS_A_DEGREE = 86_700;
export const metersAPixel = ({ scale }: Pick<Camera, 'scale'>) => METERS_A_DEGREE / scale;

/** Roads lose less than the land around them when the map gets smaller. */
const widthOf = ({ width, least }: Look, meters: number) => Math.max(least, width * meters ** -0.75);

/** Draws land, water and roads. The shapes are made once: drawing them anew is then a matter of a millisecond. */
export function createGround({ towns, roads, fields, railway, rivers, lakes, parks }: Geography) {
  // A canvas counts with few digits, so all points are relative to one nearby.
  const origin = toPoint(towns[0]?.center ?? { latitude: 0, longitude: 0 });
  const draw = (lines: readonly Line[], isClosed = false) => {
    const points = lines.map(line => line.map(toPoint));
    return trace(points, origin, isClosed);
  };
  const drawAreas = (places: readonly { area: Line }[]) => {
    const edges = places.map(({ area }) => area);
    return draw(edges, true);
  };
  const shapes = {
    towns: drawAreas(towns),
    fields: draw(fields, true),
    parks: drawAreas(parks),
    lakes: drawAreas(lakes),
    rivers: draw(rivers.map(({ line }) => line)),
    railway: draw([railway]),
  };
  const roadShapes = ROADS.map(([kind, look]) => {
    const lines = roads.filter(road => road.kind === kind).map(({ line }) => line);
    return { kind, look, shape: draw(lines) };
  });

  return function drawGround(context: CanvasRenderingContext2D, camera: Camera, { width, height }: Size) {
    const meters = metersAPixel(camera);
    context.fillStyle = LAND;
    context.fillRect(0, 0, width, height);
    context.save();
    context.translate(
      width / 2 + (origin.x - camera.x) * camera.scale,
      height / 2 - (origin.y - camera.y) * camera.scale,
    );
    context.scale(camera.scale, camera.scale);
    context.lineJoin = 'round';
    context.lineCap = 'round';

    const fill = (shape: Path2D, color: string) => {
      context.fillStyle = color;
      context.fill(shape);
    };
    const stroke = (shape: Path2D, color: string, pixels: number) => {
      context.strokeStyle = color;
      context.lineWidth = pixels / camera.scale;
      context.stroke(shape);
    };
    const drawRoads = (kinds: readonly RoadKind[]) => {
      const drawn = roadShapes.filter(({ kind, look }) => kinds.includes(kind) && meters < look.until);
      for (const { shape, look } of drawn) stroke(shape, look.edge, widthOf(look, meters) + (meters < 12 ? 1.6 : 0.8));
      for (const { shape, look } of drawn) stroke(shape, look.color, widthOf(look, meters));
    };

    fill(shapes.fields, FIELD);
    stroke(shapes.rivers, WOOD, 240 / meters);
    fill(shapes.towns, TOWN);
    drawRoads(['lane', 'street']);
    // Small streets end at parks and water, the greater roads lead on.
    fill(shapes.parks, PARK);
    fill(shapes.lakes, WATER);
    stroke(shapes.rivers, WATER, Math.max(1.6, 55 / meters));
    stroke(shapes.railway, RAIL, Math.max(0.8, 1.6 * meters ** -0.4));
    drawRoads(['avenue', 'highway']);
    context.restore();
  };
}
