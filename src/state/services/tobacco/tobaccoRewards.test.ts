/*
 * Checks which ids of an offer reach the gateway when it is redeemed, from the parsing of the
 * offer to the body that is sent.
 */
import { lastValueFrom } from 'rxjs';
import { expect, it } from 'vitest';
import { parseBonusOffers } from '#/state/actions/rewards/rewards';
import { setUserInfo } from '#/state/services/session/credentials';
import { serve, signIn } from '#/state/store.testing';
import { tobaccoRewardRedemption } from './tobaccoRewards';

it.each([
  ['leaves out', null],
  ['leaves out', ''],
  ['names', '77'],
])('%s the other ids of an offer that is activated, where they are %j', async (_, id) => {
  await setUserInfo(signIn().credentials);
  const sent = serve(() => ({ status: 204 }));
  const ids = { couponCode: id, amsOfferId: id, rootOfferId: id, userOfferId: id };
  // Parsed as a reply would be, so the test covers what parsing makes of null and empty ids as
  // well.
  const [offer = {}] = parseBonusOffers([{ offerId: '6301', ...ids, couponRedemptionType: 'EVERGREEN' }]);
  await lastValueFrom(tobaccoRewardRedemption(offer, '01204'));
  // With 77 all six fields are expected; with null or an empty id the spread adds nothing and two
  // remain.
  expect(sent[0]?.body).toEqual({ offerId: '6301', couponRedemptionType: 'EVERGREEN', ...(id && ids) });
});
