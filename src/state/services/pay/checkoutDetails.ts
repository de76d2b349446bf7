/*
 * Fetches what the checkout shows and pins gift cards, both with the customer's authorization. A
 * checkout reply passes `parseCheckoutDetails` before a subscriber sees it, so one that can't be
 * read ends the stream with an error.
 */
import { map } from 'rxjs';
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import { type CheckoutDetailsReply, parseCheckoutDetails } from '#/state/actions/pay/checkoutDetails';
import { inSequence } from '#/state/services/api/inSequence';
import { getWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';

export const getCheckoutDetails = () =>
  getWithAuthorization<CheckoutDetailsReply>({ url: `${API_HOST_MG}/application/checkout/home` }).pipe(
    map(parseCheckoutDetails),
  );

/**
 * Changes to different cards share the one key 'pin'.
 */
export const setPinCardToFront = (giftCardID: number, isPinnedToFront: boolean) =>
  putWithAuthorization({
    url: `${API_HOST_MG}/customer/giftcard/${encodeURIComponent(giftCardID)}/pinnedToFront`,
    headers: { 'VRK-ruvoAppVersion': APP_VERSION, 'Content-Type': CONTENT_TYPE },
    body: { isPinnedToFront },
  }).pipe(inSequence('pin'));
