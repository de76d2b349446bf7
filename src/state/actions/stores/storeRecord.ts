import { getMeters, isPosition, type Position } from '#/foundation/distance';
import { entriesOf, type Parsed, type Sent } from '#/foundation/sent';

export type StoreAddress = {
  readonly address: string | null | undefined;
} & Sent<{ context: string; crossRoadsText: string; city: string; state: string; zip: string }>;

export type StoreTimeZone = Sent<{
  timeZoneId: string;
  /** Shown to the customer. */
  timeZoneAbbreviation: string;
  /** Compared with that of the phone. */
  timeZoneMobileAbbreviation: string;
}>;

export type StoreAmenities = Sent<{
  food: boolean;
  fuel: boolean;
  diesel: boolean;
  ethanolFreeGas: boolean;
  propane: boolean;
  teslaChargingStation: boolean;
  chademoChargingStation: boolean;
  ccsChargingStation: boolean;
  restrooms: boolean;
  open24Hours: boolean;
}>;

export type StoreDeliveryOption = Sent<{ deliveryMethodCode: number; deliveryMethodDesc: string }>;
/** A way to get an order from a store, with its hours like "06:00:00". */
export type DeliveryOptionHours = StoreDeliveryOption & Sent<{ openHours: string; closeHours: string }>;

/** What the app holds just as it was sent. Times of day are texts like "06:00:00". */
type StoreFacts = {
  isAvailable: boolean;
  isStoreOpen: boolean;
  isTimeOfDayOrderingAvailable: boolean;
  orderingAvailable: boolean;
  storeClosedMessage: string;
  curbsideOpen: string;
  curbsideClose: string;
  locationDescription: string;
  timeZone: StoreTimeZone;
  amenities: StoreAmenities;
};

type StorePoint = Sent<{ context: string; loc: readonly [longitude: number, latitude: number] }>;

export type GatewayStore = Sent<
  StoreFacts & {
    storeNumber: string;
    storeName: string;
    isFavorite: boolean;
    storeOpen: string;
    storeClose: string;
    addresses: readonly [StoreAddress?, StorePoint?];
    deliveryOptions: readonly (StoreDeliveryOption | null)[];
  }
>;

export type Store = Sent<StoreFacts> & {
  /** Null stands for no store at all; a store can lack either part. */
  readonly coords: Partial<Position> | null;
  /** With its leading zeros; empty when unknown. */
  readonly storeNumber: string;
  readonly name?: string | null;
  readonly address?: StoreAddress | null;
  readonly isFavorite: boolean;
  /** The one of its list that is closest to the searched place. */
  readonly nearest: boolean;
  readonly openingTime?: string | null;
  readonly closingTime?: string | null;
  readonly deliveryOptions?: readonly StoreDeliveryOption[] | null;
};

/** A favourite, or a recent store that may be one: without an id it is none. */
export type FavoriteStore = Store & {
  readonly customerFavoriteID: string | null;
  readonly customerFavoriteType: string | null;
};

type GatewayFavorite = Sent<{
  location: GatewayStore;
  customerFavoriteID: string;
  customerFavoriteType: string;
}>;

export const STORE_FAVORITE_TYPE = 'STORE';

type Listed<Entry> = readonly (Entry | null)[] | null | undefined;

export type SentStores = Sent<{
  nearestStores: readonly (GatewayStore | null)[];
  favoriteStores: readonly (GatewayFavorite | null)[];
}>;
/** The answer to a guest. */
export type SentLocations = Sent<{ locations: readonly (GatewayStore | null)[] }>;
export type SentFavorite = Sent<{ customerFavoriteID: string; location: GatewayStore }>;
export type SentRecentStores = Sent<{ recentStores: readonly (GatewayStore | null)[] }>;

export function parseStoreCoords({ addresses }: Pick<GatewayStore, 'addresses'>): Partial<Position> {
  const loc = addresses?.[1]?.loc;
  return { latitude: loc?.[1], longitude: loc?.[0] };
}

function readStore(sent: GatewayStore, isFavorite: boolean): Parsed<Store> {
  return {
    coords: parseStoreCoords(sent),
    storeNumber: sent.storeNumber ?? '',
    name: sent.storeName,
    address: sent.addresses?.[0],
    isFavorite: isFavorite || sent.isFavorite === true,
    nearest: false,
    isAvailable: sent.isAvailable,
    isStoreOpen: sent.isStoreOpen,
    isTimeOfDayOrderingAvailable: sent.isTimeOfDayOrderingAvailable,
    orderingAvailable: sent.orderingAvailable,
    storeClosedMessage: sent.storeClosedMessage ?? null,
    openingTime: sent.storeOpen,
    closingTime: sent.storeClose,
    curbsideOpen: sent.curbsideOpen,
    curbsideClose: sent.curbsideClose,
    locationDescription: sent.locationDescription,
    timeZone: sent.timeZone,
    amenities: sent.amenities,
    deliveryOptions: sent.deliveryOptions
      ? entriesOf(sent.deliveryOptions).map(({ deliveryMethodCode, deliveryMethodDesc }) => ({
          deliveryMethodCode,
          deliveryMethodDesc,
        }))
      : undefined,
  };
}

export const parseStore = (sent: GatewayStore | null | undefined, isFavorite = false): Store | null =>
  sent ? readStore(sent, isFavorite) : null;

/** Without a number a store can be neither opened nor ordered from. */
const isUsable = ({ storeNumber }: Store) => storeNumber !== '';

export const parseStores = (sent: Listed<GatewayStore>): Store[] =>
  entriesOf(sent)
    .flatMap(one => parseStore(one) ?? [])
    .filter(isUsable);

type FavoriteFields = Omit<GatewayFavorite, 'location'>;

const withFavorite = (store: Store, favorite: FavoriteFields | null | undefined): Parsed<FavoriteStore, Store> => ({
  ...store,
  customerFavoriteID: favorite?.customerFavoriteID || null,
  customerFavoriteType: favorite?.customerFavoriteType || null,
});

export const parseFavoriteStores = (sent: Listed<GatewayFavorite>): FavoriteStore[] =>
  entriesOf(sent).flatMap(favorite => {
    const store = parseStore(favorite.location, true);
    return store && isUsable(store) ? withFavorite(store, favorite) : [];
  });

/** The favourites know better than a recent store whether it is one of them. */
export const parseRecentStores = (
  sent: Listed<GatewayStore>,
  favorites: readonly FavoriteStore[] = [],
): FavoriteStore[] =>
  parseStores(sent).map(recent => {
    const favorite = favorites.find(({ storeNumber }) => storeNumber === recent.storeNumber);
    return withFavorite({ ...recent, isFavorite: recent.isFavorite || favorite !== undefined }, favorite);
  });

export const parseStoresReply = ({ nearestStores, favoriteStores }: SentStores) => ({
  nearestStores: parseStores(nearestStores),
  favoriteStores: parseFavoriteStores(favoriteStores),
});

/** The favourite that the gateway has made. It may say no more than that. */
export const parseAddedFavorite = ({ customerFavoriteID, location }: SentFavorite, storeNumber = ''): FavoriteStore =>
  withFavorite(readStore({ ...location, storeNumber: location?.storeNumber || storeNumber }, true), {
    customerFavoriteID,
    customerFavoriteType: STORE_FAVORITE_TYPE,
  });

export const parseLocationsReply = ({ locations }: SentLocations) => ({ locations: parseStores(locations) });

/** The found stores in the gateway's order, with the one to point out: the nearest to the centre, or else the first. */
export function getStoreMarkers(stores: readonly Store[], center: { coords: Position } | null) {
  const metersTo = ({ coords }: Store) =>
    center && isPosition(coords) ? getMeters(center.coords, coords) : Number.POSITIVE_INFINITY;
  const nearest = stores.reduce<Store | undefined>(
    (best, store) => (best && metersTo(best) <= metersTo(store) ? best : store),
    undefined,
  );
  const storeMarkers = stores.map(store => ({ ...store, nearest: store === nearest }));
  return { storeMarkers, selectedStore: storeMarkers.find(store => store.nearest) };
}
