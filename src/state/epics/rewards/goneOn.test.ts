/*
 * Checks how the answer to an activation or a choice is told, depending on where the customer is
 * when it comes. Each test starts a store through open, waits until the epic has asked, changes
 * something and only then lets the answer through. Who is still on the same screen is taken on to
 * the result, who has left it gets a dialog, and a sheet opened meanwhile stays.
 */
import { Subject } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { OfflineModeTrigger } from '#/foundation/constants';
import { hideLoadingAction } from '#/state/actions/app/common';
import { setOnlineAction } from '#/state/actions/app/network';
import { rewardInStoreRedemptionAction, selectOfferAction } from '#/state/actions/rewards/rewards';
import { offerBagDetailsActionSheetModalAction } from '#/state/actions/rewards/sheets';
import { startStoreAt } from '#/state/store.testing';
import { createAddRewardToOrderEpic } from './orderRewards';
import { createRewardInStoreRedemptionEpic } from './redemption';

/**
 * The index of the place picks the route in front: 0 is where the wish is made, 1 is where the
 * customer has gone on to.
 */
const routes = ['Tabs', 'ApplicationMenu'].map(name => ({ routeName: name, key: name }));
const activation = rewardInStoreRedemptionAction({ offerId: 1, points: 350 });
const choice = selectOfferAction({ offerId: 1, points: 350 });
const fuelChoice = selectOfferAction({ offerId: 2, isFuelOffer: true });
const isActive = { type: 'OPEN_MODAL', modalProps: { title: 'Your Reward Is Active' } };
const isAdded = { type: 'OPEN_MODAL', modalProps: { title: 'Your Reward Is Added' } };

/**
 * Hands back the very place object that the store was started with, so a test can move the
 * customer by setting its index. Both epics share one answer, which is enough because each test
 * makes a single wish.
 */
function open(wish: typeof activation | typeof choice) {
  const answer = new Subject<{ httpStatus: number; barcode: string }>();
  const ask = () => answer;
  const place = { index: 0, routes };
  const store = startStoreAt(place, createRewardInStoreRedemptionEpic(ask), createAddRewardToOrderEpic(ask));
  store.dispatch(setOnlineAction(true, OfflineModeTrigger.INAPPLICABLE_APP_ONLINE));
  store.dispatch(wish);
  return { ...store, answer, place };
}

it.each([activation, choice])('lets the customer see that they wait, whatever else is loaded meanwhile', async wish => {
  const { dispatch, getState, answer } = open(wish);
  // A Subject keeps nothing for late subscribers, so an answer sent before the epic listens would
  // be lost.
  await vi.waitFor(() => expect(answer.observed).toBe(true));
  // Stands for some other load that ends meanwhile. The sign must stay until the answer to the
  // wish itself has come.
  dispatch(hideLoadingAction());
  expect(getState().loading.isActive).toBe(true);
  answer.next({ httpStatus: 200, barcode: '1' });
  await vi.waitFor(() => expect(getState().loading.isActive).toBe(false));
});

it.each([
  ['shows who waits for it the barcode', 0, activation, { type: 'RESET' }],
  ['shows who waits for it the bag', 0, choice, { type: 'RESET' }],
  ['tells who has gone on that an offer is active', 1, activation, isActive],
  ['tells who has gone on that an offer is in the bag', 1, choice, isAdded],
  ['tells who has gone on that an offer waits for fuel', 1, fuelChoice, isAdded],
])('%s', async (_, index, wish, end) => {
  const { dispatched, answer, place } = open(wish);
  await vi.waitFor(() => expect(answer.observed).toBe(true));
  // Moves the customer after the request and before the answer. With index 0 nothing changes, and
  // the result replaces the screen.
  place.index = index;
  answer.next({ httpStatus: 200, barcode: '1' });
  const findEnds = () => dispatched.filter(({ type }) => type === 'RESET' || type === 'OPEN_MODAL');
  // An array has to match in length too, so a RESET together with a dialog would fail.
  await vi.waitFor(() => expect(findEnds()).toMatchObject([end]));
});

// The index stays 0, where the same activation ends with a RESET in the table above. Here the open
// sheet alone must hold it back.
it('takes no sheet away that the customer has opened meanwhile', async () => {
  const { dispatch, dispatched, getState, answer } = open(activation);
  await vi.waitFor(() => expect(answer.observed).toBe(true));
  dispatch(offerBagDetailsActionSheetModalAction());
  answer.next({ httpStatus: 200, barcode: '1' });
  await vi.waitFor(() => expect(getState().modal.isActive).toBe(true));
  expect(dispatched.filter(({ type }) => type === 'RESET')).toEqual([]);
});
