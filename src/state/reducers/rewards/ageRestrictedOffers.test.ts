/*
 * Runs four offers, one for each pairing of owner and proof flag, through both age filters under
 * all four combinations of the age flags. Each row names the titles expected as available and as
 * locked, in the order of the list.
 */
import { expect, it } from 'vitest';
import { parseBonusOffers } from '#/state/actions/rewards/rewards';
import { getAvailableTobaccoOffer, getLockedTobaccoOffer } from './ageRestrictedOffers';

const offers = parseBonusOffers([
  { title: 'maker’s', offerOwner: 'MFG_ALTRIA' },
  { title: 'maker’s, for proof', offerOwner: 'MFG_ALTRIA', eaivRequired: true },
  { title: 'chain’s', offerOwner: 'RUVO' },
  { title: 'chain’s, for proof', offerOwner: 'RUVO', eaivRequired: true },
]);
const makers = ['maker’s', 'maker’s, for proof'];

// Once isVerified is true, the chain’s offer without eaivRequired is in neither list, whatever the
// customer said before.
it.each([
  ['nobody has vouched for', false, false, makers, []],
  ['the chain takes at their word', true, false, [...makers, 'chain’s'], ['chain’s, for proof']],
  ['the outside service has looked at', false, true, [...makers, 'chain’s, for proof'], []],
  ['both have', true, true, [...makers, 'chain’s, for proof'], []],
])('opens to a customer whom %s what is theirs', (_, isSelfVerified, isVerified, available, locked) => {
  const titles = [getAvailableTobaccoOffer, getLockedTobaccoOffer].map(find =>
    find(offers, isSelfVerified, isVerified).map(({ title }) => title),
  );
  expect(titles).toEqual([available, locked]);
});
