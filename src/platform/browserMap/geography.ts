import type { MapPosition } from '../map';

export type Line = readonly MapPosition[];

export type RoadKind = 'highway' | 'avenue' | 'street' | 'lane';

/** What the ground of the browser's map is drawn from. An area is its edge. */
export type Geography = {
  towns: readonly { name: string; center: MapPosition; area: Line }[];
  roads: readonly { name: string; kind: RoadKind; line: Line }[];
  fields: readonly Line[];
  railway: Line;
  rivers: readonly { name: string; line: Line }[];
  lakes: readonly { name: string; area: Line }[];
  parks: readonly { name: string; area: Line }[];
};
