/*
 * Follows the customer from the ordering summary through the choice of payment to the review of
 * the order, and checks which page or action each answer leads to. Every epic gets its service as
 * an argument, so the tests can answer at once, late, with an error or not at all. The later cases
 * are about leaving: whoever has gone elsewhere must be neither led on nor shown an error, and the
 * loader must not stay behind.
 */
import { map, of, Subject, throwError, timer } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import { phone } from '#/platform/phone';
import { backAction } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { showLoadingAction } from '#/state/actions/app/common';
import { loadReviewOrderAction } from '#/state/actions/bag/order';
import { loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import { setOrderConfigurationAction } from '#/state/actions/bag/orderSetup';
import { checkoutPayNowAction } from '#/state/actions/checkout/checkoutFlow';
import { type PaymentMethodReply, parsePaymentMethodReply } from '#/state/actions/pay/paymentMethod';
import {
  loadOrderingSummaryAndNavigateToCheckoutAction,
  loadOrderingSummarySuccessAction,
  type OrderingSummaryReply,
} from '#/state/actions/tracking/orderingSummary';
import { createSetOrderConfigurationEpic } from '#/state/epics/bag/orderSetup';
import type { Epic } from '#/state/epics/runner';
import { getPaymentMethod } from '#/state/services/pay/paymentMethod';
import { serve, signIn, startStore, startStoreAt } from '#/state/store.testing';
import { createCheckoutPayNowEpic, createLoadOrderingSummaryAndNavigateToCheckoutEpic } from './checkoutRouting';
import { createReviewOrderDetailEpic } from './reviewOrder';

// Fake timers, the spy on the phone's system and stubbed globals would otherwise leak into the
// next test.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/**
 * Allows everything, in the summary itself and at its store. Other cases are made from it by
 * taking one permission away.
 */
const open: OrderingSummaryReply = {
  allowedToPayInApp: true,
  allowedToPayInAppByApplePay: true,
  allowedTimeOfDayOrdering: true,
  selectedStore: {
    storeNumber: '00571',
    deliveryOptions: [{ deliveryMethodCode: 1 }],
    inAppPaymentAvailable: true,
    inAppPaymentByApplePayAvailable: true,
    isTimeOfDayOrderingAvailable: true,
  },
};
const withoutTimes = { ...open, allowedTimeOfDayOrdering: false };

// Only method 1 with every permission goes straight on to CHECKOUT_PAY_NOW. Changing the method to
// 0, forbidding the choice of a time, or leaving out the store each brings the payment options
// back.
it.each([
  ['how to pay, to whoever comes into the store', open, 0, 'CheckoutPaymentOptions'],
  ['no such question, to whoever stays in the car', open, 1, 'CHECKOUT_PAY_NOW'],
  ['how to pay, where no time can be chosen', withoutTimes, 1, 'CheckoutPaymentOptions'],
  ['how to pay, at a store that says nothing of itself', { itemsInCart: 1 }, 1, 'CheckoutPaymentOptions'],
] as const)('asks %s', (_, reply, method, next) => {
  const epic = createLoadOrderingSummaryAndNavigateToCheckoutEpic(() => of({ ...reply, httpStatus: 200 }));
  const { dispatch, dispatched, getState } = startStore(epic);
  dispatch(showLoadingAction());
  dispatch(loadOrderingSummaryAndNavigateToCheckoutAction(method));
  // The expected word is a route name in some rows and an action type in another; searching the
  // whole action as text covers both.
  expect(JSON.stringify(dispatched.at(-1))).toContain(next);
  // The loader stays on only when CHECKOUT_PAY_NOW follows, since more has to be fetched then.
  // When a page opens it must be off.
  expect(getState().loading.isActive).toBe(next === 'CHECKOUT_PAY_NOW');
});

// The failures differ in shape: one has a code and a description, the other has no code and keeps
// its text in messageDescription. Both must end in the same dialog.
it.each([
  ['the gateway fails', throwError(() => ({ error: 'Error-0', displayType: 'Ignore', description: 'Gone' }))],
  ['it refuses with a banner', throwError(() => ({ displayType: 'Banner', messageDescription: 'Not now.' }))],
])('gives the page back, and says so, when %s', (_, answer) => {
  const { dispatch, getState } = startStore(createLoadOrderingSummaryAndNavigateToCheckoutEpic(() => answer));
  // Turned on first, so that finding it off afterwards shows that the epic released it.
  dispatch(showLoadingAction());
  dispatch(loadOrderingSummaryAndNavigateToCheckoutAction(1));
  expect(getState().loading.isActive).toBe(false);
  expect(getState().modal.modalName).toBe('ERROR_MODAL');
});

const giftCard = (giftCardID: number) => ({ giftCardID, paymentMethodId: 1 });
const oneCard: PaymentMethodReply = { paymentMethods: { giftCard: [giftCard(1)] } };
const twoCards: PaymentMethodReply = { paymentMethods: { giftCard: [giftCard(1), giftCard(2)] } };
const noCards: PaymentMethodReply = { paymentMethods: { giftCard: [] } };
/**
 * The review page gets this paymentMethodId as its paymentType, 4 in both places.
 */
const creditCard = { paymentMethodId: 4, userPaymentSourceId: 9 };

// Both Apple Pay checks say yes in every row. The gift card rows therefore show that a gift card
// brings up the question even where Apple Pay is ready, and the last row that a default card
// settles it even beside two gift cards.
it.each([
  ['the time', 'a time can be chosen', open, noCards, undefined, 'PickupSchedule', {}],
  ['how to pay', 'there are two gift cards', withoutTimes, twoCards, undefined, 'PickupSchedule', {}],
  ['how to pay', 'there is a gift card', withoutTimes, oneCard, undefined, 'PickupSchedule', {}],
  ['nothing more', 'Apple Pay is set up', withoutTimes, noCards, undefined, 'ReviewOrder', { paymentType: 2 }],
  [
    'nothing more',
    'a card is the default',
    withoutTimes,
    twoCards,
    creditCard,
    'ReviewOrder',
    { paymentType: 4, userPaymentSourceId: 9, deliveryMethod: 1 },
  ],
] as const)('asks for %s when %s', async (_, __, summary, methods, defaultPaymentMethod, routeName, params) => {
  // The system is read through a getter, so the getter is what has to be replaced.
  vi.spyOn(phone, 'os', 'get').mockReturnValue('ios');
  const yes = async () => true;
  const getMethods = () => of(parsePaymentMethodReply(methods));
  const epic = createCheckoutPayNowEpic(getMethods, { canMakePayment: yes, isCardConfigured: yes });
  const { dispatch, dispatched } = startStore(epic);
  // The pay action carries only the delivery method. The summary and the default card must already
  // be in the store when it is dispatched.
  dispatch(loadOrderingSummarySuccessAction({ orderingSummaryData: summary }));
  const orderData = { orderId: 7, menuItems: [], defaultPaymentMethod };
  dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
  dispatch(checkoutPayNowAction({ deliveryMethod: 1 }));
  // The Apple Pay checks are promises, so the navigation comes only after dispatch has returned;
  // waitFor tries again until it is there.
  await vi.waitFor(() => expect(dispatched.at(-1)).toMatchObject({ routeName, params }));
});

// Uses the real payment service against a served reply without a body. An empty reply must count
// as a failure, not as an empty list of payment methods, and so nothing may be stored.
it('takes nobody for a customer without any way to pay because the gateway says nothing', async () => {
  serve(() => ({ body: undefined }));
  const epic = createCheckoutPayNowEpic(getPaymentMethod, { canMakePayment: no, isCardConfigured: no });
  const { dispatch, getState } = signIn(undefined, epic);
  dispatch(checkoutPayNowAction({ deliveryMethod: 1 }));
  await vi.waitFor(() => expect(getState().modal.modalName).toBe('ERROR_MODAL'));
  expect(getState().paymentMethods.paymentMethodResponse).toBeNull();
});

/**
 * Can fail or complete but never give a value, which lets one type stand in for the reply of each
 * epic below.
 */
type Answer = Subject<never>;

it.each<[string, (answer: Answer) => Epic, AppAction]>([
  [
    'what the store takes',
    answer => createLoadOrderingSummaryAndNavigateToCheckoutEpic(() => answer),
    loadOrderingSummaryAndNavigateToCheckoutAction(1),
  ],
  [
    'the ways to pay',
    answer => createCheckoutPayNowEpic(() => answer, { canMakePayment: no, isCardConfigured: no }),
    checkoutPayNowAction({ deliveryMethod: 1 }),
  ],
  [
    'the price',
    answer => createReviewOrderDetailEpic(() => answer),
    loadReviewOrderAction({ orderId: 7, paymentType: 4, promoCode: ['LUNCH10'], config: { paymentType: 4 } }),
  ],
])('tells who waits for %s that it doesn’t come, and nobody who has given up', (_, createEpic, ask) => {
  // Starts on the first route, asks, and lets the answer fail. With hasLeft the place moves to the
  // second route in between.
  const fail = (hasLeft: boolean, error: string) => {
    const place = { index: 0, routes: ['Tabs', 'OrderBag'].map(name => ({ routeName: name, key: name })) };
    const answer: Answer = new Subject();
    const { dispatch, getState } = startStoreAt(place, createEpic(answer));
    dispatch(ask);
    // Changes the very object the store was started with, so the customer is elsewhere without any
    // action telling the epic. It can find out only by looking at the place when the error
    // arrives.
    if (hasLeft) place.index = 1;
    answer.error({ error, displayType: 'Custom Dialog', description: '' });
    return getState();
  };
  expect(fail(false, 'SE500').modal.modalName).toBe('ERROR_MODAL');
  // After leaving, neither code may open a dialog, and the loader has to be off all the same.
  for (const error of ['SE500', 'DIS5001']) {
    const { modal, loading } = fail(true, error);
    expect([modal.modalName, loading.isActive]).toEqual([null, false]);
  }
});

// The customer has nothing to choose from without the payment methods, so confirming the dialog
// has to dispatch BACK.
it('leads back who waits for the ways to pay when they don’t come', () => {
  const answer = throwError(() => ({ error: 'Error-0', displayType: 'Ignore', description: '' }));
  const epic = createCheckoutPayNowEpic(() => answer, { canMakePayment: no, isCardConfigured: no });
  const { dispatch, getState } = startStore(epic);
  dispatch(checkoutPayNowAction({ deliveryMethod: 1 }));
  expect(getState().modal.modalProps).toMatchObject({ title: 'No Answer', confirmAction: { type: 'BACK' } });
});

/**
 * Answers after one second, which leaves time to step back while the request is open.
 */
const late = <Reply>(reply: Reply) => timer(1000).pipe(map(() => ({ ...reply, httpStatus: 200 })));
/**
 * Tests further up can use this because they reach it inside callbacks that run after the module
 * has loaded. The table below reads it while being built, so it must stay above that table.
 */
const no = async () => false;
const review = { orderId: 7, paymentType: 4, config: { paymentType: 4 } } as const;
const priced = { orderId: 7, totalPrice: 9, tax: 0, store: {}, menuItems: [] };

it.each([
  [
    'how the order is collected',
    createSetOrderConfigurationEpic(() => late({})),
    setOrderConfigurationAction('checkout'),
    'LOAD_ORDERING_SUMMARY_AND_NAVIGATE_TO_CHECKOUT',
  ],
  [
    'what the store takes',
    createLoadOrderingSummaryAndNavigateToCheckoutEpic(() => late(open)),
    loadOrderingSummaryAndNavigateToCheckoutAction(1),
    'CHECKOUT_PAY_NOW',
  ],
  [
    'the ways to pay',
    createCheckoutPayNowEpic(() => late(parsePaymentMethodReply(noCards)), {
      canMakePayment: no,
      isCardConfigured: no,
    }),
    checkoutPayNowAction({ deliveryMethod: 1 }),
    'NAVIGATE',
  ],
  ['the price', createReviewOrderDetailEpic(() => late(priced)), loadReviewOrderAction(review), 'REVIEW_ORDER'],
])('leads nobody on who has stepped back while the app asked for %s', async (_, epic, ask, next) => {
  // Has to come before the request, or the answer's timer would run on the real clock.
  vi.useFakeTimers();
  const askAndWait = async (hasLeft: boolean) => {
    const { dispatch, dispatched, getState } = startStore(epic);
    dispatch(ask);
    if (hasLeft) dispatch(backAction());
    // Two seconds is well past the one-second answer, and the async variant also lets promises
    // such as the Apple Pay checks settle along the way.
    await vi.advanceTimersByTimeAsync(2000);
    return { isLedOn: dispatched.some(({ type }) => type === next), isBusy: getState().loading.isActive };
  };
  // The run without leaving is the control: an epic that never led anywhere would pass the second
  // check alone.
  expect(await askAndWait(false)).toMatchObject({ isLedOn: true });
  expect(await askAndWait(true)).toEqual({ isLedOn: false, isBusy: false });
});
