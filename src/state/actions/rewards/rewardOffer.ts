import { isValidCitrusAdImage } from '#/foundation/commonUtils/texts';
import { OfferCouponRedemptionType, OfferMainType, OfferProductCategory, OfferSubType } from '#/foundation/constants';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

/** Ids are the gateway's own: they are held and sent back as they came. */
export type OfferId = string | number;

/** What the app holds just as it was sent. */
type OfferFacts = {
  offerId: OfferId;
  amsOfferId: OfferId;
  rootOfferId: OfferId;
  campaignId: OfferId;
  title: string;
  description: string;
  disclaimer: string;
  offerTerms: string;
  offerCategory: string;
  thumbnailUrl: string;
  imageUrl: string;
  /** For the register, where the offer can be used in a store. */
  barcode: string;
  /** Of an offer that can be used once. */
  couponCode: string;
  redemptionChannels: readonly string[];
  offerStartDate: string;
  offerEndDate: string;
  isAvailableOffline: boolean;
  eaivRequired: boolean;
};

export type GatewayOffer = Sent<
  OfferFacts & {
    offerProductCategory: string;
    couponRedemptionType: string;
    offerExclusionStates: readonly string[];
  }
>;

type RewardOffer = Sent<OfferFacts> & {
  readonly offerMainType: OfferMainType;
  readonly offerSubType: OfferSubType;
  readonly couponRedemptionType: OfferCouponRedemptionType;
  readonly isFuelOffer: boolean;
  readonly isFuelOfferClaimed: boolean;
  readonly isRedeemed: boolean;
  /** In lower case. */
  readonly excludedStatesForOffer: readonly string[];
};

function getOfferSubType(productCategory?: string | null): OfferSubType {
  const category = productCategory?.toLowerCase();
  if (category === OfferProductCategory.FUEL) return OfferSubType.FUEL;
  return category === OfferProductCategory.TOBACCO ? OfferSubType.TOBACCO : OfferSubType.UNSPECIFIED;
}

const getOfferCouponRedemptionType = (type?: string | null): OfferCouponRedemptionType =>
  Object.values(OfferCouponRedemptionType).find(known => known === type?.toUpperCase()) ??
  OfferCouponRedemptionType.UNSPECIFIED;

export function parseOffer(sent: GatewayOffer, offerMainType: OfferMainType): Parsed<RewardOffer, GatewayOffer> {
  const { offerProductCategory, couponRedemptionType, offerExclusionStates, ...facts } = sent;
  const offerSubType = getOfferSubType(offerProductCategory);
  return {
    ...facts,
    offerMainType,
    offerSubType,
    couponRedemptionType: getOfferCouponRedemptionType(couponRedemptionType),
    isFuelOffer: offerSubType === OfferSubType.FUEL,
    isFuelOfferClaimed: false,
    isRedeemed: false,
    excludedStatesForOffer: (offerExclusionStates ?? []).map(state => state.toLowerCase()),
  };
}

type BonusFacts = {
  /** Of an age-restricted offer: whose it is. */
  offerOwner: string;
  isOfferInBag: boolean;
  /** What the manufacturer of an age-restricted offer wants told with it. */
  altria: unknown;
  altriaOpco: unknown;
};

export type GatewayBonusOffer = GatewayOffer &
  Sent<BonusFacts & { userOfferId: OfferId; isOfferInFuelWallet: boolean }>;

/** Given to the customer, where the offers of the rewards store are bought with points. */
export type BonusOffer = RewardOffer &
  Sent<BonusFacts> & {
    readonly userOfferId: OfferId | null | undefined;
    readonly isBonusOffer: true;
  };

export const parseBonusOffers = (
  sent?: readonly (GatewayBonusOffer | null)[] | null,
): Parsed<BonusOffer, GatewayBonusOffer>[] =>
  entriesOf(sent).map(({ userOfferId, isOfferInFuelWallet, ...offer }) => ({
    ...parseOffer(offer, OfferMainType.BONUS_OFFER),
    userOfferId,
    isFuelOfferClaimed: isOfferInFuelWallet === true,
    isBonusOffer: true,
  }));

type GatewayRewardStoreOffer = GatewayOffer &
  Sent<{ points: number; countOfferInBag: number; countOfferInFuelWallet: number }>;

/** All that one price in points buys. */
export type RewardStoreCategory = Sent<{
  pointsCategory: string | number;
  pointsCategoryImage: string;
  offer: readonly (GatewayRewardStoreOffer | null)[];
}>;

export type RewardStoreOffer = RewardOffer &
  Sent<{ countOfferInBag: number }> & { readonly points: number | null | undefined };

/** By price. A map keeps the gateway's order, which a record with numbers for names would not. */
export type RewardStoreOffers = ReadonlyMap<string, readonly RewardStoreOffer[] | undefined>;

type Categories = readonly (RewardStoreCategory | null)[] | null | undefined;

const mapCategories = <Value>(sent: Categories, read: (category: RewardStoreCategory) => Value) =>
  new Map(entriesOf(sent).map(category => [String(category.pointsCategory), read(category)] as const));

export function parseRewardStoreOffers(
  sent: Categories,
  activeRedeemedOffers: readonly { offerId?: OfferId | null }[] = [],
): RewardStoreOffers {
  const redeemedIds = activeRedeemedOffers.map(({ offerId }) => offerId);
  const parse = ({
    points,
    countOfferInFuelWallet,
    ...offer
  }: GatewayRewardStoreOffer): Parsed<RewardStoreOffer, GatewayRewardStoreOffer> => ({
    ...parseOffer(offer, OfferMainType.STORE_OFFER),
    points,
    isRedeemed: redeemedIds.includes(offer.offerId),
    isFuelOfferClaimed: (countOfferInFuelWallet ?? 0) > 0,
  });
  return mapCategories(sent, ({ offer }) => (offer ? entriesOf(offer).map(parse) : undefined));
}

/**
 * Whether it was given and not bought. Only such an offer has the field, whatever it holds; one that the phone has kept says
 * it in words, since a field without a value is not kept.
 */
export const isBonusOffer = (offer: { readonly isBonusOffer?: boolean }): boolean =>
  offer.isBonusOffer ?? 'userOfferId' in offer;

export const extractRewardsCategoryImages = (sent: Categories): ReadonlyMap<string, string | undefined> =>
  mapCategories(sent, ({ pointsCategoryImage: image }) => (isValidCitrusAdImage(image) ? image : undefined));
