import { TEXT_MARGIN, tileWidth } from '#/common/offers/OfferTile';
import { gap } from '#/foundation/scale';
import type { RewardStoreOffer } from '#/state/actions/rewards/rewards';
import type { RewardStoreSection } from '#/state/reducers/rewards/rewardStore';

// Every row says beforehand how high it is: a store of hundreds of offers is then scrolled without being drawn.

export const TIER_HEIGHT = 64;
/** Of a tile with a price and no title. */
const TILE_HEIGHT = 179;
const LINE_HEIGHT = 19;
/** On average, with some room for words that don't fill their line. */
const LETTER_WIDTH = 7.8;
const LETTERS_IN_LINE = Math.floor((tileWidth - 2 * TEXT_MARGIN) / LETTER_WIDTH);
/** What it takes to say how an offer stands. */
const BAND_HEIGHT = 24;

type Content =
  | { kind: 'games' }
  | { kind: 'tier'; section: RewardStoreSection }
  | { kind: 'offers'; section: RewardStoreSection; offers: readonly RewardStoreOffer[] };
export type StoreRow = Content & { key: string; height: number; offset: number };

const hasBand = ({ countOfferInBag, isRedeemed, isFuelOffer }: RewardStoreOffer) =>
  Boolean(countOfferInBag) || isRedeemed || isFuelOffer;

/** A title that needs a line more takes it from its picture. */
const countLines = ({ title }: RewardStoreOffer) => Math.ceil((title?.length ?? 0) / LETTERS_IN_LINE);

const getOffersHeight = (offers: readonly RewardStoreOffer[]) =>
  TILE_HEIGHT + Math.max(...offers.map(countLines)) * LINE_HEIGHT + (offers.some(hasBand) ? BAND_HEIGHT : 0) + gap;

function* listRows(sections: readonly RewardStoreSection[], gamesHeight: number) {
  if (gamesHeight > 0) yield { kind: 'games', key: 'games', height: gamesHeight } as const;
  for (const section of sections) {
    const { title, data = [] } = section;
    yield { kind: 'tier', key: title, section, height: TIER_HEIGHT } as const;
    for (let index = 0; index < data.length; index += 2) {
      const offers = data.slice(index, index + 2);
      yield { kind: 'offers', key: `${title}-${index}`, section, offers, height: getOffersHeight(offers) } as const;
    }
  }
}

/** The whole store, two offers in a row under their price. */
export function layOutStore(sections: readonly RewardStoreSection[], gamesHeight: number): StoreRow[] {
  let offset = 0;
  return Array.from(listRows(sections, gamesHeight), row => {
    const placed = { ...row, offset };
    offset += row.height;
    return placed;
  });
}
