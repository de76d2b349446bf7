/*
 * Gives the delivery epics their real services and gathers them in one table, with both searches
 * for a store sharing the same service.
 */
import type { EpicTable } from '#/state/epics/epicOrder';
import { confirmDeliveryLocation, getNearestStore, getRecentAddresses } from '#/state/services/delivery/delivery';
import { getDeliveryLocations } from '#/state/services/stores/places';
import {
  createConfirmDeliveryAddressEpic,
  createGetDeliveryLocationsEpic,
  createGetNearestCurrentStoreEpic,
  createGetNearestStoreEpic,
  createGetRecentAddressEpic,
} from './deliveryAddress';

/**
 * satisfies checks the entries against EpicTable but keeps the exact keys in the type, which an
 * annotation with EpicTable would widen.
 */
export const deliveryEpics = {
  createGetDeliveryLocationsEpic: createGetDeliveryLocationsEpic(getDeliveryLocations),
  createGetRecentAddressEpic: createGetRecentAddressEpic(getRecentAddresses),
  createGetNearestStoreEpic: createGetNearestStoreEpic(getNearestStore),
  createGetNearestCurrentStoreEpic: createGetNearestCurrentStoreEpic(getNearestStore),
  createConfirmDeliveryAddressEpic: createConfirmDeliveryAddressEpic(confirmDeliveryLocation),
} satisfies EpicTable;
