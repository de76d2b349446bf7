/*
 * Refuses orders and promo codes that can't go through, by throwing an error with the code and
 * words that the customer gets. Review calls the promo check before it stores a code, and submit
 * calls the order check before it charges. Neither changes the order; the first rule that is
 * broken decides the answer.
 */
import type { FastifyRequest } from 'fastify';
import { isDelivery } from '../../../src/foundation/isDelivery';
import { toCents } from '../../money';
import { refuse } from '../../serviceError';
import type { World } from '../../world';
import type { Order } from '../../world/orderRecord';
import { isDelivering } from '../delivery';
import { describeOrder } from './describe';
import { findOrderStore, priceOrder, promotions } from './prices';

const EXPIRED_CODES = ['SUMMER25'];

/**
 * Compares codes exactly, so the caller must have put them in capitals. No code at all is fine; a
 * second one is refused whatever it is.
 */
export function checkPromoCodes(order: Order, { orderBook }: World, [code, ...others]: readonly string[]) {
  const refuseCode = (error: string, description: string) => refuse(error, description, 'Promo Code');
  if (!code) return;
  if (others.length > 0) throw refuseCode('DIS5004', 'Only one promo code can be used at a time.');
  if (EXPIRED_CODES.includes(code)) throw refuseCode('DIS5001', 'This promo code has expired.');
  if (orderBook.usedCodes.has(`${order.customerId} ${code}`)) {
    throw refuseCode('DIS5002', 'You have used this promo code already.');
  }
  if (!promotions.some(known => known.code === code)) throw refuseCode('DIS4040', 'We don’t know this promo code.');
}

type Wish = Pick<Order, 'deliveryMethod'> & { pickupDateTime?: string; isASAPOrder?: boolean };

/** What may have changed since the customer saw the order. */
export function checkOrder(request: FastifyRequest, order: Order, wish: Wish) {
  const { world } = request;
  const { store, menuItems } = describeOrder(request, order);
  // Only an explicit false lets a closed store pass. A missing isASAPOrder counts as wanting it
  // now.
  if (!store?.isStoreOpen && wish.isASAPOrder !== false) {
    throw refuse('OE021', 'This store is closed right now. Please choose another time.', 'Store Closed');
  }
  const kitchen = findOrderStore(order);
  // Goes by the method being sent, not by the one on the order, which submit overwrites only
  // afterwards. An unknown store can't deliver either.
  if (isDelivery(wish) && !(kitchen && isDelivering(kitchen, world))) {
    throw refuse(
      'IAD4002',
      'Our drivers have gone home in the meantime. Nothing was charged. You can order for pickup instead.',
      'Delivery Has Closed',
    );
  }
  // Written with a negation so that an unreadable time is refused too: it parses to NaN, which is
  // never greater than now.
  if (wish.pickupDateTime && !(Date.parse(wish.pickupDateTime) > Date.now())) {
    throw refuse('OE021', 'Please choose a later pickup time.', 'Time Passed');
  }
  // Looks into combos as well, because a line can be there while a part of it is sold out. Only
  // false counts, not a missing value.
  const parts = menuItems?.flatMap(line => [line, ...(line?.comboMenuItems ?? [])]);
  if (parts?.some(part => part?.isAvailable === false)) {
    throw refuse(
      'VE317',
      'Something in your bag has just sold out. Please take it out, and the rest is yours.',
      'Item(s) Unavailable',
    );
  }
  const { total } = priceOrder(order, world);
  // Compares whole cents, so tiny fractions don't matter. An order never reviewed is compared with
  // itself and passes.
  if (toCents(total) !== toCents(order.reviewed ?? total)) {
    throw refuse(
      'VE317',
      'The price of your order has changed since you saw it. Nothing was charged: please look again.',
      'Your Total Has Changed',
    );
  }
}
