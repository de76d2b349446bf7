/*
 * Finds the store nearest to a delivery address, lists recent addresses and confirms where an
 * order goes. For the nearest store a place id wins over an address id, and an address id of 0
 * counts as none.
 */
import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type {
  DeliveryConfirmation,
  NearestStoreReply,
  RecentAddressesReply,
} from '#/state/actions/delivery/deliveryAddress';
import { inSequence } from '#/state/services/api/inSequence';
import { getWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';

/** An address goes by the place service's id, or by the gateway's own. */
export const getNearestStore = (placeId?: string, addressId?: number) =>
  getWithAuthorization<NearestStoreReply>({
    url: `${API_HOST_MG}/delivery/stores/nearest`,
    headers: placeId ? { 'VRK-placeId': placeId } : { 'VRK-addressId': addressId ? String(addressId) : undefined },
  });

export const getRecentAddresses = () =>
  getWithAuthorization<RecentAddressesReply>({ url: `${API_HOST_MG}/delivery/addresses` });

/**
 * Turns the app's names into the gateway's: secondaryAddress goes as unit, receiveTextMessages as
 * smsNotificationOptIn. The body is listed field by field, so a new field of the confirmation
 * isn't sent until it is added here.
 */
export const confirmDeliveryLocation = (to: DeliveryConfirmation) =>
  putWithAuthorization({
    url: `${API_HOST_MG}/delivery/address`,
    headers: { 'Content-Type': CONTENT_TYPE },
    body: {
      addressId: to.addressId,
      address: to.address,
      unit: to.secondaryAddress,
      phoneNumber: to.mobilePhoneNumber,
      deliveryInstructions: to.deliveryInstructions,
      smsNotificationOptIn: to.receiveTextMessages,
      isContactless: to.isContactlessDelivery,
    },
  }).pipe(inSequence('delivery address'));
