/*
 * Shapes offers, punch cards and games from the world into what the app receives, adding picture
 * addresses and the customer's own progress. Nothing here changes the account or the world; each
 * function builds new objects.
 */
import type { GatewayRewardsGame } from '../../../src/state/actions/rewards/games';
import { originOf, pictureOf, type Reached } from '../../addresses';
import type { World } from '../../world';
import type { Offer, OrderedReward, RewardsAccount, StoreOffer } from '../../world/rewards';

/**
 * `picture`, `buys` and `off` are taken out so that they don't reach the app; all other fields
 * pass through, including any the caller has added, such as the bag counts.
 */
export const describeOffer = <Kind extends Offer>({ picture, buys, off, ...offer }: Kind, request: Reached) => ({
  ...offer,
  imageUrl: pictureOf(request, picture),
  thumbnailUrl: pictureOf(request, picture),
});

/** In the order of the store, which is not that of the prices. */
export function groupByPrice<Kind extends StoreOffer>(offers: readonly Kind[], request: Reached) {
  // A Set keeps the order of first appearance, so prices of 200, 100 and 200 give the group for
  // 200 with two offers, then the one for 100.
  const prices = [...new Set(offers.map(({ points }) => points))];
  return prices.map(price => {
    const offer = offers.filter(({ points }) => points === price).map(one => describeOffer(one, request));
    return { pointsCategory: price, pointsCategoryImage: offer[0]?.imageUrl, offer };
  });
}

export const describeExtras = ({ rewardExtras }: World, account: RewardsAccount, request: Reached) =>
  rewardExtras.map(({ picture, counts, ...extra }) => {
    // A card without a `totalCount` gets neither count nor state, because spreading 0 adds
    // nothing. With 6 to reach, 5 punches are LIVE and 6 are COMPLETED.
    const { campaignId, totalCount = 0, optinRequired } = extra;
    const punches = account.punches[campaignId] ?? 0;
    return {
      ...extra,
      iconUrl: pictureOf(request, picture),
      imageUrl: pictureOf(request, picture),
      ...(totalCount && { currentCount: punches, punchcardState: punches < totalCount ? 'LIVE' : 'COMPLETED' }),
      ...(optinRequired && { optedIn: account.begunCards.includes(campaignId) }),
    };
  });

/**
 * `gameUrl` leads to the page that `registerControls` serves, so the two paths must change
 * together.
 */
export const describeGames = ({ rewardsGames }: World, { entries }: RewardsAccount, request: Reached) =>
  rewardsGames.map(
    ({ picture, ...game }): GatewayRewardsGame => ({
      ...game,
      imageUrl: pictureOf(request, picture),
      gameUrl: `${originOf(request)}/games/${game.campaignId}`,
      gameEntryCount: entries.filter(({ campaignId }) => campaignId === game.campaignId).length,
    }),
  );

/** As an order names it. */
export const describeReward = ({ offer }: OrderedReward, isApplied: boolean, request: Reached) => ({
  ...describeOffer(offer, request),
  isOfferInBag: true,
  countOfferInBag: 1,
  ...(!isApplied && { applicability: 'INAPPLICABLE' }),
});
