import { act, cleanup, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { wallets } from '#/platform/wallets';
import { NAVIGATE } from '#/router/actions';
import { createTestNavigation } from '#/router/screen.testing';
import type { RouteParams } from '#/router/types';
import { loadReviewOrderSuccessAction, setOrderCheckoutUserSelectionAction } from '#/state/actions/bag/order';
import { loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadScheduleSuccessAction } from '#/state/actions/checkout/pickupSchedule';
import { addInAppCreditCardAction, addInAppCreditCardSuccessAction } from '#/state/actions/pay/creditCard';
import { inAppCard } from '#/state/actions/pay/creditCard.testing';
import { getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/session';
import { loadOrderingSummarySuccessAction } from '#/state/actions/tracking/orderingSummary';
import { createReviewOrderDetailEpic, createReviewOrderEpic } from '#/state/epics/checkout/reviewOrder';
import { createSubmitOrderEpic } from '#/state/epics/checkout/submitOrder';
import { createAddDefaultPaymentEpic, createEditDefaultPaymentMethodEpic } from '#/state/epics/pay/paymentMethod';
import { getOrderDetails } from '#/state/services/bag/orderBag';
import { getReviewOrderDetails, submitOrder } from '#/state/services/checkout/order';
import { addDefaultPayment, getPaymentMethod } from '#/state/services/pay/paymentMethod';
import { serve, signIn } from '#/state/store.testing';
import { PickupScheduleScreen } from './pickup-schedule/PickupSchedule';
import { ReviewOrderScreen } from './review-order/ReviewOrderScreen';

vi.mock('#/platform/wallets', async importOriginal => {
  const { wallets } = await importOriginal<typeof import('#/platform/wallets')>();
  const googlePay = {
    isGooglePaySetup: async () => true,
    requestPayment: vi.fn(async () => JSON.stringify({ tokenizationData: { token: 'paid' } })),
  };
  return { wallets: { ...wallets, googlePay } };
});

beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10T15:00:00') }));
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const store = {
  storeNumber: '01204',
  isTimeOfDayOrderingAvailable: true,
  inAppPaymentAvailable: true,
  inAppPaymentByGooglePayAvailable: true,
};
const bag = { orderId: 7, isTimeOfDayOrderingEnable: true, menuItems: [], totalPrice: 12, tax: 1, store };

/** The same id on both cards would hide that they are mistaken for each other. */
const GIFT_CARD = 31001;
const CREDIT_CARD = 9001;

type Default = { paymentMethodId?: number; giftCardId?: number; userPaymentSourceId?: number };

/** Keeps a default as it is told to, and finds it among the customer's cards by its id. */
function startGateway() {
  let kept: Default = {};
  const isKept = (paymentMethodId: number) => kept.paymentMethodId === paymentMethodId;
  const listMethods = () => ({
    giftCard: [
      {
        giftCardID: GIFT_CARD,
        giftCardNumber: '6006491234',
        alias: 'Road trips',
        paymentMethodId: 1,
        balance: 12,
        defaultFlag: isKept(1) && kept.giftCardId === GIFT_CARD,
      },
    ],
    creditCards: [
      {
        userPaymentSourceId: CREDIT_CARD,
        description: 'Visa...1111',
        expiryDate: '2199-12-01',
        paymentMethodId: 4,
        defaultFlag: isKept(4) && kept.userPaymentSourceId === CREDIT_CARD,
      },
    ],
    googlePay: { paymentMethodId: 3, defaultFlag: isKept(3) },
  });
  const sent = serve(async request => {
    const { pathname } = new URL(request.url);
    if (pathname.endsWith('/defaultPayment')) {
      kept = sent.at(-1)?.body as Default;
      return { body: {} };
    }
    if (pathname.endsWith('/paymentMethod'))
      return { body: { paymentMethods: listMethods(), paymentMethodGrants: { payByCreditCard: true } } };
    return { body: pathname.endsWith('/submit') ? { status: 'submitted' } : bag };
  });
  return { bodyOf: (path: string) => sent.find(({ url }) => new URL(url).pathname.endsWith(path))?.body };
}

async function openApp() {
  const app = signIn(
    {},
    createEditDefaultPaymentMethodEpic(getPaymentMethod),
    createAddDefaultPaymentEpic(addDefaultPayment),
    createReviewOrderDetailEpic(getReviewOrderDetails),
    createReviewOrderEpic(),
    createSubmitOrderEpic(submitOrder, getOrderDetails, { ...wallets.applePay, setPaymentStatus: () => undefined }),
  );
  const inAppCards = { preferenceCategory: 'in.app.payment.creditcard.enabled', description: 'on' };
  app.dispatch(getAppPreferenceSuccessAction({ preferences: [inAppCards] }));
  app.dispatch(loadBagDetailsSuccessAction({ orderData: bag, includeRecommendations: false }));
  const granted = { allowedTimeOfDayOrdering: true, allowedToPayInApp: true, allowedToPayInAppByGooglePay: true };
  app.dispatch(loadOrderingSummarySuccessAction({ orderingSummaryData: { selectedStore: store, ...granted } }));
  app.dispatch(confirmOrderSetupAction(0));
  const intervals = [{ date: 'Today', times: [{ time: '3:30 pm' }] }];
  app.dispatch(loadScheduleSuccessAction({ intervals }));
  app.dispatch(getPaymentMethodsAction());
  await pass();
  return app;
}

type App = Awaited<ReturnType<typeof openApp>>;

const pass = () => act(() => vi.advanceTimersByTimeAsync(3000));
const isTicked = (name: RegExp) => screen.getByRole('radio', { name }).getAttribute('aria-checked') === 'true';

async function openSchedule(app: App) {
  cleanup();
  drawScreen(app, <PickupScheduleScreen navigation={createTestNavigation().navigation} />);
  await pass();
}

/** Leads to the review, and gives what that is opened with. */
async function goOn(app: App): Promise<RouteParams | undefined> {
  press(/^Next/);
  await pass();
  const step = app.dispatched.findLast(action => action.type === NAVIGATE);
  return step && 'params' in step ? step.params : undefined;
}

it.each([
  ['a gift card', /Road trips/, { paymentMethodId: 1, giftCardId: GIFT_CARD }, ['userPaymentSourceId']],
  ['a credit card', /1111/, { paymentMethodId: 4, userPaymentSourceId: CREDIT_CARD }, ['giftCardId']],
  ['the phone’s wallet', /Google Pay/, { paymentMethodId: 3 }, ['giftCardId', 'userPaymentSourceId']],
] as const)('knows %s by its own id, from the saved default to the order', async (_, name, ids, others) => {
  const { bodyOf } = startGateway();
  const first = await openApp();
  await openSchedule(first);
  fireEvent.click(screen.getByRole('radio', { name }));
  fireEvent.click(screen.getByRole('radio', { name: '3:30 pm' }));
  await goOn(first);
  const { modalName, modalProps } = first.getState().modal;
  expect(modalName).toBe('DEFAULT_PAYMENT_MODAL');
  first.dispatch(Reflect.get(modalProps ?? {}, 'saveAction'));
  await pass();

  const next = await openApp();
  await openSchedule(next);
  expect(isTicked(name)).toBe(true);
  fireEvent.click(screen.getByRole('radio', { name: '3:30 pm' }));
  const params = await goOn(next);
  await openSchedule(next);
  expect(isTicked(name)).toBe(true);

  cleanup();
  drawScreen(next, <ReviewOrderScreen navigation={createTestNavigation(params).navigation} />);
  await pass();
  press(/^Place Order|Google Pay$/);
  await pass();
  const order = bodyOf('/submit');
  expect(order).toMatchObject(ids);
  for (const other of others) expect(order).not.toHaveProperty(other);
});

it('pays with what the customer has chosen while a new card was being saved', async () => {
  startGateway();
  const app = await openApp();
  await openSchedule(app);
  await act(async () => void app.dispatch(addInAppCreditCardAction(inAppCard)));
  fireEvent.click(screen.getByRole('radio', { name: /Road trips/ }));
  await act(async () => void app.dispatch(addInAppCreditCardSuccessAction({ userPaymentSourceId: CREDIT_CARD })));
  expect(isTicked(/Road trips/)).toBe(true);
});

it('goes back to the review when the customer closes the wallet, and places nothing', async () => {
  const { bodyOf } = startGateway();
  const app = await openApp();
  vi.mocked(wallets.googlePay.requestPayment).mockRejectedValueOnce({ code: 'PAYMENT_CANCELLED' });
  app.dispatch(loadReviewOrderSuccessAction(bag, true));
  app.dispatch(setOrderCheckoutUserSelectionAction({ paymentType: 3 }));
  const { navigation } = createTestNavigation({ reviewType: 'CHECKOUT', paymentType: 3 });
  drawScreen(app, <ReviewOrderScreen navigation={navigation} />);
  press('Google Pay');
  expect(app.getState().actionedOrder.isLoading).toBe(true);
  await pass();
  expect([app.getState().actionedOrder.isLoading, bodyOf('/submit')]).toEqual([false, undefined]);
});
