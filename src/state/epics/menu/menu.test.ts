/*
 * Runs the menu epics inside a store from `startStore`, with the menu request replaced by the mock
 * `load`. The mock answers at once, so a test can check right after a dispatch; where the timing
 * matters, it answers through a Subject that the test fires by hand. Results are read from the
 * state, or from the record of dispatched actions where the question is what the customer saw.
 * Most tests begin with `start()`, which gives the order a store, since without one the epic fails
 * before it calls the mock.
 */
import { of, Subject, throwError } from 'rxjs';
import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { DeliveryMethods, RuvoAppState } from '#/foundation/constants';
import { backAction, jumpToAction } from '#/router/actions';
import {
  confirmOrderSetupAction,
  OrderSetupEdit,
  setTemporaryOrderSetupConfigurationsAction,
} from '#/state/actions/bag/orderSetup';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import { loadMenuAction } from '#/state/actions/menu/menu';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { setFromRecentFavoritesAction } from '#/state/actions/stores/stores';
import { hasMenuOfOrderStore } from '#/state/reducers/menu/menuSelectors';
import type { getMenu } from '#/state/services/menu/menu';
import { startStore } from '#/state/store.testing';
import { createLoadMenuEpic, renewMenuEpic } from './menu';

const store = { coords: null, storeNumber: '00571', address: null };
/**
 * The display name doubles as the category id, so `menuOf('Lunch')` gives one category with both
 * set to "Lunch".
 */
const menuOf = (...names: string[]) => ({
  httpStatus: 200,
  storeNumber: '00571',
  jsonMenu: { categories: names.map(displayName => ({ categoryUUID: displayName, displayName })) },
});

const load = vi.fn<typeof getMenu>();
// `mockReset` also drops one-time answers and recorded calls, so a check that nothing was
// requested concerns its own test only. The default answer holds a category that pickup withholds,
// which is why most tests expect just "Lunch" from it.
beforeEach(() => {
  load.mockReset();
  load.mockReturnValue(of(menuOf('Lunch', 'Tobacco')));
});

function start(deliveryMethod: DeliveryMethods = DeliveryMethods.IN_STORE_PICKUP) {
  const started = startStore(createLoadMenuEpic(load), renewMenuEpic);
  started.dispatch(confirmOrderSetupAction(deliveryMethod, store));
  // Stays undefined while the state holds no categories, which sets "no menu" apart from an empty
  // one.
  const names = () => started.getState().menu.categories?.map(({ displayName }) => displayName);
  // Takes the first move only: the route names of a reset, the word "BACK" for a step back,
  // undefined when nothing led anywhere.
  const shown = () => {
    const move = started.dispatched.find(({ type }) => ['RESET', 'BACK'].includes(type));
    return move?.type === 'RESET' ? move.actions.map(({ routeName }) => routeName) : move?.type;
  };
  return { ...started, names, shown };
}

describe('the menu of the order’s store', () => {
  // Only delivery looks at the age: 30 at the store still hides tobacco, while at the door 21
  // shows it and 20 hides it. An unknown age hides nothing.
  it.each([
    ['at the store', DeliveryMethods.CURBSIDE, 30, ['Lunch']],
    ['at the door of whoever is old enough', DeliveryMethods.IN_APP_DELIVERY, 21, ['Lunch', 'Tobacco']],
    ['at the door of whoever hasn’t told', DeliveryMethods.IN_APP_DELIVERY, undefined, ['Lunch', 'Tobacco']],
    ['at the door of whoever is too young', DeliveryMethods.IN_APP_DELIVERY, 20, ['Lunch']],
  ])('has what can be had %s', (_, method, age, expected) => {
    const { dispatch, names } = start(method);
    // The home data must come first, because the epic works out the withheld categories from the
    // state it finds when the load starts.
    dispatch(loadCustomerHomeSuccessAction({ age }));
    dispatch(loadMenuAction(true));
    expect(names()).toEqual(expected);
  });

  // The edit type and the bag decide together. With the same edit type, one saved item in the bag
  // leads to the bag, but two lead to the menu.
  it.each([
    ['to the menu', OrderSetupEdit.RESET_NAVIGATE, 0, ['Tabs']],
    ['back to where the store was changed', OrderSetupEdit.SELECTED_STORE_ONLY, 0, 'BACK'],
    ['to the bag that was edited', OrderSetupEdit.RESET_ONLY, 0, ['Tabs', 'OrderBag']],
    ['to the bag with the first saved item', OrderSetupEdit.RESET_NAVIGATE, 1, ['Tabs', 'OrderBag']],
    ['to the menu with more in the bag', OrderSetupEdit.RESET_NAVIGATE, 2, ['Tabs']],
  ])('leads %s', (_, edit, itemsInCart, expected) => {
    const { dispatch, shown } = start();
    dispatch(loadCustomerHomeSuccessAction({ itemsInCart }));
    // With nothing in the bag the flag stays off; otherwise a count of 0 would pass for a first
    // saved item and lead to the bag.
    dispatch(setFromRecentFavoritesAction(itemsInCart > 0));
    dispatch(setTemporaryOrderSetupConfigurationsAction(DeliveryMethods.CURBSIDE, store, edit));
    dispatch(loadMenuAction(false));
    expect(shown()).toEqual(expected);
  });

  it.each([
    ['has gone back', backAction()],
    ['looks at another tab', jumpToAction(1)],
  ])('leads nobody there who %s meanwhile', (_, left) => {
    // Holds the answer back, so that the customer can leave between the request and the menu.
    const late = new Subject<ReturnType<typeof menuOf>>();
    load.mockReturnValue(late);
    const { dispatch, dispatched, names } = start();
    dispatch(loadMenuAction(false));
    dispatch(left);
    late.next(menuOf('Lunch'));
    expect(names()).toEqual(['Lunch']);
    // Looks for a reset only, since the step back in the first row is dispatched by the test
    // itself and `shown` would report it.
    expect(dispatched.map(({ type }) => type)).not.toContain('RESET');
  });

  it('leads nowhere when it only has to be there', () => {
    const { dispatch, shown, names } = start();
    dispatch(loadMenuAction(true));
    expect([names(), shown()]).toEqual([['Lunch'], undefined]);
  });
});

it('is followed by what of the customer’s own items this store has', () => {
  const { dispatch, dispatched } = start();
  // The second load fails and the count stays at one: a failed load asks for no saved items.
  const asked = () => dispatched.filter(({ type }) => type === 'LOAD_RECENT_AND_FAVORITE_MENU_ITEMS').length;
  dispatch(loadMenuAction(false));
  expect(asked()).toBe(1);
  load.mockReturnValue(throwError(() => ({ error: 'SE500' })));
  dispatch(loadMenuAction(false));
  expect(asked()).toBe(1);
});

describe('a menu that can’t be had', () => {
  // Each row holds a name, an answer and the code the dialog should show. The code is undefined
  // where the error carries none. The odd answer overwrites `jsonMenu` with a category whose name
  // is the number 7, which gets past the type checker because `JSON.parse` returns `any`.
  const failures = [
    ['a refusal', throwError(() => ({ error: 'SE500' })), 'SE500'],
    ['an empty answer', of({ httpStatus: 204 }), 'SM0204'],
    ['a failing bot defence', throwError(() => new Error('Invalid token')), undefined],
    ['an answer without a menu', of({ httpStatus: 200 }), 'ME0000'],
    [
      'an odd answer',
      of(Object.assign(menuOf(), JSON.parse('{"jsonMenu":{"categories":[{"displayName":7}]}}'))),
      undefined,
    ],
  ] as const;

  it.each(failures)('after %s lets the customer choose again, and keeps the last one', (_, answer, errorCode) => {
    const { dispatch, dispatched, getState, names, shown } = start();
    // A good load comes first, so that there is a last menu to keep.
    dispatch(loadMenuAction(true));
    load.mockReturnValue(answer);
    dispatch(loadMenuAction(false));
    // The dialog must be the very last action, after the temporary setup is restored and the
    // loading sign is hidden.
    expect(dispatched.at(-1)).toMatchObject({ modalName: 'ERROR_MODAL', modalProps: { errorCode } });
    expect([names(), shown()]).toEqual([['Lunch'], undefined]);
    expect(getState().menu).toMatchObject({ isLoading: false, error: { error: errorCode } });
    // The temporary store is again the one of the order, ready to be changed.
    expect(getState().orderSetup).toMatchObject({ temporaryOrderStore: store });
    expect(getState().loading.isActive).toBe(false);
  });

  it.each(failures)('after %s passes in silence when nobody asked for it', (_, answer) => {
    const { dispatch, dispatched, getState } = start();
    load.mockReturnValue(answer);
    dispatch(loadMenuAction(true));
    expect(getState().menu.isLoading).toBe(false);
    expect(dispatched.map(({ type }) => type)).not.toContain('OPEN_MODAL');
  });

  // A menu belongs to both a store and a way to get the order: the second row keeps number 00571
  // and changes only the method, yet the menu no longer counts as the order's.
  it.each([
    ['of a newly chosen store', DeliveryMethods.CURBSIDE, '00572'],
    ['of a new way to get the order', DeliveryMethods.IN_APP_DELIVERY, '00571'],
  ])('%s leaves the last one, which isn’t the order’s', (_, method, storeNumber) => {
    const { dispatch, getState } = start();
    dispatch(loadMenuAction(true));
    expect(hasMenuOfOrderStore(getState())).toBe(true);
    load.mockReturnValue(throwError(() => ({ error: 'SE500' })));
    dispatch(confirmOrderSetupAction(method, { ...store, storeNumber }));
    dispatch(loadMenuAction(false));
    expect(hasMenuOfOrderStore(getState())).toBe(false);
  });

  it('is not missing where the menu writes the store’s number in its own way', () => {
    // The order says 00571 and the menu R-571. The state keeps the menu's own spelling, while the
    // match with the order has to hold all the same.
    load.mockReturnValue(of({ ...menuOf('Lunch'), storeNumber: 'R-571' }));
    const { dispatch, getState } = start();
    dispatch(loadMenuAction(true));
    expect(hasMenuOfOrderStore(getState())).toBe(true);
    expect(getState().menu.storeNumber).toBe('R-571');
  });

  it('is not asked for without a store', () => {
    // Uses `startStore` directly, because `start()` would confirm a store.
    const { dispatch, getState } = startStore(createLoadMenuEpic(load));
    dispatch(loadMenuAction(false));
    expect(load).not.toHaveBeenCalled();
    expect(getState().menu).toMatchObject({ isLoading: false, categories: null });
  });
});

it('is renewed when the customer comes back after a night, and leaves alone what they do meanwhile', () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { dispatch, dispatched, getState, names } = start();
  // Only the clock moves between leaving and returning, so the time away is exactly the hours
  // given: 0.5 makes 1,800,000 ms.
  const leaveFor = (hours: number) => {
    dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND));
    vi.setSystemTime(Date.now() + hours * 3_600_000);
    dispatch(appStateUpdateAction(RuvoAppState.ACTIVE));
  };
  // Eight hours away renew nothing yet, because there is no menu to renew.
  leaveFor(8);
  expect(load).not.toHaveBeenCalled();
  dispatch(loadMenuAction(true));
  dispatch(setTemporaryOrderSetupConfigurationsAction(DeliveryMethods.CURBSIDE, store, OrderSetupEdit.RESET_ONLY));
  // Empties the array in place, as the store goes on recording into the same one. The checks at
  // the end then cover the returns alone.
  dispatched.length = 0;
  load.mockReturnValue(of(menuOf('Breakfast')));
  // Half an hour is too short to renew anything; the eight hours below are enough.
  leaveFor(0.5);
  expect(names()).toEqual(['Lunch']);
  leaveFor(8);
  expect(names()).toEqual(['Breakfast']);
  // The edit the customer had begun outlives the renewal.
  expect(getState().orderSetup.orderSetupEditType).toBe(OrderSetupEdit.RESET_ONLY);
  load.mockReturnValue(throwError(() => new Error('No answer')));
  leaveFor(8);
  expect(names()).toEqual(['Breakfast']);
  // A renewal that fails leaves no error behind, and the menu from before stays.
  expect(getState().menu).toMatchObject({ isLoading: false, error: null });
  const types = dispatched.map(({ type }) => type);
  expect(types).not.toContain('CLEAR_STORES');
  expect(types).not.toContain('HIDE_LOADING');
});

it('shows only the menu that was asked for last', () => {
  const late = new Subject<ReturnType<typeof menuOf>>();
  // Only the first request gets the late answer; the second falls back to the default one and
  // finishes first. The late menu must then change nothing.
  load.mockReturnValueOnce(late);
  const { dispatch, names } = start();
  dispatch(loadMenuAction(true));
  dispatch(loadMenuAction(true));
  late.next(menuOf('Breakfast'));
  expect(names()).toEqual(['Lunch']);
});

it('leads nobody to the menu after a sign-out', () => {
  const late = new Subject<ReturnType<typeof menuOf>>();
  load.mockReturnValueOnce(late);
  const { dispatch, names, shown } = start();
  dispatch(loadMenuAction(false));
  // Signing out ends the wait, so the answer that follows neither fills the state nor moves the
  // customer.
  dispatch(logoutSuccessAction());
  late.next(menuOf('Breakfast'));
  expect([names(), shown()]).toEqual([undefined, undefined]);
});
