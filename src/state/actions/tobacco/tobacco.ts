/*
 * Defines the actions for tobacco offers, for the stores that take part, and for activating an
 * offer. Offers belong to one store, so their request, their answer and the activation all carry a
 * store number. Offers and stores reach the success actions already parsed, the offers by
 * `parseTobaccoRewards`, which the caller must run first. The creators themselves only build plain
 * objects.
 */
import type { Position } from '#/foundation/distance';
import type { ApiError } from '#/foundation/errors';
import type { Sent } from '#/foundation/sent';
import {
  type GatewayBonusOffer,
  type GatewayRewardExtra,
  type Offer,
  parseBonusOffers,
  parseRewardsExtras,
} from '#/state/actions/rewards/rewards';
import type { TobaccoRewardStore } from './tobaccoStore';

export const GET_TOBACCO_REWARDS = 'GET_TOBACCO_REWARDS';
export const GET_TOBACCO_REWARDS_SUCCESS = 'GET_TOBACCO_REWARDS_SUCCESS';
export const GET_TOBACCO_REWARDS_FAILURE = 'GET_TOBACCO_REWARDS_FAILURE';
/**
 * Store searches and the chosen store have separate types, so a list can be cleared without an
 * action that touches the choice.
 */
export const GET_TOBACCO_REWARD_STORES = 'GET_TOBACCO_REWARD_STORES';
export const GET_TOBACCO_REWARD_STORES_SUCCESS = 'GET_TOBACCO_REWARD_STORES_SUCCESS';
export const GET_TOBACCO_REWARD_STORES_FAILURE = 'GET_TOBACCO_REWARD_STORES_FAILURE';
export const CLEAR_TOBACCO_REWARD_STORES = 'CLEAR_TOBACCO_REWARD_STORES';
export const SET_SELECTED_TOBACCO_REWARD_STORE = 'SET_SELECTED_TOBACCO_REWARD_STORE';
/**
 * Sent when the details arrive; among these types it has no request or failure of its own.
 */
export const GET_SELECTED_TOBACCO_REWARD_STORE_DETAILS_SUCCESS = 'GET_SELECTED_TOBACCO_REWARD_STORE_DETAILS_SUCCESS';
/**
 * Activation has a request and a failure type here, but no success type.
 */
export const TOBACCO_REWARDS_REDEMPTION = 'TOBACCO_REWARDS_REDEMPTION';
export const TOBACCO_REWARDS_REDEMPTION_FAILURE = 'TOBACCO_REWARDS_REDEMPTION_FAILURE';

// Offers

export type TobaccoRewardsResponse = Sent<{
  /**
   * Both lists use the general rewards types, so the parsers for ordinary offers serve here as
   * well.
   */
  tobaccoOffers: readonly GatewayBonusOffer[];
  extras: readonly GatewayRewardExtra[];
  /** The customer came into the programme by word alone, and can prove the age now. */
  grandfatheredCallToVerify: boolean;
}>;

/**
 * Renames on the way: `extras` becomes `tobaccoRewardExtras`, and `grandfatheredCallToVerify`
 * becomes `isUserAgeSelfVerified`, which is false when the gateway says nothing.
 */
export const parseTobaccoRewards = (sent: TobaccoRewardsResponse) => ({
  tobaccoOffers: parseBonusOffers(sent.tobaccoOffers),
  tobaccoRewardExtras: parseRewardsExtras(sent.extras),
  isUserAgeSelfVerified: sent.grandfatheredCallToVerify ?? false,
});

type TobaccoRewards = ReturnType<typeof parseTobaccoRewards>;

export const getTobaccoRewardsAction = (storeNumber: string) => ({ type: GET_TOBACCO_REWARDS, storeNumber }) as const;
/**
 * Repeats the store number of the request, so that an answer can be matched to its store even if
 * another has been selected meanwhile. `rewards` must be the parsed form, not the gateway's reply.
 */
export const getTobaccoRewardsSuccessAction = (storeNumber: string, rewards: TobaccoRewards) =>
  ({ type: GET_TOBACCO_REWARDS_SUCCESS, storeNumber, rewards }) as const;
/**
 * Names no store, unlike the success action.
 */
export const getTobaccoRewardsFailureAction = (error: ApiError) =>
  ({ type: GET_TOBACCO_REWARDS_FAILURE, error }) as const;

// Stores that take part

/** Around a place or, without one, around the phone. */
export const getTobaccoRewardStoresAction = (coordinates?: Position) =>
  ({ type: GET_TOBACCO_REWARD_STORES, coordinates }) as const;
/**
 * Expects stores that have been through `parseTobaccoRewardStoresResponse`, which also works out
 * their distances.
 */
export const getTobaccoRewardStoresSuccessAction = (tobaccoRewardStores: readonly TobaccoRewardStore[]) =>
  ({ type: GET_TOBACCO_REWARD_STORES_SUCCESS, tobaccoRewardStores }) as const;
export const getTobaccoRewardStoresFailureAction = (error: ApiError) =>
  ({ type: GET_TOBACCO_REWARD_STORES_FAILURE, error }) as const;
/**
 * Carries no data, as it concerns the whole list of stores.
 */
export const clearTobaccoRewardStoresAction = () => ({ type: CLEAR_TOBACCO_REWARD_STORES }) as const;
/** The customer's own choice. Its distance is that from the phone. */
export const setSelectedTobaccoRewardStoreAction = (
  selectedTobaccoRewardStore: TobaccoRewardStore,
  deviceCoordinates?: Partial<Position>,
) => ({ type: SET_SELECTED_TOBACCO_REWARD_STORE, selectedTobaccoRewardStore, deviceCoordinates }) as const;
/** The store that the gateway found around the phone has a name and an address now. */
export const getSelectedTobaccoRewardStoreDetailsSuccessAction = (tobaccoRewardStore: TobaccoRewardStore) =>
  ({ type: GET_SELECTED_TOBACCO_REWARD_STORE_DETAILS_SUCCESS, tobaccoRewardStore }) as const;

// Activation

/** At the store whose offer it is, whichever is selected by now. */
export const tobaccoRewardRedemptionAction = (offer: Offer, storeNumber: string) =>
  ({ type: TOBACCO_REWARDS_REDEMPTION, offer, storeNumber }) as const;
/**
 * Tells only the error, neither the offer nor the store it was meant for.
 */
export const tobaccoRewardRedemptionFailureAction = (error: ApiError) =>
  ({ type: TOBACCO_REWARDS_REDEMPTION_FAILURE, error }) as const;
