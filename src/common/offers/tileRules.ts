import { phone } from '#/platform/phone';
import type { RewardsGame } from '#/state/actions/rewards/games';
import type { RewardExtra } from '#/state/actions/rewards/rewards';

type Offer = {
  isFuelOffer?: boolean;
  isFuelOfferClaimed?: boolean;
  isOfferInBag?: boolean | null;
  isRedeemed?: boolean;
};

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

export function getHeaderAndSubheaderStyles(header?: string | null, subheader?: string | null) {
  const [headerLength, subheaderLength] = [header?.length ?? 0, subheader?.length ?? 0];
  return {
    headerFontSize: headerLength > 13 ? 24 : 26,
    headerNumberOfLines: headerLength > 13 ? 2 : 1,
    subheaderFontSize: subheaderLength > 43 ? 12 : 14,
    subheaderNumberOfLines: subheaderLength > 23 ? 2 : 1,
  };
}

const trimmedLength = (text?: string | null) => text?.trim().length ?? 0;

/** Of the extras for adults, whose cards are larger. */
export const getRewardsExtrasHeaderAndSubheaderStyles = ({
  header,
  subheader,
}: Pick<RewardExtra, 'header' | 'subheader'>) => ({
  headerFontSize: trimmedLength(header) > 10 ? 24 : 26,
  headerNumberOfLines: trimmedLength(header) > 10 ? 2 : 1,
  subheaderNumberOfLines: trimmedLength(subheader) > 38 ? 3 : 2,
});

export function getSweepstakesHeaderAndSubheaderStyles(subheader?: string | null) {
  const length = trimmedLength(subheader);
  const header = { headerFontSize: 14, headerNumberOfLines: 1 };
  const isIos = phone.os === 'ios';
  if (length <= 15) {
    return { ...header, subheaderFontSize: 24, subheaderNumberOfLines: 1, textContentTopOffset: 20 };
  }
  if (length <= 30) {
    return { ...header, subheaderFontSize: 24, subheaderNumberOfLines: 2, textContentTopOffset: isIos ? 7 : 0 };
  }
  return { ...header, subheaderFontSize: 18, subheaderNumberOfLines: 3, textContentTopOffset: isIos ? 2 : 0 };
}

/** As analytics take it. */
export const getLimitedPunchCardName = (name?: string | null) => name?.slice(0, 100);

export const isEvenNumber = (value: unknown): boolean => typeof value === 'number' && value % 2 === 0;

export const shouldShowSweepstakesZeroState = (games?: readonly RewardsGame[]): boolean => !games?.length;
