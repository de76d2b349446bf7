/*
 * Finds stores for customers and guests and keeps a customer's favorites. Searches put the
 * position in the address, while changes to favorites first take the customer's id from the stored
 * credentials and then send the request with it.
 */
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { Position } from '#/foundation/distance';
import type {
  AddFavoriteRequest,
  SentFavorite,
  SentLocations,
  SentRecentStores,
  SentStores,
} from '#/state/actions/stores/stores';
import {
  buildQueryString,
  deleteWithAuthorization,
  getWithAuthentication,
  getWithAuthorization,
  postWithAuthorization,
} from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const GUESTS_LIMIT = 10;
const headers = { 'Content-Type': CONTENT_TYPE };

/**
 * The longitude is called lng here but lon in the guests' search; the two addresses are not
 * interchangeable.
 */
export const getStores = ({ latitude, longitude }: Position) =>
  getWithAuthorization<SentStores>({ url: `${API_HOST_MG}/application/store/home?lat=${latitude}&lng=${longitude}` });

/**
 * Goes out under the guest token, and its reply has another shape than that of getStores.
 */
export const getStoresForUnauthenticatedCustomer = ({ latitude, longitude }: Position) =>
  getWithAuthentication<SentLocations>({
    url: `${API_HOST_MG}/location?limit=${GUESTS_LIMIT}&lat=${latitude}&lon=${longitude}`,
    headers: { 'VRK-ruvoAppVersion': APP_VERSION },
  });

/**
 * The type leaves showMaxModal out because the body doesn't carry it. The gateway spells the id
 * customerID, hence the renaming.
 */
export const addFavorites = ({ favoriteType, locationID }: Omit<AddFavoriteRequest, 'showMaxModal'>) =>
  withStoredCredentials(({ customerId: customerID }) =>
    postWithAuthorization<SentFavorite>({
      url: `${API_HOST_MG}/customer/favorite/location`,
      headers,
      body: { favoriteType, locationID, customerID },
    }),
  );

/**
 * Both ids travel in the query and not in a body, so buildQueryString has to escape them.
 */
export const removeFavorites = ({ favoriteID }: { favoriteID: string }) =>
  withStoredCredentials(({ customerId }) =>
    deleteWithAuthorization({
      url: `${API_HOST_MG}/customer/favorite/location${buildQueryString([
        ['customerID', customerId],
        ['favoriteID', favoriteID],
      ])}`,
    }),
  );

/**
 * Sends no position, unlike the searches above.
 */
export const getRecentStores = () =>
  getWithAuthorization<SentRecentStores>({ url: `${API_HOST_MG}/location/recents`, headers });
