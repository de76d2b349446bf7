/*
 * Keeps the stores found by searches, the one selected among them, and the customer's favourite
 * and recent stores. A search start records whether its result may replace the selection; the
 * success reads that from the state, so a choice made in between can still change it. Customer and
 * guest results share showFound, and favourites are mirrored as a mark on the list's stores.
 * Replies are matched to stores by store number.
 */
import { findGorvaneStoreWithin3Miles } from '#/foundation/commonUtils';
import { isDeepEqual } from '#/foundation/isDeepEqual';
import type { ActionOf, AppAction } from '#/state/actions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { FavoriteStore, Store, StoresCenter, StoresReply } from '#/state/actions/stores/stores';
import * as stores from '#/state/actions/stores/stores';
import { initialState, type StoresState } from './storesState';

export type { StoresState };

/** Distances are told from the searched place, and without one from the phone. */
export const getDistanceOrigin = ({ stores: { center, currentLocation } }: { stores: StoresState }) =>
  center?.coords ?? currentLocation;

/** A store can be marked as a favourite that the list doesn't have. */
export const findFavorite = (favorites: readonly FavoriteStore[], storeNumber: string): FavoriteStore | undefined =>
  favorites.find(favorite => favorite.storeNumber === storeNumber);

/**
 * Builds the state after a search. Without a new centre the earlier one stays, and the markers are
 * worked out from whichever applies.
 */
function showFound(state: StoresState, found: StoresReply['nearestStores'], newCenter: StoresCenter | null) {
  const center = newCenter ?? state.center;
  const { storeMarkers, selectedStore } = stores.getStoreMarkers(found, center);
  // A selected store without coordinates, such as the initial placeholder, doesn't count as a
  // choice, so a search told to keep the selection still picks one then.
  const kept = !state.shouldUpdateSelectedStore && state.selectedStore?.coords ? state.selectedStore : undefined;
  // It may have closed since it was chosen.
  const renewed = kept && storeMarkers.find(({ storeNumber }) => storeNumber === kept.storeNumber);
  // The selection is tried in order: the kept store as the new reply describes it, the kept store
  // as it was if the reply lacks it, then the one picked by getStoreMarkers. With near kept and
  // only far found, near stays selected.
  return {
    ...state,
    center,
    storeMarkers,
    selectedStore: renewed ?? kept ?? selectedStore,
    foundNoStores: storeMarkers.length === 0,
    isLoading: false,
    error: null,
  };
}

/**
 * Adds to showFound what only a signed-in customer gets. The lane is looked for among the new
 * markers, as the state still has the old ones, and a search that doesn't ask for it sets the flag
 * to false.
 */
function showFoundToCustomer(state: StoresState, action: ActionOf<typeof stores.GET_STORES_SUCCESS>): StoresState {
  const found = showFound(state, action.nearestStores, action.newCenter);
  return {
    ...found,
    favoriteStores: action.favoriteStores,
    showGorvaneIntro:
      action.shouldEvaluateGorvane &&
      findGorvaneStoreWithin3Miles(action.searchedLocation, found.storeMarkers) !== null,
  };
}

/**
 * Stores that didn't change keep their object identity; only matching ones are copied. A changed
 * store that isn't in the list has no effect.
 */
const markFavorites = (markers: readonly Store[], changed: readonly Store[], isFavorite: boolean) =>
  markers.map(marker =>
    changed.some(({ storeNumber }) => storeNumber === marker.storeNumber) ? { ...marker, isFavorite } : marker,
  );

function addFavorite(state: StoresState, action: ActionOf<typeof stores.ADD_FAVORITES_SUCCESS>): StoresState {
  const { customerFavoriteID, location, favorite } = action;
  // A store that is already a favourite isn't added twice. Its existing entry stays, with the id
  // it had, while customerFavoriteID still takes the new one.
  const isKnown = findFavorite(state.favoriteStores, favorite.storeNumber) !== undefined;
  return {
    ...state,
    customerFavoriteID: customerFavoriteID ?? '',
    location: location ?? null,
    storeMarkers: markFavorites(state.storeMarkers, [favorite], true),
    favoriteStores: isKnown ? state.favoriteStores : [...state.favoriteStores, favorite],
    isLoading: false,
  };
}

/**
 * Markers don't carry the favourite's id, so it is first turned into store numbers through the
 * list as it was before the removal. With near as '1' and far as '2', removing '2' unmarks far and
 * leaves near. An unknown id changes only isLoading.
 */
function removeFavorite(state: StoresState, favoriteID: string): StoresState {
  const isRemoved = ({ customerFavoriteID }: FavoriteStore) => customerFavoriteID === favoriteID;
  return {
    ...state,
    storeMarkers: markFavorites(state.storeMarkers, state.favoriteStores.filter(isRemoved), false),
    favoriteStores: state.favoriteStores.filter(favorite => !isRemoved(favorite)),
    isLoading: false,
  };
}

/** The map locates the phone for itself, and then searches around that place. */
const isAroundPhone = ({ currentLocation }: StoresState, search: ActionOf<typeof stores.GET_STORES>) =>
  !search.skipLocationDetails || isDeepEqual(search.coords, currentLocation);

export function storesReducer(state = initialState, action: AppAction): StoresState {
  switch (action.type) {
    // Searches
    case stores.GET_STORES:
      // The markers and selection of the search before stay visible while this one runs.
      return {
        ...state,
        shouldUpdateSelectedStore: action.shouldUpdateSelectedStore,
        isAroundPhone: isAroundPhone(state, action),
        isLoading: true,
      };
    case stores.GET_STORES_SUCCESS:
      return showFoundToCustomer(state, action);
    case stores.GET_STORES_UNAUTH_SUCCESS:
      // An empty reply skips showFound, so a guest keeps the earlier markers, selection and
      // centre. A customer's empty reply goes through it and empties the markers.
      return action.locations.length
        ? showFound(state, action.locations, action.newCenter)
        : { ...state, foundNoStores: true, isLoading: false, error: null };
    case stores.GET_STORES_FAILURE:
    case stores.GET_STORES_UNAUTH_FAILURE:
      return { ...state, error: action.error, isLoading: false };
    case stores.RECENTER_MAP:
      // Without a centre, getDistanceOrigin falls back to the phone's location.
      return { ...state, center: null };
    case stores.CLEAR_STORES: {
      // The two flow flags tell why the customer is choosing a store, so they outlast the list.
      // Everything else is reset, including favourites and the phone's location.
      const { fromOrderFlow, fromRecentFavoriteFlow } = state;
      return { ...initialState, fromOrderFlow, fromRecentFavoriteFlow };
    }

    // Favourites and recent stores
    case stores.ADD_FAVORITES:
    case stores.GET_RECENT_STORES:
      return { ...state, isLoading: true };
    case stores.ADD_FAVORITES_SUCCESS:
      return addFavorite(state, action);
    case stores.REMOVE_FAVORITES_SUCCESS:
      return removeFavorite(state, action.favoriteID);
    case stores.ADD_FAVORITES_FAILURE:
    case stores.REMOVE_FAVORITES_FAILURE:
      // Kept apart from error, so a failed favourite doesn't read as a failed search.
      return { ...state, favoritesError: action.favoritesError, isLoading: false };
    case stores.GET_RECENT_STORES_SUCCESS:
      return {
        ...state,
        recentStores: action.recentStores,
        recentStoresError: null,
        isLoading: false,
      };
    case stores.GET_RECENT_STORES_FAILURE:
      // Recent stores loaded earlier remain, next to the error.
      return { ...state, recentStoresError: action.error, isLoading: false };

    // What the screens leave here for one another
    case stores.UPDATE_SELECTED_STORE:
      // A search that is still on its way doesn't choose for the customer.
      return { ...state, selectedStore: action.selectedStore, shouldUpdateSelectedStore: false };
    case stores.UPDATE_CURRENT_LOCATION:
      return { ...state, currentLocation: action.currentLocation };
    case stores.SET_STORE_SEARCH_MODE:
      return { ...state, fromOrderFlow: action.fromOrderFlow };
    case stores.SET_FROM_RECENT_FAVORITE_FLOW:
      return { ...state, fromRecentFavoriteFlow: action.fromRecentFavoriteFlow };
    case LOGOUT_SUCCESS:
      // Resets the flow flags as well, unlike CLEAR_STORES.
      return initialState;
    default:
      return state;
  }
}
