import type { MapPosition } from './map';

/** Its radius is in meters. */
export type Circle = MapPosition & { radius: number };

const METERS_A_DEGREE = 111_195;

/** For a few hundred meters the earth is flat. */
export function isInside({ latitude, longitude, radius }: Circle, place: MapPosition) {
  const north = place.latitude - latitude;
  const east = (place.longitude - longitude) * Math.cos((latitude * Math.PI) / 180);
  return Math.hypot(north, east) * METERS_A_DEGREE <= radius;
}
