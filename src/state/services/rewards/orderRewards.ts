import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { InBagOffer } from '#/state/actions/bag/inBagOffer';
import { postWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

export const removeSelectedReward = ({ offerId, rootOfferId, userOfferId, isBonusOffer, isFuelOffer }: InBagOffer) =>
  withStoredCredentials(({ customerId, deviceId = '' }) =>
    postWithAuthorization({
      url: `${API_HOST_MG}/customerAccount/loyalty/offer/deselect`,
      headers: { 'VRK-deviceID': deviceId, 'Content-Type': CONTENT_TYPE },
      body: {
        customerId,
        offerId,
        rootOfferId,
        ...(isBonusOffer && { userOfferId }),
        ...(isFuelOffer && { offerProductCategory: 'fuel' }),
      },
    }),
  );
