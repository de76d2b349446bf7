/*
 * Tests the epics that cancel a placed order, turn it back into the bag or send a call for help.
 * Each test starts a store with hand-made service functions, dispatches a wish, and then reads the
 * recorded actions and the state. Replies built with of and throwError arrive within the dispatch
 * itself, so the checks can follow without waiting. A Subject holds the answer back where
 * something has to happen between the wish and the answer, and NEVER keeps a wish open for good.
 */
import { mergeMap, NEVER, type Observable, of, Subject, throwError } from 'rxjs';
import { beforeEach, expect, it, vi } from 'vitest';
import { unreadableReply } from '#/foundation/errors';
import { backAction, navigateAction, popToTopAction } from '#/router/actions';
import { hideLoadingAction } from '#/state/actions/app/common';
import { openModalAction } from '#/state/actions/app/modal';
import { deleteOrderAction, orderHelpRequestAction, switchOrderInCartAction } from '#/state/actions/bag/order';
import { endOrderNews } from '#/state/services/messages/orderNews';
import { startStore, startStoreAt } from '#/state/store.testing';
import { createDeleteOrderEpic, createOrderHelpRequestEpic, createSwitchOrderInCartEpic } from './orderChange';

// Mocked so that calls of endOrderNews can be counted without running the real service.
vi.mock('#/state/services/messages/orderNews');
// The mock is shared by the whole file. Without this, the exact list of endOrderNews calls checked
// below would also hold those of earlier cancellations.
beforeEach(() => void vi.clearAllMocks());

const done = of({ status: 'done', httpStatus: 200 });
/**
 * An answer in which the store says no, as opposed to the failures below, where the change may
 * have been made all the same.
 */
const refusal = { error: 'VE400', description: 'Too late', displayType: 'Custom Dialog' };
const refused = throwError(() => refusal);
const lost = throwError(() => ({ error: 'Error-0', description: 'Gone', displayType: 'Ignore' }));
/**
 * The same error that orFound throws when a gateway broke down and the order can't be read either.
 */
const silent = throwError(() => unreadableReply);
/**
 * On a failed change, the action that callback returns becomes the confirmAction of the dialog.
 */
const order = { orderId: 7, storeNumber: '1', callback: () => popToTopAction('RecentOrders') };
/**
 * Plays the service that reads an order. It answers for order 7 only, so an epic that asked with a
 * wrong id would hear nothing within the test and couldn't pass by luck.
 */
const standing =
  (orderStatus: string) =>
  ({ orderId }: { orderId: unknown }) =>
    orderId === 7 ? of({ orderStatus, httpStatus: 200 }) : NEVER;
/**
 * The old status proves nothing, so with this lookup a lost answer stays a failure.
 */
const asBefore = standing('SUBMITTED');

it('shows the recent orders after one was cancelled', () => {
  const { dispatch, dispatched } = startStore(createDeleteOrderEpic(() => done, asBefore));
  dispatch(deleteOrderAction(order));
  const stack = dispatched.find(({ type }) => type === 'RESET');
  // Index 2 makes the third route of the new stack the visible one, so RecentOrders has to come
  // last.
  expect(stack).toMatchObject({ index: 2, actions: [{}, {}, { routeName: 'RecentOrders' }] });
});

it.each([
  ['cancelled', deleteOrderAction(order)],
  ['back in the bag', switchOrderInCartAction(order)],
])('leaves a message to be read that came before the order was %s', (_, wish) => {
  const answer = new Subject<{ httpStatus: number }>();
  const { dispatch, getState } = startStore(
    createDeleteOrderEpic(() => answer, asBefore),
    createSwitchOrderInCartEpic(() => answer, asBefore),
  );
  dispatch(wish);
  // Opened while the request is still under way. What the epic clears away after the answer must
  // not include this dialog.
  dispatch(openModalAction('CONFIRMATION_MODAL', { title: 'Refund Complete' }));
  answer.next({ httpStatus: 200 });
  expect(getState().modal.modalProps).toMatchObject({ title: 'Refund Complete' });
});

it('lets nobody edit an order that is being cancelled, whatever else has loaded meanwhile', () => {
  const { dispatch, getState } = startStore(createDeleteOrderEpic(() => NEVER, asBefore));
  dispatch(deleteOrderAction(order));
  expect(getState().loading.isActive).toBe(true);
  // Stands for some other load that ends first. Its hiding action must not uncover the order's
  // page while the cancellation is unanswered.
  dispatch(hideLoadingAction());
  expect(getState().loading.isActive).toBe(true);
});

it('leaves a customer who has gone on where they are once their order is cancelled', () => {
  const answer = new Subject<{ httpStatus: number }>();
  const { dispatch, dispatched, getState } = startStore(createDeleteOrderEpic(() => answer, asBefore));
  dispatch(deleteOrderAction(order));
  // Leaving before the answer makes hasLeft true in the epic, which then omits the step to
  // RecentOrders. The cover must still go once the answer is there.
  dispatch(backAction());
  answer.next({ httpStatus: 200 });
  expect(dispatched.map(({ type }) => type)).not.toContain('RESET');
  expect(getState().loading.isActive).toBe(false);
});

it('makes a placed order the bag again, as it was set up', () => {
  const { dispatch, dispatched, getState } = startStore(createSwitchOrderInCartEpic(() => done, asBefore));
  dispatch(switchOrderInCartAction(order));
  expect(dispatched).toContainEqual(expect.objectContaining({ routeName: 'OrderBag', params: { instant: true } }));
  // The epic confirms the setup with UNDEFINED, which ends up in the state as -1: no method is
  // chosen until the order has been loaded as the bag.
  expect(getState().orderSetup.deliveryMethod).toBe(-1);
});

it.each([
  ['is lost', lost],
  ['says nothing', silent],
])('sends a customer to the bag when the answer %s, since the order may be back in it', (_, answer) => {
  // The lookup finds SUBMITTED and not INCART, so the first failure is thrown on, and explain
  // replaces its title and text with the uncertain ones.
  const { dispatch, getState } = startStore(createSwitchOrderInCartEpic(() => answer, asBefore));
  dispatch(switchOrderInCartAction(order));
  expect(getState().modal.modalProps).toMatchObject({ title: 'Is Your Order in Your Bag?' });
});

it('sends a customer to the bag when the gateway has broken down and nobody can say how the order stands', () => {
  // A breakdown alone keeps its own message if the order can be read. Here the lookup fails too,
  // finds no status, and the failure is swapped for unreadableReply, which counts as undecided.
  const broken = throwError(() => ({ ...refusal, error: 'SE500' }));
  const { dispatch, getState } = startStore(
    createSwitchOrderInCartEpic(
      () => broken,
      () => lost,
    ),
  );
  dispatch(switchOrderInCartAction(order));
  expect(getState().modal.modalProps).toMatchObject({ title: 'Is Your Order in Your Bag?' });
});

it.each([
  ['the store refuses', refused],
  ['the answer is lost', lost],
])('leads back to the orders, and asks how they stand, when %s', (_, answer) => {
  const { dispatch, dispatched, getState } = startStore(createDeleteOrderEpic(() => answer, asBefore));
  dispatch(deleteOrderAction(order));
  expect(getState().loading.isActive).toBe(false);
  expect(getState().modal.modalProps).toMatchObject({ confirmAction: order.callback() });
  // The two loads come last, after the failure action and the dialog, whether the store refused or
  // was never heard.
  expect(dispatched.slice(-2)).toMatchObject([{ type: 'LOAD_RECENT_ORDERS' }, { type: 'LOAD_CUSTOMER_HOME' }]);
  expect(getState().actionedOrder.isLoading).toBe(false);
});

it.each([
  ['is lost', lost],
  ['says nothing', silent],
])('hears from the order itself that it is changed when the answer %s', (_, answer) => {
  // Each epic gets a lookup that reports the very status it waits for, CANCELLED or INCART. A
  // swapped status would count as no proof and end in a dialog.
  const { dispatch, dispatched, getState } = startStore(
    createDeleteOrderEpic(() => answer, standing('CANCELLED')),
    createSwitchOrderInCartEpic(() => answer, standing('INCART')),
  );
  dispatch(deleteOrderAction(order));
  expect(dispatched).toContainEqual(expect.objectContaining({ type: 'RESET', index: 2 }));
  dispatch(switchOrderInCartAction(order));
  expect(dispatched).toContainEqual(expect.objectContaining({ routeName: 'OrderBag' }));
  // One call for each change, with the number 7 passed on as the string '7'.
  expect(vi.mocked(endOrderNews).mock.calls).toEqual([['7'], ['7']]);
  expect(getState().modal.modalName).toBeFalsy();
});

/**
 * Carries the code for a request that the store already has. It is still a failure on the
 * confirmation page, but someone who has gone on isn't bothered with it.
 */
const known = throwError(() => ({ ...refusal, error: 'VE416' }));

it.each([
  ['arrives', done, true],
  ['is refused', refused, false],
  ['has arrived before', known, false],
  ['is lost', lost, false],
])('tells on a page of its own that a call for help %s, sent once', (_, answer, success) => {
  const send = vi.fn(() => answer);
  const { dispatch, dispatched, getState } = startStore(createOrderHelpRequestEpic(send));
  dispatch(orderHelpRequestAction({ orderId: 7, requestCategory: 3 }));
  const params = { requestCategory: 3, success };
  expect(dispatched.at(-1)).toMatchObject({ routeName: 'OrderHelpConfirmation', params });
  // Holds for the lost answer as well: a second request might ask for the same money twice.
  expect(send).toHaveBeenCalledTimes(1);
  expect(getState().modal.modalName).toBeFalsy();
});

it.each([
  ['arrives', done, undefined],
  ['has arrived before', known, undefined],
  ['is refused', refused, 'ERROR_MODAL'],
])('leads nobody who has gone on to the page that tells how a call for help %s', (_, answer, dialog) => {
  // Emits a whole reply instead of a value, so the test can pick the outcome after the customer
  // has left. Through mergeMap, an inner error fails the request just as a direct one would.
  const sent = new Subject<Observable<{ httpStatus: number }>>();
  const { dispatch, dispatched, getState } = startStore(
    createOrderHelpRequestEpic(() => sent.pipe(mergeMap(reply => reply))),
  );
  dispatch(orderHelpRequestAction({ orderId: 7 }));
  dispatch(backAction());
  sent.next(answer);
  expect(dispatched.filter(({ type }) => type === 'NAVIGATE')).toEqual([]);
  // An empty modalName is turned into undefined to match the table.
  expect(getState().modal.modalName || undefined).toBe(dialog);
  expect(getState().actionedOrder.isLoading).toBe(false);
});

it('keeps what follows an answer until the customer is back from the offline pages', () => {
  const answer = new Subject<{ httpStatus: number }>();
  const place = { index: 0, routes: [{ routeName: 'Offline', key: 'Offline' }] };
  const { dispatch, dispatched, getState } = startStoreAt(
    place,
    createSwitchOrderInCartEpic(() => answer, asBefore),
  );
  dispatch(switchOrderInCartAction(order));
  answer.next({ httpStatus: 200 });
  // The request is over before the customer is back, so the actions that are held must outlast it.
  answer.complete();
  // The sign of it would cover "Try Again".
  expect(getState().loading.isActive).toBe(false);
  // slice(1) skips the wish itself. The success action passes at once, while the navigation and
  // the reloads are held.
  expect(dispatched.slice(1)).toMatchObject([{ type: 'ACTIONED_ORDER_SUCCESS' }]);

  // Going to App ends the stay on the offline pages and lets the held actions through.
  dispatch(navigateAction({ routeName: 'App' }));
  expect(dispatched).toContainEqual(expect.objectContaining({ routeName: 'OrderBag' }));
});
