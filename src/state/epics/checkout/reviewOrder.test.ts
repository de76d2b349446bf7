/*
 * Tests the two epics behind the order review: one loads and completes the priced order, the other
 * opens the screen and may offer to keep the payment. Most tests load a bag first, since a review
 * can take from it what the reply leaves out, then dispatch the review action and look at state,
 * dialogs and navigation. The replies are synchronous.
 */
import { of, throwError } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { loadReviewOrderAction } from '#/state/actions/bag/order';
import { loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import { isTaxKnown } from '#/state/actions/bag/orderRecord';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import type { ReviewOrderConfig } from '#/state/actions/checkout/checkoutChoice';
import { getPaymentMethodSuccessAction, parsePaymentMethodReply } from '#/state/actions/pay/paymentMethod';
import type { getReviewOrderDetails } from '#/state/services/checkout/order';
import { startStore } from '#/state/store.testing';
import { createReviewOrderDetailEpic, createReviewOrderEpic } from './reviewOrder';

/**
 * Matches the card with id 9 below, which is also the default unless a test says otherwise.
 */
const config: ReviewOrderConfig = {
  paymentType: 4,
  userPaymentSourceId: 9,
  giftCardID: -1,
  pickup: { date: 'Today', time: 'ASAP' },
};
/**
 * Has everything a review needs; the tests take parts away or add some. A tax of 0 is a known tax,
 * unlike one that is absent.
 */
const whole = {
  orderId: 7,
  storeNumber: '1',
  store: { storeNumber: '1' },
  menuItems: [],
  totalPrice: 9,
  tax: 0,
  httpStatus: 200,
};
const priced = of(whole);

const card = (userPaymentSourceId: number, defaultFlag: boolean) => ({
  userPaymentSourceId,
  paymentMethodId: 4,
  defaultFlag,
});

/**
 * Runs one full review: bag, payment methods, then the review action. The order matters, because
 * the payment offer compares the choice with cards that must be loaded by then.
 */
function review(
  answer: ReturnType<typeof getReviewOrderDetails>,
  { shouldShowDefaultPayment = false, defaultCard = 9, chosen = config } = {},
) {
  const store = startStore(
    createReviewOrderDetailEpic(() => answer),
    createReviewOrderEpic(),
  );
  // The same order id but at store 2, while the review is for store 1. So this bag can't stand in
  // for a store that the reply lacks.
  const elsewhere = { ...whole, storeNumber: '2', store: { storeNumber: '2' } };
  store.dispatch(loadBagDetailsSuccessAction({ orderData: elsewhere, includeRecommendations: false }));
  const creditCards = [card(9, defaultCard === 9), card(10, defaultCard === 10)];
  const methods = parsePaymentMethodReply({ paymentMethods: { creditCards } });
  store.dispatch(getPaymentMethodSuccessAction(methods, false));
  const order = { orderId: 7, storeNumber: '1', paymentType: chosen.paymentType };
  store.dispatch(loadReviewOrderAction({ ...order, shouldShowDefaultPayment, config: chosen }));
  return { ...store.getState(), types: store.dispatched.map(({ type }) => type), last: store.dispatched.at(-1) };
}

it('keeps what was chosen, and opens the review with it', () => {
  const { orderCheckoutStorage, currentOrder, last } = review(priced);
  expect(currentOrder.currentOrder).toMatchObject({ orderId: 7, isReviewedOrder: true });
  // The giftCardID of -1 leaves no entry of its own; toEqual would fail on any additional defined
  // key.
  expect(orderCheckoutStorage.orderCheckoutUserSelection).toEqual({
    reviewOrderConfig: config,
    paymentType: 4,
    paymentCardId: 9,
    pickup: config.pickup,
  });
  expect(last).toMatchObject({ routeName: 'ReviewOrder', params: { orderId: 7, userPaymentSourceId: 9 } });
});

// With shouldShowDefaultPayment set, the order is priced again on a review that is already open.
it('opens no second review when the order is priced anew on it', () =>
  expect(review(priced, { shouldShowDefaultPayment: true }).types).not.toContain('NAVIGATE'));

// Card 9 is chosen each time a card is used. With card 10 as default it is offered, with card 9 as
// default it isn't. The wallet differs from the default card, and payment type 0 has nothing to
// keep.
it.each([
  ['another card than usual', { defaultCard: 10 }, true],
  ['the usual card', { defaultCard: 9 }, false],
  ['a wallet', { chosen: { ...config, paymentType: 3 as const, userPaymentSourceId: -1 } }, true],
  ['nothing yet: it is paid in the store', { chosen: { ...config, paymentType: 0 as const } }, false],
])('offers to keep the payment after %s: %s', (_, given, isOffered) =>
  expect(review(priced, given).modal.modalName === 'DEFAULT_PAYMENT_MODAL').toBe(isOffered),
);

it.each([
  ['a promo code', { error: 'DIS5001', description: 'Expired', displayType: 'Custom Dialog' }, false],
  ['the price', { error: 'VE409', description: 'No bag', displayType: 'Custom Dialog' }, true],
  ['the connection', { error: 'Error-0', description: 'Gone', displayType: 'Ignore' }, true],
])('opens a dialog about %s only where no field says it', (_, failure, hasDialog) => {
  const { currentOrder, modal, orderCheckoutStorage } = review(throwError(() => failure));
  // The error reaches the state in every case, so a field can show the one about the promo code,
  // which gets no dialog.
  expect(currentOrder.error).toMatchObject({ error: failure.error });
  expect(modal.modalName === 'ERROR_MODAL').toBe(hasDialog);
  // A failed review must not leave a payment choice behind.
  expect(orderCheckoutStorage.orderCheckoutUserSelection).toEqual({});
});

// The columns are the chosen method, the one the order names, and the result. Chosen 1 beats the
// order's 0, as both are on the same side of delivery or pickup. Chosen 2 against the order's 1
// gives 1, since those differ in kind, and -1 means that nothing was chosen.
it.each([
  ['in the way that was chosen, though the order still names another one', 1, 0, 1],
  ['as it was chosen, where the order doesn’t say', 2, undefined, 2],
  ['as the order says, where nothing was chosen', -1, 1, 1],
  ['as the order says, where one is a delivery and the other isn’t', 2, 1, 1],
] as const)('hands over what is reviewed %s', (_, chosen, told, method) => {
  const store = startStore(createReviewOrderDetailEpic(() => of({ ...whole, deliveryMethod: told })));
  store.dispatch(confirmOrderSetupAction(chosen));
  store.dispatch(loadReviewOrderAction({ orderId: 7, storeNumber: '1', paymentType: 4 }));
  expect(store.getState().currentOrder.currentOrder.deliveryMethod).toBe(method);
});

it('knows from the bag which order it reviews, and at which store', () => {
  // Leaves a reply without id and store. Both are filled in from the bag, which holds the same
  // order at the same store.
  const { orderId, store: place, ...short } = whole;
  const store = startStore(createReviewOrderDetailEpic(() => of(short)));
  store.dispatch(loadBagDetailsSuccessAction({ orderData: whole, includeRecommendations: false }));
  store.dispatch(loadReviewOrderAction({ orderId, storeNumber: place.storeNumber, paymentType: 4 }));
  expect(store.getState().currentOrder.currentOrder).toMatchObject({ orderId, store: place, isReviewedOrder: true });
});

it.each(['store', 'menuItems', 'totalPrice'])('opens no review of half an order: without its %s', missing => {
  const { types, modal, currentOrder } = review(of({ ...whole, [missing]: undefined }));
  expect(types).not.toContain('NAVIGATE');
  // Loading must end too, or the customer would wait behind the dialog.
  expect([modal.modalName, currentOrder.isLoading]).toEqual(['ERROR_MODAL', false]);
});

it.each([
  ['knew it', 0.53, true],
  ['didn’t either', undefined, false],
])('opens a review that names no tax; it can be paid in the app where the bag %s', (_, tax, isKnown) => {
  const { tax: named, ...untaxed } = whole;
  const store = startStore(
    createReviewOrderDetailEpic(() => of(untaxed)),
    createReviewOrderEpic(),
  );
  store.dispatch(loadBagDetailsSuccessAction({ orderData: { ...whole, tax }, includeRecommendations: false }));
  const order = { orderId: 7, storeNumber: '1', paymentType: config.paymentType };
  // The second visit starts from the reviewed order instead of the bag. Whether the tax is known
  // must not change by that.
  for (const _visit of [1, 2]) store.dispatch(loadReviewOrderAction({ ...order, config }));
  expect(store.dispatched.some(action => 'routeName' in action && action.routeName === 'ReviewOrder')).toBe(true);
  expect(isTaxKnown(store.getState().currentOrder.currentOrder)).toBe(isKnown);
});

// The bag leaves 12.53 - 10 - 0.53 = 2.00 for other charges. With a dollar off, 11.48 - (10 - 1) -
// 2.00 gives a tax of 0.48. A tax that the reply names is taken as it is.
it.each([
  ['the same price', { subTotal: 10, totalPrice: 12.53 }, 0.53],
  ['a dollar off', { subTotal: 10, totalOrderLevelDiscount: 1, totalPrice: 11.48 }, 0.48],
  ['a tax that it names', { subTotal: 10, totalPrice: 12.5, tax: 0.5 }, 0.5],
])('shows a tax that makes the lines of the review add up, with %s', (_, price, tax) => {
  const { tax: named, ...untaxed } = whole;
  const store = startStore(createReviewOrderDetailEpic(() => of({ ...untaxed, ...price })));
  const orderData = { ...whole, subTotal: 10, tax: 0.53, totalPrice: 12.53 };
  store.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
  // The id is a string here and a number in the bag, yet both mean the same order. The second
  // round shows that the tax doesn't drift when it is worked out from an earlier review.
  for (const _time of [1, 2]) store.dispatch(loadReviewOrderAction({ orderId: '7', storeNumber: '1', paymentType: 4 }));
  // toBe compares exactly, so remains of floating-point subtraction would fail.
  expect(store.getState().currentOrder.currentOrder.tax).toBe(tax);
});

it('goes on without a code that has run out since it was entered, and says so', () => {
  // Fails as long as a code is sent and succeeds without one, so the review can only open if the
  // epic asks again with the code removed.
  const getReview = vi.fn<typeof getReviewOrderDetails>(({ promoCode }) =>
    promoCode?.length ? throwError(() => ({ error: 'DIS5001', title: 'Expired', description: '' })) : priced,
  );
  const store = startStore(createReviewOrderDetailEpic(getReview), createReviewOrderEpic());
  const order = { orderId: 7, storeNumber: '1', paymentType: 0 as const };
  // Payment type 0 brings no offer to keep the payment, which could otherwise take the place of
  // the message about the code.
  store.dispatch(loadReviewOrderAction({ ...order, promoCode: ['LUNCH10'], config: { ...config, paymentType: 0 } }));
  expect(store.getState().modal.modalProps).toMatchObject({ title: 'Expired' });
  expect(store.dispatched.at(-1)).toMatchObject({ routeName: 'ReviewOrder' });
});
