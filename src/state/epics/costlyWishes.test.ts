/*
 * Runs the epics that spend money or points against one mocked request and checks when that
 * request goes out. The first group holds back the write to storage and expects no request before
 * it is done, and none at all if the customer signs out in between. The second lets the request go
 * out, signs the customer out and then makes it fail, expecting neither a further action nor
 * another attempt. Fake timers stand behind all of it, so time passes only where a test advances
 * it.
 */
import { defer, firstValueFrom, NEVER, of, ReplaySubject, Subject } from 'rxjs';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { plainStorage } from '#/platform/plainStorage';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import { setOnlineAction } from '#/state/actions/app/network';
import { loadReviewOrderAction, submitOrderAction } from '#/state/actions/bag/order';
import { OrderConfigurationFlow, setOrderConfigurationAction } from '#/state/actions/bag/orderSetup';
import { authorizeFuelPaymentAction } from '#/state/actions/fuel/fuelPayment';
import { addGiftCardAction, linkGiftCardAction } from '#/state/actions/giftCards/addGiftCard';
import { virtualGiftCardAction } from '#/state/actions/giftCards/virtualGiftCard';
import {
  loadRedeemedOffersAction,
  offlineRewardsSyncAction,
  type RedeemedOffer,
  rewardInStoreRedemptionAction,
  rewardInStoreRedemptionSuccessAction,
  selectOfferAction,
} from '#/state/actions/rewards/redeemedOffer';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { signIn } from '#/state/store.testing';
import { createSetOrderConfigurationEpic } from './bag/orderSetup';
import { createReviewOrderDetailEpic } from './checkout/reviewOrder';
import { createSubmitOrderEpic } from './checkout/submitOrder';
import { createAuthorizeFuelPaymentEpic } from './fuel/authorization';
import { createAddCardEpic, createLinkedCardEpic } from './giftCards/addGiftCard';
import { createVirtualGiftCardEpic } from './giftCards/virtualGiftCard';
import { createFindLostCodesEpic } from './rewards/lostCodes';
import { activated } from './rewards/offers.testing';
import { createAddRewardToOrderEpic } from './rewards/orderRewards';
import { createOfflineRewardsSyncEpic } from './rewards/redeemedOffers';
import { createRewardInStoreRedemptionEpic } from './rewards/redemption';
import type { Epic } from './runner';

// What moves money or points.

let answer = new Subject<{ httpStatus: number }>();
/**
 * Reads answer when it is called, so an epic gets the Subject that beforeEach has just put there.
 * mockClear resets the count of calls but keeps this function.
 */
const ask = vi.fn(() => answer);
/**
 * defer calls ask on subscription, so a request that is built but not subscribed to doesn't count
 * as sent.
 */
const send = () => defer(ask);

beforeEach(() => {
  vi.useFakeTimers();
  localStorage.clear();
  ask.mockClear();
  answer = new Subject();
});
afterEach(() => void vi.useRealTimers());

const sheet = { SUCCESS: 0, FAILURE: 1, setPaymentStatus: () => {} };
const order = { orderId: 7, store: null, deliveryMethod: 0, paymentType: 1, paymentMethodId: 1 } as const;
const pump = { selectedFuelStore: null, isStoreKept: true, pumpNumber: '7', fuelingDollarAmount: 20 };
const purchase = { autoReload: false, creditCardId: 9, reloadAmount: 25, reloadThreshold: 0 };
const offer = { offerId: 1, points: 350 };

/**
 * A row holds the words for the title, an epic that has send as its costly request, and the action
 * that sets it off. The other services get NEVER or a fixed answer, so ask counts the costly
 * request alone.
 */
const wishes: [string, Epic, AppAction][] = [
  [
    'an order',
    createSubmitOrderEpic(send, () => NEVER, sheet),
    submitOrderAction({ ...order, markAsDefaultPaymentMethod: false }),
  ],
  [
    'a charge',
    createVirtualGiftCardEpic(
      send,
      () => NEVER,
      () => of({ giftCards: [], httpStatus: 200 }),
    ),
    virtualGiftCardAction(purchase),
  ],
  [
    'a pump',
    createAuthorizeFuelPaymentEpic(
      () => of(undefined),
      send,
      () => NEVER,
      sheet,
    ),
    authorizeFuelPaymentAction(pump),
  ],
  ['an activation', createRewardInStoreRedemptionEpic(send), rewardInStoreRedemptionAction(offer)],
  ['a reward for the bag', createAddRewardToOrderEpic(send), selectOfferAction(offer)],
  ['a report of what was activated offline', createOfflineRewardsSyncEpic(send), offlineRewardsSyncAction()],
];

/** On a phone with an offer that nobody has reported yet. */
function start(epic: Epic) {
  // Signed in, online and with an activated offer, in this order and before any wish. The offline
  // report carries no offer in its action, so it has to find one in the store.
  const store = signIn({}, epic);
  store.dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  store.dispatch(loadRedeemedOffersAction([activated('2', 1)]));
  return store;
}

describe.each(wishes)('%s', (_, epic, wish) => {
  it.each([
    ['is sent once it is written down, and not before: the app may be closed at any moment', noAction(), 1],
    ['isn’t sent for a customer who signs out meanwhile', logoutSuccessAction(), 0],
  ])('%s', async (_end, meanwhile, times) => {
    const { dispatch } = start(epic);
    // Holds up all writes until next is called. A ReplaySubject also answers a write that begins
    // after that moment, where a plain Subject would leave it hanging.
    const written = new ReplaySubject<void>();
    vi.spyOn(plainStorage, 'setItem').mockImplementation(() => firstValueFrom(written));
    dispatch(wish);
    await vi.advanceTimersByTimeAsync(1000);
    // The write has been pending for a second, so a request seen here would have gone out without
    // a record of it.
    expect(ask).not.toHaveBeenCalled();
    // Comes between the wish and the end of the write: an action without effect in one case, the
    // sign-out in the other. The epic has to look again after writing, not just when the wish
    // arrives.
    dispatch(meanwhile);
    written.next();
    await vi.advanceTimersByTimeAsync(1000);
    expect(ask).toHaveBeenCalledTimes(times);
  });
});

const card = { giftCardNumber: '6006491260310108', pin: '20262026' };
const link = { giftCardID: 31010, alias: '', sortOrder: 1 };
/**
 * The flags follow the spread, so they win over what activated sets.
 */
const withoutCode = { ...activated('3', 1), isSynced: true, isBonusOffer: true };

// The six wishes from above and five more requests. The type is spelled out so that the rows are
// checked as tuples of title, epic and action.
it.each<(typeof wishes)[number]>([
  ...wishes,
  ['a gift card that is added', createAddCardEpic(send), addGiftCardAction(card)],
  ['a gift card that is linked', createLinkedCardEpic(send, send), linkGiftCardAction(link)],
  ['a barcode that was lost', createFindLostCodesEpic(send), rewardInStoreRedemptionSuccessAction(withoutCode)],
  ['the price of an order', createReviewOrderDetailEpic(send), loadReviewOrderAction({ orderId: 7, paymentType: 0 })],
  [
    'a store for the order',
    createSetOrderConfigurationEpic(send),
    setOrderConfigurationAction(OrderConfigurationFlow.SETUP),
  ],
])('tells the next customer nothing of %s, and asks nothing in their name', async (_, epic, wish) => {
  const { dispatch, dispatched } = start(epic);
  dispatch(wish);
  await vi.advanceTimersByTimeAsync(1000);
  // Storage isn't held up here, so the request is already on its way when the customer signs out.
  expect(ask).toHaveBeenCalledOnce();
  dispatch(logoutSuccessAction());
  // Fails after the sign-out. An epic that still listened would dispatch a failure or try again in
  // the next customer's session.
  answer.error({ error: 'Error-0' });
  // Two minutes of fake time, to give a delayed further attempt the chance to show itself.
  await vi.advanceTimersByTimeAsync(120_000);
  expect(ask).toHaveBeenCalledOnce();
  expect(dispatched.at(-1)).toMatchObject({ type: 'LOGOUT_SUCCESS' });
});

it('activates another offer while the first is on its way, and neither of them twice', async () => {
  // NEVER keeps the first activation unanswered, so the others arrive while it is still on its
  // way.
  const redeem = vi.fn((_offer: RedeemedOffer) => NEVER);
  const { dispatch } = start(createRewardInStoreRedemptionEpic(redeem));
  for (const offerId of [1, 2, 1]) dispatch(rewardInStoreRedemptionAction({ offerId, points: 350 * offerId }));
  await vi.advanceTimersByTimeAsync(1000);
  // Offers 1, 2 and 1 are wished for and 1 and 2 are sent: another offer doesn't wait for the
  // first, and the repeated one is dropped.
  expect(redeem.mock.calls.map(([{ offerId }]) => offerId)).toEqual([1, 2]);
});
