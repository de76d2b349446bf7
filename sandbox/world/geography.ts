// Two towns on the prairie and the road between them. None of it is anywhere, and whatever in the sandbox has a place lies
// here. Places are miles east and north of the middle of Larkmoor, where Main Street meets 12th Avenue.

export type Place = readonly [east: number, north: number];

const MIDDLE = { latitude: 38.836, longitude: -97.604 };
const MILES_NORTH = 69.05;
const MILES_EAST = MILES_NORTH * Math.cos((MIDDLE.latitude * Math.PI) / 180);

export const toPosition = ([east, north]: Place) => ({
  latitude: MIDDLE.latitude + north / MILES_NORTH,
  longitude: MIDDLE.longitude + east / MILES_EAST,
});

/** "0 1.5, 2 3" as two places. */
const readLine = (text: string) =>
  text.split(', ').map((place): Place => {
    const [east = 0, north = 0] = place.split(' ').map(Number);
    return [east, north];
  });

const readLines = (lines: Record<string, string>) =>
  Object.entries(lines).map(([name, text]) => ({ name, line: readLine(text) }));

const named = (names: string, ending: string) => names.split(', ').map(name => `${name} ${ending}`);

/** A town of square blocks. */
export type Town = {
  name: string;
  state: string;
  zipCode: string;
  middle: Place;
  /** Where the first avenue meets the first street. */
  corner: Place;
  /** They lead east, from south to north. */
  streets: readonly string[];
  /** They lead north, from west to east. */
  avenues: readonly string[];
  /** The wide ones. */
  mainRoads: readonly string[];
  outline: readonly Place[];
};

/** The size of a block, in miles. */
export const BLOCK = { east: 1 / 8, north: 1 / 12 };

export const larkmoor: Town = {
  name: 'Larkmoor',
  state: 'KS',
  zipCode: '67496',
  middle: [0, 0],
  corner: [-11 * BLOCK.east, -12 * BLOCK.north],
  streets: named(
    'Mill, Alder, Aspen, Birch, Cherry, Clover, Dogwood, Elm, Fern, Grove, Hazel, Ivy, Main, Juniper, Laurel, Linden, Maple, Oak, Pine, Poplar, Rowan, Spruce, Sumac, Sycamore, Walnut, Willow',
    'Street',
  ),
  avenues: named(
    '1st, 2nd, 3rd, 4th, 5th, 6th, 7th, 8th, 9th, 10th, 11th, 12th, 13th, 14th, 15th, 16th, 17th, 18th, 19th, 20th, 21st, 22nd',
    'Avenue',
  ),
  mainRoads: ['Dogwood Street', 'Main Street', 'Pine Street', '8th Avenue', '12th Avenue', '16th Avenue'],
  outline: readLine(
    '-1.5 -1.1, -0.4 -1.2, 0.8 -1.15, 1.9 -1.15, 2 -0.4, 1.75 0.4, 1.5 1.2, 0.4 1.5, -0.8 1.5, -1.6 1.2, -1.8 0.6, -1.6 0',
  ),
};

export const tansyCreek: Town = {
  name: 'Tansy Creek',
  state: 'KS',
  zipCode: '67497',
  middle: [8, -5],
  corner: [8 - 5 * BLOCK.east, -5 - 6 * BLOCK.north],
  streets: named(
    'Depot, Bell, Chapel, Commerce, Fair, Garden, Market, Orchard, Prairie, School, Summer, Vine, Winter',
    'Street',
  ),
  avenues: named('Bluebird, Finch, Heron, Kestrel, Martin, Oriole, Plover, Quail, Robin, Swift, Wren', 'Avenue'),
  mainRoads: ['Depot Street', 'Market Street', 'Winter Street', 'Finch Avenue', 'Oriole Avenue', 'Swift Avenue'],
  outline: readLine('7.2 -4.35, 8.1 -4.35, 8.8 -4.4, 9.1 -4.9, 8.8 -5.6, 8 -5.65, 7.2 -5.6, 6.9 -5'),
};

export const towns = [larkmoor, tansyCreek];

/** The first is the road between the towns. */
export const highways = readLines({
  '47': '-16 -0.9, -9 -1.1, -4 -1.42, -1.5 -1.5, 1.4 -1.5, 2.6 -1.75, 3.8 -2.6, 5.2 -3.7, 6.4 -4.2, 7.4 -4.25, 9.2 -4.25, 12 -4.6, 22 -5.4',
  '109': '-2.1 14, -2.1 6, -2 2.2, -1.75 0.6, -1.75 -1.2, -1.9 -4, -2 -18',
});

/** Where the blocks end, the streets begin to wind. */
export const lanes = readLines({
  'Meadowlark Lane': '1.25 0.25, 1.45 0.27, 1.55 0.12, 1.5 -0.1, 1.25 -0.125',
  'Harvest Loop': '1.25 -0.5, 1.6 -0.46, 1.78 -0.66, 1.7 -0.92, 1.45 -1.02, 1.25 -0.9167',
  'Fox Run': '1.62 -0.48, 1.52 -0.7, 1.55 -0.98',
  'River Road': '0.5 1.5, 1.1 1.34, 1.5 0.8, 1.55 0.12',
  'Aspen Court': '-1.375 0.5, -1.55 0.52, -1.62 0.66, -1.55 0.82, -1.375 0.8333',
  'Clover Bend': '-0.875 1.0833, -0.85 1.28, -0.6 1.36, -0.35 1.27, -0.375 1.0833',
  'Wheatland Way': '0.125 1.0833, 0.15 1.3, 0.42 1.34, 0.8 1.22, 0.75 1.0833',
  'Cottonwood Drive': '7.375 -4.7, 7.1 -4.66, 6.95 -4.85, 7 -5.12, 7.2 -5.25, 7.375 -5.25',
  'Old Mill Road': '8.625 -4.75, 8.95 -4.8, 9.2 -5.05, 9.1 -5.4, 8.625 -5.5',
});

/** A mile apart, from here to there. In a town they are the wide streets. */
export const countryRoads = { from: [-15.5, -19.5], to: [23.5, 14.5] } satisfies Record<string, Place>;

export const railway = readLine(
  '-16 4.6, -7 1.4, -3 -0.2, -0.4 -1.25, 2.2 -2.3, 5 -4.2, 6.6 -5.3, 7.6 -5.56, 10 -5.62, 22 -7',
);

export const rivers = readLines({
  'Wren River':
    '-16 9.2, -11 7.4, -9.2 7.2, -7.4 5.6, -6.4 5.4, -5.2 3.9, -4 3.6, -3.1 2.8, -2.2 2.2, -1.3 1.85, -0.5 1.97, 0.4 1.8, 1.2 1.66, 1.78 1, 1.98 0.2, 2.3 -0.5, 2.9 -0.9, 3.2 -1.7, 4.3 -2.2, 4.7 -3, 5.9 -3.4, 6.6 -4.6, 6.3 -5.6, 7.2 -6.2, 8.4 -6, 9.6 -6.5, 11.4 -6.3, 13.5 -7.6, 22 -9.4',
});

export const lakes = readLines({
  'Otter Lake': '3.3 1.5, 3.9 1.9, 4.7 1.8, 5 1.3, 4.7 0.8, 4.3 0.95, 4 0.5, 3.5 0.6, 3.6 1.05',
  'Mill Pond': '8.9 -5.05, 9.02 -4.98, 9.08 -5.12, 9 -5.26, 8.87 -5.2',
});

export const parks = readLines({
  'Riverside Park': '0.55 1.54, 0.65 1.72, 1.15 1.6, 1.7 0.95, 1.9 0.2, 1.62 0.12, 1.57 0.82, 1.16 1.4',
  'Founders Square': '0.125 0.0833, 0.375 0.0833, 0.375 0.3333, 0.125 0.3333',
  'Cedar Hill Park': '-1 -0.8333, -0.625 -0.8333, -0.625 -0.5833, -1 -0.5833',
  'Otter Lake Woods': '3 1.9, 3.8 2.3, 4.9 2.2, 5.4 1.4, 5.1 0.5, 4.2 0.2, 3.2 0.4, 3.1 1',
  'Depot Park': '7.75 -5.25, 8 -5.25, 8 -5.0833, 7.75 -5.0833',
});
