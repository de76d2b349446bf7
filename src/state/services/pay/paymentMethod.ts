import { map } from 'rxjs';
import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import { type PaymentMethodReply, parsePaymentMethodReply } from '#/state/actions/pay/paymentMethod';
import { inSequence } from '#/state/services/api/inSequence';
import { getWithAuthorization, postWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

/** What the customer can pay with, at a certain store or anywhere. */
export const getPaymentMethod = (storeNumber?: string | null) =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<PaymentMethodReply>({
      url: `${API_HOST_MG}/application/customer/paymentMethod`,
      headers: {
        'Content-Type': CONTENT_TYPE,
        'cache-control': 'no-cache',
        'vrk-deviceID': deviceId,
        'VRK-storeNumber': storeNumber || undefined,
      },
    }),
  ).pipe(map(parsePaymentMethodReply));

/** An id that isn't given is left out, and null is sent. Without any the customer has no default. */
export const addDefaultPayment = (
  paymentMethodId?: number,
  giftCardId?: number | null,
  userPaymentSourceId?: number | null,
) =>
  withStoredCredentials(({ customerId, deviceId }) =>
    postWithAuthorization({
      url: `${API_HOST_MG}/application/customer/defaultPayment`,
      headers: { 'Content-Type': CONTENT_TYPE },
      body: { userPaymentSourceId, paymentMethodId, giftCardId, customerId, deviceId },
    }),
  ).pipe(inSequence('default payment'));
