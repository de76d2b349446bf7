import type { FastifyInstance } from 'fastify';
import type { Geography, RoadKind } from '../src/platform/browserMap/geography';
import * as world from './world/geography';
import { BLOCK, type Place, type Town, toPosition } from './world/geography';

const toLine = (places: readonly Place[]) => places.map(toPosition);

const road = (kind: RoadKind, name: string, ...places: readonly Place[]) => ({ kind, name, line: toLine(places) });

function blocks({ corner: [west, south], streets, avenues, mainRoads }: Town) {
  const east = west + (avenues.length - 1) * BLOCK;
  const north = south + (streets.length - 1) * BLOCK;
  const kindOf = (name: string) => (mainRoads.includes(name) ? 'avenue' : 'street');
  return [
    ...streets.map((name, place) => {
      const y = south + place * BLOCK;
      return road(kindOf(name), name, [west, y], [east, y]);
    }),
    ...avenues.map((name, place) => {
      const x = west + place * BLOCK;
      return road(kindOf(name), name, [x, south], [x, north]);
    }),
  ];
}

function countryRoads() {
  const [west, south] = world.countryRoads.from;
  const [east, north] = world.countryRoads.to;
  const miles = (length: number) => Array.from({ length: length + 1 }, (_, mile) => mile);
  return [
    ...miles(east - west).map(mile => road('lane', '', [west + mile, south], [west + mile, north])),
    ...miles(north - south).map(mile => road('lane', '', [west, south + mile], [east, south + mile])),
  ];
}

const areas = (shapes: readonly { name: string; line: readonly Place[] }[]) =>
  shapes.map(({ name, line }) => ({ name, area: toLine(line) }));

const geography: Geography = {
  towns: world.towns.map(({ name, middle, outline }) => ({ name, center: toPosition(middle), area: toLine(outline) })),
  roads: [
    ...countryRoads(),
    ...world.lanes.map(({ name, line }) => road('lane', name, ...line)),
    ...world.towns.flatMap(blocks),
    ...world.highways.map(({ name, line }) => road('highway', name, ...line)),
  ],
  railway: toLine(world.railway),
  rivers: world.rivers.map(({ name, line }) => ({ name, line: toLine(line) })),
  lakes: areas(world.lakes),
  parks: areas(world.parks),
};

/** What the browser's map is drawn from; a phone has maps of its own. */
export function mapGround(app: FastifyInstance) {
  app.get('/sandbox/geography', () => geography);
}
