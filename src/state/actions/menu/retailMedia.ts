/*
 * Defines the actions around retail media ads: loading them for Home, for a searched place and for
 * an ads block, selecting one, and telling of views and taps. Requests carry what to ask for, and
 * the success actions carry a parsed ad set. Nothing here fetches or stores; the creators only
 * build plain objects.
 */
import type { ApiError } from '#/foundation/errors';
import type { RetailMediaAd, RetailMediaAdSet } from './retailMediaRecord';

export const GET_HOME_RETAIL_MEDIA_ADS = 'GET_HOME_RETAIL_MEDIA_ADS';
export const GET_HOME_RETAIL_MEDIA_ADS_SUCCESS = 'GET_HOME_RETAIL_MEDIA_ADS_SUCCESS';
export const GET_HOME_RETAIL_MEDIA_ADS_FAILURE = 'GET_HOME_RETAIL_MEDIA_ADS_FAILURE';
export const SEARCH_FOR_RETAIL_MEDIA_ADS = 'SEARCH_FOR_RETAIL_MEDIA_ADS';
export const SEARCH_FOR_RETAIL_MEDIA_ADS_SUCCESS = 'SEARCH_FOR_RETAIL_MEDIA_ADS_SUCCESS';
export const SEARCH_FOR_RETAIL_MEDIA_ADS_FAILURE = 'SEARCH_FOR_RETAIL_MEDIA_ADS_FAILURE';
export const GET_ADS_BLOCK = 'GET_ADS_BLOCK';
export const GET_ADS_BLOCK_SUCCESS = 'GET_ADS_BLOCK_SUCCESS';
export const SET_SELECTED_RETAIL_MEDIA_AD = 'SET_SELECTED_RETAIL_MEDIA_AD';
export const CLEAR_SELECTED_RETAIL_MEDIA_AD = 'CLEAR_SELECTED_RETAIL_MEDIA_AD';
/**
 * Carries just the id of the ad and a store, whereas `TAP_MENU_RETAIL_MEDIA_AD` carries the whole
 * ad, whose type and destination are needed to follow it.
 */
export const TAP_ON_RETAIL_MEDIA_BANNER = 'TAP_ON_RETAIL_MEDIA_BANNER';
export const VIEW_RETAIL_MEDIA_BANNER = 'VIEW_RETAIL_MEDIA_BANNER';
export const TAP_MENU_RETAIL_MEDIA_AD = 'TAP_MENU_RETAIL_MEDIA_AD';

/**
 * `as const` keeps `type` a literal instead of widening it to string, so a union of these actions
 * can be narrowed by it.
 */
export const getHomeRetailMediaAdsAction = () => ({ type: GET_HOME_RETAIL_MEDIA_ADS }) as const;
export const getHomeRetailMediaAdsSuccessAction = (adSet: RetailMediaAdSet) =>
  ({ type: GET_HOME_RETAIL_MEDIA_ADS_SUCCESS, adSet }) as const;
export const getHomeRetailMediaAdsFailureAction = (error: ApiError) =>
  ({ type: GET_HOME_RETAIL_MEDIA_ADS_FAILURE, error }) as const;

/**
 * The category and store may be left out; their keys are then still on the action, with the value
 * undefined.
 */
export const searchForRetailMediaAdsAction = (
  retailMediaAdPlacement: string,
  retailMediaAdCategory?: string,
  storeNumber?: string | null,
) => ({ type: SEARCH_FOR_RETAIL_MEDIA_ADS, retailMediaAdPlacement, retailMediaAdCategory, storeNumber }) as const;
/**
 * The set names its own placement and category, so it can be filed without the request that led to
 * it.
 */
export const searchForRetailMediaAdsSuccessAction = (adSet: RetailMediaAdSet) =>
  ({ type: SEARCH_FOR_RETAIL_MEDIA_ADS_SUCCESS, adSet }) as const;
/**
 * Unlike the failure for Home, this one takes no error, so a handler learns only that a search
 * failed.
 */
export const searchForRetailMediaAdsFailureAction = () => ({ type: SEARCH_FOR_RETAIL_MEDIA_ADS_FAILURE }) as const;

export const getAdsBlockAction = (adBlockType: string) => ({ type: GET_ADS_BLOCK, adBlockType }) as const;
export const getAdsBlockSuccessAction = (adSet: RetailMediaAdSet) => ({ type: GET_ADS_BLOCK_SUCCESS, adSet }) as const;

/** The ad that the Order tab follows when it comes into view. */
export const setSelectedRetailMediaAdAction = (selectedRetailMediaAd: RetailMediaAd) =>
  ({ type: SET_SELECTED_RETAIL_MEDIA_AD, selectedRetailMediaAd }) as const;
/**
 * Takes no ad, since there is one selection at a time to clear.
 */
export const clearSelectedRetailMediaAdAction = () => ({ type: CLEAR_SELECTED_RETAIL_MEDIA_AD }) as const;

// Reports to the network. Ask `isValidRetailMediaId` first.

export const tapOnRetailMediaBannerAction = (adId: string, storeID?: string | null) =>
  ({ type: TAP_ON_RETAIL_MEDIA_BANNER, adId, storeID }) as const;
/**
 * Has the same payload as the tap above; only the type tells a view from a tap.
 */
export const viewRetailMediaAdvertismentAction = (adId: string, storeID?: string | null) =>
  ({ type: VIEW_RETAIL_MEDIA_BANNER, adId, storeID }) as const;

/** Follows an ad within the menu. */
export const tapMenuRetailMediaAdAction = (retailMediaAd: RetailMediaAd) =>
  ({ type: TAP_MENU_RETAIL_MEDIA_AD, retailMediaAd }) as const;
