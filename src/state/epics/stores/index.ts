import type { EpicTable } from '#/state/epics/epicOrder';
import { getCurrentPosition } from '#/state/services/app/location';
import { getSuggestions } from '#/state/services/stores/places';
import { getStoreDeliveryDetails, getStoreDetail } from '#/state/services/stores/storeDetails';
import {
  addFavorites,
  getRecentStores,
  getStores,
  getStoresForUnauthenticatedCustomer,
  removeFavorites,
} from '#/state/services/stores/stores';
import { createGetSuggestionsEpic } from './placeSearch';
import { createGetStoreDeliveryDetailsEpic, createGetStoreDetailEpic } from './storeDetails';
import {
  createAddFavoritesEpic,
  createGetRecentStoresEpic,
  createGetStoresEpic,
  createRemoveFavoritesEpic,
} from './stores';

export const storesEpics = {
  createGetSuggestionsEpic: createGetSuggestionsEpic(getSuggestions),
  createGetStoresEpic: createGetStoresEpic(getCurrentPosition, getStores, getStoresForUnauthenticatedCustomer),
  createAddFavoritesEpic: createAddFavoritesEpic(addFavorites),
  createRemoveFavoritesEpic: createRemoveFavoritesEpic(removeFavorites),
  createGetRecentStoresEpic: createGetRecentStoresEpic(getRecentStores),
  createGetStoreDetailEpic: createGetStoreDetailEpic(getStoreDetail),
  createGetStoreDeliveryDetailsEpic: createGetStoreDeliveryDetailsEpic(getStoreDeliveryDetails),
} satisfies EpicTable;
