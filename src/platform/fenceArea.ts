import type { Fence } from './fences';
import type { MapPosition } from './map';

const METERS_A_DEGREE = 111_195;

/** For a few hundred meters the earth is flat. */
export function isInside({ latitude, longitude, radius }: Fence, place: MapPosition) {
  const north = place.latitude - latitude;
  const east = (place.longitude - longitude) * Math.cos((latitude * Math.PI) / 180);
  return Math.hypot(north, east) * METERS_A_DEGREE <= radius;
}
