// Houses are numbered by the hundred a block, from the west and from the south, and along the road between the towns by the
// thousand a mile.
import { BLOCK, highways, larkmoor, type Place, type Town, tansyCreek, toPosition, towns } from './geography';

/**
 * Numbers grow evenly along the line, from its first point to its last.
 */
export type Street = {
  name: string;
  town: Town;
  line: readonly Place[];
  /** The numbers at its ends. */
  first: number;
  last: number;
  /** What it meets, a hundred numbers apart. */
  crossings: readonly string[];
};

export type Address = { number: number; street: Street; place: Place };

/**
 * Two known points fix the scale of both axes. The way back below holds as long as toPosition
 * stretches each axis evenly.
 */
const [origin, mile] = [toPosition([0, 0]), toPosition([1, 1])];

/**
 * Mind the order: a place is east before north, while a position names latitude first.
 */
export const toPlace = ({ latitude, longitude }: ReturnType<typeof toPosition>): Place => [
  (longitude - origin.longitude) / (mile.longitude - origin.longitude),
  (latitude - origin.latitude) / (mile.latitude - origin.latitude),
];

export const milesBetween = (from: Place, to: Place) => Math.hypot(to[0] - from[0], to[1] - from[1]);

const between = (from: Place, to: Place, part: number): Place => [
  from[0] + (to[0] - from[0]) * part,
  from[1] + (to[1] - from[1]) * part,
];

/**
 * Pairs each point with the one before it, so three points give two segments, and a single point
 * or an empty line gives none.
 */
const segmentsOf = (line: readonly Place[]) =>
  line.slice(1).map((to, index) => {
    const from = line[index] ?? to;
    return { from, to, miles: milesBetween(from, to) };
  });
const lengthOf = (line: readonly Place[]) => segmentsOf(line).reduce((sum, { miles }) => sum + miles, 0);

/**
 * Walks the segments and uses up the distance. With segments of 1 and 3 miles, a part of 0.5
 * leaves 2 miles: 1 goes on the first segment, and the point lies a third along the second.
 */
function pointAlong(line: readonly Place[], part: number): Place {
  let left = part * lengthOf(line);
  for (const { from, to, miles } of segmentsOf(line)) {
    if (left <= miles) return between(from, to, left / miles);
    left -= miles;
  }
  // Reached with a part above 1, which therefore ends at the last point, or with a line that has
  // no segments.
  return line.at(-1) ?? [0, 0];
}

/**
 * Each crossing adds a hundred: 14 of them give the numbers 100 to 1400 over 13 blocks.
 */
const townStreet = (town: Town, name: string, crossings: readonly string[], line: readonly Place[]): Street => ({
  name,
  town,
  line,
  crossings,
  first: 100,
  last: 100 * crossings.length,
});

function streetsOf(town: Town): Street[] {
  const { corner, streets, avenues } = town;
  const [west, south] = corner;
  // One block fewer than there are streets, as they bound the blocks on both sides.
  const [east, north] = [west + (avenues.length - 1) * BLOCK.east, south + (streets.length - 1) * BLOCK.north];
  // Streets run from west to east and so meet the avenues; below it is the other way round. The
  // crossings must be listed in the direction in which the numbers grow.
  const across = (name: string, block: number) => {
    const y = south + block * BLOCK.north;
    return townStreet(town, name, avenues, [
      [west, y],
      [east, y],
    ]);
  };
  const up = (name: string, block: number) => {
    const x = west + block * BLOCK.east;
    return townStreet(town, name, streets, [
      [x, south],
      [x, north],
    ]);
  };
  return [...streets.map(across), ...avenues.map(up)];
}

/** The road between the towns, of which each has its half. */
function roadOf(town: Town, from: number, to: number): Street {
  const [road] = highways;
  // Keeps whole points and cuts no segment, so the road needs a point where the halves meet; with
  // both limits included, that point belongs to both. The last number follows the measured length,
  // so bends raise it.
  const line = road?.line.filter(([east]) => from <= east && east <= to) ?? [];
  return {
    name: `Highway ${road?.name}`,
    town,
    line,
    crossings: [],
    first: Math.round(from * 1000),
    last: Math.round((from + lengthOf(line)) * 1000),
  };
}

export const streets: readonly Street[] = [
  ...towns.flatMap(streetsOf),
  roadOf(larkmoor, 1.4, 3.8),
  roadOf(tansyCreek, 3.8, 7.4),
];

export const houseLine = ({ number, street }: Pick<Address, 'number' | 'street'>) => `${number} ${street.name}`;

/**
 * Rounds to the nearest crossing: 1310 gives 13 and so the thirteenth name, 1350 already the
 * fourteenth. A road without crossings gives undefined.
 */
export function crossingOf({ number, street }: Address) {
  const crossing = street.crossings[Math.round(number / 100) - 1];
  return crossing && `${street.name} & ${crossing}`;
}

/**
 * Number 750 on a street from 100 to 1400 lies at 650 / 1300, half of the way. The range isn't
 * checked here: a number past the last keeps its value but is placed at the street's end.
 */
export const houseOn = (street: Street, number: number): Address => ({
  number,
  street,
  place: pointAlong(street.line, (number - street.first) / (street.last - street.first)),
});

/**
 * Towns are compared as objects, so it takes the very town that the streets were built from, not a
 * copy.
 */
export function houseAt(town: Town, name: string, number: number): Address {
  const street = streets.find(one => one.town === town && one.name === name);
  if (!street) throw new Error(`There is no ${name} in ${town.name}.`);
  return houseOn(street, number);
}
