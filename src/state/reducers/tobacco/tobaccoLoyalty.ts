import { removeLeadingZeros } from '#/foundation/commonUtils';
import { getDistanceBetweenCoordinates } from '#/foundation/distance';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import type { BonusOffer, RewardExtra } from '#/state/actions/rewards/rewards';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { SET_TOBACCO_LOYALTY_FOUNDATION } from '#/state/actions/tobacco/foundation';
import {
  CLEAR_TOBACCO_REWARD_STORES,
  GET_SELECTED_TOBACCO_REWARD_STORE_DETAILS_SUCCESS,
  GET_TOBACCO_REWARD_STORES,
  GET_TOBACCO_REWARD_STORES_FAILURE,
  GET_TOBACCO_REWARD_STORES_SUCCESS,
  GET_TOBACCO_REWARDS,
  GET_TOBACCO_REWARDS_FAILURE,
  GET_TOBACCO_REWARDS_SUCCESS,
  SET_SELECTED_TOBACCO_REWARD_STORE,
} from '#/state/actions/tobacco/tobacco';
import type { TobaccoRewardStore } from '#/state/actions/tobacco/tobaccoStore';

type TobaccoLoyaltyState = {
  /** Why the last load of offers failed. */
  error: ApiError | null;
  /** The programme is open to the customer. */
  isTobaccoOffersAccessible: boolean;
  selectedTobaccoLoyaltyStore?: TobaccoRewardStore;
  /** The one that the gateway last found around the phone. */
  locatedStoreNumber?: string;
  /** Those of the selected store; nothing until they have been loaded. */
  tobaccoOffers?: readonly BonusOffer[];
  tobaccoRewardExtras: readonly RewardExtra[];
  /** Whose age nobody has proved yet. */
  isUserAgeSelfVerified: boolean;
  /** Found by the last search. */
  tobaccoLoyaltyStores: readonly TobaccoRewardStore[];
  isSearchingStores: boolean;
  searchError: ApiError | null;
};

const initialState: TobaccoLoyaltyState = {
  error: null,
  isTobaccoOffersAccessible: false,
  tobaccoRewardExtras: [],
  isUserAgeSelfVerified: false,
  tobaccoLoyaltyStores: [],
  isSearchingStores: false,
  searchError: null,
};

/** Each service writes the numbers in its own way, with zeros before them or without. */
const isSameStore = (one: string, other?: string) => removeLeadingZeros(one) === removeLeadingZeros(other);

/** Offers and extras are those of one store. */
function selectStore(state: TobaccoLoyaltyState, store: TobaccoRewardStore): TobaccoLoyaltyState {
  const selected = { ...state, selectedTobaccoLoyaltyStore: store };
  if (isSameStore(store.storeNumber, state.selectedTobaccoLoyaltyStore?.storeNumber)) return selected;
  return { ...selected, tobaccoOffers: undefined, tobaccoRewardExtras: [], error: null };
}

export function tobaccoLoyaltyReducer(state = initialState, action: AppAction): TobaccoLoyaltyState {
  const selected = state.selectedTobaccoLoyaltyStore;
  switch (action.type) {
    case SET_TOBACCO_LOYALTY_FOUNDATION: {
      const { tobaccoOffersAvailable, locatedStoreNumber } = action.tobaccoLoyaltySetupResponse ?? {};
      const next = { ...state, isTobaccoOffersAccessible: tobaccoOffersAvailable ?? false };
      if (!locatedStoreNumber || (selected && !action.isPhoneLocated)) return next;
      // A picked store holds until the phone is somewhere else, not until it is asked again where it is.
      const hasMoved = state.locatedStoreNumber !== undefined && state.locatedStoreNumber !== locatedStoreNumber;
      const located = { ...next, locatedStoreNumber };
      const isHeld = selected && (!hasMoved || isSameStore(selected.storeNumber, locatedStoreNumber));
      return isHeld ? located : selectStore(located, { storeNumber: locatedStoreNumber });
    }
    case GET_SELECTED_TOBACCO_REWARD_STORE_DETAILS_SUCCESS: {
      const isStillSelected = isSameStore(action.tobaccoRewardStore.storeNumber, selected?.storeNumber);
      return isStillSelected ? { ...state, selectedTobaccoLoyaltyStore: action.tobaccoRewardStore } : state;
    }
    case SET_SELECTED_TOBACCO_REWARD_STORE: {
      const { selectedTobaccoRewardStore: store, deviceCoordinates } = action;
      return selectStore(state, {
        ...store,
        distance: getDistanceBetweenCoordinates(deviceCoordinates, store.geoLocation),
      });
    }
    case GET_TOBACCO_REWARDS:
      return { ...state, error: null };
    case GET_TOBACCO_REWARDS_SUCCESS:
      // The customer may have gone on to another store.
      return isSameStore(action.storeNumber, selected?.storeNumber) ? { ...state, ...action.rewards } : state;
    case GET_TOBACCO_REWARDS_FAILURE:
      return { ...state, error: action.error };
    case GET_TOBACCO_REWARD_STORES:
      return { ...state, isSearchingStores: true, searchError: null };
    case GET_TOBACCO_REWARD_STORES_SUCCESS:
      return { ...state, tobaccoLoyaltyStores: action.tobaccoRewardStores, isSearchingStores: false };
    case GET_TOBACCO_REWARD_STORES_FAILURE:
      return { ...state, isSearchingStores: false, searchError: action.error };
    case CLEAR_TOBACCO_REWARD_STORES:
      return { ...state, tobaccoLoyaltyStores: [] };
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
