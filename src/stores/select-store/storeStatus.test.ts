import { expect, it } from 'vitest';
import { type GatewayStore, parseStores } from '#/state/actions/stores/stores';
import { gatewayStore } from '../store.testing';
import { getStoreStatus } from './storeStatus';

const closed = { isStoreOpen: false };
const noOrders = { orderingAvailable: false };
const onlyNow = { isTimeOfDayOrderingAvailable: false };

it.each<[string, GatewayStore, { isAvailable?: boolean; isSelectStoreList?: boolean }, string[]]>([
  ['open', {}, {}, []],
  ['open but without orders', noOrders, { isAvailable: false }, ['Ordering unavailable']],
  ['the same among recent stores', noOrders, { isAvailable: false, isSelectStoreList: false }, ['Store unavailable']],
  ['closed, with orders for later', closed, {}, ['Closed Now']],
  ['closed, without orders for later', { ...closed, ...onlyNow }, {}, ['Store unavailable']],
  ['the same among recent stores', { ...closed, ...onlyNow }, { isSelectStoreList: false }, ['Closed Now']],
  ['closed for who knows how long', { ...closed, storeOpen: null }, {}, ['Ordering unavailable', 'Closed Now']],
  ['closed without a closing time', { ...closed, storeClose: null }, {}, ['Ordering unavailable', 'Closed Now']],
])('of a store that is %s', (_, sent, { isAvailable = true, isSelectStoreList = true }, texts) => {
  const statuses = parseStores([gatewayStore(sent)]).map(store =>
    getStoreStatus({ store, isAvailable, isSelectStoreList }),
  );
  expect(statuses).toEqual([texts]);
});
