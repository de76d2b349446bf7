/*
 * Plays the tobacco epics against a sandbox gateway whose network each test can disturb. The tests
 * send an action, let time pass, and compare what the app shows with what the gateway has noted.
 * They hold the redemption to one activation per offer through lost answers and retries, and check
 * that offers and details end up with the right store.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { hideLoadingAction } from '#/state/actions/app/common';
import { parseBonusOffers } from '#/state/actions/rewards/rewards';
import { setTobaccoLoyaltyFoundationAction } from '#/state/actions/tobacco/foundation';
import {
  getTobaccoRewardsAction,
  setSelectedTobaccoRewardStoreAction,
  tobaccoRewardRedemptionAction,
} from '#/state/actions/tobacco/tobacco';
import { hotel, lost, type Network, never, startSandbox } from '#/state/sandbox.testing';
import { tobaccoEpics } from '.';

let sandbox: Awaited<ReturnType<typeof startSandbox>>;
// Each test gets a sandbox of its own, since some replace the network or take offers out of its
// world.
beforeEach(async () => {
  sandbox = await startSandbox();
  sandbox.world.isForgetful = true;
});
afterEach(() => sandbox.close());

/**
 * All the epics run together, because a failed redemption also asks for the list of offers again.
 */
const openApp = () => sandbox.openApp(...Object.values(tobaccoEpics));
const storeNumber = '01204';
const isOpen = { tobaccoOffersAvailable: true };

describe('an offer for adults', () => {
  // Each mishap gets `pass`, which sends the request on to the gateway: whether and when it is
  // called decides if the offer is activated, and what is returned is all the app learns.
  const mishaps: Record<string, Network> = {
    'whose answer is lost': pass => pass().then(lost),
    'whose answer is a hotel’s log-in page': async pass => {
      await pass();
      return hotel();
    },
    'that nobody answers': pass => pass().then(never),
    'that breaks off while the gateway is at work': pass => {
      // The gateway gets the request one second after the app has lost the answer, so before the
      // epic's pause of 2000 ms is over and it asks again.
      setTimeout(pass, 1000);
      return lost();
    },
  };
  const [offer = {}] = parseBonusOffers([
    { offerId: '6301', userOfferId: '100021-6301', barcode: '99216301', couponRedemptionType: 'EVERGREEN' },
  ]);
  // The gateway's own record of what customer 100021 has activated, to be held against what the
  // app shows.
  const readBook = () => sandbox.world.rewards.get('100021')?.activations.map(({ barcode }) => barcode);

  it.each(Object.entries(mishaps))('%s is activated once all the same', async (_, mishap) => {
    const { dispatch, getState } = await openApp();
    let isOver = false;
    // Only the first PUT meets with the mishap. The retry gets through and finds the offer used,
    // unless the first never arrived.
    sandbox.setNetwork((pass, request) => {
      if (isOver || request.method !== 'PUT') return pass();
      isOver = true;
      return mishap(pass, request);
    });
    // Two taps in a row: the second may add neither an activation nor a barcode.
    dispatch(tobaccoRewardRedemptionAction(offer, storeNumber));
    dispatch(tobaccoRewardRedemptionAction(offer, storeNumber));
    await sandbox.letPass(20);
    const shown = getState().redeemedRewards.activeRedeemedOffers.map(({ barcode }) => barcode);
    expect([shown, readBook()]).toEqual([['99216301'], ['99216301']]);
  });

  it('that was activated at a try of which nobody heard is shown to who asks again', async () => {
    const { dispatch, getState } = await openApp();
    // Each PUT is carried out but its answer is lost, so the first request and both retries fail
    // and the dialog comes up. The epic still remembers what it may have activated.
    sandbox.setNetwork((pass, { method }) => (method === 'PUT' ? pass().then(lost) : pass()));
    dispatch(tobaccoRewardRedemptionAction({ ...offer, userOfferId: 'own' }, storeNumber));
    await sandbox.letPass(20);
    expect(getState().modal.modalProps).toMatchObject({ title: 'Your Offer Isn’t Ready Yet' });
    sandbox.setNetwork(pass => pass());
    // The gateway has no offer like the first.
    for (const wish of [{ userOfferId: 'other', offerId: '6399' }, { userOfferId: 'own' }]) {
      // The first wish has no earlier try to fall back on, so it fails. The second finds the
      // activation kept under its own name and shows it.
      dispatch(tobaccoRewardRedemptionAction({ ...offer, ...wish }, storeNumber));
      await sandbox.letPass(5);
    }
    expect(getState().redeemedRewards.activeRedeemedOffers).toHaveLength(1);
    expect(readBook()).toHaveLength(1);
  });

  it('that another phone has used since is gone, also for who has asked in vain an hour ago', async () => {
    const { dispatch, getState } = await openApp();
    dispatch(setSelectedTobaccoRewardStoreAction({ storeNumber }));
    dispatch(getTobaccoRewardsAction(storeNumber));
    // Here the PUT never reaches the gateway, yet the app can't know that and remembers the offer
    // as possibly activated.
    sandbox.setNetwork((pass, { method }) => (method === 'PUT' ? lost() : pass()));
    dispatch(tobaccoRewardRedemptionAction(offer, storeNumber));
    // `letPass` counts seconds. After an hour the remembered barcode has run out, so it may no
    // longer stand in for an answer.
    await sandbox.letPass(3600);
    sandbox.setNetwork(pass => pass());
    const { offers } = sandbox.world.adultOffers;
    sandbox.world.adultOffers.offers = offers.filter(({ offerId }) => offerId !== '6301');
    dispatch(tobaccoRewardRedemptionAction(offer, storeNumber));
    await sandbox.letPass(5);
    expect(getState().modal.modalProps).toMatchObject({ description: 'This offer is no longer there.' });
    expect(getState().redeemedRewards.activeRedeemedOffers).toEqual([]);
    // `offers` still holds the full list, so one fewer in the state shows that the failure has
    // loaded the list again.
    expect(getState().tobaccoLoyalty.tobaccoOffers).toHaveLength(offers.length - 1);
  });

  it('lets the customer see that they wait, whatever else is loaded meanwhile', async () => {
    const { dispatch, getState } = await openApp();
    dispatch(tobaccoRewardRedemptionAction(offer, storeNumber));
    // Stands for another load that ends meanwhile: the overlay must outlast it while the
    // redemption is under way.
    dispatch(hideLoadingAction());
    expect(getState().loading.isActive).toBe(true);
    await sandbox.letPass(5);
    expect(getState().loading.isActive).toBe(false);
  });

  it('that asks for a proof of age stays closed without one, and says so', async () => {
    const { dispatch, getState } = await openApp();
    // The refusal is a clear answer and not a lost one, so it is told as it is, without the dialog
    // that asks to try again.
    dispatch(tobaccoRewardRedemptionAction({ ...offer, offerId: '6303' }, storeNumber));
    await sandbox.letPass(5);
    expect(getState().redeemedRewards.activeRedeemedOffers).toEqual([]);
    expect(getState().modal).toMatchObject({
      modalName: 'ERROR_MODAL',
      modalProps: { title: 'Please Verify Your Age', confirmText: 'Ok' },
    });
    expect(getState().loading.isActive).toBe(false);
  });
});

it('shows the offers of the store that the gateway has found, also while its name is still on the way', async () => {
  const { dispatch, getState } = await openApp();
  dispatch(setTobaccoLoyaltyFoundationAction({ ...isOpen, locatedStoreNumber: storeNumber }, true));
  dispatch(getTobaccoRewardsAction(storeNumber));
  await sandbox.letPass(3);
  const { tobaccoOffers, selectedTobaccoLoyaltyStore } = getState().tobaccoLoyalty;
  expect(tobaccoOffers).toHaveLength(4);
  // The foundation gives only the number; the city can come from the details epic alone.
  expect(selectedTobaccoLoyaltyStore).toMatchObject({ storeNumber, address: { city: 'Larkmoor' } });
});

it('drops what belongs to the store before, however late it comes', async () => {
  const { dispatch, getState } = await openApp();
  dispatch(setSelectedTobaccoRewardStoreAction({ storeNumber }));
  dispatch(getTobaccoRewardsAction(storeNumber));
  // Choosing another store doesn't cancel the request, as the epic switches only on a new
  // `GET_TOBACCO_REWARDS`. The late reply carries 01204, and the state has to refuse it.
  dispatch(setSelectedTobaccoRewardStoreAction({ storeNumber: '00571' }));
  await sandbox.letPass(3);
  expect(getState().tobaccoLoyalty).toMatchObject({ tobaccoOffers: undefined, tobaccoRewardExtras: [] });
});
