/*
 * Reads the customer's home record, the recent and favorite items, and whether an order's store
 * fits the customer's place. All three go through one helper that adds the stored device id, so
 * each brings just its path and the type of its reply.
 */
import { API_HOST_MG } from '#/foundation/config';
import type { Position } from '#/foundation/distance';
import type { RecentsAndFavoritesReply } from '#/state/actions/home/customerHomeItems';
import type { CustomerHomeReply, OrderStoreCheck } from '#/state/actions/home/customerHomeRecord';
import { buildQueryString, getWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

/**
 * The path is appended as it is: it must begin with a slash and have its parts and query encoded
 * already.
 */
const getForDevice = <Reply>(path: string) =>
  withStoredCredentials(({ deviceId = '' }) =>
    getWithAuthorization<Reply>({ url: `${API_HOST_MG}${path}`, headers: { 'VRK-deviceID': deviceId } }),
  );

export const getCustomerHome = () => getForDevice<CustomerHomeReply>('/application/customer/home');

export const getRecentAndFavoriteMenuItems = () =>
  getForDevice<RecentsAndFavoritesReply>('/application/customer/recentsAndFavorites');

/** Answered with nothing where the customer is at the store. */
export const getVerifyOrderStoreLocation = (storeNumber: string, place?: Position) =>
  getForDevice<OrderStoreCheck>(
    `/location/verify/${encodeURIComponent(storeNumber)}${buildQueryString([
      ['lat', place?.latitude],
      ['lng', place?.longitude],
    ])}`,
  );
