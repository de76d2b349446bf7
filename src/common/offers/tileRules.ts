import { getFormattedPoints } from '#/foundation/commonUtils';
import type { RewardsGame } from '#/state/actions/rewards/games';
import type { RewardExtra } from '#/state/actions/rewards/rewards';

type Offer = {
  isFuelOffer?: boolean;
  isFuelOfferClaimed?: boolean;
  isOfferInBag?: boolean | null;
  isRedeemed?: boolean;
};

/** An offer whose price nobody has told isn't free. */
export const getPriceText = (points?: number | null): string =>
  typeof points === 'number' ? getFormattedPoints(points) : '–';

/** Tiles that stand together are as high as the one with the most to say. */
export function getCommonBonusOfferTileHeight(offers: readonly Offer[] = []): number {
  if (offers.some(({ isFuelOffer, isFuelOfferClaimed }) => isFuelOffer && isFuelOfferClaimed)) return 242;
  const hasBand = (offer: Offer) =>
    offer.isFuelOffer || offer.isFuelOfferClaimed || offer.isOfferInBag || offer.isRedeemed;
  return offers.some(hasBand) ? 222 : 202;
}

/** The same for the two tiles of a row in the grid. */
export function getBonusOfferTileHeightForRow(offers: readonly Offer[], index: number): number {
  const start = index - (index % 2);
  return getCommonBonusOfferTileHeight(offers.slice(start, start + 2));
}

// Long texts are set smaller and take more lines; none is ever cut.

export const getHeaderAndSubheaderStyles = (header?: string | null, subheader?: string | null) => ({
  headerFontSize: (header?.length ?? 0) > 13 ? 24 : 26,
  subheaderFontSize: (subheader?.length ?? 0) > 43 ? 12 : 14,
});

const trimmedLength = (text?: string | null) => text?.trim().length ?? 0;

/** Of the extras for adults. */
export const getRewardsExtrasHeaderAndSubheaderStyles = ({ header }: Pick<RewardExtra, 'header'>) => ({
  headerFontSize: trimmedLength(header) > 10 ? 24 : 26,
});

/** A game's card can't grow: the more it says, the smaller. */
export function getSweepstakesHeaderAndSubheaderStyles(subheader?: string | null) {
  const length = trimmedLength(subheader);
  return { headerFontSize: 14, subheaderFontSize: length <= 30 ? 24 : length <= 50 ? 18 : 14 };
}

/** As analytics take it. */
export const getLimitedPunchCardName = (name?: string | null) => name?.slice(0, 100);

export const isEvenNumber = (value: unknown): boolean => typeof value === 'number' && value % 2 === 0;

export const shouldShowSweepstakesZeroState = (games?: readonly RewardsGame[]): boolean => !games?.length;
