/*
 * Checks how activated offers outlive a reload, a failed write, a sign-out and a change of
 * customer. The tests play through sign-ins and sign-outs on real localStorage, and step in at
 * plainStorage where a write has to fail or hang. What counts is which copy is found afterwards:
 * the one that a sign-out clears, or the one under the customer's own key.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { PlainLocalStorage } from '#/foundation/constants';
import { logoutClearUserData, setPlainItem, setSensitiveItem } from '#/foundation/localStorage';
import { plainStorage } from '#/platform/plainStorage';
import { loadRedeemedOffersAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import { logoutSuccessAction } from '#/state/actions/session/logout';
import { keepRedeemedOffersEpic } from '#/state/epics/rewards/redeemedOffers';
import { createCredentials, signIn, startStore } from '#/state/store.testing';
import { forgetRedeemedOffers, keepRedeemedOffers, recallRedeemedOffers, reloadRedeemedOffers } from './redeemedOffers';

// Empties the storage only. The queue of writes belongs to the redeemedOffers module and carries
// on from test to test.
beforeEach(() => localStorage.clear());
afterEach(() => localStorage.clear());

/**
 * Ends 3_600_000 ms, one hour, from now, so it doesn't run out during a test.
 */
const offer = (offerId: string): RedeemedOffer => ({
  offerId,
  redemptionExpirationTime: new Date(Date.now() + 3_600_000).toISOString(),
  isSynced: false,
});
const { REDEEMED_OFFERS } = PlainLocalStorage;

it.each([
  ['none are kept', () => setPlainItem(REDEEMED_OFFERS, null), ['held']],
  ['they can’t be decrypted', () => setPlainItem(REDEEMED_OFFERS, 'made by another phone'), ['held']],
  ['they are no JSON', async () => localStorage.setItem(REDEEMED_OFFERS, '{'), ['held']],
  ['they can be read', () => keepRedeemedOffers([offer('kept')]), ['kept']],
])('leaves the customer the activated offers where %s', async (_, store, offers) => {
  const { dispatch, getState } = signIn({}, keepRedeemedOffersEpic);
  dispatch(loadRedeemedOffersAction([offer('held')]));
  await store();
  await reloadRedeemedOffers();
  expect(getState().redeemedRewards.activeRedeemedOffers.map(({ offerId }) => offerId)).toEqual(offers);
});

// The phone has only "older" while the store has both. Were the reload to take up the phone's
// list, one offer would be left instead of two; the failed write has to stop it.
it('holds on to what a full phone couldn’t keep', async () => {
  const { dispatch, getState } = signIn({}, keepRedeemedOffersEpic);
  await keepRedeemedOffers([offer('older')]);
  const write = vi.spyOn(plainStorage, 'setItem').mockRejectedValue(new Error('full'));
  dispatch(loadRedeemedOffersAction([offer('older'), offer('newer')]));
  await reloadRedeemedOffers();
  write.mockRestore();
  expect(getState().redeemedRewards.activeRedeemedOffers).toHaveLength(2);
});

/**
 * Clearing starts before the fresh store gets the logout action and is awaited last, so that the
 * sign-out falls into the middle of it.
 */
const signOut = async () => {
  const clearing = logoutClearUserData();
  startStore().dispatch(logoutSuccessAction());
  await clearing;
};

it.each([
  ['their customer signs in again', () => {}, '100021', [offer('kept')]],
  ['an answer came too late', () => keepRedeemedOffers([]), '100021', [offer('kept')]],
  [
    'it came when they were back, and their offers not read yet',
    () => {
      // The customer is back, but the empty list must still be turned away. Once written, it would
      // be found first and hide the offers under the customer's own key.
      signIn();
      return keepRedeemedOffers([]);
    },
    '100021',
    [offer('kept')],
  ],
  ['somebody else signs in', () => {}, '100022', undefined],
])('finds the offers of before a sign-out where %s', async (_, meanwhile, customerId, found) => {
  signIn();
  await keepRedeemedOffers([offer('kept')]);
  await signOut();
  // The copy under the customer's own key is still there, but encrypted, so no field name shows.
  expect(JSON.stringify(localStorage)).not.toContain('offerId');
  await meanwhile();
  signIn({ customerId });
  expect(await recallRedeemedOffers()).toEqual(found?.map(({ offerId }) => expect.objectContaining({ offerId })));
});

// Nobody signs in before the offers are kept, so the own key can only come from the credentials in
// the secure store.
it('keeps what was activated after a start without a network, when only the phone knows its customer', async () => {
  await setSensitiveItem('credentials', createCredentials());
  startStore();
  await keepRedeemedOffers([offer('kept')]);
  await signOut();
  signIn();
  expect(await recallRedeemedOffers()).toHaveLength(1);
});

it('leaves nothing to the next customer where a slow phone still writes at a sign-out', async () => {
  await setSensitiveItem('credentials', createCredentials());
  startStore();
  let endWrite = () => {};
  // Stores the text, then hangs until endWrite is called. The sign-out thus clears a write that
  // has landed but not yet finished; the second copy is written only after that, under a key
  // looked up before the sign-out.
  const write = vi.spyOn(plainStorage, 'setItem').mockImplementationOnce(async (key, text) => {
    localStorage.setItem(key, text);
    await new Promise<void>(done => {
      endWrite = done;
    });
  });
  const keeping = keepRedeemedOffers([offer('kept')]);
  await vi.waitFor(() => expect(write).toHaveBeenCalled());
  write.mockRestore();
  await signOut();
  endWrite();
  await keeping;
  signIn({ customerId: '100022' });
  expect(await recallRedeemedOffers()).toBeUndefined();
  signIn();
  expect(await recallRedeemedOffers()).toHaveLength(1);
});

// Forgetting queues behind the write that was just begun, so the customer's own copy is removed
// after it was made and not before.
it('keeps nothing for an account that was closed', async () => {
  signIn();
  keepRedeemedOffers([offer('kept')]);
  forgetRedeemedOffers();
  await signOut();
  signIn();
  expect(await recallRedeemedOffers()).toBeUndefined();
});
