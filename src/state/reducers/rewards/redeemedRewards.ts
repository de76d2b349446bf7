import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { GET_CHECKOUT_DETAILS_SUCCESS } from '#/state/actions/pay/checkoutDetails';
import { DESELECT_OFFER_SUCCESS } from '#/state/actions/rewards/orderRewards';
import {
  GET_REWARD_COUPON_STATUS,
  GET_REWARD_COUPON_STATUS_FAILURE,
  GET_REWARD_COUPON_STATUS_SUCCESS,
  LOAD_REDEEMED_REWARDS,
  OFFLINE_REWARDS_SYNC,
  OFFLINE_REWARDS_SYNC_FAILURE,
  OFFLINE_REWARDS_SYNC_SUCCESS,
  REWARD_IN_STORE_REDEMPTION,
  REWARD_IN_STORE_REDEMPTION_FAILURE,
  REWARD_IN_STORE_REDEMPTION_SUCCESS,
  REWARD_REDEMPTION_SENT,
  REWARD_REDEMPTION_UNANSWERED,
  REWARD_REDEMPTION_VOID,
  type RedeemedOffer,
  SELECT_OFFER,
  SELECT_OFFER_FAILURE,
  SELECT_OFFER_FROM_BAG,
  SELECT_OFFER_FROM_FUEL,
  SELECT_OFFER_SUCCESS,
  SET_REDEEMED_REWARD_TIMER_STATUS,
  SET_REDEMPTION_CODES,
} from '#/state/actions/rewards/redeemedOffer';
import { GET_REWARDS_SUCCESS } from '#/state/actions/rewards/rewards';
import { INITIALIZE_SUCCESS } from '#/state/actions/session/appStart';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { balanceOpenRedemptions } from './openRedemptions';
import {
  getActiveRedeemedOffers,
  getDoubtfulOffers,
  getOpenRedemptions,
  getTotalActiveNotSyncedPoint,
  getTotalSelectedPoints,
  isSameActivation,
  putOffers,
  type RedeemedOffers,
  removeExpiredSyncedScannedRewards,
} from './redeemedOffers';

type RedeemedRewardsState = {
  activeRedeemedOffers: RedeemedOffers;
  /** Past their time and still to be reported to the gateway. */
  expiredNotSyncedRedeemedOffers: RedeemedOffers;
  /** Offers of which nobody knows yet whether the gateway has activated them. */
  openRedemptions: RedeemedOffers;
  /** Out of sight, and back once an answer has told the time and they still count. */
  doubtfulOffers: RedeemedOffers;
  /** Points that are spent, though the gateway's balance still has them. */
  totalRedeemedNotSyncedPoints: number;
  isLoading: boolean;
  error?: ApiError | null;
};

const initialState: RedeemedRewardsState = {
  activeRedeemedOffers: [],
  expiredNotSyncedRedeemedOffers: [],
  openRedemptions: [],
  doubtfulOffers: [],
  totalRedeemedNotSyncedPoints: 0,
  isLoading: false,
  error: null,
};

/** In the order in which the phone keeps them. */
export const getAllRedeemedOffers = (state: RedeemedRewardsState): RedeemedOffers => [
  ...state.expiredNotSyncedRedeemedOffers,
  ...state.activeRedeemedOffers,
  ...state.openRedemptions,
  ...state.doubtfulOffers,
];

function sort(offers: RedeemedOffers) {
  const expiredNotSyncedRedeemedOffers = removeExpiredSyncedScannedRewards(offers);
  const activeRedeemedOffers = getActiveRedeemedOffers(offers);
  return {
    activeRedeemedOffers,
    expiredNotSyncedRedeemedOffers,
    openRedemptions: getOpenRedemptions(offers),
    doubtfulOffers: getDoubtfulOffers(offers),
    totalRedeemedNotSyncedPoints: getTotalActiveNotSyncedPoint([
      ...expiredNotSyncedRedeemedOffers,
      ...activeRedeemedOffers,
    ]),
  };
}

/** Changes some of the offers as they stand by now, whatever has been added or gone since somebody asked. */
const change = (state: RedeemedRewardsState, some: RedeemedOffers, changed: Partial<RedeemedOffer>) =>
  getAllRedeemedOffers(state).map(offer =>
    some.some(one => isSameActivation(one, offer)) ? { ...offer, ...changed } : offer,
  );

const without = (state: RedeemedRewardsState, gone: RedeemedOffer) =>
  getAllRedeemedOffers(state).filter(offer => !isSameActivation(offer, gone));

const balance = (state: RedeemedRewardsState, spent: number) =>
  sort(balanceOpenRedemptions(getAllRedeemedOffers(state), spent));

/** A request that was on its way when the app was closed isn't any longer. */
const settle = (state: RedeemedRewardsState, kept: RedeemedOffers) =>
  kept.map(offer => {
    const isUnderWay = getAllRedeemedOffers(state).some(one => one.isUnderWay && isSameActivation(one, offer));
    return offer.isUnderWay && !isUnderWay ? { ...offer, isUnderWay } : offer;
  });

/** Clears what was noted while nobody knew whether the gateway had booked the offer. */
const KNOWN = { pointsBefore: undefined, offersBefore: undefined, isUnderWay: undefined, isRefused: undefined };

const SCANNED = { isScanned: true, isRedeemed: true, isTimerExpired: true };

export function redeemedRewardsReducer(state = initialState, action: AppAction): RedeemedRewardsState {
  switch (action.type) {
    case REWARD_IN_STORE_REDEMPTION:
    case SELECT_OFFER:
    case SELECT_OFFER_FROM_BAG:
    case SELECT_OFFER_FROM_FUEL:
      return { ...state, isLoading: true, error: null };
    case OFFLINE_REWARDS_SYNC:
      return { ...state, isLoading: !action.isQuiet, error: null };
    case REWARD_REDEMPTION_SENT:
      return { ...state, ...sort(putOffers(getAllRedeemedOffers(state), [action.redeemedOffer])) };
    case REWARD_REDEMPTION_UNANSWERED: {
      const { openUntil, isRefused } = action.redeemedOffer;
      return { ...state, ...sort(change(state, [action.redeemedOffer], { isUnderWay: false, openUntil, isRefused })) };
    }
    case REWARD_REDEMPTION_VOID: {
      // What was activated without a network stays, and is still to be reported.
      const offers = change(state, [action.redeemedOffer], KNOWN);
      return { ...state, ...sort(offers.filter(one => !one.isSynced || !isSameActivation(one, action.redeemedOffer))) };
    }
    case REWARD_IN_STORE_REDEMPTION_SUCCESS: {
      const spent = getTotalSelectedPoints([action.redeemedOffer].filter(({ isSynced }) => isSynced));
      const others = balanceOpenRedemptions(without(state, action.redeemedOffer), spent);
      return { ...state, ...sort([...others, action.redeemedOffer]), isLoading: false, error: null };
    }
    case LOAD_REDEEMED_REWARDS:
      return { ...state, ...sort(settle(state, action.redeemedOffers)), isLoading: false, error: null };
    case INITIALIZE_SUCCESS:
    case GET_REWARDS_SUCCESS:
    // Scan asks for nothing else.
    case GET_CHECKOUT_DETAILS_SUCCESS: {
      // By now an answer has told the time.
      const outOfSight = state.doubtfulOffers.length + state.expiredNotSyncedRedeemedOffers.length;
      return outOfSight > 0 ? { ...state, ...sort(getAllRedeemedOffers(state)) } : state;
    }
    case SELECT_OFFER_SUCCESS: {
      const price = action.isKnown ? 0 : getTotalSelectedPoints([action.offer]);
      return { ...state, ...balance(state, price), isLoading: false, error: null };
    }
    case DESELECT_OFFER_SUCCESS:
      return { ...state, ...balance(state, -getTotalSelectedPoints([action.deselectedOffer])) };
    case OFFLINE_REWARDS_SYNC_SUCCESS: {
      const settled = [...action.takenOffers, ...action.refusedOffers];
      const offers = balanceOpenRedemptions(
        change(state, settled, { ...KNOWN, openUntil: undefined, isSynced: true }),
        getTotalSelectedPoints(action.takenOffers),
      );
      return { ...state, ...sort(offers), isLoading: false, error: null };
    }
    case REWARD_IN_STORE_REDEMPTION_FAILURE:
    case SELECT_OFFER_FAILURE:
    // The points stay held back until the gateway has said that it knows of them.
    case OFFLINE_REWARDS_SYNC_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case SET_REDEMPTION_CODES:
      return { ...state, ...sort(change(state, [action.redeemedOffer], action.codes)) };
    case SET_REDEEMED_REWARD_TIMER_STATUS:
      return {
        ...state,
        activeRedeemedOffers: state.activeRedeemedOffers.map(offer =>
          isSameActivation(offer, action.redeemedOffer) ? { ...offer, isTimerExpired: true } : offer,
        ),
      };
    case GET_REWARD_COUPON_STATUS:
      return { ...state, error: null };
    case GET_REWARD_COUPON_STATUS_SUCCESS: {
      const offers = change(state, action.scannedOffers, SCANNED);
      return { ...state, ...sort(action.isKeptInSight ? offers : offers.filter(one => !one.isScanned)), error: null };
    }
    case GET_REWARD_COUPON_STATUS_FAILURE:
      return { ...state, error: action.error };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
