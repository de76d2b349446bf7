import { HAND_IT_TO_ME, LEAVE_IT_AT_THE_DOOR, OrderDeliveryChoiceOption } from '#/foundation/constants';
import type { OrderRecord } from '#/state/actions/bag/orderRecord';
import type { DeliveryWishes } from '#/state/actions/checkout/checkoutChoice';

const { LEAVE_IT_AT_THE_DOOR: LEAVE_AT_DOOR, HAND_IT_TO_ME: HAND_OVER } = OrderDeliveryChoiceOption;

const TEXTS = { [LEAVE_AT_DOOR]: LEAVE_IT_AT_THE_DOOR, [HAND_OVER]: HAND_IT_TO_ME };

export const getDropOff = ({ isContactlessDelivery }: DeliveryWishes): OrderDeliveryChoiceOption =>
  isContactlessDelivery ? LEAVE_AT_DOOR : HAND_OVER;

/** The words of the chosen option replace what was typed. */
export const chooseDropOff = (option: OrderDeliveryChoiceOption): DeliveryWishes => ({
  deliveryInstructions: TEXTS[option],
  isContactlessDelivery: option === LEAVE_AT_DOOR,
});

/** The driver always gets a word on what to do at the door. */
export function completeWishes(wishes: DeliveryWishes): DeliveryWishes {
  const deliveryInstructions = wishes.deliveryInstructions.trim();
  return deliveryInstructions ? { ...wishes, deliveryInstructions } : chooseDropOff(getDropOff(wishes));
}

type DeliveredOrder = Pick<OrderRecord, 'delivery' | 'hasAgeRestrictedMenuItems'>;

/** As the order has them until the customer says otherwise. Whoever has to show an ID is there to take it. */
export function readDeliveryWishes(order: DeliveredOrder, edited?: DeliveryWishes): DeliveryWishes {
  if (order.hasAgeRestrictedMenuItems) return { ...(edited ?? chooseDropOff(HAND_OVER)), isContactlessDelivery: false };
  if (edited) return edited;
  const { deliveryInstructions, isContactlessDelivery = false } = order.delivery ?? {};
  const isAtDoor = isContactlessDelivery || deliveryInstructions === LEAVE_IT_AT_THE_DOOR;
  return completeWishes({ deliveryInstructions: deliveryInstructions ?? '', isContactlessDelivery: isAtDoor });
}
