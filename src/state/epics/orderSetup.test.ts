import { of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import {
  type OrderStore,
  setOrderConfigurationAction,
  setTemporaryOrderDeliveryMethodAction,
  setTemporaryOrderStoreAction,
} from '../actions/orderSetup';
import type { setOrderConfiguration } from '../services/orderSetup';
import { startStore } from '../store.testing';
import { createSetOrderConfigurationEpic } from './orderSetup';

const store: OrderStore = { coords: null, storeNumber: '00571', address: null };

function confirm(answer: ReturnType<typeof setOrderConfiguration>) {
  const { dispatch, dispatched, getState } = startStore(createSetOrderConfigurationEpic(() => answer));
  dispatch(setTemporaryOrderDeliveryMethodAction(1));
  dispatch(setTemporaryOrderStoreAction(store));
  dispatch(setOrderConfigurationAction('setup'));
  return { ...getState(), last: dispatched.at(-1) };
}

it('makes a confirmed store the order’s, and leads on', () => {
  const { orderSetup, loading, last } = confirm(of({ httpStatus: 200 }));
  expect(orderSetup).toEqual({ deliveryMethod: 0, orderSelectedStore: store, temporaryDeliveryMethod: -1 });
  expect(loading.isActive).toBe(false);
  expect(last).toMatchObject({ type: 'RESET', actions: [{ routeName: 'Tabs', action: { routeName: 'OrderRoot' } }] });
});

it.each([
  ['the gateway refuses', { error: 'SE500', description: 'Down', displayType: 'Custom Dialog' }],
  ['the connection breaks off', { error: 'Error-0', description: 'Gone', displayType: 'Ignore' }],
])('says so and keeps the choice for another try when %s', (_, failure) => {
  const { orderSetup, loading, last } = confirm(throwError(() => failure));
  expect(orderSetup).toMatchObject({ deliveryMethod: -1, temporaryOrderStore: store });
  expect(loading.isActive).toBe(false);
  expect(last).toMatchObject({ type: 'OPEN_MODAL' });
});
