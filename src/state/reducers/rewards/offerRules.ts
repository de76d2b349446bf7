// What an offer is good for: the register, a mobile order, a phone without a network.

import {
  OfferCouponRedemptionType,
  REWARD_EXTRAS_REDEMPTION_CHANNEL,
  REWARD_REDEMPTION_CHANNEL,
} from '#/foundation/constants';
import type { Offer } from '#/state/actions/rewards/redeemedOffer';
import type { RewardExtra } from '#/state/actions/rewards/rewardExtra';
import type { RewardStoreOffer, RewardStoreOffers } from '#/state/actions/rewards/rewardOffer';

const { BOTH, IN_APP, IN_STORE } = REWARD_REDEMPTION_CHANNEL;

/** An offer that names no channel is for the register. */
export function getRedemptionChannels(channels: Offer['redemptionChannels']): REWARD_REDEMPTION_CHANNEL {
  if (!channels?.includes(IN_APP)) return IN_STORE;
  return channels.includes(IN_STORE) ? BOTH : IN_APP;
}

/** Those for fuel are used in the app too, but at the pump. */
const getBagOffers = <Kind extends Offer>(offers: readonly Kind[]) =>
  offers.filter(
    ({ redemptionChannels, isFuelOffer }) => getRedemptionChannels(redemptionChannels) !== IN_STORE && !isFuelOffer,
  );

/** The bonus offers that can still go into the bag. */
export const getEligibleBagBonusOffers = <Kind extends Offer>(offers: readonly Kind[]): Kind[] =>
  getBagOffers(offers).filter(({ isOfferInBag, isRedeemed }) => !isOfferInBag && !isRedeemed);

/** A price in points; NaN for what is none. */
export const readPointsCategory = (category: string | undefined) => Number.parseInt(category ?? '', 10);

/** What the points buy for an order, price by price. */
export function getEligibleRewardStoreOffers(
  offers: RewardStoreOffers,
  points: number,
): ReadonlyMap<string, readonly RewardStoreOffer[]> {
  const affordable = [...offers].filter(([category]) => readPointsCategory(category) <= points);
  const forOrders = affordable.map(([category, tier]) => [category, getBagOffers(tier ?? [])] as const);
  return new Map(forOrders.filter(([, tier]) => tier.length > 0));
}

const { RUVO_APP, INAPP_DELIVERY, INSTORE_REGISTER } = REWARD_EXTRAS_REDEMPTION_CHANNEL;

type ExtraChannels = RewardExtra['redemptionChannels'] | undefined;

export const isInAppStoreExtrasReward = (channels: ExtraChannels): boolean =>
  channels?.some(channel => channel === RUVO_APP || channel === INAPP_DELIVERY) ?? false;
export const isInStoreExtrasReward = (channels: ExtraChannels): boolean =>
  channels?.includes(INSTORE_REGISTER) ?? false;

// Without a network an offer is its own barcode: one without is nothing that a register could scan, and a pump scans none.

const isSelfContained = ({ barcode, couponCode, couponRedemptionType, isFuelOffer }: Offer) =>
  !isFuelOffer &&
  Boolean(barcode) &&
  (couponRedemptionType === OfferCouponRedemptionType.SINGLE_USE
    ? Boolean(couponCode)
    : couponRedemptionType === OfferCouponRedemptionType.EVERGREEN);

/** A present that only goes with an order would be lost at a register. */
export const filterOfflineBonusOffers = <Kind extends Offer>(offers: readonly Kind[]): Kind[] =>
  offers.filter(offer => isSelfContained(offer) && getRedemptionChannels(offer.redemptionChannels) !== IN_APP);

export const filterOfflineRewardOffers = <Kind extends Offer>(offers: readonly Kind[] | undefined): Kind[] =>
  (offers ?? []).filter(offer => offer.isAvailableOffline === true && isSelfContained(offer));
