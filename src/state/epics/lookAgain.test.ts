/*
 * Checks what is loaded after a wish has failed, with failing or silent services in place of the
 * gateway. A refusal is followed by one look, a lost answer by more of them at 5, 20 and 60
 * seconds, which is why the timers are fake. The looks have to stay unnoticed: they raise no
 * overlay, and their own failures open no dialog. Signing out ends them.
 */
import { NEVER, throwError } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PaymentType } from '#/foundation/constants';
import { updateCustomerAccountAction } from '#/state/actions/account/customerAccount';
import { closeModalAction } from '#/state/actions/app/modal';
import { deleteOrderAction, loadReviewOrderAction } from '#/state/actions/bag/order';
import { adjustItemQuantityInOrderAction } from '#/state/actions/bag/orderBag';
import { pinCardToFrontAction } from '#/state/actions/pay/checkoutDetails';
import { addDefaultPaymentAction } from '#/state/actions/pay/defaultPayment';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { startStore } from '#/state/store.testing';
import { createGetCustomerAccountEpic, createUpdateCustomerAccountEpic } from './account/customerAccount';
import { createAdjustItemQuantityInOrderEpic } from './bag/bagEditing';
import { createBagDetailsEpic } from './bag/orderBag';
import { createDeleteOrderEpic } from './checkout/orderChange';
import { keepLooking, ownLookAgainEpic } from './lookAgain';
import { createGetCheckoutDetailsEpic, createPinnedCardToFrontEpic } from './pay/checkoutDetails';
import { createAddDefaultPaymentEpic, createEditDefaultPaymentMethodEpic } from './pay/paymentMethod';
import { CreateLoadRecentOrdersEpic } from './support/recentOrders';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

// Within the 30 seconds that pass, a lost answer gives 3 looks: at once, after 5 and after 20
// seconds. The one at 60 seconds is still to come.
it.each([
  ['refuses', 'OE021', 1],
  ['says nothing', 'Error-0', 3],
])('looks how the bag stands when the gateway %s, and lets nobody wait for that', async (_, error, times) => {
  const { dispatch, dispatched, getState } = startStore(
    createAdjustItemQuantityInOrderEpic(() => throwError(() => ({ error, displayType: 'Ignore', description: '' }))),
    createBagDetailsEpic(() => NEVER),
    ownLookAgainEpic,
  );
  const change = adjustItemQuantityInOrderAction({ orderMenuItemId: 7, quantity: 3 });
  // Counts the load of Home, since the later looks repeat it on whatever page the customer is.
  // That of the bag is left out of them anywhere but on the bag's own page.
  const countLooks = () => dispatched.filter(({ type }) => type === 'LOAD_CUSTOMER_HOME').length;
  dispatch(change);
  expect(countLooks()).toBe(1);
  dispatch(closeModalAction());
  // The bag's details never arrive here, so the order stays in loading, yet the overlay must be
  // down.
  expect(getState()).toMatchObject({ currentOrder: { isLoading: true }, loading: { isActive: false } });
  await vi.advanceTimersByTimeAsync(30_000);
  expect(countLooks()).toBe(times);
  // The second failure looks once more at once, and signing out then drops all that is pending.
  // For the lost answer that makes 3 + 1 = 4. Without the end at sign-out, the looks at 5 and 20
  // seconds of the second wish and the one at 60 seconds of the first would bring it to 7.
  dispatch(change);
  dispatch(logoutSuccessAction());
  await vi.advanceTimersByTimeAsync(30_000);
  expect(countLooks()).toBe(times + 1);
});

/**
 * `Error-0` counts as a lost connection, so these wishes are looked up again later, too.
 */
const lost = () => throwError(() => ({ error: 'Error-0', displayType: 'Ignore', description: '' }));
/**
 * An error that asks for a dialog of its own: it would show if a look failed aloud.
 */
const down = () => throwError(() => ({ error: 'SE500', displayType: 'Custom Dialog', description: '', title: 'Down' }));

// Each row pairs a wish whose answer is lost with the load that looks it up, which fails as well.
it.each([
  [
    'the bag',
    adjustItemQuantityInOrderAction({ orderMenuItemId: 7, quantity: 3 }),
    [createAdjustItemQuantityInOrderEpic(lost), createBagDetailsEpic(down)],
  ],
  [
    'the list of orders',
    deleteOrderAction({ orderId: 7 }),
    [createDeleteOrderEpic(lost, lost), CreateLoadRecentOrdersEpic(down)],
  ],
  [
    'the account',
    updateCustomerAccountAction({}),
    [createUpdateCustomerAccountEpic(lost), createGetCustomerAccountEpic(down)],
  ],
  [
    'the ways to pay',
    addDefaultPaymentAction(1, 7, false),
    [createAddDefaultPaymentEpic(lost), createEditDefaultPaymentMethodEpic(down)],
  ],
  [
    'the wallet',
    pinCardToFrontAction(7, true),
    [createPinnedCardToFrontEpic(lost), createGetCheckoutDetailsEpic(down)],
  ],
])('leaves in place what the customer reads when %s doesn’t load either', async (_, wish, epics) => {
  const { dispatch, getState } = startStore(...epics, ownLookAgainEpic);
  dispatch(wish);
  // The first look has already failed by now, so `Error-0` shows that SE500 didn't take the place
  // of the wish's own error.
  expect(getState().modal).toMatchObject({ isActive: true, modalProps: { errorCode: 'Error-0' } });
  dispatch(closeModalAction());
  // Looks at 5 and 20 seconds fail in this time, and none of them may open the dialog again.
  await vi.advanceTimersByTimeAsync(30_000);
  expect(getState().modal.isActive).toBe(false);
});

it('works out the prices of an order once: what they depend on may have changed later', async () => {
  const prices = loadReviewOrderAction({ paymentType: PaymentType.IN_STORE });
  // The epic that times the later looks comes first: `keepLooking` hands over its loads through a
  // Subject, which keeps nothing for those who subscribe afterwards.
  const { dispatched } = startStore(ownLookAgainEpic, () => keepLooking(prices, getPaymentMethodsAction()));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(dispatched.filter(({ type }) => type === 'LOAD_REVIEW_ORDER')).toHaveLength(1);
  // Once at once, then after 5, 20 and 60 seconds; the timer due exactly at the end of the wait
  // still fires. The prices have only the first of these.
  expect(dispatched.filter(({ type }) => type === 'GET_PAYMENT_METHOD')).toHaveLength(4);
});
