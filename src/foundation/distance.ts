/**
 * Measures how far apart two places on the globe are, in miles or metres. getMiles lets only
 * complete positions through to the trigonometry, so a missing part gives undefined and not NaN.
 * The great-circle metres become rounded miles, which can then be turned back into metres.
 */
export type Position = { latitude: number; longitude: number };

/** A position of which parts may be missing, as servers send them. */
export type LoosePosition = { latitude?: number | null; longitude?: number | null } | null | undefined;

const MILES_TO_METER = 1609.344;
const EARTH_RADIUS_IN_METERS = 6_371_008.8;

const toRadians = (degrees: number) => (degrees * Math.PI) / 180;
const round = (value: number, decimals: number) => Math.round(value * 10 ** decimals) / 10 ** decimals;

export const isPosition = (position: LoosePosition): position is Position =>
  typeof position?.latitude === 'number' && typeof position.longitude === 'number';

/** Along the great circle. */
export function getMeters(from: Position, to: Position) {
  const halfLatitude = Math.sin(toRadians(to.latitude - from.latitude) / 2);
  const halfLongitude = Math.sin(toRadians(to.longitude - from.longitude) / 2);
  const chord =
    halfLatitude ** 2 + Math.cos(toRadians(from.latitude)) * Math.cos(toRadians(to.latitude)) * halfLongitude ** 2;
  // For points on opposite sides of the globe, rounding errors can lift the root just above 1,
  // where asin gives NaN.
  return 2 * EARTH_RADIUS_IN_METERS * Math.asin(Math.min(1, Math.sqrt(chord)));
}

export const getMiles = (from: LoosePosition, to: LoosePosition, decimals: number) =>
  isPosition(from) && isPosition(to) ? round(getMeters(from, to) / MILES_TO_METER, decimals) : undefined;

/** Miles with one decimal; the meters are those of the rounded miles. */
export function getDistanceBetweenCoordinates(from: LoosePosition, to: LoosePosition, inMeters = false) {
  // Zero miles is a real answer, so only undefined skips the conversion.
  const miles = getMiles(from, to, 1);
  return inMeters && miles !== undefined ? round(miles * MILES_TO_METER, 1) : miles;
}
