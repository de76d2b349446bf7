/*
 * Runs the pay screen over a test store and a test navigation. A test opens the screen, tells it
 * that it has the focus, dispatches the replies by hand, and then reads the page or the record of
 * dispatched actions. Between them the tests cover brightness, the choice of the first tab,
 * reloading, and what remains visible when the gateway is slow or fails.
 */
import { act, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { loadDeviceDefautBrightness } from '#/foundation/brightnessUtils';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen } from '#/navigation/drawScreen.testing';
import * as brightness from '#/platform/brightness';
import type { RouteParams } from '#/router/actions';
import { createTestNavigation } from '#/router/screen.testing';
import type { AppAction } from '#/state/actions';
import { loadCustomerHomeSuccessAction } from '#/state/actions/home/customerHome';
import {
  type CheckoutDetailsReply,
  getCheckoutDetailsAction,
  getCheckoutDetailsFailureAction,
  getCheckoutDetailsSuccessAction,
  parseCheckoutDetails,
} from '#/state/actions/pay/checkoutDetails';
import { loadRedeemedOffersAction } from '#/state/actions/rewards/rewards';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { startStore } from '#/state/store.testing';
import { PayScreen } from './PayScreen';

/**
 * The offset of four hours matters: the test of the slip's time expects 9:05, the hour as written
 * here, not 13:05 as in UTC.
 */
const order = {
  orderId: 1,
  paymentType: 0,
  transactionIdToDisplay: '1201',
  pickupDateTime: '2024-07-04T09:05:00-04:00',
};
/**
 * The reply is spread last, so a test can add orders or replace the card number.
 */
const details = (reply: CheckoutDetailsReply = {}) =>
  getCheckoutDetailsSuccessAction(parseCheckoutDetails({ rewardsCardNumber: '60140721000210001', ...reply }));
/**
 * Runs out 3,600,000 ms, or one hour, after this module is loaded, so the offer is still active
 * while the tests run.
 */
const activeOffer = loadRedeemedOffersAction([
  { offerId: 1, title: 'Free coffee', redemptionExpirationTime: new Date(Date.now() + 3_600_000).toISOString() },
]);

/**
 * Mounts the screen without telling it of any focus; a test has to call `focus` itself, and may
 * dispatch beforehand to prepare the store.
 */
function open(params?: RouteParams) {
  const store = startStore();
  const { navigation, tell } = createTestNavigation(params);
  drawScreen(store, <PayScreen navigation={navigation} />);
  return {
    // The events go in the order of a real navigation, and the async act lets promises that they
    // start settle before the test goes on.
    focus: () =>
      act(async () => {
        tell('willFocus');
        tell('didFocus');
      }),
    blur: () => act(async () => tell('didBlur')),
    dispatch: (...actions: AppAction[]) => act(async () => actions.forEach(store.dispatch)),
    dispatched: store.dispatched,
  };
}
/**
 * `getByRole` throws unless exactly one tab is selected, so this also checks that.
 */
const shownTab = () => screen.getByRole('tab', { selected: true }).textContent;

// Keeps what one test has stored from reaching the next.
beforeEach(() => localStorage.clear());
afterEach(() => void vi.useRealTimers());

it('is as bright as can be while it is shown, and gives the customer’s own brightness back', async () => {
  vi.spyOn(brightness, 'getBrightness').mockResolvedValue(0.3);
  const set = vi.spyOn(brightness, 'setBrightness');
  const restore = vi.spyOn(brightness, 'restoreBrightness');
  // Has to come before the screen opens: the 0.3 read here is the value expected back on blur.
  loadDeviceDefautBrightness();
  const { focus, blur } = open();
  await focus();
  expect(set).toHaveBeenLastCalledWith(1);
  await blur();
  expect(restore).toHaveBeenLastCalledWith(0.3);
});

// Each row holds a name, the route parameters, the replies and the expected tab. Together they
// give the precedence: a tab asked for by the route beats active offers, these beat order slips,
// and the cards come last. The second row also has a null among its orders.
it.each([
  ['the cards', undefined, [details()], 'My Cards'],
  ['the slips of orders', undefined, [details({ orders: [null, order] })], 'Order Slips'],
  ['activated offers', undefined, [activeOffer, details({ orders: [order] })], 'Active Rewards (1)'],
  [
    'what was asked for',
    { initialRouteNameOverride: 'MyCards' },
    [activeOffer, details({ orders: [order] })],
    'My Cards',
  ],
])('opens with %s', async (_, params, known, tab) => {
  const { focus, dispatch } = open(params);
  await focus();
  await dispatch(getCheckoutDetailsAction(), ...known);
  expect(shownTab()).toBe(tab);
});

it('asks whether a register has taken a coupon since, each time it or the app comes into view', async () => {
  const { focus, dispatch, dispatched } = open();
  const [offer] = activeOffer.redeemedOffers;
  // Two copies of one offer, of which just the first is for single use. The second must not appear
  // in the question about coupons.
  await dispatch(
    loadRedeemedOffersAction([
      { ...offer, couponRedemptionType: 'SINGLE_USE' },
      { ...offer, offerId: 2 },
    ]),
  );
  await focus();
  await dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND));
  await dispatch(appStateUpdateAction(RuvoAppState.ACTIVE));
  const asked = dispatched.filter(({ type }) => type === 'GET_REWARD_COUPON_STATUS');
  const check = { redeemedSingleUsedOffers: [{ offerId: 1 }] };
  // `toMatchObject` wants arrays of equal length, so there must be exactly two questions, one for
  // the focus and one for the return of the app, each about offer 1 alone.
  expect(asked).toMatchObject([check, check]);
});

it('looks for new slips and balances when the customer comes back to the app', async () => {
  const { focus, blur, dispatch, dispatched } = open();
  const countLoads = () => dispatched.filter(({ type }) => type === 'GET_CHECKOUT_DETAILS').length;
  const comeBack = async () => {
    await dispatch(appStateUpdateAction(RuvoAppState.BACKGROUND));
    await dispatch(appStateUpdateAction(RuvoAppState.ACTIVE));
  };
  await focus();
  await comeBack();
  // One load comes from the focus and one from the return.
  expect(countLoads()).toBe(2);
  await blur();
  await comeBack();
  // Still two, because a screen that has lost the focus does not load when the app comes back.
  expect(countLoads()).toBe(2);
});

it('takes nobody away from the page of their choice', async () => {
  const { focus, dispatch } = open();
  await focus();
  await userEvent.click(screen.getByRole('tab', { name: 'Active Rewards' }));
  // By itself this order would open the Order Slips, so it puts the customer's own choice to the
  // test.
  await dispatch(getCheckoutDetailsAction(), details({ orders: [order] }));
  expect(shownTab()).toBe('Active Rewards');
});

// Payment type 0 is paid at the register and 1 in the app; without a type neither text may appear.
it.each([
  [0, ['Present at the register and pay']],
  [1, ['PAID IN APP']],
  [undefined, []],
])('shows the time of a slip on the store’s clock, and how it is paid: %s', async (paymentType, texts) => {
  const { focus, dispatch } = open();
  await focus();
  await dispatch(getCheckoutDetailsAction(), details({ orders: [{ ...order, paymentType }] }));
  expect(screen.queryByText('July 4, 2024 9:05 AM')).not.toBeNull();
  // The pattern matches both texts, so the comparison also fails if the wrong one is shown beside
  // the right one.
  const found = screen.queryAllByText(/^(Present at the register and pay|PAID IN APP)$/);
  expect(found.map(({ textContent }) => textContent)).toEqual(texts);
});

it('has the rewards card ready for the register while the gateway is slow, and leaves it there', async () => {
  // With `shouldAdvanceTime` the fake clock also moves along with real time, so waiting code does
  // not hang, while the test can still jump ahead.
  vi.useFakeTimers({ shouldAdvanceTime: true });
  const { focus, dispatch, dispatched } = open();
  // The card number comes from the home reply here, before any checkout details have arrived.
  await dispatch(loadCustomerHomeSuccessAction({ rewardsCardNumber: '60140721000210001' }));
  await focus();
  const isCardShown = () => screen.queryByTestId('rewards_card_front_60140721000210001') !== null;
  // Looked up before the test dispatches a load of its own, so this is the one that the screen
  // sent.
  const asked = dispatched.find(({ type }) => type === 'GET_CHECKOUT_DETAILS');
  await dispatch(getCheckoutDetailsAction());
  expect([isCardShown(), asked]).toMatchObject([true, { isToldOnPage: true }]);
  await act(async () => void vi.advanceTimersByTime(5000));
  // The slip arrives five seconds late. It would have decided the tab at the start, but now the
  // card is on show and must stay.
  await dispatch(details({ orders: [order] }));
  expect([isCardShown(), shownTab()]).toEqual([true, 'My Cards']);
});

it('keeps the cards that it knows when they can’t be loaded anew', async () => {
  const { focus, dispatch } = open();
  await focus();
  const failure = getCheckoutDetailsFailureAction({ error: 'Error-0' });
  // Nothing is known yet, so the failure is told in place of the cards.
  await dispatch(getCheckoutDetailsAction(), failure);
  expect(screen.getAllByText(/check your connection/).length).toBeGreaterThan(0);
  // Now a good reply comes before the failure: the card must stay, with a note that it was not
  // updated.
  await dispatch(details(), getCheckoutDetailsAction(), failure);
  expect(screen.queryByText('Scan to earn Rewards')).not.toBeNull();
  expect(screen.queryByText('We couldn’t update your cards.')).not.toBeNull();
});
