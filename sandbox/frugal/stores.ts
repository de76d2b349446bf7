/*
 * Drops the same store fields wherever stores are listed, and gives changes of favorites and of
 * the delivery address fixed texts.
 */
import type { FrugalAnswers } from './answers';

const STORE = ['storeClosedMessage', 'locationDescription', 'timeZone', 'amenities', 'curbsideOpen', 'curbsideClose'];

/**
 * 'locations' gives locations.timeZone and so on; the route for a single store has these fields at
 * its top level and takes STORE as it is.
 */
const inList = (list: string) => STORE.map(name => `${list}.${name}`);

export const storeAnswers: FrugalAnswers = {
  'GET /v6/application/store/home': [...inList('nearestStores'), ...inList('favoriteStores.location')],
  'GET /v6/location': inList('locations'),
  'GET /v6/location/recents': inList('recentStores'),
  'GET /v6/location/store/:storeNumber': ['storeNumber', ...STORE],
  'POST /v6/customer/favorite/location': '{}',
  'DELETE /v6/customer/favorite/location': '',
  'GET /v6/delivery/stores/nearest': ['eta', ...inList('locations')],
  'PUT /v6/delivery/address': 'OK',
};
