/*
 * Checks what is sent for an order, mostly by building a small Checkout and looking at the result
 * of buildSubmission. The cases cover the wishes for a delivery, the card that goes with a payment
 * type, the phone's position and the curbside options. Fields that don't apply have to be absent,
 * not just empty, so several cases check for missing names as well as for values.
 */
import { expect, it } from 'vitest';
import { makeBill } from '#/common/order/bill';
import { chooseDropOff, readDeliveryWishes } from '#/common/order/deliveryWishes';
import { parseOrder } from '#/state/actions/bag/orderRecord';
import { buildSubmission, type Checkout } from './submission';

/**
 * Asks for a contactless drop at the door, so the age-restricted case has something to overrule.
 */
const delivery = {
  deliveryMethod: 2,
  delivery: { deliveryInstructions: 'Leave it at the door', isContactless: true },
} as const;
const beer = { displayName: 'Harvest Lager', ageRestrictedCategory: 'Alcohol' };

/**
 * Gives both card ids at once, so that a case can show which of them is dropped. `more` is spread
 * last and wins, but the payment type is read from it beforehand because the bill is made with it
 * too.
 */
function checkout(sent: Parameters<typeof parseOrder>[0], more: Partial<Checkout> = {}): Checkout {
  const order = parseOrder({ orderId: 7, customerId: 1, totalPrice: 10, ...sent });
  const paymentType = more.paymentType ?? 1;
  return {
    order,
    paymentType,
    bill: makeBill(order, { paymentType }),
    giftCardId: 31001,
    userPaymentSourceId: 5,
    wishes: readDeliveryWishes(order),
    curbsideOptions: { deliveryMethod: 1, tripOptions: ['Furry Friends'], phoneNumber: null },
    markAsDefaultPaymentMethod: false,
    callback: () => undefined,
    ...more,
  };
}

it('hands an age-restricted order over, whatever was wanted before', () => {
  const order = parseOrder({ ...delivery, menuItems: [beer] });
  const wishes = { deliveryInstructions: 'Hand it to me.', isContactlessDelivery: false };
  expect(readDeliveryWishes(order)).toEqual(wishes);
  // Even a fresh choice to leave the order at the door doesn't win over the restricted item.
  expect(readDeliveryWishes(order, chooseDropOff('leaveItAtTheDoor')).isContactlessDelivery).toBe(false);
  expect(buildSubmission(checkout({ ...delivery, menuItems: [beer] })).deliveryOptions).toMatchObject(wishes);
});

it('sends what the customer reads of the way to the door', () => {
  const { deliveryOptions } = buildSubmission(checkout(delivery));
  expect(deliveryOptions).toMatchObject({ deliveryInstructions: 'Leave it at the door', isContactlessDelivery: true });
  // An order that brings no instructions of its own gets the default text.
  expect(readDeliveryWishes(parseOrder({ deliveryMethod: 2 })).deliveryInstructions).toBe('Hand it to me.');
});

it.each([
  [0, { giftCardId: 31001 }, ['userPaymentSourceId', 'roundUpAccepted']],
  [1, { giftCardId: 31001, roundUpAccepted: false }, ['userPaymentSourceId']],
  [4, { userPaymentSourceId: 5, roundUpAccepted: false }, ['giftCardId']],
] as const)('pays by %s with its own card, and is silent on the others', (paymentType, sent, absent) => {
  // The same round-up charge is on the order in each row. Type 0 sends no answer to it, while
  // types 1 and 4 send false, since it was offered and not accepted.
  const orderCharge = [{ orderChargeType: 'ROUNDUP', orderChargeValue: 0.4 }];
  const submission = buildSubmission(checkout({ deliveryMethod: 0, orderCharge }, { paymentType }));
  expect(submission).toMatchObject({ ...sent, paymentMethodId: paymentType, lat: null, lng: null });
  // toMatchObject lets extra fields pass, so the absent ones have to be checked by name.
  for (const name of [...absent, 'curbsideOptions', 'deliveryOptions']) expect(submission).not.toHaveProperty(name);
});

it('says where the phone is', () =>
  expect(buildSubmission(checkout({}, { currentLocation: { latitude: 38.8, longitude: -97.6 } }))).toMatchObject({
    lat: 38.8,
    lng: -97.6,
  }));

it('tells a curbside order who else is in the car', () => {
  const submission = buildSubmission(checkout({ deliveryMethod: 1 }, { pickup: { date: 'Today', time: 'ASAP' } }));
  expect(submission).toMatchObject({ curbsideOptions: { tripOptions: ['Furry Friends'] }, isASAPOrder: true });
  // An ASAP order carries the flag in place of a time.
  expect(submission).not.toHaveProperty('pickupDateTime');
});
