/*
 * Checks what follows a push message: the actions dispatched, mostly dialogs and reloads, and
 * whether listeners of `notificationsReceivedEvents` hear of it. `broadcast` plays a single
 * message on a given screen and returns both outcomes. The later tests keep one store open to
 * follow several messages, where closing a dialog or leaving the pump brings the next.
 */
import { of, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { notificationsReceivedEvents } from '#/foundation/pushEvents';
import { backAction } from '#/router/actions';
import { closeModalAction } from '#/state/actions/app/modal';
import { setOnlineAction } from '#/state/actions/app/network';
import { normalizeRemoteMessage } from '#/state/actions/messages/notificationRecord';
import { broadcastNotificationAction } from '#/state/actions/messages/notifications';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import type { getRecentOrders } from '#/state/services/support/recentOrders';
import { startStore, startStoreAt } from '#/state/store.testing';
import { createBroadcastNotificationEpic } from './broadcast';

beforeEach(() => localStorage.clear());

const getOrders = vi.fn<typeof getRecentOrders>();
// `void` matters: `mockReturnValue` returns the mock, which is a function, and Vitest would call a
// function returned from `beforeEach` as a cleanup. Order 7 is the only one that the customer has.
beforeEach(() => void getOrders.mockReturnValue(of({ httpStatus: 200, orders: [{ orderId: 7 }] })));

/** What follows a message while the customer is on the screen. */
function broadcast(contentIDType: string | undefined, details?: object, screen = 'HomeRoot', isOnline = true) {
  const place = { index: 0, routes: [{ routeName: screen, key: screen }] };
  const { dispatch, dispatched } = startStoreAt(place, createBroadcastNotificationEpic(getOrders));
  dispatch(setOnlineAction(isOnline, OfflineModeTrigger.NETWORK));
  const heard = vi.fn();
  const listener = notificationsReceivedEvents.add(heard);
  // The details travel as a JSON string inside the message; without details the field stays
  // undefined.
  const data = { contentIDType, pushPayloadDetails: details && JSON.stringify(details) };
  dispatch(broadcastNotificationAction(normalizeRemoteMessage({ title: 'Ruvo', body: 'Hello', data })));
  // Removed before returning, because some tests call `broadcast` several times and each should
  // hear only its own message.
  listener.remove();
  // The first two entries are the dispatches made above, for the network and the message; what
  // comes after them is the epic's answer.
  return { answers: dispatched.slice(2), hasTold: heard.mock.calls.length > 0 };
}

/**
 * Only part of a dialog, enough for `toMatchObject`; the close text is 'OK' unless the message
 * leads somewhere.
 */
const dialog = (title: string, closeText = 'OK') => ({ modalProps: { title, content: 'Hello', closeText } });
const home = { type: 'LOAD_CUSTOMER_HOME' };

// Each row gives the type, the details, the expected answers in order, and whether listeners are
// told. Without an order number the title stays empty, and fuel without details only reloads the
// customer's home. Unknown types do nothing.
it.each<[string, object | undefined, object[], boolean]>([
  ['ORDER_PROCESSED', { orderNumber: 412 }, [dialog('Order: #412'), home], true],
  ['ORDER_PROCESSED', undefined, [dialog(''), home], true],
  ['DELIVERY_ORDER_PROCESSED', undefined, [home], true],
  ['DELIVERY_ORDER_DENIED', undefined, [dialog('Unsuccessful Order'), home], true],
  ['ORDER_DENIED', undefined, [dialog('Unsuccessful Order'), home], false],
  ['ORDER_LOCKED_ITEMS', undefined, [dialog('Unavailable Items', 'View Order')], false],
  [
    'FUEL_ACTIVATION_SUCCESS',
    { transactionId: 7 },
    [dialog('Fueling Complete', 'View Receipt'), { type: 'GET_REWARDS' }],
    false,
  ],
  ['FUEL_ACTIVATION_SUCCESS', undefined, [home], false],
  ['ABANDONED_CART', undefined, [dialog('Ruvo', 'View Order')], false],
  ['DELIVERY_ORDER_FAILURE', undefined, [], false],
  ['SOMETHING_NEW', undefined, [], false],
])('answers the message %s with %o', (type, details, answers, tells) => {
  const outcome = broadcast(type, details);
  expect(outcome.answers).toMatchObject(answers);
  // Pins the number as well, so that an extra action can't slip in.
  expect(outcome.answers).toHaveLength(answers.length);
  expect(outcome.hasTold).toBe(tells);
});

it.each([
  ['ORDER_PROCESSED', 'Your order will be ready shortly'],
  ['ABANDONED_CART', 'Your bag is waiting'],
])('has words for the message %s, which Android may hand on without its own', (contentIDType, title) => {
  const { dispatch, dispatched } = startStore(createBroadcastNotificationEpic(getOrders));
  dispatch(setOnlineAction(true, OfflineModeTrigger.NETWORK));
  dispatch(broadcastNotificationAction(normalizeRemoteMessage({ data: { contentIDType } })));
  // Index 2 is the first answer, after the two actions dispatched here.
  expect(dispatched[2]).toMatchObject({ modalProps: { title } });
});

it('leads Home from elsewhere, and leaves Home as it is', () => {
  const goHome = { type: 'RESET', index: 0 };
  // From the bag the dialog carries a reset to the first route; on Home it has no action, since
  // the customer is already there.
  expect(broadcast('ORDER_DENIED', {}, 'OrderBag').answers).toMatchObject([{ modalProps: { action: goHome } }, home]);
  expect(broadcast('ORDER_DENIED').answers).toMatchObject([{ modalProps: { action: undefined } }, home]);
});

it.each(['PickupSchedule', 'ReviewOrder', 'SelectPayment'])('throws nobody out of %s', screen => {
  expect(broadcast('ORDER_PROCESSED', {}, screen).answers).toMatchObject([{ modalProps: { action: undefined } }, home]);
});

it('disturbs nobody who is paying for fuel, but tells whoever waits for an order', () => {
  // The dialog and the reload are held back at the payment screen, but the listeners hear of the
  // order right away.
  expect(broadcast('ORDER_PROCESSED', {}, 'FuelRewardsPayment')).toEqual({ answers: [], hasTold: true });
  expect(broadcast('FUEL_ACTIVATION_SUCCESS', {}, 'FuelPumpActivatedSuccess').answers).toHaveLength(2);
});

it('offers nothing to whom only a newer version can help', () => {
  expect(broadcast('ABANDONED_CART', undefined, 'ForcedUpgrade').answers).toEqual([]);
});

it('tells of two messages at once one after the other, and of none after a sign-out', () => {
  const { dispatch, dispatched } = startStore(createBroadcastNotificationEpic(getOrders));
  dispatch(setOnlineAction(true, OfflineModeTrigger.NETWORK));
  const send = (title: string) =>
    dispatch(broadcastNotificationAction(normalizeRemoteMessage({ title, data: { contentIDType: 'ABANDONED_CART' } })));
  // Actions without `modalProps` give an empty list, which `flatMap` drops, so only dialogs
  // remain.
  const getTitles = () => dispatched.flatMap(action => ('modalProps' in action ? action.modalProps : []));
  // Three messages, one dialog: the second appears when the first is closed. The third is still
  // waiting at the sign-out and must be forgotten, so the count stays at 2 after another close.
  for (const title of ['first', 'second', 'third']) send(title);
  expect(getTitles()).toMatchObject([{ title: 'first' }]);
  dispatch(closeModalAction());
  expect(getTitles()).toMatchObject([{ title: 'first' }, { title: 'second' }]);
  dispatch(logoutSuccessAction());
  dispatch(closeModalAction());
  expect(getTitles()).toHaveLength(2);
});

it('keeps what comes at the pump, or while a card is added for it, until that is left, one dialog after the other', () => {
  const routes = ['HomeRoot', 'FuelRewardsPayment', 'AddInAppCreditCard'].map(name => ({ routeName: name, key: name }));
  // The customer starts at the payment screen, index 1. The object is changed further down to move
  // through the stack, with `backAction` making the epic look at the new place.
  const place = { index: 1, routes };
  const { dispatch, dispatched } = startStoreAt(place, createBroadcastNotificationEpic(getOrders));
  dispatch(setOnlineAction(true, OfflineModeTrigger.NETWORK));
  // Of the first there is nothing to tell, so it holds up nobody.
  for (const contentIDType of ['DELIVERY_ORDER_PROCESSED', 'ORDER_DENIED', 'ABANDONED_CART']) {
    // The title repeats the type, which tells the dialogs apart: the denied order brings its own
    // title, while the abandoned cart shows the one sent.
    dispatch(broadcastNotificationAction(normalizeRemoteMessage({ title: contentIDType, data: { contentIDType } })));
  }
  // `splice(0)` empties the record, so each call sees only what was dispatched since the last one.
  const takeTitles = () => dispatched.splice(0).flatMap(action => ('modalProps' in action ? action.modalProps : []));
  // Index 2 is adding a card on top of the payment, index 1 the payment itself. Both must stay
  // quiet; only index 0, Home, lets the first dialog out.
  for (const index of [2, 1]) {
    place.index = index;
    dispatch(backAction());
    expect(takeTitles()).toEqual([]);
  }
  place.index = 0;
  dispatch(backAction());
  expect(takeTitles()).toMatchObject([{ title: 'Unsuccessful Order' }]);
  dispatch(closeModalAction());
  expect(takeTitles()).toMatchObject([{ title: 'ABANDONED_CART' }]);
});

it('tells nobody of an order that somebody else has placed on this phone', () => {
  const countAnswers = (orderId: number) => broadcast('ORDER_PROCESSED', { orderId }).answers.length;
  // Order 7 is among the recent orders and gets a dialog and a reload; order 8 isn't and gets
  // nothing.
  expect([countAnswers(7), countAnswers(8)]).toEqual([2, 0]);
  getOrders.mockReturnValue(throwError(() => new Error('no network')));
  // When the orders can't be loaded, the message is shown anyway, so a failed lookup never hides
  // news of an order.
  expect(countAnswers(8)).toBe(2);
});

it('does nothing with a message without a type, or without the network', () => {
  expect(broadcast(undefined).answers).toEqual([]);
  // Offline even the listeners hear nothing, unlike at the fuel payment, where they are told
  // although no dialog appears.
  expect(broadcast('ORDER_PROCESSED', {}, 'HomeRoot', false)).toEqual({ answers: [], hasTold: false });
});
