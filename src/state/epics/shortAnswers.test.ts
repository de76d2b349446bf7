import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { AppAction } from '#/state/actions';
import { getAssociateStatusAction } from '#/state/actions/account/associates';
import { updateAccountPreferencesAction, updateCustomerAccountAction } from '#/state/actions/account/customerAccount';
import { getSocialEnrollmentsAction, unlinkSocialAccountAction } from '#/state/actions/account/signIn';
import { orderHelpRequestAction } from '#/state/actions/bag/order';
import { adjustItemQuantityInOrderAction, loadBagDetailsAction } from '#/state/actions/bag/orderBag';
import { loadScheduleAction } from '#/state/actions/checkout/pickupSchedule';
import { getRecentAddressAction } from '#/state/actions/delivery/deliveryAddress';
import { getFuelStoresAction, loadFuelHomeDataAction, setSelectedFuelStoreAction } from '#/state/actions/fuel/fuel';
import { getFuelPaymentMethodsAction } from '#/state/actions/fuel/fuelPayment';
import { loadFuelTransactionAction } from '#/state/actions/fuel/fuelTransaction';
import { linkGiftCardAction } from '#/state/actions/giftCards/addGiftCard';
import { modifyCardDetailsAction, setPrimaryCardAction } from '#/state/actions/giftCards/giftCardDetail';
import { loadGiftCardsAction } from '#/state/actions/giftCards/giftCardList';
import { loadGiftCardTransaction } from '#/state/actions/giftCards/giftCardTransaction';
import { getReloadAlertAction, loadReloadAlertAction } from '#/state/actions/giftCards/reloadAlert';
import { loadReloadRuleAction } from '#/state/actions/giftCards/reloadRule';
import { removeCardsAction } from '#/state/actions/giftCards/removeGiftCard';
import { loadCustomerHomeAction, loadRecentAndFavoriteMenuItemsAction } from '#/state/actions/home/customerHome';
import { unfavoriteMenuItemAction } from '#/state/actions/menu/menuFavorites';
import { getCheckoutDetailsAction, pinCardToFrontAction } from '#/state/actions/pay/checkoutDetails';
import {
  editCreditCardAction,
  getCreditCardsAction,
  getInAppCreditCardsAction,
  removeCreditCardAction,
  removeInAppCreditCardAction,
} from '#/state/actions/pay/creditCard';
import { addDefaultPaymentTypeAction, getPaymentMethodsAction } from '#/state/actions/pay/paymentMethod';
import { linkRewardCardAction } from '#/state/actions/pay/rewardCard';
import { getRewardsGamesAction } from '#/state/actions/rewards/games';
import { getRewardsPointsExpirationAction } from '#/state/actions/rewards/pointsExpiration';
import { getSweepstakesTransactionsAction, loadTransactionAction } from '#/state/actions/rewards/transactions';
import { getRecentStoresAction, removeFavoritesAction } from '#/state/actions/stores/stores';
import { loadOrderSupportListAction } from '#/state/actions/support/orderSupport';
import { loadRecentOrdersAction } from '#/state/actions/support/recentOrders';
import {
  getTobaccoRewardStoresAction,
  getTobaccoRewardsAction,
  setSelectedTobaccoRewardStoreAction,
} from '#/state/actions/tobacco/tobacco';
import { setPickupDetailsAction } from '#/state/actions/tracking/curbsideCheckIn';
import { setUserInfo } from '#/state/services/session/credentials';
import { signIn } from '#/state/store.testing';
import type { RootState } from '#/state/storeRef';
import { featureEpics } from './featureEpics';
import { homeEpics } from './home';
import { storesEpics } from './stores';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const storeNumber = '01204';
const place = { latitude: 38.84, longitude: -97.61 };
const ruleIds = { giftCardID: 1, fdcGiftCardID: 401, fdcReloadRuleID: 57 };

/** What is asked for, and what the page shows where the chain has nothing to say of it. */
const loads: [string, AppAction, (state: RootState) => unknown, unknown][] = [
  ['Home', loadCustomerHomeAction(), state => state.home.giftCards, []],
  ['saved items', loadRecentAndFavoriteMenuItemsAction(), state => state.home.favoriteMenuItems, []],
  ['the bag', loadBagDetailsAction(true), state => state.currentOrder.currentOrder.menuItems, []],
  ['pickup times', loadScheduleAction(storeNumber, 0), state => state.pickupSchedule.intervals, []],
  ['placed orders', loadRecentOrdersAction(), state => state.recentOrders.orders, []],
  ['deliveries to ask about', loadOrderSupportListAction(), state => state.orderSupport.refunded, []],
  ['recent stores', getRecentStoresAction(), state => state.stores.recentStores, []],
  ['earlier addresses', getRecentAddressAction(), state => state.addressSearch.recentAddresses, []],
  ['gift cards', loadGiftCardsAction(), state => state.giftCards.giftCards, []],
  ['what a gift card has seen', loadGiftCardTransaction(0, 1), state => state.giftCardTransaction.transactions, []],
  ['low balances', getReloadAlertAction(1), state => state.reloadAlert.thresholds, []],
  ['auto reload', loadReloadRuleAction(ruleIds), state => state.reloadRule.reloadRule?.autoReload, false],
  ['the Pay tab', getCheckoutDetailsAction(), state => state.checkout.details?.giftCards, []],
  ['ways to pay', getPaymentMethodsAction(), state => state.paymentMethods.paymentMethodResponse?.paymentMethods, {}],
  ['saved cards', getCreditCardsAction(), state => state.creditCard.savedCardsAre, 'known'],
  ['in-app cards', getInAppCreditCardsAction(), state => state.creditCard.inAppCardsAre, 'known'],
  ['the Fuel tab', loadFuelHomeDataAction(true, false), state => state.fuel.currentFuelOrder?.selectedFuelStore, null],
  ['fuel stores', getFuelStoresAction(place), state => state.fuel.fuelStores, []],
  ['ways to pay at the pump', getFuelPaymentMethodsAction('p97'), state => state.fuel.paymentMethods, []],
  ['fuel receipts', loadFuelTransactionAction(), state => state.fuelTransactions.isLoading, false],
  ['purchases', loadTransactionAction(1), state => state.transactions.isLoading, false],
  ['sweepstakes', getSweepstakesTransactionsAction(), state => state.transactions.isSweepstakesLoading, false],
  ['games', getRewardsGamesAction(false), state => state.rewards.rewardsGames, []],
  [
    'expiring points',
    getRewardsPointsExpirationAction(true, true),
    state => state.rewards.rewardsPointsExpiration?.pointsExpiringSoon,
    [],
  ],
  ['offers for adults', getTobaccoRewardsAction(storeNumber), state => state.tobaccoLoyalty.tobaccoOffers, []],
  ['stores for adults', getTobaccoRewardStoresAction(place), state => state.tobaccoLoyalty.tobaccoLoyaltyStores, []],
  ['social accounts', getSocialEnrollmentsAction(), state => state.customer.socialEnrollments, []],
  ['who is an associate', getAssociateStatusAction(), state => state.loading.isActive, false],
];

async function ask(answer: (method?: string) => string, ...actions: AppAction[]) {
  vi.stubGlobal('fetch', async (_: string, { method }: RequestInit = {}) => new Response(answer(method)));
  const epics = Object.values({ ...featureEpics, ...homeEpics, ...storesEpics }).flatMap(epic => epic ?? []);
  const { credentials, dispatch, dispatched, getState } = signIn({}, ...epics);
  await setUserInfo(credentials);
  actions.forEach(dispatch);
  await vi.advanceTimersByTimeAsync(1000);
  const has = (end: RegExp) => dispatched.some(({ type }) => end.test(type));
  return { hasSucceeded: has(/SUCCESS/), hasFailed: has(/FAIL|NO_ACTION/), state: getState() };
}

const chosen = [
  setSelectedFuelStoreAction({ storeNumber, isNewJersey: false }),
  setSelectedTobaccoRewardStoreAction({ storeNumber }),
];

it.each(loads)(
  'finds nothing where the answer about %s says nothing, and a failure where there is none',
  async (_, action, read, shown) => {
    const { hasFailed, state } = await ask(() => '{}', ...chosen, action);
    expect([hasFailed, read(state)]).toEqual([false, shown]);
    expect((await ask(() => '', ...chosen, action)).hasFailed).toBe(true);
  },
);

const changes: [string, AppAction][] = [
  ['a line of the bag', adjustItemQuantityInOrderAction({ orderMenuItemId: 1, quantity: 2 })],
  ['a parking spot', setPickupDetailsAction({ orderId: 7, storeNumber, parkedLocation: '5' })],
  ['a call for help', orderHelpRequestAction({ orderId: 7, requestCategory: 3 })],
  ['a favorite store less', removeFavoritesAction({ favoriteID: '7' })],
  ['a favorite item less', unfavoriteMenuItemAction('7', false)],
  ['the first gift card', setPrimaryCardAction(1)],
  ['the name of a gift card', modifyCardDetailsAction({ giftCardID: 1, alias: 'Lunch' })],
  ['a pinned gift card', pinCardToFrontAction(1, true)],
  ['a low balance', loadReloadAlertAction({ giftCardID: 1, customThreshold: 10 })],
  ['a gift card less', removeCardsAction(1, 'GiftCardDetail')],
  ['a gift card more', linkGiftCardAction({ giftCardID: 1, alias: '', sortOrder: 1 })],
  ['a saved card less', removeCreditCardAction(1)],
  ['a saved card', editCreditCardAction({ creditCardId: 1, cardNickName: '', expiryMonth: '01', expiryYear: '2040' })],
  ['an in-app card less', removeInAppCreditCardAction(1)],
  ['the way to pay', addDefaultPaymentTypeAction(3)],
  ['the rewards card', linkRewardCardAction({ rewardCardNumber: '1' })],
  ['a name', updateCustomerAccountAction({ firstName: 'Anna' })],
  ['a preference', updateAccountPreferencesAction({ enableDonationRoundup: true })],
  ['a social account less', unlinkSocialAccountAction({ provider: 'apple' })],
];

it.each(changes)('takes %s for saved, in whatever words the chain says so', async (_, action) => {
  for (const word of ['{}', 'OK', '']) {
    const { hasSucceeded, hasFailed } = await ask(method => (method === 'GET' ? '{}' : word), action);
    expect([hasSucceeded, hasFailed]).toEqual([true, false]);
  }
});
