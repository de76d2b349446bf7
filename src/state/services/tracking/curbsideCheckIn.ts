/*
 * Tells a store that a customer has come for an order, reads the pickup details back and asks for
 * a later order to be made now. Whatever is sent first takes the phone's or the customer's id from
 * the stored credentials. The spot and the arrival in the lane are posted to the same address and
 * differ in the delivery method of their body.
 */
import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE, DeliveryMethods } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { PickupDetailsReply } from '#/foundation/curbsideHoursHelpers';
import type { OrderId } from '#/state/actions/bag/orderRecord';
import type { ProcessOrderResult } from '#/state/actions/tracking/curbsideCheckIn';
import { inSequence } from '#/state/services/api/inSequence';
import { getWithAuthorization, postWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

type PlacedOrder = { orderId: OrderId; storeNumber: string };

/**
 * An order id can be a number, such as 7 in /orders/7/pickup, so it is made a string before it is
 * encoded. Reading and both posts share this address.
 */
const pickupUrl = (orderId: OrderId) => `${API_HOST_MG}/orders/${encodeURIComponent(String(orderId))}/pickup`;
/**
 * Each request about an order names its store in a header, besides whatever its body says.
 */
const headersFor = (storeNumber: string) => ({ 'Content-Type': CONTENT_TYPE, 'VRK-storeNumber': storeNumber });

export const getPickupDetails = (orderId: OrderId, storeNumber: string) =>
  getWithAuthorization<PickupDetailsReply>({ url: pickupUrl(orderId), headers: headersFor(storeNumber) });

/** Stores know their spots by two characters; a single 0 is nobody's. */
const toSpot = (spot?: string) => (spot ? `0${spot}`.slice(-2) : '0');

/**
 * The queue is keyed by the order, for example "spot of 7", so that changes of one order's spot go
 * through it together while other orders have their own key.
 */
export const setPickupDetails = ({
  orderId,
  storeNumber,
  parkedLocation: spot,
}: PlacedOrder & { parkedLocation?: string }) =>
  withStoredCredentials(({ deviceId }) => {
    // 5 becomes 05 and 12 stays, since only the last two characters of 012 are kept. A longer spot
    // loses its beginning: 123 would be sent as 23.
    const parkedLocation = toSpot(spot);
    captureSentryBreadcrumb(`parkedLocation : ${parkedLocation}`, APPLICATION_ACTION);
    // A missing phone id is only noted; the spot is sent all the same.
    if (!deviceId) captureSentryBreadcrumb('deviceIdIsValid : null', APPLICATION_ACTION);
    // The method is fixed to curbside, whatever the order was set up with.
    return postWithAuthorization({
      url: pickupUrl(orderId),
      headers: headersFor(storeNumber),
      body: { deviceId, deliveryMethod: DeliveryMethods.CURBSIDE, parkedLocation },
    });
  }).pipe(inSequence(`spot of ${orderId}`));

/** The car of a drive-through order has been noticed. */
export const announceLaneArrival = ({ orderId, storeNumber }: PlacedOrder) =>
  withStoredCredentials(({ deviceId = null }) =>
    postWithAuthorization({
      url: pickupUrl(orderId),
      headers: { ...headersFor(storeNumber), 'VRK-deviceID': deviceId || undefined },
      body: { deviceId, deliveryMethod: DeliveryMethods.GORVANE },
    }),
  );

/** Asks the store to make an order now whose time has yet to come. */
export const processOrder = ({ orderId, storeNumber }: PlacedOrder) =>
  withStoredCredentials(({ customerId }) =>
    putWithAuthorization<ProcessOrderResult>({
      url: `${API_HOST_MG}/orders/submit/asap`,
      headers: headersFor(storeNumber),
      body: { orderId, storeNumber, customerId },
    }),
  );
