/*
 * Checks how gateway records become stores, how favourites are recognised among recent stores, and
 * which store gets the nearest marker. The tests call the parsers with small literal records and
 * change none of them, so `sent` can be reused everywhere. Most cases are about data that is half
 * there: nulls, gaps in lists, places without coordinates.
 */
import { describe, expect, it } from 'vitest';
import { parseStoreDetail } from './storeDetails';
import {
  type GatewayStore,
  getStoreMarkers,
  parseFavoriteStores,
  parseRecentStores,
  parseStore,
  parseStores,
} from './stores';

/**
 * The first address entry holds the street and the second the place. `loc` puts longitude first,
 * so [-98.1, 39.9] is read as latitude 39.9 and longitude -98.1.
 */
const sent = {
  storeNumber: '00571',
  storeName: 'Ruvo Main Street',
  isFavorite: false,
  isStoreOpen: true,
  orderingAvailable: true,
  storeOpen: '06:00:00',
  storeClose: '22:00:00',
  addresses: [
    { address: '1210 MAIN STREET', city: 'LARKMOOR', state: 'KS', zip: '67496' },
    { context: 'geo', loc: [-98.1, 39.9] },
  ],
  deliveryOptions: [{ deliveryMethodCode: 3, deliveryMethodDesc: 'DELIVERY_METHOD_GORVANE' }],
} satisfies GatewayStore;

/**
 * Latitude stays at 39, the same as the centre used below, so the longitude alone decides which
 * store is nearer.
 */
const storeAt = (storeNumber: string, longitude: number): GatewayStore => ({
  storeNumber,
  addresses: [undefined, { loc: [longitude, 39] }],
});

describe('a store', () => {
  it('is read from what the gateway sends', () =>
    expect(parseStore(sent)).toMatchObject({
      coords: { latitude: 39.9, longitude: -98.1 },
      storeNumber: '00571',
      name: 'Ruvo Main Street',
      address: { address: '1210 MAIN STREET' },
      openingTime: '06:00:00',
      closingTime: '22:00:00',
      deliveryOptions: [{ deliveryMethodCode: 3, deliveryMethodDesc: 'DELIVERY_METHOD_GORVANE' }],
      isFavorite: false,
      nearest: false,
    }));

  // Half a record must still give a store with usable defaults instead of throwing.
  it.each([
    ['an empty record', {}],
    ['a record of nulls', { storeNumber: null, addresses: null, deliveryOptions: null, storeClosedMessage: null }],
    ['an address without a place', { addresses: [sent.addresses[0]] }],
    ['a place without coordinates', { addresses: [sent.addresses[0], { loc: null }] }],
  ] satisfies [string, GatewayStore][])('can be %s', (_, half) => {
    const store = parseStore(half);
    // An empty object in `toMatchObject` also matches filled coordinates, which is why the
    // latitude is checked on its own afterwards.
    expect(store).toMatchObject({ coords: {}, storeNumber: '', storeClosedMessage: null, isFavorite: false });
    expect(store?.coords?.latitude).toBeUndefined();
    expect(store?.deliveryOptions).toBeUndefined();
  });

  it('can have gaps in its lists', () => {
    // The null in front must vanish and the real entry stay, in the plain store and in its details
    // alike.
    const deliveryOptions = [null, ...sent.deliveryOptions];
    expect(parseStore({ ...sent, deliveryOptions })?.deliveryOptions).toEqual(sent.deliveryOptions);
    const record = { ...sent, deliveryOptions, fuelTypes: [null, { price: 3 }] };
    expect(parseStoreDetail(record)).toMatchObject({
      deliveryOptions: sent.deliveryOptions,
      fuelTypes: [{ price: 3 }],
    });
  });

  it('is left out of a list where nothing was sent', () => {
    expect(parseStores([null, sent]).map(({ storeNumber }) => storeNumber)).toEqual(['00571']);
    // A record without a store number is dropped from a list, although `parseStore` alone gives it
    // an empty number.
    expect(parseStores([{ storeName: 'No number' }])).toEqual([]);
    expect([parseStores(undefined), parseFavoriteStores(null), parseRecentStores(undefined)]).toEqual([[], [], []]);
  });
});

it('knows a favourite by the list of favourites', () => {
  // The second favourite has no `location`, so it yields no store and only '77' is left.
  const favorites = parseFavoriteStores([
    { location: sent, customerFavoriteID: '77', customerFavoriteType: 'STORE' },
    { customerFavoriteID: '78' },
  ]);
  const favorite = { storeNumber: '00571', isFavorite: true, customerFavoriteID: '77', customerFavoriteType: 'STORE' };
  expect(favorites).toMatchObject([favorite]);
  // `sent` itself says `isFavorite: false`; the match by number with the favourites overrides that
  // and brings the favourite's id along.
  expect(parseRecentStores([sent, null, { storeNumber: '1' }], favorites)).toMatchObject([
    favorite,
    { storeNumber: '1', isFavorite: false, customerFavoriteID: null, customerFavoriteType: null },
  ]);
});

describe('the store to point out', () => {
  const center = { coords: { latitude: 39, longitude: -98 } };
  // From longitude -98 the stores lie 0.01, 1 and 2 degrees away. The one without a place stands
  // first, so picking it by mistake would show.
  const stores = [{ storeNumber: 'nowhere' }, storeAt('far', -97), storeAt('near', -98.01), storeAt('farther', -96)];

  it.each([
    ['is the nearest to the centre', stores, center, 'near'],
    ['is the first without a centre', stores, null, 'nowhere'],
    ['is the first where no place is known', [{ storeNumber: 'a' }, { storeNumber: 'b' }], center, 'a'],
    ['is none among none', [], center, undefined],
  ])('%s', (_, found, from, chosen) => {
    const { storeMarkers, selectedStore } = getStoreMarkers(parseStores(found), from);
    expect(selectedStore?.storeNumber).toBe(chosen);
    // The flag and the selection must agree: one marked store, the selected one, or none in an
    // empty list.
    expect(storeMarkers.filter(({ nearest }) => nearest)).toEqual(selectedStore ? [selectedStore] : []);
    // Stores without a place keep their marker entry too.
    expect(storeMarkers).toHaveLength(found.length);
  });
});
