/*
 * Runs the payment and rewards card epics in a store on canned replies, and checks which actions
 * go out and what state is left. These services answer at once, so the result can be read right
 * after dispatch; only the wallet's promise has to be waited for. The dispatched list begins with
 * the test's own action, hence the slice(1) that leaves what the epic added.
 */
import { of, throwError } from 'rxjs';
import { describe, expect, it, vi } from 'vitest';
import { phone } from '#/platform/phone';
import { loadBagDetailsSuccessAction, setCheckoutModeAction } from '#/state/actions/bag/orderBag';
import { getBalanceDetailsSuccessAction } from '#/state/actions/giftCards/giftCard';
import { addDefaultPaymentAction } from '#/state/actions/pay/defaultPayment';
import {
  addDefaultPaymentTypeAction,
  getPaymentMethodsAction,
  parsePaymentMethodReply,
} from '#/state/actions/pay/paymentMethod';
import * as rewardCard from '#/state/actions/pay/rewardCard';
import { startStore, startStoreAt } from '#/state/store.testing';
import * as methods from './pay/paymentMethod';
import * as rewards from './pay/rewardCard';

const ok = { httpStatus: 200 };
/**
 * Passed as the service itself: each call gives a stream that fails once it is subscribed to.
 */
const refuse = () => throwError(() => ({ error: 'PG500', description: 'Down', displayType: 'Ignore' }));

const gift = { giftCardID: 1, paymentMethodId: 1, balance: 12.5, giftCardNumber: '600' };
const card = { userPaymentSourceId: 9, paymentMethodId: 4 };
const google = { paymentMethodId: 3 };
const chosen = { defaultFlag: true };

/**
 * The reply is parsed before it goes in, because the epic passes on what its service gives without
 * parsing it.
 */
function load(paymentMethods: Parameters<typeof parsePaymentMethodReply>[0]['paymentMethods']) {
  const reply = parsePaymentMethodReply({ paymentMethods });
  const store = startStore(methods.createEditDefaultPaymentMethodEpic(() => of(reply)));
  store.dispatch(getPaymentMethodsAction());
  return store;
}

describe('the default payment', () => {
  // Each row holds the reply, the selected id, and then method id, gift card id, balance and card
  // source. A credit card with source 9 is selected as the number 9 but kept as the text '9';
  // without a card the source is '-1'. Where wallet and gift card are both flagged, the gift
  // card's id 1 is selected while the method id stays 3.
  it.each([
    ['a gift card', { giftCard: [{ ...gift, ...chosen }] }, 1, [1, 1, 12.5, '-1']],
    ['a credit card', { giftCard: [gift], creditCards: [{ ...card, ...chosen }] }, 9, [4, 0, 0, '9']],
    ['the phone’s wallet', { giftCard: [gift], googlePay: { ...google, ...chosen } }, -1, [3, 0, 0, '-1']],
    [
      'the last of several',
      { googlePay: { ...google, ...chosen }, giftCard: [{ ...gift, ...chosen }] },
      1,
      [3, 1, 12.5, '-1'],
    ],
    ['none', { giftCard: [gift] }, -1, [0, 0, 0, '-1']],
  ])('is %s', (_, sent, selected, [paymentMethodId, giftCardId, giftCardBalance, userPaymentSourceId]) => {
    const { selectedPaymentMethod, defaultPaymentMethod } = load(sent).getState().paymentMethods;
    expect(selectedPaymentMethod).toBe(selected);
    expect(defaultPaymentMethod).toMatchObject({
      paymentMethodId,
      defaultPaymentMethodId: paymentMethodId,
      giftCardId,
      giftCardBalance,
      userPaymentSourceId,
    });
  });

  // The last column counts the gift cards left. It is 0 only in the second row, where checkout, an
  // age-restricted order and another screen than EditDefaultPaymentMethod come together; the third
  // row differs from it by the open screen alone.
  it.each([
    ['at home', 'Tabs', false, 1],
    ['on the way to an order that only adults may have', 'PickupSchedule', true, 0],
    ['from now on, though such an order waits', 'EditDefaultPaymentMethod', true, 1],
  ])('can be a gift card %s', (_, routeName, isCheckout, count) => {
    const reply = parsePaymentMethodReply({ paymentMethods: { giftCard: [gift] } });
    // One route is enough, since the epic only asks whether EditDefaultPaymentMethod is open.
    const place = { index: 0, routes: [{ routeName, key: routeName }] };
    const store = startStoreAt(
      place,
      methods.createEditDefaultPaymentMethodEpic(() => of(reply)),
    );
    const orderData = { orderId: 7, menuItems: [{ ageRestrictedCategory: 'Alcohol' }] };
    // Bag and checkout mode go in before the methods are asked for, because the epic reads both at
    // the moment of the request. It looks at the bag's flag, not at the menu items, so the
    // 'Alcohol' category has to reach it through the reducer.
    store.dispatch(loadBagDetailsSuccessAction({ orderData, includeRecommendations: false }));
    if (isCheckout) store.dispatch(setCheckoutModeAction());
    store.dispatch(getPaymentMethodsAction());
    // A missing reply gives undefined here, which fails toHaveLength even for 0, so the empty row
    // can't pass by accident.
    expect(store.getState().paymentMethods.paymentMethodResponse?.paymentMethods.giftCard).toHaveLength(count);
  });

  it('is saved on its own screen, which closes, or on the way to an order, which goes on', () => {
    const save = vi.fn(() => of(ok));
    // Both epics share one store and one save, which shows that each answers only its own action
    // type.
    const { dispatch, dispatched } = startStore(
      methods.createAddDefaultPaymentMethodEpic(save),
      methods.createAddDefaultPaymentEpic(save),
    );
    dispatch(addDefaultPaymentTypeAction(1, 31001, null));
    dispatch(addDefaultPaymentAction(4, undefined, true, 9));
    // The first three belong to the screen, which ends with BACK, the others to the order, where
    // nothing closes. No epic for GET_PAYMENT_METHOD runs here, so that action stays without an
    // answer.
    expect(dispatched.map(({ type }) => type)).toEqual([
      'ADD_DEFAULT_PAYMENT_TYPE',
      'ADD_DEFAULT_PAYMENT_TYPE_SUCCESS',
      'BACK',
      'ADD_DEFAULT_PAYMENT',
      'GET_PAYMENT_METHOD',
      'ADD_DEFAULT_PAYMENT_SUCCESS',
    ]);
    // The third argument of addDefaultPaymentAction, true, is not among what the service receives.
    expect(save.mock.calls).toEqual([
      [1, 31001, null],
      [4, undefined, 9],
    ]);
  });

  it('that nobody confirmed is told, and looked up: it may be saved all the same', () => {
    const loseConnection = () => throwError(() => ({ error: 'Error-0', description: 'Down', displayType: 'Ignore' }));
    const { dispatch, dispatched } = startStore(methods.createAddDefaultPaymentMethodEpic(loseConnection));
    dispatch(addDefaultPaymentTypeAction());
    // One reload and no more: failCardChange gives the same action to the failure handler and to
    // lookForCard, and the two must not both send it for a lost answer.
    expect(dispatched.slice(1).map(({ type }) => type)).toEqual([
      'ADD_DEFAULT_PAYMENT_TYPE_FAILURE',
      'OPEN_MODAL',
      'GET_PAYMENT_METHOD',
    ]);
  });
});

it('takes up a balance that was read since, and drops nothing else', () => {
  const { dispatch, getState } = load({ giftCard: [gift, { ...gift, giftCardID: 2 }] });
  // A function, so that each check reads the store as it is by then.
  const balances = () =>
    getState().paymentMethods.paymentMethodResponse?.paymentMethods.giftCard?.map(one => one.balance);
  // Both cards start at 12.5, and only the one with id 2 may change.
  dispatch(getBalanceDetailsSuccessAction(2, { balance: 3, asOfDateTime: '2025-05-02T10:00:00Z' }));
  expect(balances()).toEqual([12.5, 3]);
  // Null stands for a balance that couldn't be read: the 3 from before has to stay.
  dispatch(getBalanceDetailsSuccessAction(2, null));
  expect(balances()).toEqual([12.5, 3]);
});

describe('the rewards card', () => {
  // Only Android with a message gets the confirmation dialog; leaving out either one leads to
  // SUCCESS_MODAL.
  it.each([
    [
      'android',
      'Points moved over.',
      { modalName: 'CONFIRMATION_MODAL', modalProps: { content: 'Points moved over.' } },
    ],
    ['android', undefined, { modalName: 'SUCCESS_MODAL' }],
    ['ios', 'Points moved over.', { modalName: 'SUCCESS_MODAL' }],
  ] as const)('is linked on %s with the gateway’s word %j', (os, message, dialog) => {
    // Set before the dispatch, since the epic reads phone.os when the answer comes.
    vi.spyOn(phone, 'os', 'get').mockReturnValue(os);
    const { dispatch, dispatched } = startStore(rewards.createLinkedRewardsCardEpic(() => of({ ...ok, message })));
    dispatch(rewardCard.linkRewardCardAction({ rewardCardNumber: '60140721000210001' }));
    // An array in toMatchObject must agree in length and order, so the dialog has to come before
    // BACK and nothing may follow.
    expect(dispatched.slice(1)).toMatchObject([
      { type: 'LINK_REWARD_CARD_SUCCESS' },
      { type: 'LOAD_CUSTOMER_HOME' },
      dialog,
      { type: 'BACK' },
    ]);
  });

  it('is looked up at Home where nobody answered', () => {
    const lost = throwError(() => ({ error: 'Error-0', displayType: 'Ignore' }));
    const { dispatch, dispatched } = startStore(rewards.createLinkedRewardsCardEpic(() => lost));
    dispatch(rewardCard.linkRewardCardAction({ rewardCardNumber: '60140721000210001' }));
    // Home is loaded although the link failed, as a lost answer doesn't tell whether the card was
    // linked. There is no BACK, so the screen stays open.
    expect(dispatched.slice(1)).toMatchObject([
      { type: 'LINK_REWARD_CARD_FAIL' },
      { modalName: 'ERROR_MODAL' },
      { type: 'LOAD_CUSTOMER_HOME' },
    ]);
  });

  // In both rows the gateway delivers a pass; only the wallet's promise differs. When it rejects,
  // the pass is not looked up.
  it.each([
    ['takes the pass', async () => {}, ['GENERATE_GOOGLE_WALLET_PASS_SUCCESS', 'GET_GOOGLE_WALLET_PASS']],
    [
      'refuses it',
      async () => Promise.reject(new Error('full')),
      ['GENERATE_GOOGLE_WALLET_PASS_FAILURE', 'OPEN_MODAL'],
    ],
  ])('lies in the wallet only once that %s', async (_, addToWallet, types) => {
    const { dispatch, dispatched } = startStore(
      rewards.createGenerateGoogleWalletPassEpic(() => of({ ...ok, jwt: 'pass' }), addToWallet),
    );
    dispatch(rewardCard.generateGoogleWalletPassAction());
    // The wallet's promise settles after dispatch has returned, so the check is repeated until the
    // list fits.
    await vi.waitFor(() => expect(dispatched.slice(1).map(({ type }) => type)).toEqual(types));
  });

  it('that can’t be looked for in the wallet troubles nobody', () => {
    const { dispatch, dispatched, getState } = startStore(rewards.createGetGoogleWalletPassEpic(refuse));
    dispatch(rewardCard.getGoogleWalletPassAction());
    // The blank at the end is part of the action's type, and toEqual compares it exactly. No
    // OPEN_MODAL follows.
    expect(dispatched.slice(1).map(({ type }) => type)).toEqual(['GET_GOOGLE_WALLET_PASS_FAILURE ']);
    expect(getState()).toMatchObject({ loading: { isActive: false }, googleWalletPass: { isLoading: false } });
  });
});
