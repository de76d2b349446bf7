import { of, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import {
  clearStoreDetailAction,
  getStoreDeliveryDetailsAction,
  getStoreDetailAction,
} from '#/state/actions/stores/storeDetails';
import { startStore } from '#/state/store.testing';
import { createGetStoreDeliveryDetailsEpic, createGetStoreDetailEpic } from './storeDetails';

it('keeps a store and the ways to get an order until they are replaced', () => {
  const deliveryOptions = [{ deliveryMethodCode: 1, openHours: '07:00:00', closeHours: '21:00:00' }];
  const { dispatch, getState } = startStore(
    createGetStoreDetailEpic(storeNumber => of({ httpStatus: 200, storeNumber })),
    createGetStoreDeliveryDetailsEpic(() => of({ httpStatus: 200, deliveryOptions })),
  );
  dispatch(getStoreDetailAction('00571', true));
  dispatch(getStoreDeliveryDetailsAction('00571'));
  expect(getState().storeDetails).toMatchObject({
    storeDetail: { storeNumber: '00571' },
    deliveryOptions,
    isLoading: false,
  });
  dispatch(clearStoreDetailAction());
  expect(getState().storeDetails).toMatchObject({ storeDetail: { storeNumber: '' }, deliveryOptions });
});

const refusal = { error: 'SE404', description: 'Gone', displayType: 'Custom Dialog' };

it.each([
  ['can’t be loaded', throwError(() => refusal), { name: 'SE404', message: 'Gone' }],
  ['comes back empty', of({ httpStatus: 200 }), { name: 'ME0000' }],
])('leads back from a store that %s, once the customer has read why', (_, reply, error) => {
  const { dispatch, dispatched, getState } = startStore(createGetStoreDetailEpic(() => reply));
  dispatch(getStoreDetailAction('1', false));
  expect(dispatched.slice(1)).toMatchObject([
    { type: 'GET_STORE_DETAIL_FAILURE' },
    { type: 'OPEN_MODAL', modalProps: { confirmText: 'OK', confirmAction: { type: 'BACK', key: 'StoreDetail' } } },
  ]);
  expect(getState().storeDetails).toMatchObject({ isLoading: false, error });
});
