import { type Address, houseAt, houseOn, streets } from './addresses';
import { larkmoor, type Town, tansyCreek } from './geography';

/** Numbered as the app numbers the ways to get an order. */
export const pickups = { inStore: 0, curbside: 1, delivery: 2, lane: 3, walkUp: 4 } as const;
type Pickup = keyof typeof pickups;

export type Store = {
  storeNumber: string;
  address: Address;
  /** `closedNow` is closed whenever somebody looks. */
  hours: 'allDay' | 'day' | 'pastMidnight' | 'closedNow';
  pumps: 'none' | 'cars' | 'trucks';
  hasChargers: boolean;
  pickups: readonly Pickup[];
  /** How far its drivers go, in miles. Most stores have none. */
  deliversWithin?: number;
  takesOrders: boolean;
  /** How to find it. */
  hint: string;
};

const plain = {
  hours: 'allDay',
  pumps: 'cars',
  hasChargers: false,
  pickups: ['inStore', 'curbside'],
  takesOrders: true,
  hint: '',
} satisfies Partial<Store>;

function store(storeNumber: string, address: Address, special: Partial<Store> = {}): Store {
  const made = { ...plain, storeNumber, address, ...special };
  return special.deliversWithin ? { ...made, pickups: [...made.pickups, 'delivery'] } : made;
}

/** Those that have something to show. The first ones are around the corner from the phone. */
const specialStores = [
  store('01204', houseAt(larkmoor, 'Linden Street', 940), { deliversWithin: 0.8 }),
  store('00571', houseAt(larkmoor, 'Main Street', 1020), { hours: 'day', pumps: 'trucks' }),
  store('00342', houseAt(larkmoor, '12th Avenue', 1730), {
    pickups: ['inStore', 'curbside', 'lane'],
    hint: 'The lane is on the Oak Street side',
  }),
  store('08186', houseAt(larkmoor, '8th Avenue', 1110), { pickups: ['inStore'] }),
  store('00877', houseAt(larkmoor, 'Pine Street', 640), { hours: 'pastMidnight', hasChargers: true }),
  store('01015', houseAt(larkmoor, 'Fern Street', 1280), { hours: 'closedNow', deliversWithin: 0.6 }),
  store('00219', houseAt(larkmoor, '16th Avenue', 1450), { takesOrders: false, pumps: 'none' }),
  store('00633', houseAt(larkmoor, 'Dogwood Street', 850), { pickups: ['inStore', 'walkUp'], pumps: 'none' }),
  store('05421', houseAt(tansyCreek, 'Market Street', 540), {
    pickups: ['inStore'],
    deliversWithin: 0.4,
    hint: 'Across from Depot Park',
  }),
];

const streetsIn = (town: Town) => streets.filter(street => street.town === town && street.crossings.length > 0);
const road = streets.filter(({ crossings }) => crossings.length === 0);

/** Of seven stores four stand in the larger town and one at the road between the two. */
const areas = [larkmoor, larkmoor, larkmoor, larkmoor, tansyCreek, tansyCreek].map(streetsIn).concat([road]);

/** Steps that never fall into a rhythm, so that any number of stores is spread evenly. */
const spread = (index: number) => [(index * 0.7549) % 1, (index * 0.618) % 1] as const;

function plainStore(index: number) {
  const area = areas[index % areas.length] ?? road;
  const [across, along] = spread(index);
  const street = area[Math.floor(across * area.length)];
  if (!street) return [];

  const number = Math.round(street.first + along * (street.last - street.first));
  return store(String(2000 + index * 7).padStart(5, '0'), houseOn(street, number), {
    hours: index % 5 === 0 ? 'day' : 'allDay',
    pumps: area === road ? 'trucks' : 'cars',
    hasChargers: index % 6 === 0,
    pickups: index % 4 === 0 ? ['inStore', 'walkUp'] : plain.pickups,
  });
}

/** What the chain has in these parts. Behind them stand more, to see what the app makes of many. */
export const STORE_COUNT = 60;
const MOST = 500;

export const stores: readonly Store[] = [
  ...specialStores,
  ...Array.from({ length: MOST }, (_, index) => index).flatMap(plainStore),
];

export const nameOf = ({ address }: Store) => `Ruvo ${address.street.name}`;
