/*
 * Sends the store and the delivery method of an order to the gateway. setOrderConfiguration first
 * settles the method with resolveSetupDeliveryMethod and then passes it on with the store's
 * number. setOrderDeliverMethod does the sending and takes its method as given, so a caller who
 * uses it directly skips the rules of the setup.
 */
import { hasGorvaneLane } from '#/foundation/commonUtils';
import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE, DeliveryMethods } from '#/foundation/constants';
import { OrderConfigurationFlow, type OrderSetupStore } from '#/state/actions/bag/orderSetup';
import { inSequence } from '#/state/services/api/inSequence';
import { putWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

type OrderConfiguration = {
  deliveryMethod: DeliveryMethods;
  store?: OrderSetupStore;
  flow: OrderConfigurationFlow;
};

/** Whoever sets up an order says whether it is delivered. How it is picked up is chosen later, but for the lane. */
export function resolveSetupDeliveryMethod({ deliveryMethod, store, flow }: OrderConfiguration): DeliveryMethods {
  // Outside the setup, and for a delivery, the method is kept as it came.
  if (flow !== OrderConfigurationFlow.SETUP || deliveryMethod === DeliveryMethods.IN_APP_DELIVERY)
    return deliveryMethod;
  const isOpenToLane =
    deliveryMethod === DeliveryMethods.IN_STORE_PICKUP || deliveryMethod === DeliveryMethods.UNDEFINED;
  // Without a store there is no lane to look for, and in-store pickup remains. UNDEFINED therefore
  // never leaves a setup.
  return isOpenToLane && store && hasGorvaneLane(store) ? DeliveryMethods.GORVANE : DeliveryMethods.IN_STORE_PICKUP;
}

export const setOrderDeliverMethod = (deliveryMethod: DeliveryMethods, storeNumber?: string) =>
  withStoredCredentials(({ customerId }) =>
    putWithAuthorization({
      url: `${API_HOST_MG}/orders/store?markStoreAsDefault=true`,
      headers: { 'Content-Type': CONTENT_TYPE },
      body: { customerId, storeNumber, deliveryMethod },
    }),
  ).pipe(inSequence('store'));

export const setOrderConfiguration = (configuration: OrderConfiguration) =>
  setOrderDeliverMethod(resolveSetupDeliveryMethod(configuration), configuration.store?.storeNumber);
