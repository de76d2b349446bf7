/*
 * Plays actions through the reducers that prepare an order and checks whose word on store and
 * delivery method counts. The sources are the customer's own choice, the answer of Home, a kept
 * copy of such an answer, and the bag. Most cases differ only in the order of the same few
 * actions, because that order decides which source is out of date. The last one covers the
 * curbside and checkout choices, which live in two other slices.
 */
import { describe, expect, it } from 'vitest';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import { asKept } from '#/state/actions/app/kept';
import { setCurbsideAction, setOrderCheckoutUserSelectionAction } from '#/state/actions/bag/order';
import {
  addItemToOrderSuccessAction,
  loadBagDetailsAction,
  loadBagDetailsSuccessAction,
} from '#/state/actions/bag/orderBag';
import {
  confirmOrderSetupAction,
  setOrderConfigurationFailureAction,
  setTemporaryOrderDeliveryMethodAction,
  setTemporaryOrderSetupConfigurationsAction,
} from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { actionedOrderReducer } from './actionedOrder';
import { orderCheckoutStorageReducer } from './orderCheckoutStorage';
import { orderSetupReducer } from './orderSetup';

/**
 * Works for any reducer with a default state: the first call, with undefined, fetches that
 * default, and the actions are then applied from left to right.
 */
const run = <State>(reducer: (state: State | undefined, action: AppAction) => State, ...actions: AppAction[]) =>
  actions.reduce(reducer, reducer(undefined, noAction()));

const selectedStore = { storeNumber: '1', addressLine1: '1 Main St', latitude: 38.8, longitude: -97.6 };
/**
 * Differs from selectedStore in its deliveryOptions alone, so a different method in the cases
 * below can only come from the lane.
 */
const withLane = { ...selectedStore, deliveryOptions: [{ deliveryMethodDesc: 'DELIVERY_METHOD_GORVANE' }] };

it.each([
  ['nothing', {}, 0, undefined],
  ['a store', { selectedStore }, 0, '1'],
  ['a store with the lane', { selectedStore: withLane }, 3, '1'],
  ['a delivery', { selectedStore: withLane, deliveryMethod: 2 as const }, 2, '1'],
])('sets the order up as it was last, when Home knows of %s', (_, home, method, storeNumber) => {
  // A method that Home names wins over the lane: the same store gives 3 without one and 2 with it.
  // Where there is neither, the method is 0.
  const state = run(orderSetupReducer, loadCustomerHomeSuccessAction(home));
  expect(state.deliveryMethod).toBe(method);
  expect(state.orderSelectedStore?.storeNumber).toBe(storeNumber);
});

it('never puts what Home says in place of what the customer has chosen', () => {
  const home = loadCustomerHomeSuccessAction({ selectedStore, deliveryMethod: 2 });
  // The confirmation names no store, and still the 2 from Home must not replace the chosen 0.
  expect(run(orderSetupReducer, confirmOrderSetupAction(0), home)).toMatchObject({ deliveryMethod: 0 });
});

it('learns from Home which store a first item went to, and keeps to it', () => {
  const at = (storeNumber: string) => loadCustomerHomeSuccessAction({ selectedStore: { storeNumber } });
  // The first Home has no store and so settles nothing. The second brings 1, which is taken, and
  // the third comes too late with 2.
  const state = run(orderSetupReducer, loadCustomerHomeSuccessAction({}), at('1'), at('2'));
  expect(state).toMatchObject({ deliveryMethod: 0, orderSelectedStore: { storeNumber: '1' } });
});

it('believes Home after a change that may have been made, or not', () => {
  const home = loadCustomerHomeSuccessAction({ selectedStore, deliveryMethod: 2 });
  const failed = setOrderConfigurationFailureAction({ error: 'Error-0', description: 'Gone' });
  // Without the failure in between, the confirmed 0 would stand, as in the case above. A failed
  // change leaves open what the server holds, so the next Home may decide again.
  const state = run(orderSetupReducer, confirmOrderSetupAction(0), failed, home);
  expect(state).toMatchObject({ deliveryMethod: 2, orderSelectedStore: { storeNumber: '1' } });
});

describe('a bag that is to be picked up, while the app tells of a delivery,', () => {
  // The bag says 0 and the choice below says 2, so the method that is left shows which of them
  // won.
  const orderData = { orderId: 7, deliveryMethod: 0 as const, store: selectedStore, menuItems: [{}] };
  const toDeliver = confirmOrderSetupAction(2);
  // Only the arrival of the bag. When it was asked for is told by a separate loadBagDetailsAction,
  // which the cases place before or after the choice.
  const bagCame = loadBagDetailsSuccessAction({ orderData, includeRecommendations: false });

  // The last two cases hold the same three actions. With the request after the choice, the bag
  // already reflects it or overrules it, and 0 wins; with the request first, the reply may be
  // older than the choice, and 2 stays.
  it.each<[string, number, AppAction[]]>([
    ['decides when it comes with what was just added', 0, [toDeliver, addItemToOrderSuccessAction(orderData)]],
    ['decides when it was asked for since', 0, [toDeliver, loadBagDetailsAction(false), bagCame]],
    ['is out of date when it was asked for before that choice', 2, [loadBagDetailsAction(false), toDeliver, bagCame]],
  ])('%s', (_, method, actions) => {
    expect(run(orderSetupReducer, ...actions)).toMatchObject({ deliveryMethod: method });
  });
});

describe('the store of a Home that was kept', () => {
  // The same answer as a fresh Home would give, marked as kept. That mark is what lets a later
  // answer replace it.
  const old = asKept(loadCustomerHomeSuccessAction({ selectedStore, deliveryMethod: 2 }));
  const elsewhere = { storeNumber: '2' };

  it.each([
    ['Home has answered', loadCustomerHomeSuccessAction({ selectedStore: elsewhere, deliveryMethod: 0 })],
    [
      'the bag has, where Home doesn’t answer',
      loadBagDetailsSuccessAction({
        orderData: { orderId: 7, deliveryMethod: 0, store: elsewhere, menuItems: [] },
        includeRecommendations: false,
      }),
    ],
  ])('is shown until %s', (_, answer) => {
    // Looked at first without the answer, to prove that the kept store is really shown and not
    // merely skipped.
    expect(run(orderSetupReducer, old)).toMatchObject({ deliveryMethod: 2, orderSelectedStore: { storeNumber: '1' } });
    // Method and store must both change. A new store with the old 2 would mix two answers.
    expect(run(orderSetupReducer, old, answer)).toMatchObject({
      deliveryMethod: 0,
      orderSelectedStore: { storeNumber: '2' },
    });
  });

  it('isn’t needed: the bag tells of its own', () => {
    const orderData = { orderId: 7, deliveryMethod: 2 as const, store: selectedStore, menuItems: [] };
    // No Home comes before the bag here, so the store can only be the bag's own.
    const state = run(orderSetupReducer, loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
    expect(state).toMatchObject({ deliveryMethod: 2, orderSelectedStore: { storeNumber: '1' } });
  });

  it('never takes the place of one that was chosen', () => {
    const store = { coords: null, storeNumber: '2', address: null };
    // Says a delivery from store 1, against the chosen pick-up from store 2, so a wrong winner
    // shows in both fields.
    const bag = loadBagDetailsSuccessAction({
      orderData: { orderId: 7, deliveryMethod: 2, store: selectedStore, menuItems: [] },
      includeRecommendations: false,
    });
    const chosen = { deliveryMethod: 0, orderSelectedStore: store };
    // No request for the bag follows the choice, so the bag can't overrule it.
    expect(run(orderSetupReducer, confirmOrderSetupAction(0, store), old, bag)).toMatchObject(chosen);
    // Now the choice comes after the kept Home and has to replace it, and then hold against the
    // bag as before.
    expect(run(orderSetupReducer, old, confirmOrderSetupAction(0, store), bag)).toMatchObject(chosen);
  });
});

it('has nothing left to confirm once a set-up is confirmed', () => {
  const store = { coords: null, storeNumber: '2', address: null };
  // Opens an edit with a method of its own, which the next action changes to 4, so there is
  // something temporary for the confirmation to clear.
  const edit = setTemporaryOrderSetupConfigurationsAction(1, store, 'ResetOnly');
  const state = run(
    orderSetupReducer,
    edit,
    setTemporaryOrderDeliveryMethodAction(4),
    confirmOrderSetupAction(4, store),
  );
  // Compares the whole state, so a temporary value left behind would fail the test. The -1 stands
  // in the temporary method's place once nothing is pending.
  expect(state).toEqual({
    deliveryMethod: 4,
    orderSelectedStore: store,
    temporaryDeliveryMethod: -1,
    temporaryOrderStore: undefined,
    // The menu's load still needs it.
    orderSetupEditType: 'ResetOnly',
  });
});

it('gathers what is chosen on the way to an order', () => {
  const tripOptions = ['Furry Friends'];
  // Each action brings one part only, so the second shows whether the first survives.
  const curbside = [setCurbsideAction({ tripOptions }), setCurbsideAction({ phoneNumber: '5550100' })];
  // The deliveryMethod was in neither action: it comes from the reducer's defaults.
  expect(run(actionedOrderReducer, ...curbside).curbsideOptions).toEqual({
    deliveryMethod: 1,
    tripOptions,
    phoneNumber: '5550100',
  });
  // Null drops everything gathered so far, where an empty object would have changed nothing.
  expect(run(actionedOrderReducer, ...curbside, setCurbsideAction(null)).curbsideOptions).toBeNull();

  const pickup = { date: 'Today', time: 'ASAP' };
  const choices = [{ paymentMethod: 0 as const }, { pickup }].map(setOrderCheckoutUserSelectionAction);
  // The same gathering in the checkout slice: paymentMethod is 0, which must be kept like any
  // other value and not taken for a missing one.
  expect(run(orderCheckoutStorageReducer, ...choices).orderCheckoutUserSelection).toEqual({ paymentMethod: 0, pickup });
});
