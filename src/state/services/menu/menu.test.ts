import { firstValueFrom, type Observable } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { API_HOST_BFF, API_HOST_MG } from '#/foundation/config';
import { DeliveryMethods } from '#/foundation/constants';
import { getRecentAndFavoriteMenuItems, getVerifyOrderStoreLocation } from '#/state/services/home/customerHome';
import { createCredentials, serve, signIn } from '#/state/store.testing';
import { getMenu, searchForMenuItem } from './menu';
import { addFavoriteMenuItem, removeFavoriteMenuItem, renameFavoriteMenuItem } from './menuFavorites';
import * as retailMedia from './retailMedia';

const { IN_STORE_PICKUP, IN_APP_DELIVERY } = DeliveryMethods;
const credentials = createCredentials();
const customer = `Bearer ${credentials.accessToken}`;
const place = { latitude: 38.84, longitude: -97.61 };

beforeEach(() => {
  signIn(credentials);
});
afterEach(() => vi.unstubAllGlobals());

type Call = () => Observable<unknown>;
type Headers = Record<string, string | null>;

it.each<[string, Call, string, Headers]>([
  [
    'the menu to pick up from',
    () => getMenu({ storeNumber: '00571', deliveryMethod: IN_STORE_PICKUP, digitalCustomerId: 'D1' }),
    '/store/00571/menu?deliveryMethod=0',
    { storeNumber: '00571', fulfillmentType: 'PICKUP', os: 'Android', digitalCustomerId: 'D1' },
  ],
  [
    'the menu to have delivered',
    () => getMenu({ storeNumber: '00571', deliveryMethod: IN_APP_DELIVERY, digitalCustomerId: '' }),
    '/store/00571/menu?deliveryMethod=2',
    { fulfillmentType: 'DELIVERY', digitalCustomerId: null },
  ],
  [
    'what has a name in the menu',
    () => searchForMenuItem('00571', 'mac & cheese '),
    '/store/571/menu/menu-item?storeNumber=571&search=mac%20%26%20cheese',
    {},
  ],
])('asks for %s in nobody’s name, with a token for the very address', async (_, call, path, headers) => {
  const sent = serve(() => ({ body: {} }));
  await firstValueFrom(call());
  const [request] = sent;
  expect(request?.url).toBe(`${API_HOST_BFF}${path}`);
  expect(request?.headers.get('X-D-Token')).toBeTruthy();
  expect(request?.headers.has('authorization')).toBe(false);
  for (const [name, value] of Object.entries(headers)) expect(request?.headers.get(name)).toBe(value);
});

const customerId = credentials.customerId;

it.each<[string, Call, string, { body?: object; headers?: Headers }]>([
  [
    'a new favourite',
    () =>
      addFavoriteMenuItem({ menuItemId: 'm', alias: 'Mornings', isCombo: false, comboId: '', replacedFavoriteId: 7 }),
    'POST /favorites/menu',
    { body: { menuItemUUID: 'm', alias: 'Mornings', isCombo: false, replacedFavoriteId: 7, customerId } },
  ],
  [
    'a removed combo',
    () => removeFavoriteMenuItem('../7', true),
    'DELETE /favorites/..%2F7/menu',
    { headers: { 'VRK-isCombo': '1' } },
  ],
  [
    'a new name',
    () => renameFavoriteMenuItem({ alias: 'Lunch', favoriteId: 7, isCombo: false }),
    'PUT /favorites/menu',
    { body: { alias: 'Lunch', favoriteId: 7, isCombo: false, customerId } },
  ],
  ['the saved items', getRecentAndFavoriteMenuItems, 'GET /application/customer/recentsAndFavorites', {}],
  [
    'the way to an order',
    () => getVerifyOrderStoreLocation('00571', place),
    'GET /location/verify/00571?lat=38.84&lng=-97.61',
    {},
  ],
  [
    'the ads of Home where the phone doesn’t know its place',
    () => retailMedia.getHomeRetailMediaAds({ latitude: 0, longitude: 0 }, 'D1'),
    'GET /application/customer/home/campaign',
    { headers: { 'VRK-digitalCustomerId': 'D1', 'VRK-deviceID': '700001' } },
  ],
  [
    'the ads of a place',
    () =>
      retailMedia.searchForRetailMediaAds({ placement: 'menu', storeNumber: '00571', digitalCustomerId: 'D1', place }),
    'POST /rmn/ads/search?lat=38.84&lng=-97.61',
    { body: { placement: 'menu', sessionId: 'D1' }, headers: { 'VRK-storeNumber': '00571' } },
  ],
  [
    'a tap on an ad with an odd id',
    () => retailMedia.tapOnRetailMediaBanner({ adId: 'display_1/../../orders?x=1' }),
    'GET /rmn/ads/report/click/display_1%2F..%2F..%2Forders%3Fx%3D1',
    { headers: { 'VRK-storeNumber': null } },
  ],
  [
    'a look at an ad',
    () => retailMedia.viewRetailMediaAdvertisment({ adId: 'display_1', storeID: '00571' }, 'D1'),
    'POST /rmn/ads/report/impression/display_1',
    { headers: { 'VRK-storeNumber': '00571' } },
  ],
])('sends %s in the customer’s name', async (_, call, line, { body, headers = {} }) => {
  const sent = serve(() => ({ body: {} }));
  await firstValueFrom(call());
  const [request] = sent;
  expect(`${request?.method} ${request?.url.replace(API_HOST_MG, '')}`).toBe(line);
  expect(request?.headers.get('authorization')).toBe(customer);
  expect(request?.body).toEqual(body);
  for (const [name, value] of Object.entries(headers)) expect(request?.headers.get(name)).toBe(value);
});
