import { isExpiredDate } from '../../foundation/dateUtils';
import type { AppAction } from '../actions';
import { LOGOUT_SUCCESS } from '../actions/logout';
import { LOAD_REDEEMED_REWARDS, type OfflineSyncEntry, type RedeemedOffer } from '../actions/rewards';

type RedeemedRewardsState = {
  activeRedeemedOffers: readonly RedeemedOffer[];
  /** Past their time and still to be reported to the gateway. */
  expiredNotSyncedRedeemedOffers: readonly RedeemedOffer[];
};

const initialState: RedeemedRewardsState = { activeRedeemedOffers: [], expiredNotSyncedRedeemedOffers: [] };

const hasExpired = ({ redemptionExpirationTime }: RedeemedOffer) => isExpiredDate(redemptionExpirationTime);

export const getActiveRedeemedOffers = (offers: readonly RedeemedOffer[]) => offers.filter(offer => !hasExpired(offer));

/** Leaves the expired offers that the gateway has yet to hear of; a scanned one has reached it through the store. */
export const removeExpiredSyncedScannedRewards = (offers: readonly RedeemedOffer[]) =>
  offers.filter(offer => hasExpired(offer) && !offer.isSynced && !offer.isScanned);

export const getAllRedeemedOffersToBeSynced = (
  activeRedeemedOffers: readonly RedeemedOffer[],
  expiredNotSyncedRedeemedOffers: readonly RedeemedOffer[],
): OfflineSyncEntry[] =>
  [...activeRedeemedOffers, ...expiredNotSyncedRedeemedOffers]
    .filter(({ isSynced }) => !isSynced)
    .map(({ offerId, rootOfferId, userOfferId, amsOfferId, couponCode, couponRedemptionType }) => ({
      offerId,
      rootOfferId,
      userOfferId,
      ...(amsOfferId && { amsOfferId }),
      ...(couponCode && { couponCode }),
      ...(couponRedemptionType && { couponRedemptionType }),
    }));

export function redeemedRewardsReducer(state = initialState, action: AppAction): RedeemedRewardsState {
  switch (action.type) {
    case LOAD_REDEEMED_REWARDS:
      return {
        activeRedeemedOffers: getActiveRedeemedOffers(action.redeemedOffers),
        expiredNotSyncedRedeemedOffers: removeExpiredSyncedScannedRewards(action.redeemedOffers),
      };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
