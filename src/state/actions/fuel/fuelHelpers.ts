import { getDistanceBetweenCoordinates, type LoosePosition } from '#/foundation/distance';
import type { Parsed, Sent } from '#/foundation/sent';
import type { BonusOffer, RewardStoreOffer, RewardStoreOffers } from '#/state/actions/rewards/rewardOffer';

export { getClaimedFuelOffer } from '#/foundation/orderingHelpers';

/** Fuel is sold by other rules there. */
export const NEW_JERSEY_STATE = 'nj';

export type SentFuelStore = Sent<{
  /** The fuel provider's own id. */
  storeId: string | number;
  storeNumber: string;
  storeName: string;
  address: Sent<{ streetAddress: string; city: string; state: string; zipcode: string; crossRoadsText: string }>;
  geoLocation: LoosePosition;
  locationDescription: string;
}>;

export type FuelStore = SentFuelStore & {
  /** In miles from the phone. */
  readonly distance?: number;
  readonly isNewJersey: boolean;
  /** In lower case. */
  readonly storeLocationState?: string;
};

export const parseFuelStoresResponse = (
  stores: readonly SentFuelStore[] | null | undefined,
  phonePlace: LoosePosition,
): Parsed<FuelStore, SentFuelStore>[] =>
  (stores ?? []).map(store => {
    const storeLocationState = store.address ? store.address.state?.toLowerCase() : '';
    return {
      ...store,
      distance: getDistanceBetweenCoordinates(phonePlace, store.geoLocation),
      isNewJersey: storeLocationState === NEW_JERSEY_STATE,
      storeLocationState,
    };
  });

type BonusOffers = readonly BonusOffer[] | null | undefined;
type StoreOffers = RewardStoreOffers | null | undefined;
/** Given to the customer, or bought with points. */
export type FuelOffer = BonusOffer | (RewardStoreOffer & { isBonusOffer?: undefined });

/** The offers of each price under that price. */
const offersByPrice = (storeOffers: StoreOffers): FuelOffer[] =>
  Array.from(storeOffers ?? []).flatMap(([offerCategory, offers]) =>
    (offers ?? []).map(offer => ({ ...offer, offerCategory })),
  );

const isExcludedIn = (state: string, { excludedStatesForOffer }: FuelOffer) => excludedStatesForOffer.includes(state);

function isWithinReach({ isBonusOffer, isFuelOfferClaimed, offerCategory }: FuelOffer, points: number) {
  if (isBonusOffer) return true;
  const price = Number.parseInt(offerCategory ?? '', 10);
  return Number.isFinite(price) && (price <= points || isFuelOfferClaimed);
}

/** What the customer may use at a store in that state, and whether anything is kept back there. */
export function getAvailableFuelRewards(
  bonusOffers: BonusOffers,
  storeOffers: StoreOffers,
  points: number,
  state: string,
) {
  const offers = [...(bonusOffers ?? []), ...offersByPrice(storeOffers)];
  return {
    availableFuelRewards: offers.filter(offer => isWithinReach(offer, points) && !isExcludedIn(state, offer)),
    hasExcludedFuelOffer: offers.some(offer => isExcludedIn(state, offer)),
  };
}

/** True says that the offer can NOT be used there. */
export const isClaimedFuelOfferValidAtSelectedStore = (offer: FuelOffer | null | undefined, state: string): boolean =>
  Boolean(offer && isExcludedIn(state, offer));

/** Only the first price counts: whoever can pay it misses nothing. */
export function getPointToNextFuelRewards(
  points: number,
  rewards?: { rewardStoreOffers?: StoreOffers } | null,
): number {
  const [firstPrice = ''] = rewards?.rewardStoreOffers?.keys() ?? [];
  const price = Number.parseInt(firstPrice, 10);
  return price > points ? price - points : 0;
}
