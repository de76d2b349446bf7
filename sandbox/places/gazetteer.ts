/*
 * Finds places of two small towns by typed text and by position. A text search compares the
 * beginnings of words with a list that is built once on load from towns, businesses, sights and
 * streets. Houses are missing from that list, because they are worked out on demand from a number
 * within a street's range. A position is instead measured against a second list of evenly spaced
 * doors. Both ways give the same kind of record, and its name and surroundings joined together
 * form its description.
 */
import { type Address, houseAt, houseLine, houseOn, milesBetween, type Street, streets } from '../world/addresses';
import { lakes, larkmoor, type Place, parks, type Town, tansyCreek, towns } from '../world/geography';

/** How exactly an address is known. */
type Granularity = 'PREMISE' | 'ROUTE' | 'OTHER';

export type KnownPlace = {
  name: string;
  /** Where that is, from the street or the town up. */
  within: string;
  zipCode: string;
  types: readonly string[];
  granularity: Granularity;
  place: Place;
};

/**
 * Resolved on load, so a street name that its town lacks throws before anything is served.
 */
const BUSINESSES: Record<string, Address> = {
  'Larkmoor Public Library': houseAt(larkmoor, 'Main Street', 1310),
  'Prairie Light Cinema': houseAt(larkmoor, '12th Avenue', 1420),
  'Wren River Clinic': houseAt(larkmoor, 'Maple Street', 1760),
  'Tansy Creek High School': houseAt(tansyCreek, 'School Street', 720),
  'Old Depot Museum': houseAt(tansyCreek, 'Depot Street', 480),
};

const countryOf = ({ name, state }: Town) => `${name}, ${state}, USA`;

/**
 * The plain mean of the points, not of the area: a stretch drawn with many points pulls it closer.
 * An empty line would give NaN.
 */
const middleOf = (line: readonly Place[]): Place => {
  const sum = line.reduce(([east, north], place) => [east + place[0], north + place[1]], [0, 0] as const);
  return [sum[0] / line.length, sum[1] / line.length];
};

/**
 * At equal distances Tansy Creek wins.
 */
const nearestTown = (place: Place) =>
  milesBetween(place, larkmoor.middle) < milesBetween(place, tansyCreek.middle) ? larkmoor : tansyCreek;

const describeTown = (town: Town): KnownPlace => ({
  name: town.name,
  within: `${town.state}, USA`,
  zipCode: town.zipCode,
  types: ['locality', 'political'],
  granularity: 'OTHER',
  place: town.middle,
});

function describeSight({ name, line }: { name: string; line: readonly Place[] }): KnownPlace {
  const place = middleOf(line);
  const town = nearestTown(place);
  const types = ['park', 'establishment'];
  return { name, within: countryOf(town), zipCode: town.zipCode, types, granularity: 'OTHER', place };
}

const describeHouse = ({ number, street, place }: Address): KnownPlace => ({
  name: houseLine({ number, street }),
  within: countryOf(street.town),
  zipCode: street.town.zipCode,
  types: ['street_address'],
  granularity: 'PREMISE',
  place,
});

/**
 * The whole address of the house moves into "within", so the description reads "Larkmoor Public
 * Library, 1310 Main Street, Larkmoor, KS, USA". Position and PREMISE stay those of the house.
 */
function describeBusiness([name, address]: [string, Address]): KnownPlace {
  const house = describeHouse(address);
  return { ...house, name, within: describe(house), types: ['point_of_interest', 'establishment'] };
}

/**
 * A street lies at its middle number: one from 100 to 1400 is placed as house 750 would be.
 */
const describeStreet = (street: Street): KnownPlace => ({
  ...describeHouse(houseOn(street, (street.first + street.last) / 2)),
  name: street.name,
  types: ['route'],
  granularity: 'ROUTE',
});

export const describe = ({ name, within }: KnownPlace) => `${name}, ${within}`;

/**
 * The order is the ranking among equally good matches: "67497" fits everything in Tansy Creek, and
 * the town leads because towns stand first.
 */
const known: readonly KnownPlace[] = [
  ...towns.map(describeTown),
  ...Object.entries(BUSINESSES).map(describeBusiness),
  ...[...parks, ...lakes].map(describeSight),
  ...streets.map(describeStreet),
];

const wordsOf = (text: string) => text.toLowerCase().match(/[\p{L}\d]+/gu) ?? [];

/**
 * Order and gaps don't matter, so "market st" fits Market Street. No typed words at all would fit
 * everything, so callers must rule that out first.
 */
function matches(place: KnownPlace, typed: readonly string[]) {
  const words = wordsOf(`${describe(place)} ${place.zipCode}`);
  return typed.every(start => words.some(word => word.startsWith(start)));
}

/**
 * A number alone gives nothing, or every street long enough would offer a house.
 */
function findHouses(number: number, typedStreet: readonly string[]) {
  if (!typedStreet.length) return [];
  return streets
    .filter(({ first, last }) => first <= number && number <= last)
    .map(street => describeHouse(houseOn(street, number)))
    .filter(house => matches(house, typedStreet));
}

/** What the text may mean: each of its words begins one of the place's. Those that are called so come first. */
export function findPlaces(text: string): KnownPlace[] {
  const typed = wordsOf(text);
  const [first = '', ...others] = typed;
  if (!first) return [];
  // Only a first word made of digits alone is a house number; "12th" is not, and goes on to the
  // streets.
  const houses = /^\d+$/.test(first) ? findHouses(Number(first), others) : [];
  const isCalledSo = ({ name }: KnownPlace) => name.toLowerCase().startsWith(first);
  const found = known.filter(place => matches(place, typed));
  return [...houses, ...found.filter(isCalledSo), ...found.filter(place => !isCalledSo(place))];
}

const DOORS_APART = 10;
/**
 * Both ends count, hence the + 1: numbers 100 to 1400 give 1300 / 10 + 1 = 131 doors.
 */
const doors = streets.flatMap(street => {
  const count = Math.floor((street.last - street.first) / DOORS_APART) + 1;
  return Array.from({ length: count }, (_, door) => houseOn(street, street.first + door * DOORS_APART));
});

const FAR_IN_MILES = 0.5;

/** The address at a place; out in the fields there is none. */
export function findAddressAt(place: Place) {
  const milesTo = (house: Address) => milesBetween(place, house.place);
  // On a tie the earlier door stays. A NaN position fails each comparison, the last one too, and
  // so ends without an address.
  const nearest = doors.reduce((best, house) => (milesTo(house) < milesTo(best) ? house : best));
  return milesTo(nearest) <= FAR_IN_MILES ? describeHouse(nearest) : undefined;
}
