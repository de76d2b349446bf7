import { afterEach, beforeEach, expect, it } from 'vitest';
import { PlainLocalStorage } from '#/foundation/constants';
import { setPlainItem } from '#/foundation/localStorage';
import { loadRedeemedOffersAction, type RedeemedOffer } from '#/state/actions/rewards/rewards';
import { keepRedeemedOffersEpic } from '#/state/epics/rewards/redeemedOffers';
import { signIn } from '#/state/store.testing';
import { keepRedeemedOffers, reloadRedeemedOffers } from './redeemedOffers';

beforeEach(() => localStorage.clear());
afterEach(() => localStorage.clear());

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
