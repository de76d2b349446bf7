import type { Position } from '#/foundation/distance';
import type { ApiError } from '#/foundation/errors';
import type { FavoriteStore, GatewayStore, Store, StoresCenter } from '#/state/actions/stores/stores';

export type StoresState = {
  /** A search, a new favourite or the recent stores are on their way. */
  isLoading: boolean;
  /** What the last search failed with. */
  error: ApiError | null;
  /** The last search ended without a store; a guest goes on seeing those of the search before. */
  foundNoStores: boolean;
  /** The last search went out from where the phone is. */
  isAroundPhone: boolean;
  /** In the gateway's order. */
  storeMarkers: readonly Store[];
  /** The one that the map points out; absent after a search that found none. */
  selectedStore?: Store;
  /** What the last search went out from. */
  center: StoresCenter | null;
  /** Where a screen last saw the phone. */
  currentLocation: Position | null;
  favoriteStores: readonly FavoriteStore[];
  recentStores: readonly FavoriteStore[];
  /** What the last try to load the recent stores failed with. */
  recentStoresError: ApiError | null;
  /** The favourite that was added last, and its store as it was sent. */
  customerFavoriteID: string;
  location: GatewayStore | null;
  favoritesError: ApiError | null;
  /** A store with the drive-through lane is near, and the customer may be told what that is. */
  showGorvaneIntro: boolean;
  /** The running search chooses the selected store anew. */
  shouldUpdateSelectedStore: boolean;
  /** A store is chosen for an order, rather than looked up. */
  fromOrderFlow: boolean;
  /** The menu was reached from a recent or favourite item on Home. */
  fromRecentFavoriteFlow: boolean;
};

const noStore: Store = {
  coords: null,
  storeNumber: '',
  name: '',
  address: { context: '', address: '', city: '', state: '', zip: '' },
  isFavorite: false,
  nearest: false,
  isAvailable: true,
  isStoreOpen: null,
  isTimeOfDayOrderingAvailable: null,
  storeClosedMessage: null,
  openingTime: null,
  closingTime: null,
  deliveryOptions: null,
  orderingAvailable: false,
};

export const initialState: StoresState = {
  isLoading: false,
  error: null,
  foundNoStores: false,
  isAroundPhone: false,
  storeMarkers: [],
  selectedStore: noStore,
  center: null,
  currentLocation: null,
  favoriteStores: [],
  recentStores: [],
  recentStoresError: null,
  customerFavoriteID: '',
  location: null,
  favoritesError: null,
  showGorvaneIntro: false,
  shouldUpdateSelectedStore: true,
  fromOrderFlow: true,
  fromRecentFavoriteFlow: false,
};
