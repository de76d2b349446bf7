/*
 * Sorts the offers a customer has redeemed by time when they are loaded, and keeps the points that
 * the gateway has yet to book. A load replaces the whole state: the filters split the list, and
 * the point total is counted from what they leave. The sync actions then change only the flags,
 * the error and that total, while getAllRedeemedOffersToBeSynced turns both lists into the entries
 * for a report. Logout goes back to the start.
 */
import { isExpiredDate } from '../../foundation/dateUtils';
import type { ApiError } from '../../foundation/errors';
import type { AppAction } from '../actions';
import { LOGOUT_SUCCESS } from '../actions/logout';
import {
  LOAD_REDEEMED_REWARDS,
  OFFLINE_REWARDS_SYNC,
  OFFLINE_REWARDS_SYNC_FAILURE,
  OFFLINE_REWARDS_SYNC_SUCCESS,
  type OfflineSyncEntry,
  type RedeemedOffer,
} from '../actions/rewards';

type Offers = readonly RedeemedOffer[];

type RedeemedRewardsState = {
  activeRedeemedOffers: Offers;
  /** Past their time and still to be reported to the gateway. */
  expiredNotSyncedRedeemedOffers: Offers;
  /** The gateway's balance doesn't know yet that they are spent. */
  totalRedeemedNotSyncedPoints: number;
  isLoading: boolean;
  error: ApiError | null;
};

const initialState: RedeemedRewardsState = {
  activeRedeemedOffers: [],
  expiredNotSyncedRedeemedOffers: [],
  totalRedeemedNotSyncedPoints: 0,
  isLoading: false,
  error: null,
};

const hasExpired = ({ redemptionExpirationTime }: RedeemedOffer) => isExpiredDate(redemptionExpirationTime);

/**
 * The clock is read when this is called, so in the state an offer that runs out later stays active
 * until the next load.
 */
export const getActiveRedeemedOffers = (offers: Offers) => offers.filter(offer => !hasExpired(offer));

/** Leaves the expired offers that the gateway has yet to hear of; a scanned one has reached it through the store. */
export const removeExpiredSyncedScannedRewards = (offers: Offers) =>
  offers.filter(offer => hasExpired(offer) && !offer.isSynced && !offer.isScanned);

/** Bonus offers cost no points. */
export const getTotalActiveNotSyncedPoint = (offers: Offers) =>
  offers
    .filter(({ isBonusOffer, isSynced }) => !isBonusOffer && !isSynced)
    .reduce((total, { points = 0 }) => total + points, 0);

/**
 * Active offers go first, then the expired ones. An undefined or empty optional field is left out
 * of its entry altogether, because spreading a falsy value adds no key.
 */
export const getAllRedeemedOffersToBeSynced = (
  activeRedeemedOffers: Offers,
  expiredNotSyncedRedeemedOffers: Offers,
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
    case LOAD_REDEEMED_REWARDS: {
      const activeRedeemedOffers = getActiveRedeemedOffers(action.redeemedOffers);
      const expiredNotSyncedRedeemedOffers = removeExpiredSyncedScannedRewards(action.redeemedOffers);
      // With unsynced offers of 200 active and 150 expired, a synced one of 300 and an unsynced
      // bonus offer, the total is 350.
      return {
        activeRedeemedOffers,
        expiredNotSyncedRedeemedOffers,
        totalRedeemedNotSyncedPoints: getTotalActiveNotSyncedPoint([
          ...expiredNotSyncedRedeemedOffers,
          ...activeRedeemedOffers,
        ]),
        isLoading: false,
        error: null,
      };
    }
    case OFFLINE_REWARDS_SYNC:
      return { ...state, isLoading: true, error: null };
    case OFFLINE_REWARDS_SYNC_SUCCESS:
      // Both lists stay as they were, so the next load counts the points anew from the isSynced
      // flags it brings.
      return { ...state, isLoading: false, totalRedeemedNotSyncedPoints: 0, error: null };
    // The points stay held back: the gateway still doesn't know of them.
    case OFFLINE_REWARDS_SYNC_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
