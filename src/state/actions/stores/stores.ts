/*
 * Defines the actions for finding stores, keeping favourites and recent stores, and remembering
 * what the customer chose on the way. Most requests have a success and a failure action beside
 * them: the request carries the parameters, the success the parsed stores, the failure an
 * `ApiError`. The creators only build plain objects, so searching and storing happen wherever
 * these types are handled. The record types and parsers of `./storeRecord` are exported again from
 * here, so callers need one import.
 */
import type { Position } from '#/foundation/distance';
import type { ApiError } from '#/foundation/errors';
import { openModalAction } from '#/state/actions/app/modal';
import type { FavoriteStore, SentFavorite, STORE_FAVORITE_TYPE, Store } from './storeRecord';

export * from './storeRecord';

/**
 * Actions are told apart by these strings, so each must differ from the other action types in the
 * app.
 */
export const GET_STORES = 'GET_STORES';
export const GET_STORES_SUCCESS = 'GET_STORES_SUCCESS';
export const GET_STORES_FAILURE = 'GET_STORES_FAILURE';
/**
 * Guests get types of their own because their answer has another shape: one list of `locations`
 * instead of nearest and favourite stores.
 */
export const GET_STORES_UNAUTH_SUCCESS = 'GET_STORES_UNAUTH_SUCCESS';
export const GET_STORES_UNAUTH_FAILURE = 'GET_STORES_UNAUTH_FAILURE';
export const START_LOADING_STORES = 'START_LOADING_STORES';
export const FINISH_LOADING_STORES = 'FINISH_LOADING_STORES';
export const CLEAR_STORES = 'CLEAR_STORES';
export const RECENTER_MAP = 'RECENTER_MAP';
export const ADD_FAVORITES = 'ADD_FAVORITES';
export const ADD_FAVORITES_SUCCESS = 'ADD_FAVORITES_SUCCESS';
export const ADD_FAVORITES_FAILURE = 'ADD_FAVORITES_FAILURE';
export const REMOVE_FAVORITES = 'REMOVE_FAVORITES';
export const REMOVE_FAVORITES_SUCCESS = 'REMOVE_FAVORITES_SUCCESS';
export const REMOVE_FAVORITES_FAILURE = 'REMOVE_FAVORITES_FAILURE';
export const UPDATE_SELECTED_STORE = 'UPDATE_SELECTED_STORE';
export const UPDATE_CURRENT_LOCATION = 'UPDATE_CURRENT_LOCATION';
/**
 * The creator has another name: `setFromOrderFlowAction` sends this type.
 */
export const SET_STORE_SEARCH_MODE = 'SET_STORE_SEARCH_MODE';
export const SET_FROM_RECENT_FAVORITE_FLOW = 'SET_FROM_RECENT_FAVORITE_FLOW';
export const GET_RECENT_STORES = 'GET_RECENT_STORES';
export const GET_RECENT_STORES_SUCCESS = 'GET_RECENT_STORES_SUCCESS';
export const GET_RECENT_STORES_FAILURE = 'GET_RECENT_STORES_FAILURE';

/** What a store search went out from. */
export type StoresCenter = { coords: Position; name?: string };

/**
 * The favourites come in a list of their own, as `FavoriteStore`, which is also what recent stores
 * are made of.
 */
export type StoresReply = {
  readonly nearestStores: readonly Store[];
  readonly favoriteStores: readonly FavoriteStore[];
};
/** The answer to a guest. */
type LocationsReply = { readonly locations: readonly Store[] };

/**
 * `locationID` goes out with the request, while removal works by `favoriteID`, the id of the
 * favourite and not of the store.
 */
export type AddFavoriteRequest = {
  favoriteType: typeof STORE_FAVORITE_TYPE;
  /** The store's number. */
  locationID: string;
  /** Tell the customer that no more favourites fit. */
  showMaxModal: boolean;
};
type RemoveFavoriteRequest = { favoriteID: string; shouldReloadStores?: boolean };

// Searches

/** Searches around `coords` when it skips the location details, else around the phone. */
export const getStoresAction = (
  skipLocationDetails: boolean,
  coords?: Position | null,
  shouldEvaluateGorvane = false,
  shouldUpdateSelectedStore = true,
  shouldUpdateCenter = false,
  centerName?: string,
) =>
  ({
    type: GET_STORES,
    skipLocationDetails,
    coords,
    shouldEvaluateGorvane,
    centerName,
    shouldUpdateSelectedStore,
    shouldUpdateCenter,
  }) as const;
/**
 * Both lists lie directly on the action, since the reply is spread. `searchedLocation` is
 * required, but `newCenter` stays null unless the caller passes one. `type` comes after the
 * spread, so a field of that name in the reply cannot replace it.
 */
export const getStoresSuccessAction = (
  reply: StoresReply,
  searchedLocation: Position,
  newCenter: StoresCenter | null = null,
  shouldEvaluateGorvane = false,
) => ({ ...reply, type: GET_STORES_SUCCESS, searchedLocation, newCenter, shouldEvaluateGorvane }) as const;
export const getStoresFailureAction = (error: ApiError) => ({ type: GET_STORES_FAILURE, error }) as const;
/**
 * Has no `shouldEvaluateGorvane`, unlike the success action for customers who are signed in.
 */
export const getStoresUnauthSuccessAction = (
  reply: LocationsReply,
  searchedLocation: Position,
  newCenter: StoresCenter | null = null,
) => ({ ...reply, type: GET_STORES_UNAUTH_SUCCESS, searchedLocation, newCenter }) as const;
export const getStoresUnauthFailureAction = (error: ApiError) => ({ type: GET_STORES_UNAUTH_FAILURE, error }) as const;

/** These two raise and lower the loading overlay alone; whoever raises it lowers it when no search follows. */
export const startLoadingStoresAction = () => ({ type: START_LOADING_STORES }) as const;
export const finishLoadingStoresAction = () => ({ type: FINISH_LOADING_STORES }) as const;
export const clearStoresAction = () => ({ type: CLEAR_STORES }) as const;
export const recenterMapAction = () => ({ type: RECENTER_MAP }) as const;

// Favourites and recent stores

export const addFavoritesAction = (request: AddFavoriteRequest) => ({ ...request, type: ADD_FAVORITES }) as const;
/**
 * Carries the gateway's reply and the finished favourite. `favorite` and `type` follow the spread
 * and win over fields of the same name in the reply.
 */
export const addFavoritesSuccessAction = (reply: SentFavorite, favorite: FavoriteStore) =>
  ({ ...reply, type: ADD_FAVORITES_SUCCESS, favorite }) as const;
/**
 * The error lies under `favoritesError`, here and when removing, while searches and recent stores
 * use `error`. A handler shared by both kinds has to read the right field.
 */
export const addFavoritesFailureAction = (favoritesError: ApiError) =>
  ({ type: ADD_FAVORITES_FAILURE, favoritesError }) as const;
export const removeFavoritesAction = (request: RemoveFavoriteRequest) =>
  ({ ...request, type: REMOVE_FAVORITES }) as const;
/**
 * The reply is typed only as an object, so the id is passed separately to tell which favourite is
 * gone; set after the spread, it wins over a `favoriteID` in the reply.
 */
export const removeFavoritesSuccessAction = (reply: object, favoriteID: string) =>
  ({ ...reply, type: REMOVE_FAVORITES_SUCCESS, favoriteID }) as const;
export const removeFavoritesFailureAction = (favoritesError: ApiError) =>
  ({ type: REMOVE_FAVORITES_FAILURE, favoritesError }) as const;
/**
 * Has no type of its own but opens the general error modal. The 10 is fixed text and nothing is
 * counted here, so a change of the limit has to change this sentence too.
 */
export const storesFavoriteMaxLimitReachedOpenModalAction = () =>
  openModalAction('ERROR_MODAL', {
    title: 'Maximum Reached',
    description: 'You now have 10 favorite stores',
  });
export const getRecentStoresAction = () => ({ type: GET_RECENT_STORES }) as const;
/**
 * Takes stores already parsed, with their favourite fields filled in, and not the gateway's raw
 * list.
 */
export const getRecentStoresSuccessAction = (recentStores: readonly FavoriteStore[]) =>
  ({ type: GET_RECENT_STORES_SUCCESS, recentStores }) as const;
export const getRecentStoresFailureAction = (error: ApiError) => ({ type: GET_RECENT_STORES_FAILURE, error }) as const;

// What the screens leave here for one another

export const updateSelectedStoreAction = (selectedStore: Store) =>
  ({ type: UPDATE_SELECTED_STORE, selectedStore }) as const;
/**
 * Holds the bare position without a name, unlike a `StoresCenter`.
 */
export const updateCurrentLocationAction = (currentLocation: Position) =>
  ({ type: UPDATE_CURRENT_LOCATION, currentLocation }) as const;
/** True while a store is chosen for an order, false while the customer browses. */
export const setFromOrderFlowAction = (fromOrderFlow: boolean) =>
  ({ type: SET_STORE_SEARCH_MODE, fromOrderFlow }) as const;
/**
 * A flag separate from `fromOrderFlow`: setting one leaves the other as it is.
 */
export const setFromRecentFavoritesAction = (fromRecentFavoriteFlow: boolean) =>
  ({ type: SET_FROM_RECENT_FAVORITE_FLOW, fromRecentFavoriteFlow }) as const;
