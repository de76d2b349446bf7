import type { MapRegion } from '#/platform/map';
import { isPosition, type LoosePosition, type Position } from './distance';
import { getAspectRatio } from './layout';

const WIDEST = 150;
/** Degrees that show some blocks around a place. */
const NEIGHBORHOOD = 0.0055;

/** The streets around a place, however tall the window is. */
export const getNeighborhood = ({ latitude, longitude }: Position): MapRegion => ({
  latitude,
  longitude,
  latitudeDelta: NEIGHBORHOOD,
  longitudeDelta: NEIGHBORHOOD * getAspectRatio(),
});

function spanAround(middle: number, values: readonly number[]) {
  const reach = Math.max(0, ...values.map(value => Math.abs(value - middle)));
  return Math.min(2 * reach, WIDEST) || NEIGHBORHOOD;
}

/** The smallest region around the centre that shows all points; one without a place is left out. */
export function getCenteredRegionContainingPoints(center: Position, points: readonly LoosePosition[]): MapRegion {
  const places = points.filter(isPosition);
  const [latitudes, longitudes] = [places.map(place => place.latitude), places.map(place => place.longitude)];
  return {
    latitude: center.latitude,
    longitude: center.longitude,
    latitudeDelta: spanAround(center.latitude, latitudes),
    longitudeDelta: spanAround(center.longitude, longitudes),
  };
}
