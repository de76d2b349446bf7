import { isExpiredDate } from '#/foundation/dateUtils';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import {
  GET_REWARD_COUPON_STATUS,
  GET_REWARD_COUPON_STATUS_FAILURE,
  GET_REWARD_COUPON_STATUS_SUCCESS,
  LOAD_REDEEMED_REWARDS,
  OFFLINE_REWARDS_SYNC,
  OFFLINE_REWARDS_SYNC_FAILURE,
  OFFLINE_REWARDS_SYNC_SUCCESS,
  type OfflineSyncEntry,
  REWARD_IN_STORE_REDEMPTION,
  REWARD_IN_STORE_REDEMPTION_FAILURE,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  type RedeemedOffer,
  SELECT_OFFER,
  SELECT_OFFER_FAILURE,
  SELECT_OFFER_FROM_BAG,
  SELECT_OFFER_FROM_FUEL,
  SELECT_OFFER_SUCCESS,
  SET_REDEEMED_REWARD_TIMER_STATUS,
} from '#/state/actions/rewards/rewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type Offers = readonly RedeemedOffer[];

type RedeemedRewardsState = {
  activeRedeemedOffers: Offers;
  /** Past their time and still to be reported to the gateway. */
  expiredNotSyncedRedeemedOffers: Offers;
  /** The gateway's balance doesn't know yet that they are spent. */
  totalRedeemedNotSyncedPoints: number;
  isLoading: boolean;
  error?: ApiError | null;
};

const initialState: RedeemedRewardsState = {
  activeRedeemedOffers: [],
  expiredNotSyncedRedeemedOffers: [],
  totalRedeemedNotSyncedPoints: 0,
  isLoading: false,
  error: null,
};

const hasExpired = ({ redemptionExpirationTime }: RedeemedOffer) => isExpiredDate(redemptionExpirationTime);

export const getActiveRedeemedOffers = (offers: Offers) => offers.filter(offer => !hasExpired(offer));

/** Leaves the expired offers that the gateway has yet to hear of; a scanned one has reached it through the store. */
export const removeExpiredSyncedScannedRewards = (offers: Offers) =>
  offers.filter(offer => hasExpired(offer) && !offer.isSynced && !offer.isScanned);

/** Bonus offers cost no points. */
export const getTotalActiveNotSyncedPoint = (offers: Offers) =>
  offers
    .filter(({ isBonusOffer, isSynced }) => !isBonusOffer && !isSynced)
    .reduce((total, { points }) => total + (points ?? 0), 0);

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

const holdOffers = (activeRedeemedOffers: Offers, expiredNotSyncedRedeemedOffers: Offers): RedeemedRewardsState => ({
  activeRedeemedOffers,
  expiredNotSyncedRedeemedOffers,
  totalRedeemedNotSyncedPoints: getTotalActiveNotSyncedPoint([
    ...expiredNotSyncedRedeemedOffers,
    ...activeRedeemedOffers,
  ]),
  isLoading: false,
  error: null,
});

/** The same offer can be activated more than once. */
export const isSameActivation = (one: RedeemedOffer, other: RedeemedOffer) =>
  one.offerId === other.offerId && one.redemptionTime === other.redemptionTime;

export function redeemedRewardsReducer(state = initialState, action: AppAction): RedeemedRewardsState {
  switch (action.type) {
    case REWARD_IN_STORE_REDEMPTION:
    case SELECT_OFFER:
    case SELECT_OFFER_FROM_BAG:
    case SELECT_OFFER_FROM_FUEL:
    case OFFLINE_REWARDS_SYNC:
      return { ...state, isLoading: true, error: null };
    case REWARD_IN_STORE_REDEMPTION_SUCCESS:
      return holdOffers([...state.activeRedeemedOffers, action.redeemedOffer], state.expiredNotSyncedRedeemedOffers);
    case LOAD_REDEEMED_REWARDS:
      return holdOffers(
        getActiveRedeemedOffers(action.redeemedOffers),
        removeExpiredSyncedScannedRewards(action.redeemedOffers),
      );
    case SELECT_OFFER_SUCCESS:
      return { ...state, isLoading: false, error: null };
    case OFFLINE_REWARDS_SYNC_SUCCESS:
      return { ...state, isLoading: false, totalRedeemedNotSyncedPoints: 0, error: null };
    // After a failed report the points stay held back: the gateway still doesn't know of them.
    case REWARD_IN_STORE_REDEMPTION_FAILURE:
    case SELECT_OFFER_FAILURE:
    case OFFLINE_REWARDS_SYNC_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case SET_REDEEMED_REWARD_TIMER_STATUS:
      return {
        ...state,
        activeRedeemedOffers: state.activeRedeemedOffers.map(offer =>
          isSameActivation(offer, action.redeemedOffer) ? { ...offer, isTimerExpired: true } : offer,
        ),
      };
    case GET_REWARD_COUPON_STATUS:
      return { ...state, error: null };
    case GET_REWARD_COUPON_STATUS_SUCCESS:
      return { ...state, activeRedeemedOffers: action.updatedActiveRedeemedOffers, error: null };
    case GET_REWARD_COUPON_STATUS_FAILURE:
      return { ...state, error: action.error };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
