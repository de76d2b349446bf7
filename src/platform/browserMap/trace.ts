import type { Point } from './camera';

const halfWay = (one: Point, other: Point): Point => ({ x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 });

/** A square of streets has corners; whatever has more points bends around them, as rivers and shores do. */
const MOST_CORNERS = 4;

function traceCorners(path: Path2D, points: readonly Point[]) {
  for (const [place, { x, y }] of points.entries()) {
    if (place === 0) path.moveTo(x, y);
    else path.lineTo(x, y);
  }
}

function traceBends(path: Path2D, points: readonly Point[], isClosed: boolean) {
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last) return;
  const start = isClosed ? halfWay(last, first) : first;
  path.moveTo(start.x, start.y);
  for (const [place, point] of points.entries()) {
    const next = points[place + 1] ?? (isClosed ? first : undefined);
    const end = next ? halfWay(point, next) : point;
    path.quadraticCurveTo(point.x, point.y, end.x, end.y);
  }
}

/** Lines or areas that are drawn alike, as one path with south below. */
export function trace(lines: readonly (readonly Point[])[], origin: Point, isClosed: boolean): Path2D {
  const path = new Path2D();
  for (const line of lines) {
    const points = line.map(({ x, y }) => ({ x: x - origin.x, y: origin.y - y }));
    if (points.length > MOST_CORNERS) traceBends(path, points, isClosed);
    else traceCorners(path, points);
    if (isClosed) path.closePath();
  }
  return path;
}
