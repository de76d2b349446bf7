/*
 * Turns the sandbox world's geography, laid out on a flat grid of east and north, into the
 * latitudes and longitudes that the browser's map draws. Towns become street grids, the country
 * gets a lattice of lanes, and some squares between them become fields. All of it is computed once
 * at load and served unchanged, so an edit to the world shows after a restart.
 */
import type { FastifyInstance } from 'fastify';
import type { Geography, RoadKind } from '../src/platform/browserMap/geography';
import * as world from './world/geography';
import { BLOCK, type Place, type Town, toPosition } from './world/geography';

/** To the metre. */
const round = (degrees: number) => Number(degrees.toFixed(5));

const toLine = (places: readonly Place[]) =>
  places.map(toPosition).map(({ latitude, longitude }) => ({ latitude: round(latitude), longitude: round(longitude) }));

const road = (kind: RoadKind, name: string, ...places: readonly Place[]) => ({ kind, name, line: toLine(places) });

/**
 * Streets run west to east and avenues south to north, evenly spaced from the town's south-west
 * corner. The far edge is one block short of the count: four avenues enclose three blocks, so east
 * is west + 3 * BLOCK.east.
 */
function blocks({ corner: [west, south], streets, avenues, mainRoads }: Town) {
  const east = west + (avenues.length - 1) * BLOCK.east;
  const north = south + (streets.length - 1) * BLOCK.north;
  const kindOf = (name: string) => (mainRoads.includes(name) ? 'avenue' : 'street');
  return [
    ...streets.map((name, place) => {
      const y = south + place * BLOCK.north;
      return road(kindOf(name), name, [west, y], [east, y]);
    }),
    ...avenues.map((name, place) => {
      const x = west + place * BLOCK.east;
      return road(kindOf(name), name, [x, south], [x, north]);
    }),
  ];
}

const [west, south] = world.countryRoads.from;
const [east, north] = world.countryRoads.to;
/**
 * The extra one takes in both ends: from 2 to 5 gives 2, 3, 4 and 5.
 */
const eastings = Array.from({ length: east - west + 1 }, (_, mile) => west + mile);
const northings = Array.from({ length: north - south + 1 }, (_, mile) => south + mile);

const countryRoads = [
  ...eastings.map(x => road('lane', '', [x, south], [x, north])),
  ...northings.map(y => road('lane', '', [west, y], [east, y])),
];

/** A number from 0 to 1 that is always the same for the same square, and unlike that of its neighbours. */
const chance = (column: number, row: number) => Math.abs(Math.sin(column * 12.9898 + row * 78.233) * 43758.5453) % 1;

/** Some of the squares between the country roads are ploughed, by halves and quarters. */
const fields = eastings.flatMap((x, column) =>
  northings.flatMap((y, row) => {
    // Twelve lots, of which 0 to 3 make a field, so about a third of the squares have one. A
    // chance of 0.2 gives 2.4 and so lot 2.
    const lot = Math.floor(chance(column, row) * 12);
    if (lot > 3) return [];
    // Each lot takes one half of its square: 0 the lower, 1 the left, 2 the upper and 3 the right.
    // For lot 2 the bottom is y + 0.5 and the top y + 1.
    const [left, bottom] = [x + (lot === 3 ? 0.5 : 0), y + (lot === 2 ? 0.5 : 0)];
    const [right, top] = [lot === 1 ? x + 0.5 : x + 1, lot === 0 ? y + 0.5 : y + 1];
    return [
      toLine([
        [left, bottom],
        [right, bottom],
        [right, top],
        [left, top],
      ]),
    ];
  }),
);

const areas = (shapes: readonly { name: string; line: readonly Place[] }[]) =>
  shapes.map(({ name, line }) => ({ name, area: toLine(line) }));

/**
 * Towns, roads and waters all pass through toLine, so their corners are rounded alike and lines
 * that meet on the grid still meet on the map.
 */
const geography: Geography = {
  towns: world.towns.map(({ name, middle, outline }) => ({ name, center: toPosition(middle), area: toLine(outline) })),
  roads: [
    ...countryRoads,
    ...world.lanes.map(({ name, line }) => road('lane', name, ...line)),
    ...world.towns.flatMap(blocks),
    ...world.highways.map(({ name, line }) => road('highway', name, ...line)),
  ],
  fields,
  railway: toLine(world.railway),
  rivers: world.rivers.map(({ name, line }) => ({ name, line: toLine(line) })),
  lakes: areas(world.lakes),
  parks: areas(world.parks),
};

/** What the browser's map is drawn from; a phone has maps of its own. */
export function mapGround(app: FastifyInstance) {
  app.get('/sandbox/geography', () => geography);
}
