/*
 * Builds the records in which the gateway describes a store: hours, pickups, address, fuels and
 * whether it is open now. describeStore makes the short form for lists, and describeWholeStore
 * spreads it and adds the fields of a single store. Whether a store is open is worked out at each
 * call from this machine's clock. Times are texts of the form HH:MM:SS with leading zeros, so
 * comparing them as texts also compares them as times.
 */
import type { StoreDetailRecord } from '../../src/state/actions/stores/storeDetails';
import { crossingOf, houseLine } from '../world/addresses';
import { toPosition } from '../world/geography';
import { nameOf, pickups, type Store } from '../world/stores';

type Hours = readonly [open: string, close: string];

/**
 * A closing time before the opening time means the next day: for pastMidnight, 01:00:00 is before
 * 02:00:00 and so open, while 03:00:00 is neither past 06:00:00 nor before 02:00:00.
 */
const HOURS = {
  allDay: ['00:00:00', '23:59:59'],
  day: ['06:00:00', '22:00:00'],
  pastMidnight: ['06:00:00', '02:00:00'],
} satisfies Record<string, Hours>;
/**
 * These two may not overlap, since a store that is closed now gets whichever of them doesn't cover
 * the present time.
 */
const MORNINGS: Hours = ['06:00:00', '14:00:00'];
const EVENINGS: Hours = ['15:00:00', '23:00:00'];
const PICKUP_HOURS: Hours = ['07:00:00', '21:00:00'];

const PICKUP_NAMES = {
  inStore: 'DELIVERY_METHOD_IN_STORE_PICKUP',
  curbside: 'DELIVERY_METHOD_CURBSIDE',
  delivery: 'DELIVERY_METHOD_IN_APP_DELIVERY',
  lane: 'DELIVERY_METHOD_GORVANE',
  walkUp: 'DELIVERY_METHOD_WALK_UP_WINDOW',
} as const;

/**
 * Prices before priceAt adds 0 to 4 cents by store number: 1204 leaves 4 when divided by 5, so
 * Unleaded costs 3.239 at store 01204.
 */
const CAR_FUELS = { Unleaded: 3.199, Plus: 3.499, Premium: 3.859 };
const TRUCK_FUELS = { Diesel: 3.659, 'High Speed Diesel': 3.679, 'Bulk DEF': 2.999 };
const FUELS = { none: {}, cars: CAR_FUELS, trucks: { ...CAR_FUELS, ...TRUCK_FUELS } };

/** Hours can run past midnight. */
export const isWithin = ([open, close]: Hours, time: string) =>
  open < close ? open <= time && time < close : open <= time || time < close;

function hoursOf({ hours }: Store, time: string): Hours {
  if (hours !== 'closedNow') return HOURS[hours];
  // At 10:00:00 the mornings would be open, so the evenings are given; at 14:30:00 or 18:00:00 the
  // mornings are, and the store is closed each time.
  return isWithin(MORNINGS, time) ? EVENINGS : MORNINGS;
}

/** The stores live by this machine's clock, as does the phone that plays in its browser. */
function timeZone() {
  // Intl gives the short name as one part of a formatted date, so it is picked out of the parts.
  const abbreviation = new Intl.DateTimeFormat('en-US', { timeZoneName: 'short' })
    .formatToParts()
    .find(({ type }) => type === 'timeZoneName')?.value;
  return {
    timeZoneId: Intl.DateTimeFormat().resolvedOptions().timeZone,
    timeZoneAbbreviation: abbreviation,
    timeZoneMobileAbbreviation: abbreviation,
  };
}

export const describePickups = (store: Store) =>
  store.pickups.map(pickup => {
    // Whoever comes in is served as long as somebody is there.
    const [openHours, closeHours] = pickup === 'inStore' && store.hours === 'allDay' ? HOURS.allDay : PICKUP_HOURS;
    return {
      deliveryMethodCode: pickups[pickup],
      deliveryMethodDesc: PICKUP_NAMES[pickup],
      openHours,
      closeHours,
    };
  });

function describeAddress({ address }: Store) {
  const { town } = address.street;
  const { latitude, longitude } = toPosition(address.place);
  // The position puts longitude before latitude, so a reader of loc must not swap them.
  return [
    {
      context: 'physical',
      address: houseLine(address),
      crossRoadsText: crossingOf(address),
      city: town.name,
      state: town.state,
      zip: town.zipCode,
    },
    { context: 'geo', loc: [longitude, latitude] },
  ] as const;
}

/** What a list shows of a store. */
export function describeStore(store: Store, isFavorite = false) {
  // toTimeString begins with the local time, as in 14:05:09, so its first eight characters are
  // what the hours compare with. One reading serves both calls below, so that the hours chosen and
  // the open state agree.
  const time = new Date().toTimeString().slice(0, 8);
  const hours = hoursOf(store, time);
  const isStoreOpen = isWithin(hours, time);
  const hasCurbside = store.pickups.includes('curbside');
  const sellsFuel = store.pumps !== 'none';
  // Without curbside both stay undefined, and JSON leaves them out.
  const [curbsideOpen, curbsideClose] = hasCurbside ? PICKUP_HOURS : [];
  return {
    storeNumber: store.storeNumber,
    storeName: nameOf(store),
    isFavorite,
    isAvailable: true,
    isStoreOpen,
    storeClosedMessage: isStoreOpen ? null : 'This store is closed right now.',
    storeOpen: hours[0],
    storeClose: hours[1],
    curbsideOpen,
    curbsideClose,
    orderingAvailable: store.takesOrders,
    isTimeOfDayOrderingAvailable: store.takesOrders,
    locationDescription: store.hint,
    timeZone: timeZone(),
    addresses: describeAddress(store),
    deliveryOptions: describePickups(store),
    amenities: {
      food: true,
      restrooms: true,
      fuel: sellsFuel,
      diesel: store.pumps === 'trucks',
      propane: store.pumps === 'trucks',
      ethanolFreeGas: false,
      ccsChargingStation: store.hasChargers,
      teslaChargingStation: store.hasChargers,
      chademoChargingStation: false,
      open24Hours: store.hours === 'allDay',
    },
  } satisfies StoreDetailRecord;
}

/**
 * The first digit closes the middle group and the rest make the last one: 01204 gives
 * 555-010-1204.
 */
export const phoneOf = ({ storeNumber }: Store) => `555-01${storeNumber.slice(0, 1)}-${storeNumber.slice(1)}`;

/** Neighbours differ by a cent or two. */
const priceAt = ({ storeNumber }: Store, price: number) => Number((price + (Number(storeNumber) % 5) / 100).toFixed(3));

/** The grades that it sells, and what a gallon costs. */
export const listFuels = (store: Store) =>
  Object.entries(FUELS[store.pumps]).map(([name, price]) => ({ name, price: priceAt(store, price) }));

export function describeWholeStore(store: Store, isFavorite: boolean, isLastSelectedForCustomer: boolean) {
  const described = describeStore(store, isFavorite);
  return {
    ...described,
    objectID: `store-${store.storeNumber}`,
    locationID: store.storeNumber,
    telephone: phoneOf(store),
    open24Hours: described.amenities.open24Hours,
    hasMenu: store.takesOrders,
    inAppPaymentAvailable: store.takesOrders,
    isLastSelectedForCustomer,
    fuelTypes: listFuels(store).map(({ name, price }) => ({
      fuelType: name.toUpperCase(),
      description: name,
      price,
      currency: 'USD',
    })),
  } satisfies StoreDetailRecord;
}
