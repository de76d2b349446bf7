import { isRecord } from '#/foundation/commonUtils';
import { getStructuredAddress } from '#/foundation/deliveryAddressHelpers';
import type { Position } from '#/foundation/distance';
import type { Parsed, Sent } from '#/foundation/sent';
import type { PlacePrediction } from '#/state/actions/stores/placeSearch';
import { type GatewayStore, parseStores, type Store } from '#/state/actions/stores/storeRecord';

/** What the place service knows of a place. */
export type PlaceDetails = Sent<{
  displayName: Sent<{ text: string }>;
  location: Partial<Position>;
  formattedAddress: string;
}>;

/** Where the customer has had something brought before. */
export type DeliveryAddress = { readonly addressId: number; readonly address: string } & Sent<{
  coordinates: Sent<{ lat: number; lng: number }>;
}>;

/** The list as it comes from the API client: by number, with the status beside it. */
export type RecentAddressesReply = Readonly<Record<string, Sent<DeliveryAddress> | number | null>>;

/** Drops what can't be shown or can't be named to the gateway. */
export const parseRecentAddresses = (reply: RecentAddressesReply): Parsed<DeliveryAddress>[] =>
  Object.values(reply).flatMap(sent => {
    if (!isRecord(sent)) return [];
    const { addressId, address, coordinates } = sent;
    return addressId && address ? [{ addressId, address, coordinates }] : [];
  });

export type NearestStoreReply = Sent<{
  addressId: number;
  eta: number;
  locations: readonly (GatewayStore | null)[];
}>;

/** Who delivers to an address. */
export type NearestDeliveryStore = {
  /** The gateway's own for the address. */
  readonly addressId: number;
  /** In minutes; 0 when unknown. */
  readonly eta: number;
  /** The first one delivers. */
  readonly locations: readonly Store[];
};

export const parseNearestStore = ({ addressId, eta, locations }: NearestStoreReply): Parsed<NearestDeliveryStore> => ({
  addressId: addressId ?? 0,
  eta: eta ?? 0,
  locations: parseStores(locations),
});

/** What the customer chose: a place that was searched for, or an earlier address. */
export type AddressSelection =
  | { readonly placeId: string; readonly addressId?: undefined; readonly address: PlacePrediction }
  | { readonly placeId?: undefined; readonly addressId: number; readonly address: DeliveryAddress };

/** In one line, as the customer reads it from here on. */
export const getSelectedAddress = (selection: AddressSelection, { formattedAddress, displayName }: PlaceDetails) =>
  selection.placeId === undefined
    ? selection.address.address
    : (getStructuredAddress(formattedAddress, displayName ?? {}) ?? selection.address.description);

/** All that the driver is told. */
export type DeliveryConfirmation = {
  readonly addressId: number;
  readonly address: string;
  readonly secondaryAddress: string;
  /** Ten digits. */
  readonly mobilePhoneNumber: string;
  readonly receiveTextMessages: boolean;
  readonly deliveryInstructions: string;
  readonly isContactlessDelivery: boolean;
};
