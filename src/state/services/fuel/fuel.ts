// Pay at the pump: the stores and what the customer has there at the gateway, the pump itself at the payment gateway.

import { API_HOST_MG, API_HOST_PG } from '#/foundation/config';
import { CONTENT_TYPE, PaymentMethodsType } from '#/foundation/constants';
import type { LoosePosition, Position } from '#/foundation/distance';
import { phone } from '#/platform/phone';
import type {
  CurrentFuelOrder,
  FuelHomeResponse,
  FuelPaymentMethodsReply,
  MobilePayResult,
  SentFuelStore,
} from '#/state/actions/fuel/fuel';
import { buildQueryString, getWithAuthorization, postWithAuthorization } from '#/state/services/apiClient';
import { sendWithId } from '#/state/services/session/sendWithId';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

/**
 * An empty limit becomes undefined and drops out of the query: '12' adds limit=12, '' leaves the
 * coordinates alone. The list and its entries may be null in the answer, so callers have to check
 * both.
 */
export const getFuelStores = ({ latitude, longitude }: Position, limit?: string) =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<{ fuelStores?: readonly (SentFuelStore | null)[] | null }>({
      url: `${API_HOST_MG}/fuel/locations${buildQueryString([
        ['latitude', latitude],
        ['longitude', longitude],
        ['limit', limit || undefined],
      ])}`,
      headers: { 'VRK-deviceID': deviceId },
    }),
  );

/**
 * Only the empty string is turned into undefined here, so a numeric id of 0 is still passed on,
 * which a plain || would lose. The id 'p97-1' gives paymentPurpose=fuel&p97storeId=p97-1, while ''
 * leaves just the purpose and asks for the ways to pay anywhere. The patience is handed on as the
 * request's timeout.
 */
export const getFuelPaymentMethods = (storeId?: string | number | null, patience?: number) =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<FuelPaymentMethodsReply>({
      url: `${API_HOST_MG}/application/customer/paymentMethod${buildQueryString([
        ['paymentPurpose', 'fuel'],
        ['p97storeId', storeId === '' ? undefined : storeId],
      ])}`,
      headers: { 'Content-Type': CONTENT_TYPE, 'cache-control': 'no-cache', 'vrk-deviceID': deviceId },
      timeout: patience,
    }),
  );

/** With a position it asks for the nearest store; the radius counts only together with one. */
export const loadFuelHomeData = (position?: Position, radiusMeters?: string) =>
  withStoredCredentials(({ deviceId }) =>
    getWithAuthorization<FuelHomeResponse>({
      url: `${API_HOST_MG}/fuel/home${buildQueryString(
        position && [
          ['latitude', position.latitude],
          ['longitude', position.longitude],
          ['limit', 1],
          ['radiusMeters', radiusMeters || undefined],
        ],
      )}`,
      headers: { 'VRK-deviceID': deviceId },
    }),
  );

/** Nothing stands for the most that the pump gives. */
export const getFuelingAmount = (fuelingDollarAmount?: number, maxFillup?: number) =>
  fuelingDollarAmount === maxFillup ? undefined : fuelingDollarAmount;

/**
 * The kinds that buildPayment tells apart. Another kind would still be sent as
 * customerPaymentMethodId, but with neither a card's id nor a wallet's data.
 */
const { GIFT_CARD, APPLE_PAY, GOOGLE_PAY, CREDIT_CARD } = PaymentMethodsType;

/**
 * Makes the payment part of the body for authorizeFuelPayment. The one server id of the chosen
 * method lands in a different field by kind: 31 goes as giftCardId for a gift card, as
 * userPaymentSourceId for a credit card, and nowhere for a wallet, which pays with its token.
 */
function buildPayment({ selectedPaymentMethod, fuelingDollarAmount }: CurrentFuelOrder, paid: Paid) {
  // An order without a chosen method is allowed: both values are then undefined, and of the
  // payment only the limit can remain.
  const { paymentMethodId: kind, paymentMethodServerId } = selectedPaymentMethod ?? {};
  const { mobilePayData, maxFillup } = paid;
  // Both wallets send their payment data, but only Apple Pay adds the transaction identifier, so
  // that field tests the kind by itself.
  const isWallet = kind === APPLE_PAY || kind === GOOGLE_PAY;
  // Fields of other kinds stay undefined. The limit does too when the chosen amount equals the
  // most the pump gives: 20 of 75 sends 20, 20 of 20 sends none.
  return {
    customerPaymentMethodId: kind,
    giftCardId: kind === GIFT_CARD ? paymentMethodServerId : undefined,
    userPaymentSourceId: kind === CREDIT_CARD ? paymentMethodServerId : undefined,
    paymentData: isWallet ? mobilePayData?.paymentData : undefined,
    transactionIdentifier: kind === APPLE_PAY ? mobilePayData?.transactionIdentifier : undefined,
    preAuthLimit: getFuelingAmount(fuelingDollarAmount, maxFillup),
  };
}

/**
 * What is learned at the moment of paying, apart from the order. Without the wallet's result no
 * token or billing zip code is sent; without a known most, a chosen amount goes out as the limit.
 */
type Paid = {
  mobilePayData?: MobilePayResult;
  /** What the gateway says now. */
  maxFillup?: number;
};

/** The transaction is for the analytics alone: whatever can be read says that the pump is on. */
export type FuelAuthorization = { transactionId?: string | number | null };

/** Switches the pump on. */
export const authorizeFuelPayment = (order: CurrentFuelOrder, paid: Paid, position: LoosePosition) =>
  sendWithId((own, { deviceId }) =>
    postWithAuthorization<FuelAuthorization>({
      url: `${API_HOST_PG}/fuel/transactions/payment/authorize`,
      headers: {
        ...own,
        ...(position && { 'VRK-latitude': String(position.latitude), 'VRK-longitude': String(position.longitude) }),
        'VRK-os': phone.os === 'ios' ? 'iPhone' : 'Android',
      },
      body: {
        storeNumber: order.selectedFuelStore?.storeNumber || undefined,
        pumpNumber: order.pumpNumber,
        walletBillingZipcode: paid.mobilePayData?.zipCode,
        payment: buildPayment(order, paid),
        deviceId,
      },
      needsBody: true,
    }),
  );
