/*
 * Drives the checkout page for time and payment through a test store, with the clock held at three
 * in the afternoon. `openFirst` fills a fresh store with a bag, an ordering summary and the order
 * setup, then hands it to `open`, which draws the screen and sends times through `offer`. From
 * there the tests press and pick as a customer would. They check either what the screen shows or
 * what `app.dispatched` recorded last. Day names such as "Tomorrow" get their meaning from the
 * clock, so tests move it to let a time pass or a night go by.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { RuvoAppState } from '#/foundation/constants';
import { drawScreen, press } from '#/navigation/drawScreen.testing';
import { createTestNavigation } from '#/router/screen.testing';
import type { RouteParams } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { analyticSuccessAction } from '#/state/actions/app/modal';
import { loadBagDetailsSuccessAction } from '#/state/actions/bag/orderBag';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { confirmOrderSetupAction } from '#/state/actions/bag/orderSetup';
import { loadScheduleSuccessAction } from '#/state/actions/checkout/pickupSchedule';
import { getCheckoutDetailsSuccessAction, parseCheckoutDetails } from '#/state/actions/pay/checkoutDetails';
import { addInAppCreditCardAction, addInAppCreditCardSuccessAction } from '#/state/actions/pay/creditCard';
import { inAppCard } from '#/state/actions/pay/creditCard.testing';
import {
  getPaymentMethodFailureAction,
  getPaymentMethodSuccessAction,
  getPaymentMethodsAction,
  parsePaymentMethodReply,
} from '#/state/actions/pay/paymentMethod';
import { getAppPreferenceSuccessAction } from '#/state/actions/session/appStart';
import { appStateUpdateAction } from '#/state/actions/session/session';
import { loadOrderingSummarySuccessAction } from '#/state/actions/tracking/orderingSummary';
import { startStore } from '#/state/store.testing';
import { PickupScheduleScreen } from './PickupSchedule';

// The string has no zone, so it is read as local time and stands before both of today's times,
// 3:30 pm and 3:45 pm, wherever the tests run.
beforeEach(() => void vi.useFakeTimers({ now: new Date('2026-03-10T15:00:00') }));
afterEach(() => void vi.useRealTimers());

/**
 * The bag and the ordering summary both name this store, so the two never disagree in a test.
 */
const store = { storeNumber: '01204', isTimeOfDayOrderingAvailable: true, inAppPaymentAvailable: true };

/**
 * Draws the screen first and sends the times afterwards, as a reply to a request would come.
 * Passing in an `app` that was used before plays a return to the page: the component starts anew,
 * the store's state remains.
 */
function open(app = startStore(), params: RouteParams = {}) {
  const { navigation } = createTestNavigation(params);
  // The arguments are the times of Today only; Tomorrow keeps 9:00 and 9:15 am. `offer('3:45 pm')`
  // after the opening call thus takes 3:30 pm away and leaves Tomorrow as it was.
  const offer = (...times: string[]) => {
    const days = { Today: times, Tomorrow: ['9:00 am', '9:15 am'] };
    // Gives the shape of a reply: `{ Today: ['3:30 pm'] }` becomes `[{ date: 'Today', times: [{
    // time: '3:30 pm' }] }]`. `Object.entries` keeps the order in which the days were written, so
    // Today comes first.
    const intervals = Object.entries(days).map(([date, all]) => ({ date, times: all.map(time => ({ time })) }));
    act(() => void app.dispatch(loadScheduleSuccessAction({ intervals })));
  };
  const { unmount } = drawScreen(app, <PickupScheduleScreen navigation={navigation} />);
  offer('3:30 pm', '3:45 pm');
  return { app, offer, unmount };
}

/**
 * The `actions` run after the standard setup and before the first drawing, so one of them can
 * replace what the setup loaded, such as the ordering summary.
 */
function openFirst(more: OrderReply = {}, params: RouteParams = {}, ...actions: AppAction[]) {
  const app = startStore();
  // `more` is spread first, so it can add fields to the order but can't replace the id, the store
  // or the empty menu.
  const orderData = { ...more, orderId: 7, isTimeOfDayOrderingEnable: true, menuItems: [], store };
  app.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
  const orderingSummaryData = { selectedStore: store, allowedTimeOfDayOrdering: true, allowedToPayInApp: true };
  app.dispatch(loadOrderingSummarySuccessAction({ orderingSummaryData }));
  app.dispatch(confirmOrderSetupAction(0));
  for (const action of actions) app.dispatch(action);
  return open(app, params);
}

const radio = (name: string) => screen.queryByRole('radio', { name });
/**
 * A button that isn't there counts as not chosen: the optional call gives undefined, which isn't
 * 'true'.
 */
const isChosen = (name: string) => radio(name)?.getAttribute('aria-checked') === 'true';
/**
 * The options are looked up after the list is pressed. `getByRole` throws if the name isn't among
 * them, so picking also checks that it is offered.
 */
const pick = (list: string, name: string) => {
  press(list);
  fireEvent.click(screen.getByRole('option', { name }));
};

it('lets go of a time that the store no longer offers', () => {
  const { offer } = openFirst();
  fireEvent.click(screen.getByRole('radio', { name: '3:30 pm' }));
  // Without this check the last one would prove little, as the request to choose a time also
  // stands when none was ever chosen.
  expect(isChosen('3:30 pm')).toBe(true);
  offer('3:45 pm');
  expect(screen.queryByText('Choose a pickup time.')).not.toBeNull();
});

it('offers the other times as soon as the chosen one has passed, and says why until another is chosen', () => {
  openFirst();
  // The clock moves one minute past 3:30 pm, but no new times are sent, so the button is still
  // there to be pressed.
  vi.setSystemTime(new Date('2026-03-10T15:31:00'));
  fireEvent.click(screen.getByRole('radio', { name: '3:30 pm' }));
  // A function, so that each call searches the page as it is then.
  const reason = () => screen.queryByText(/The time you have selected is no longer valid/);
  // The second false says that 3:45 pm does have a button: `radio` didn't return null.
  expect([isChosen('3:30 pm'), radio('3:45 pm') === null]).toEqual([false, false]);
  press('+ MORE TIME OPTIONS');
  expect(reason()).not.toBeNull();
  pick('Day', 'Tomorrow');
  pick('Time', '9:15 am');
  expect(reason()).toBeNull();
});

it.each([
  ['before a day is chosen', undefined, 'Choose a day first'],
  ['for a day whose last times have buttons', 'Today', 'No other times that day'],
])('says why there is no time to choose %s', (_, day, words) => {
  openFirst();
  press('+ MORE TIME OPTIONS');
  if (day) pick('Day', day);
  press('Time');
  // Comparing the whole list shows that the words are the only option. Today's 3:30 and 3:45 pm
  // both have buttons, which leaves nothing for the list.
  expect(screen.getAllByRole('option').map(({ textContent }) => textContent)).toEqual([words]);
});

it('keeps the day of a time that is still to be chosen while the customer looks into another app', () => {
  const { app, offer } = openFirst();
  press('+ MORE TIME OPTIONS');
  pick('Day', 'Tomorrow');
  for (const state of [RuvoAppState.BACKGROUND, RuvoAppState.ACTIVE])
    act(() => void app.dispatch(appStateUpdateAction(state)));
  // Coming back to the app asks for the times again, so the day has to outlast a new load.
  expect(app.dispatched.at(-1)?.type).toBe('LOAD_SCHEDULE');
  offer('3:45 pm');
  // Only the time is picked here. That works only if Tomorrow is still set from before.
  pick('Time', '9:15 am');
  expect(screen.queryByText('Tomorrow @ 9:15 am')).not.toBeNull();
});

it('still knows a later day when the customer comes back to the page', () => {
  const { app, unmount } = openFirst();
  press('+ MORE TIME OPTIONS');
  pick('Day', 'Tomorrow');
  pick('Time', '9:15 am');
  // Unmounting throws away the component's own state, so the text found after the second `open`
  // must come from what outlives it.
  unmount();
  open(app);
  expect(screen.queryByText('Tomorrow @ 9:15 am')).not.toBeNull();
});

it.each([
  ['goes on with the day that was meant', ['9:15 am', '9:30 am'], '9:15 am'],
  ['asks again once the store no longer offers it', ['9:30 am'], undefined],
])('%s when a night has passed since the choice', (_, times, chosen) => {
  // With `paymentType` 0 the order is paid in the store, so no missing payment stands in the way
  // of Next.
  const { app, offer } = openFirst({}, { paymentType: 0 });
  press('+ MORE TIME OPTIONS');
  pick('Day', 'Tomorrow');
  pick('Time', '9:15 am');
  // It is now the day that was called Tomorrow, at 8 am, so 9:15 am is still to come. The times
  // sent next count as Today's.
  vi.setSystemTime(new Date('2026-03-11T08:00:00'));
  offer(...times);
  expect(screen.queryByText('Tomorrow @ 9:15 am')).toBeNull();
  // Where the choice is lost there is no such button at all: the left side is undefined, and so is
  // `chosen && 'true'`.
  expect(radio('9:15 am')?.getAttribute('aria-checked')).toBe(chosen && 'true');
  press('Next');
  const sent = { type: 'LOAD_REVIEW_ORDER', config: { pickup: { day: '2026-03-11', time: chosen } } };
  if (chosen) expect(app.dispatched.at(-1)).toMatchObject(sent);
  else expect(screen.queryByText('Choose a pickup time.')).not.toBeNull();
});

it('means the day that was shown, though midnight has passed since the times were loaded', () => {
  const { app } = openFirst({}, { paymentType: 0 });
  press('+ MORE TIME OPTIONS');
  // The times were loaded on 10 March, so their Tomorrow is 11 March. Counting from the clock at
  // the moment of picking would give 12 March.
  vi.setSystemTime(new Date('2026-03-11T00:05:00'));
  pick('Day', 'Tomorrow');
  pick('Time', '9:15 am');
  press('Next');
  expect(app.dispatched.at(-1)).toMatchObject({ config: { pickup: { day: '2026-03-11', time: '9:15 am' } } });
});

it('goes on without a time where the store makes orders as their customers arrive', () => {
  // This summary leaves out `allowedTimeOfDayOrdering` and is dispatched after the one from
  // `openFirst`, so it is the one that counts.
  const without = loadOrderingSummarySuccessAction({ orderingSummaryData: { selectedStore: store } });
  const { app } = openFirst({}, { paymentType: 0 }, without);
  expect(screen.queryByText('Several minutes after you arrive*')).not.toBeNull();
  expect(screen.queryByText('*Store order volume could result in longer wait times.')).not.toBeNull();
  press('Next');
  expect(app.dispatched.at(-1)).toMatchObject({ type: 'LOAD_REVIEW_ORDER', config: { deliveryDateTime: 'ASAP' } });
});

it('pays with the card that was added on the way, whatever was chosen before', () => {
  const card = (userPaymentSourceId: number, description: string) => ({
    userPaymentSourceId,
    description,
    paymentMethodId: 4,
    cardType: 'Visa',
    expiryDate: '2199-12-01',
  });
  // Builds the reply that lists exactly these cards, so a test can let one appear or vanish
  // between two loads.
  const methodsWith = (...creditCards: object[]) => {
    const reply = { paymentMethods: { creditCards }, paymentMethodGrants: { payByCreditCard: true } };
    return getPaymentMethodSuccessAction(parsePaymentMethodReply(reply), false);
  };
  const preferences = [{ preferenceCategory: 'in.app.payment.creditcard.enabled', description: 'on' }];
  const { app } = openFirst({}, {}, getAppPreferenceSuccessAction({ preferences }), methodsWith(card(7, 'xx0007')));
  fireEvent.click(screen.getByRole('radio', { name: /xx0007/ }));
  act(() => void app.dispatch(addInAppCreditCardAction(inAppCard)));
  // The success names the new card's id, and the list that contains it follows. Both land in one
  // `act`, so the check sees the page after the two together.
  act(() => {
    app.dispatch(addInAppCreditCardSuccessAction({ userPaymentSourceId: 8 }));
    app.dispatch(methodsWith(card(7, 'xx0007'), card(8, 'xx0008')));
  });
  expect(screen.getByRole('radio', { name: /xx0008/, checked: true })).toBeTruthy();

  // Who goes on meanwhile has chosen, too.
  fireEvent.click(screen.getByRole('radio', { name: '3:30 pm' }));
  // Next is pressed between the start of adding and its success, so card 9 doesn't take over and
  // card 8 stays chosen. Next needs a time, hence the one chosen just before.
  act(() => void app.dispatch(addInAppCreditCardAction(inAppCard)));
  press('Next');
  act(() => {
    app.dispatch(addInAppCreditCardSuccessAction({ userPaymentSourceId: 9 }));
    app.dispatch(methodsWith(card(8, 'xx0008'), card(9, 'xx0009')));
  });
  expect(screen.getByRole('radio', { name: /xx0008/, checked: true })).toBeTruthy();
});

const noMethods = getPaymentMethodSuccessAction(parsePaymentMethodReply({}), false);

// `times` serves for two counts, the error message and the new request: 1 each after a failure, 0
// each after an answer.
it.each([
  ['again if that failed beneath it', getPaymentMethodFailureAction({ error: 'SE500' }), 1],
  ['no more if they have come', noMethods, 0],
])('reads the success of a gift card’s purchase, and loads the ways to pay %s', (_, answer, times) => {
  // An earlier card was added elsewhere.
  const { app } = openFirst({}, {}, noMethods, analyticSuccessAction());
  act(() => {
    app.dispatch(getPaymentMethodsAction('01204'));
    app.dispatch(answer);
  });
  expect(screen.queryAllByText('We couldn’t update your ways to pay.')).toHaveLength(times);
  // Empties the record, so that only requests caused by the next success are counted.
  app.dispatched.length = 0;
  act(() => void app.dispatch(analyticSuccessAction()));
  expect(app.dispatched.filter(({ type }) => type === 'GET_PAYMENT_METHOD')).toHaveLength(times);
});

it.each([
  ['in the app keeps its promo code', {}, { promoCode: ['LUNCH10'], config: { paymentType: 1, giftCardID: 31001 } }],
  [
    'in the store leaves code and card to the register',
    { paymentType: 0 },
    { promoCode: [], config: { paymentType: 0, giftCardID: -1, userPaymentSourceId: -1 } },
  ],
])('an order that is paid %s', (_, params, sent) => {
  // The default flag lets the page open with this card, so the test presses no way to pay. The
  // second row shows that it is still left out, as -1, when the store is paid.
  const giftCard = [{ giftCardID: 31001, paymentMethodId: 1, balance: 50, defaultFlag: true }];
  const methods = getPaymentMethodSuccessAction(parsePaymentMethodReply({ paymentMethods: { giftCard } }), false);
  const { app } = openFirst({ orderDiscounts: [{ promoCode: 'LUNCH10' }] }, params, methods);
  fireEvent.click(screen.getByRole('radio', { name: '3:30 pm' }));
  press('Next');
  expect(app.dispatched.at(-1)).toMatchObject({ type: 'LOAD_REVIEW_ORDER', ...sent });
});

it.each([
  ['an empty gift card that can be filled up', { balance: 0, reloadRuleID: 'rule' }, true],
  ['none that can’t', { balance: 0 }, false],
  ['one whose balance nobody knows', {}, true],
])('lists %s', (_, card, isListed) => {
  // `card` comes last and decides the balance. In the third row there is none, which is treated
  // differently from 0. The number's last four digits, 0025, are what the page shows.
  const giftCard = [{ giftCardID: 31001, giftCardNumber: '60110025', paymentMethodId: 1, ...card }];
  openFirst({}, {}, getPaymentMethodSuccessAction(parsePaymentMethodReply({ paymentMethods: { giftCard } }), false));
  expect(screen.queryByText('Ends in xx0025') !== null).toBe(isListed);
});

it('says of a locked gift card that it is, and offers no choice of it', () => {
  // Balance and default flag would both speak for this card, so the lock alone keeps it from being
  // a choice.
  const card = { giftCardID: 31001, giftCardNumber: '60110025', paymentMethodId: 1, balance: 50, defaultFlag: true };
  const methods = parsePaymentMethodReply({ paymentMethods: { giftCard: [{ ...card, isLocked: true }] } });
  openFirst({}, {}, getPaymentMethodSuccessAction(methods, false));
  // `getByText` throws when nothing matches, so this line is a check of its own.
  screen.getByText('Locked');
  expect(screen.queryByRole('radio', { name: /xx0025/ })).toBeNull();
});

it.each([
  ['to a wallet with room for it', 2, true],
  ['to no full one', 1, false],
])('offers a further gift card %s', (_, maxGiftCards, isOffered) => {
  // The wallet holds one card: a limit of 2 leaves room for another, a limit of 1 doesn't.
  const giftCard = [{ giftCardID: 31001, paymentMethodId: 1 }];
  const methods = getPaymentMethodSuccessAction(parsePaymentMethodReply({ paymentMethods: { giftCard } }), false);
  const details = parseCheckoutDetails({ autoReloadProperties: { maxGiftCards } });
  openFirst({}, {}, methods, getCheckoutDetailsSuccessAction(details));
  expect(screen.queryByRole('button', { name: /Add a Gift Card/ }) !== null).toBe(isOffered);
});
