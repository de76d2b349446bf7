/*
 * Binds the delivery epics to the services for places, recent addresses, nearest stores and
 * confirming an address.
 */
import { confirmDeliveryLocation, getNearestStore, getRecentAddresses } from '../../services/delivery';
import { getDeliveryLocations } from '../../services/places';
import {
  createConfirmDeliveryAddressEpic,
  createGetDeliveryLocationsEpic,
  createGetNearestCurrentStoreEpic,
  createGetNearestStoreEpic,
  createGetRecentAddressEpic,
} from '../deliveryAddress';
import type { EpicTable } from '../epicOrder';

/**
 * Both nearest-store epics share the one getNearestStore service, so a change to its parameters or
 * reply touches the two of them.
 */
export const deliveryEpics = {
  createGetDeliveryLocationsEpic: createGetDeliveryLocationsEpic(getDeliveryLocations),
  createGetRecentAddressEpic: createGetRecentAddressEpic(getRecentAddresses),
  createGetNearestStoreEpic: createGetNearestStoreEpic(getNearestStore),
  createGetNearestCurrentStoreEpic: createGetNearestCurrentStoreEpic(getNearestStore),
  createConfirmDeliveryAddressEpic: createConfirmDeliveryAddressEpic(confirmDeliveryLocation),
} satisfies EpicTable;
