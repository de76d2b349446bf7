import type { MapPosition, MapRegion } from '../map';

/** A place on the flat map, in degrees of longitude both ways. */
export type Point = { x: number; y: number };
export type Size = { width: number; height: number };

/** What the map shows: the point in its middle, and the pixels a degree. */
export type Camera = Point & { scale: number };

// From a hundred miles across to single houses.
const LEAST_SCALE = 300;
const GREATEST_SCALE = 200_000;

const RADIAN = Math.PI / 180;

/** Mercator's map, as all of them: what is square on the ground is square on the screen. */
export const toPoint = ({ latitude, longitude }: MapPosition): Point => ({
  x: longitude,
  y: Math.asinh(Math.tan(latitude * RADIAN)) / RADIAN,
});

const toPosition = ({ x, y }: Point): MapPosition => ({
  latitude: Math.atan(Math.sinh(y * RADIAN)) / RADIAN,
  longitude: x,
});

const limit = (scale: number) => Math.min(GREATEST_SCALE, Math.max(LEAST_SCALE, scale));

/** Shows the whole region, and more of one side where the screen has another shape. */
export function lookAt(region: MapRegion, { width, height }: Size): Camera {
  const half = region.latitudeDelta / 2;
  const top = toPoint({ ...region, latitude: Math.min(85, region.latitude + half) }).y;
  const bottom = toPoint({ ...region, latitude: Math.max(-85, region.latitude - half) }).y;
  return { ...toPoint(region), scale: limit(Math.min(width / region.longitudeDelta, height / (top - bottom))) };
}

export function regionOf(camera: Camera, { width, height }: Size): MapRegion {
  const half = height / 2 / camera.scale;
  const top = toPosition({ x: 0, y: camera.y + half }).latitude;
  const bottom = toPosition({ x: 0, y: camera.y - half }).latitude;
  return { ...toPosition(camera), latitudeDelta: top - bottom, longitudeDelta: width / camera.scale };
}

/** Follows a finger that went so many pixels. */
export const drag = (camera: Camera, { x, y }: Point): Camera => ({
  ...camera,
  x: camera.x - x / camera.scale,
  y: camera.y + y / camera.scale,
});

/** Changes the scale and keeps what lies under a point, given in pixels from the middle. */
export function zoom(camera: Camera, factor: number, { x, y }: Point): Camera {
  const scale = limit(camera.scale * factor);
  const shift = 1 / camera.scale - 1 / scale;
  return { x: camera.x + x * shift, y: camera.y - y * shift, scale };
}

const between = (from: number, to: number, progress: number) => from + (to - from) * progress;

/** A step of the way from one view to another; the scale grows evenly to the eye. */
export const approach = (from: Camera, to: Camera, progress: number): Camera =>
  progress >= 1
    ? to
    : {
        x: between(from.x, to.x, progress),
        y: between(from.y, to.y, progress),
        scale: from.scale * (to.scale / from.scale) ** progress,
      };
