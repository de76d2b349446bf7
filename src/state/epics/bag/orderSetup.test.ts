/*
 * Feeds the order configuration epic canned answers and checks the state and the actions that
 * follow. Most cases go through one helper, which chooses a method and a store, asks for the
 * change and hands back the state beside the dispatched types. The answer is passed in as an
 * observable, so a test decides whether it comes at once, comes late or fails.
 */
import { of, Subject, throwError } from 'rxjs';
import { expect, it } from 'vitest';
import { jumpToAction } from '#/router/actions';
import {
  type OrderConfigurationFlow,
  type OrderSetupStore,
  setOrderConfigurationAction,
  setTemporaryOrderDeliveryMethodAction,
  setTemporaryOrderStoreAction,
} from '#/state/actions/bag/orderSetup';
import type { setOrderConfiguration } from '#/state/services/bag/orderSetup';
import { startStore } from '#/state/store.testing';
import { createSetOrderConfigurationEpic } from './orderSetup';

const store: OrderSetupStore = { coords: null, storeNumber: '00571', address: null };

/**
 * Both temporary choices must be in the state before the last dispatch, because the epic reads
 * them there when the request starts; the action itself carries only the flow.
 */
function confirm(answer: ReturnType<typeof setOrderConfiguration>, flow: OrderConfigurationFlow = 'setup') {
  const { dispatch, dispatched, getState } = startStore(createSetOrderConfigurationEpic(() => answer));
  dispatch(setTemporaryOrderDeliveryMethodAction(1));
  dispatch(setTemporaryOrderStoreAction(store));
  dispatch(setOrderConfigurationAction(flow));
  return { ...getState(), last: dispatched.at(-1), types: dispatched.map(({ type }) => type) };
}

// The helper chooses method 1 in both rows, yet setup ends with 0 and checkout keeps 1: the
// confirmed method depends on the flow as well as on the choice. The temporary method falls back
// to -1 once confirmed.
it.each([
  ['the menu of another store', 'setup', 0, ['LOAD_CUSTOMER_HOME', 'LOAD_ORDERING_SUMMARY', 'LOAD_MENU']],
  ['checkout', 'checkout', 1, ['LOAD_CUSTOMER_HOME', 'LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT']],
] as const)('makes a confirmed store the order’s, and leads on to %s', (_, flow, deliveryMethod, next) => {
  const { orderSetup, types } = confirm(of({ httpStatus: 200 }), flow);
  expect(orderSetup).toMatchObject({ deliveryMethod, orderSelectedStore: store, temporaryDeliveryMethod: -1 });
  expect(types).toEqual(expect.arrayContaining([...next]));
});

it.each([
  ['only loads the menu', 'setup', 'LOAD_MENU', { reloadMenuOnly: true }],
  ['doesn’t go on to checkout', 'checkout', 'HIDE_LOADING', {}],
] as const)('%s for who looks at something else by then', (_, flow, last, fields) => {
  // A Subject holds the answer back, so the jump to another page happens while the request is
  // still under way.
  const answer = new Subject<{ httpStatus: number }>();
  const { dispatch, dispatched } = startStore(createSetOrderConfigurationEpic(() => answer));
  dispatch(setOrderConfigurationAction(flow));
  dispatch(jumpToAction(1));
  answer.next({ httpStatus: 200 });
  // Even with no fields to compare this demands the action: find gives undefined when it was not
  // dispatched, and that doesn't match an empty object.
  expect(dispatched.find(({ type }) => type === last)).toMatchObject(fields);
});

it.each([
  ['the gateway refuses', { error: 'SE500', description: 'Down', displayType: 'Custom Dialog' }],
  ['the connection breaks off', { error: 'Error-0', description: 'Gone', displayType: 'Ignore' }],
])('says so, keeps the choice for another try, and asks where the order stands when %s', (_, failure) => {
  const { orderSetup, types } = confirm(throwError(() => failure));
  // Nothing was confirmed, so the order's own method stays -1, while the chosen store remains for
  // the next try.
  expect(orderSetup).toMatchObject({ deliveryMethod: -1, temporaryOrderStore: store });
  expect(types.slice(-4)).toEqual([
    'SET_ORDER_CONFIGURATION_FAILURE',
    'OPEN_MODAL',
    'LOAD_CUSTOMER_HOME',
    'LOAD_ORDERING_SUMMARY',
  ]);
});
