/*
 * Collects the retail media ads that have been loaded, one set for each place that shows them, and
 * remembers the ad that was tapped. Loads for Home and searches for other places share one
 * isLoading flag, while all sets go into the same map through keep. A selected ad stays until it
 * is cleared or the customer logs out, whatever loads in between.
 */
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import * as retailMedia from '#/state/actions/menu/retailMedia';
import {
  getRetailMediaAdReduxStoreKey,
  type RetailMediaAd,
  type RetailMediaAdSet,
  type RetailMediaAdsMap,
} from '#/state/actions/menu/retailMediaRecord';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type RetailMediaAdsState = {
  /** Ads of Home or of some other place are on their way. */
  isLoading: boolean;
  /** What the last load for Home failed with. */
  error: ApiError | null;
  /** By the place that shows them. */
  retailMediaAdsMap: RetailMediaAdsMap;
  /** A tapped ad that the Order tab is to follow. */
  selectedRetailMediaAdData: { selectedRetailMediaAd: RetailMediaAd } | null;
};

export const retailMediaAdsInitialState: RetailMediaAdsState = {
  isLoading: false,
  error: null,
  retailMediaAdsMap: {},
  selectedRetailMediaAdData: null,
};

/**
 * The key is made from placement and category, so a new set replaces the one with the same pair
 * and leaves the others alone. State and map are both copied, since the old ones may still be in
 * use.
 */
const keep = (state: RetailMediaAdsState, adSet: RetailMediaAdSet): RetailMediaAdsState => ({
  ...state,
  retailMediaAdsMap: {
    ...state.retailMediaAdsMap,
    [getRetailMediaAdReduxStoreKey(adSet.retailMediaAdPlacement, adSet.retailMediaAdCategory)]: adSet,
  },
});

export function retailMediaAdReducer(state = retailMediaAdsInitialState, action: AppAction): RetailMediaAdsState {
  switch (action.type) {
    case retailMedia.GET_HOME_RETAIL_MEDIA_ADS:
    case retailMedia.SEARCH_FOR_RETAIL_MEDIA_ADS:
      return { ...state, isLoading: true, error: null };
    case retailMedia.GET_HOME_RETAIL_MEDIA_ADS_SUCCESS:
    case retailMedia.SEARCH_FOR_RETAIL_MEDIA_ADS_SUCCESS:
      return { ...keep(state, action.adSet), isLoading: false, error: null };
    // An ads block has no start among these cases, so its arrival leaves isLoading and error to
    // the loads that set them.
    case retailMedia.GET_ADS_BLOCK_SUCCESS:
      return keep(state, action.adSet);
    case retailMedia.GET_HOME_RETAIL_MEDIA_ADS_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    // The ads found before stay, and the action's error isn't stored.
    case retailMedia.SEARCH_FOR_RETAIL_MEDIA_ADS_FAILURE:
      return { ...state, isLoading: false };
    case retailMedia.SET_SELECTED_RETAIL_MEDIA_AD:
      return { ...state, selectedRetailMediaAdData: { selectedRetailMediaAd: action.selectedRetailMediaAd } };
    case retailMedia.CLEAR_SELECTED_RETAIL_MEDIA_AD:
      return { ...state, selectedRetailMediaAdData: null };
    case LOGOUT_SUCCESS:
      return retailMediaAdsInitialState;
    default:
      return state;
  }
}
