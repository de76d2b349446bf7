import { DeliveryMethods } from './constants/order';

/** Whether an order is brought to the customer's door. */
export const isDelivery = ({ deliveryMethod }: { readonly deliveryMethod?: number | null }) =>
  deliveryMethod === DeliveryMethods.IN_APP_DELIVERY;
