/*
 * Checks how a store's address and place are picked out of the gateway's entries, alone, together
 * or missing. Each row gives the entries and the part of the store expected from them.
 */
import { expect, it } from 'vitest';
import { type GatewayTobaccoStore, parseTobaccoLoyaltyRewardStore } from './tobaccoStore';

const friendly = { context: 'friendly', address: '940 Linden Street', city: 'Larkmoor' };
const physical = { context: 'physical', loc: [-97.6, 38.84] };
/**
 * Fields the gateway left out become empty strings, here the state, zip and cross roads.
 */
const address = { streetAddress: '940 Linden Street', city: 'Larkmoor', state: '', zipcode: '', crossRoadsText: '' };
/**
 * Also passed as the starting point, so a store with a known place is at distance 0, and one
 * without has none.
 */
const geoLocation = { latitude: 38.84, longitude: -97.6 };

// Two entries are read by position, whatever their context; a lone one is read by its context.
it.each<[string, GatewayTobaccoStore['addresses'], object]>([
  ['both', [friendly, physical], { address, geoLocation, distance: 0 }],
  [
    'both, whatever they are called',
    [{ ...friendly, context: 'geo' }, { loc: physical.loc }],
    { address, geoLocation },
  ],
  ['the address alone', [friendly], { address, geoLocation: undefined, distance: undefined }],
  ['the place alone', [physical], { address: undefined, geoLocation, distance: 0 }],
  ['half a place', [friendly, { loc: [-97.6] }], { address, geoLocation: undefined }],
  ['nothing', undefined, { address: undefined, geoLocation: undefined }],
])('reads a store of which the gateway knows %s', (_, addresses, expected) => {
  expect(parseTobaccoLoyaltyRewardStore({ storeNumber: '01204', addresses }, geoLocation)).toMatchObject(expected);
});
