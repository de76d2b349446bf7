import { isNullOrUndefinedOrZeroLength } from '#/foundation/commonUtils';
import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { FavoriteRequest, RenamedFavorite } from '#/state/actions/menu/menuFavorites';
import { deleteWithAuthorization, postWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const url = `${API_HOST_MG}/favorites/menu`;
const headers = { 'Content-Type': CONTENT_TYPE };

const ifFilled = <Value>(value: Value) => (isNullOrUndefinedOrZeroLength(value) ? undefined : value);

export const addFavoriteMenuItem = (favorite: FavoriteRequest) =>
  withStoredCredentials(({ customerId }) =>
    postWithAuthorization({
      url,
      headers,
      body: {
        menuItemUUID: favorite.menuItemId,
        orderMenuItemId: favorite.orderMenuItemId,
        alias: favorite.alias,
        isCombo: favorite.isCombo,
        // The gateway spells it so.
        productGroupUUId: favorite.productGroupId,
        customerId,
        comboId: ifFilled(favorite.comboId),
        replacedFavoriteId: ifFilled(favorite.replacedFavoriteId),
      },
    }),
  );

export const removeFavoriteMenuItem = (favoriteId: string | number, isCombo: boolean) =>
  deleteWithAuthorization({
    url: `${API_HOST_MG}/favorites/${encodeURIComponent(favoriteId)}/menu`,
    headers: { ...headers, 'VRK-isCombo': isCombo ? '1' : '0' },
  });

export const renameFavoriteMenuItem = (favorite: RenamedFavorite) =>
  withStoredCredentials(({ customerId }) => putWithAuthorization({ url, headers, body: { ...favorite, customerId } }));
