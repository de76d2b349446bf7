/*
 * Sends what the checkout does with an order: price it, submit it, cancel it, put it back into the
 * bag or ask for help with it. A submit passes from submitOrder through the session's renewal to
 * send, which reads the stored device id and builds address, headers and body. Submitting,
 * cancelling and switching also hand the phone's place to the fraud protection headers.
 */
import { API_HOST_MG, API_HOST_PG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type {
  ActionedOrderReply,
  OrderHelpWish,
  PlacedOrderRequest,
  ReviewOrderRequest,
  SubmitOrderPayload,
} from '#/state/actions/bag/order';
import type { OrderReply } from '#/state/actions/bag/orderRecord';
import { inSequence } from '#/state/services/api/inSequence';
import {
  addFraudProtectionHeaders,
  buildQueryString,
  deleteWithAuthorization,
  postWithAuthorization,
  putWithAuthorization,
} from '#/state/services/apiClient';
import { withRenewedSession } from '#/state/services/session/renewedSession';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

/** Placing an order takes a store and a bank. Whoever gives up early asks the customer to pay for it twice. */
export const SUBMIT_TIMEOUT = 60_000;

/**
 * Ids may be numbers or text. Encoding keeps one like 7/8 a single path segment, 7%2F8.
 */
const urlOf = (orderId: unknown) => `/orders/${encodeURIComponent(String(orderId))}`;

/** Says of the delivery only what was asked for. */
const toDelivery = ({ deliveryOptions: chosen }: SubmitOrderPayload) =>
  chosen && {
    tip: chosen.tip,
    deliveryInstructions: chosen.deliveryInstructions,
    deliveryMethod: chosen.deliveryMethod,
    isContactless: chosen.isContactlessDelivery,
  };

/**
 * The order of the fields matters: toDelivery is spread after deliveryMethod, so the method chosen
 * with the delivery options wins over the order's own. Unset fields are undefined and don't reach
 * the gateway, while lat and lng are sent as null when unknown. A userPaymentSourceId of 0 means
 * no card and is left out, but a null transactionIdentifier is sent.
 */
const toSubmitBody = (order: SubmitOrderPayload, deviceId?: string) => ({
  giftCardId: order.giftCardId,
  paymentMethodId: order.paymentType,
  markAsDefaultPaymentMethod: order.markAsDefaultPaymentMethod,
  transactionIdentifier: order.transactionIdentifier,
  paymentData: order.paymentData,
  pickupDateTime: order.pickupDateTime,
  isASAPOrder: order.isASAPOrder,
  storeNumber: order.store?.storeNumber,
  lat: order.lat ?? null,
  lng: order.lng ?? null,
  walletBillingZipcode: order.walletBillingZipcode,
  deliveryMethod: order.deliveryMethod,
  deviceId,
  userPaymentSourceId: order.userPaymentSourceId || undefined,
  roundUpAccepted: order.roundUpAccepted ?? undefined,
  ...toDelivery(order),
  ...(order.curbsideOptions && { tripOptions: order.curbsideOptions.tripOptions }),
});

const send = (order: SubmitOrderPayload) =>
  withStoredCredentials(({ deviceId }) => {
    // Turns null into undefined, for the header as well as for the query.
    const storeNumber = order.store?.storeNumber ?? undefined;
    const headers = { 'Content-Type': CONTENT_TYPE, 'VRK-storeNumber': storeNumber };
    return postWithAuthorization<ActionedOrderReply>({
      url: `${API_HOST_PG}${urlOf(order.orderId)}/submit${buildQueryString([['storeNumber', storeNumber]])}`,
      headers: addFraudProtectionHeaders(headers, order.lat, order.lng),
      body: toSubmitBody(order, deviceId),
      timeout: SUBMIT_TIMEOUT,
    });
  });

/**
 * The request is passed as a function because it may have to go out twice: when the session has
 * run out, it is renewed and send runs again, reading the stored credentials anew.
 */
export const submitOrder = (order: SubmitOrderPayload) => withRenewedSession(() => send(order));

/**
 * needsBody concerns the reply: one without a body fails as unreadable instead of passing for a
 * cancelled order.
 */
export const deleteOrder = ({ orderId, lat, lng }: PlacedOrderRequest) =>
  deleteWithAuthorization<ActionedOrderReply>({
    url: `${API_HOST_MG}${urlOf(orderId)}`,
    headers: addFraudProtectionHeaders({}, lat, lng),
    needsBody: true,
  });

/**
 * Nothing is sent in the body; order and store stand in the address. As with deleteOrder, a reply
 * without a body is a failure.
 */
export const switchOrderInCart = ({ orderId, storeNumber, lat, lng }: PlacedOrderRequest) =>
  putWithAuthorization<ActionedOrderReply>({
    url: `${API_HOST_MG}${urlOf(orderId)}/switchtoincart${buildQueryString([['storeNumber', storeNumber]])}`,
    headers: addFraudProtectionHeaders(
      { 'Content-Type': CONTENT_TYPE, 'VRK-storeNumber': storeNumber ?? undefined },
      lat,
      lng,
    ),
    needsBody: true,
  });

/**
 * The one category of the wish fills both requestTypeId and requestCategory.
 */
export const orderHelpRequest = (wish: OrderHelpWish) =>
  postWithAuthorization({
    url: `${API_HOST_MG}/help/order/request`,
    headers: { 'Content-Type': CONTENT_TYPE },
    body: {
      orderId: wish.orderId,
      requestTypeId: wish.requestCategory,
      requestDescription: wish.requestDescription,
      requestCategory: wish.requestCategory,
      refundRequestedMenuItem: wish.refundRequestedMenuItem,
    },
  });

/**
 * The promo code may be left out, and the review then sends an empty promoCodes list.
 */
type Review = Pick<ReviewOrderRequest, 'orderId' | 'storeNumber' | 'paymentType' | 'promoCode'>;

/** Prices the bag for the way it is to be paid. */
export const getReviewOrderDetails = ({ orderId, storeNumber, paymentType, promoCode = [] }: Review) =>
  withStoredCredentials(({ deviceId }) =>
    postWithAuthorization<OrderReply>({
      url: `${API_HOST_MG}/orders/review`,
      headers: {
        'Content-Type': CONTENT_TYPE,
        'VRK-storeNumber': storeNumber ?? undefined,
        'VRK-deviceID': deviceId,
      },
      body: { orderId, paymentType, promoCodes: promoCode },
    }),
  ).pipe(inSequence('review'));
