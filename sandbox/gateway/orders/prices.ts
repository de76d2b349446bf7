/*
 * Works out what an order costs from its lines, the menu prices of its store and the customer's
 * rewards. Unit prices add up to the subtotal, rewards come off first and a promotion after them,
 * tax is taken on what remains, and delivery fees and charges go on top untaxed. Nothing is stored
 * here, so each call works the price out afresh from the order and the world. Amounts are in
 * dollars, and the subtotal, discount, tax and total are each rounded to cents.
 */
import { isDelivery } from '../../../src/foundation/isDelivery';
import { roundToCents, toCents } from '../../money';
import type { World } from '../../world';
import { findCondiment, findEntry, findItem, priceAt } from '../../world/kitchen';
import type { Component, Ingredient, Line, Order } from '../../world/orderRecord';
import { type Store, stores } from '../../world/stores';

/**
 * Fractions, by the state in the store's address. A state that is not listed, or a store that is
 * not found, gets OTHER_TAX_RATE.
 */
const TAX_RATES: Record<string, number> = { KS: 0.065, NE: 0.055 };
const OTHER_TAX_RATE = 0.05;

/**
 * A delivery pays both of these until its subtotal reaches FREE_DELIVERY_FROM: 5.98 on a subtotal
 * of 10.00, but 3.99 on 20.00.
 */
const DELIVERY_FEE = 3.99;
const OWN_DELIVERY_FEE = 1.99;
/** From here on the chain brings it for nothing. */
export const FREE_DELIVERY_FROM = 20;
/**
 * The key is the store number as text, leading zeros included.
 */
const BAG_FEES: Record<string, number> = { '00342': 0.1 };
const CITY_FEE = 0.25;
const SERVICE_FEE = 0.99;

/** What is missing to a whole sum, for charity. */
export const toNextDollar = (dollars: number) => ((100 - (toCents(dollars) % 100)) % 100) / 100;

export const findOrderStore = ({ storeNumber }: Pick<Order, 'storeNumber'>): Store | undefined =>
  stores.find(store => store.storeNumber === storeNumber);

/**
 * An unknown item, an unknown condiment or one without a price adds 0 instead of failing the whole
 * price.
 */
const extrasOf = (itemId: string, ingredients: readonly Ingredient[]) => {
  const item = findItem(itemId);
  return ingredients.reduce(
    (sum, { condimentId }) => sum + ((item && findCondiment(item, condimentId)?.price) ?? 0),
    0,
  );
};

const componentExtras = ({ itemId, ingredients }: Component) => extrasOf(itemId, ingredients);

function plainPrice(entryId: string, storeNumber: string) {
  const entry = findEntry(entryId);
  return entry ? priceAt(entry, storeNumber) : 0;
}

/** One of it, with all that costs extra. */
export function unitPrice({ entryId, ingredients, components }: Line, storeNumber: string) {
  // The extras of the line's own ingredients start the sum, and those of its components go on top.
  // The components' plain prices stay out, as the entry's own price covers them.
  const extras = components.reduce((sum, one) => sum + componentExtras(one), extrasOf(entryId, ingredients));
  return roundToCents(plainPrice(entryId, storeNumber) + extras);
}

/** What a combo's parts would cost more, each ordered by itself. */
export function comboSaving({ entryId, components, quantity }: Line, storeNumber: string) {
  // Extras are left out on both sides. Parts of 5.00, 2.00 and 2.00 against a combo at 7.50 save
  // 1.50, so a quantity of 2 gives 3.00. Without components the difference falls below zero and is
  // held at 0.
  const parts = components.reduce((sum, { itemId }) => sum + plainPrice(itemId, storeNumber), 0);
  return roundToCents(Math.max(0, parts - plainPrice(entryId, storeNumber)) * quantity);
}

type Promotion = { code: string; title: string; off: (subTotal: number) => number };

/**
 * The order counts: priceOrder takes the first one whose code the order has, so LUNCH10 wins over
 * TREAT2 and the two never add up.
 */
export const promotions: readonly Promotion[] = [
  { code: 'LUNCH10', title: '10% off your order', off: subTotal => subTotal * 0.1 },
  { code: 'TREAT2', title: '$2 off', off: subTotal => Math.min(subTotal, 2) },
];

function chargesOf(order: Order, { orderBook }: World) {
  const charges = [
    {
      orderChargeType: 'BAG_FEE',
      orderChargeTitle: 'Bag Fee',
      orderChargeValue: BAG_FEES[order.storeNumber] ?? 0,
      orderChargeDescription: 'The city asks for it, and spends it on the river.',
    },
    {
      orderChargeType: 'CITY_FEE',
      orderChargeTitle: 'City Fee',
      orderChargeValue: orderBook.trouble === 'cityFee' ? CITY_FEE : 0,
      orderChargeDescription: 'New today.',
    },
    {
      orderChargeType: 'SERVICE_FEE',
      orderChargeTitle: 'Service Fee',
      orderChargeValue: isDelivery(order) ? SERVICE_FEE : 0,
      orderChargeDescription: 'Keeps the app and its kitchens running.',
    },
  ];
  // Rows at zero go, so that only the fees that apply are listed.
  return charges.filter(({ orderChargeValue }) => orderChargeValue > 0);
}

/** A placed order has its own rewards. Those for the bag belong to the customer. */
const rewardsOf = (order: Order, { rewards }: World) =>
  order.placing ? (order.rewards ?? []) : (rewards.get(order.customerId)?.inBag ?? []);

/** What each reward takes off; nothing when there is nothing in the order that it is for. */
function applyRewards(order: Order, world: World) {
  // One place for each single piece: a line with a quantity of 3 stands here three times, so that
  // it can serve three rewards.
  const open = order.lines.flatMap(line => Array.from({ length: line.quantity }, () => line));
  return rewardsOf(order, world).map(reward => {
    const { buys, off = Number.POSITIVE_INFINITY } = reward.offer;
    // The offer names the ends of entry ids. The first match in the order of the lines is taken,
    // not the dearest.
    const place = open.findIndex(({ entryId }) => buys.some(end => entryId.endsWith(end)));
    // Taking the piece out keeps the next reward from using it again. The check for -1 is needed,
    // because splice would count it from the end and remove the last piece.
    const [line] = place < 0 ? [] : open.splice(place, 1);
    return { reward, off: line && Math.min(off, unitPrice(line, order.storeNumber)) };
  });
}

/** All that an order costs. Every screen and every charge comes from here. */
export function priceOrder(order: Order, world: World) {
  const { lines, storeNumber, promoCodes } = order;
  const subTotal = roundToCents(lines.reduce((sum, line) => sum + unitPrice(line, storeNumber) * line.quantity, 0));
  const promotion = promotions.find(({ code }) => promoCodes.includes(code));
  const rewards = applyRewards(order, world);
  const rewarded = rewards.reduce((sum, { off = 0 }) => sum + off, 0);
  // The promotion sees what the rewards leave. With a subtotal of 25.00 and 3.00 in rewards,
  // LUNCH10 takes 2.20 and the discount is 5.20; at 0.065 the tax on 19.80 is 1.29.
  const discount = roundToCents(rewarded + (promotion?.off(subTotal - rewarded) ?? 0));
  const rate = TAX_RATES[findOrderStore(order)?.address.street.town.state ?? ''] ?? OTHER_TAX_RATE;
  const isTaxKnown = world.orderBook.trouble !== 'taxUnknown';
  // Undefined means not known, which differs from a tax of 0. The total then goes without it.
  const tax = isTaxKnown ? roundToCents((subTotal - discount) * rate) : undefined;

  // Measured before the discount, so a promotion can't bring the fee back.
  const isOwnFeeWaived = subTotal >= FREE_DELIVERY_FROM;
  const deliveryFee = isDelivery(order) ? DELIVERY_FEE : 0;
  const ownFee = isDelivery(order) && !isOwnFeeWaived ? OWN_DELIVERY_FEE : 0;
  const charges = lines.length > 0 ? chargesOf(order, world) : [];
  const fees = charges.reduce((sum, { orderChargeValue }) => sum + orderChargeValue, deliveryFee + ownFee);
  // An empty order costs 0, even where the delivery fees above have been added up.
  const total = lines.length > 0 ? roundToCents(subTotal - discount + (tax ?? 0) + fees) : 0;
  return {
    subTotal,
    discount,
    promotion,
    rewards,
    tax,
    deliveryFee,
    ownFee: OWN_DELIVERY_FEE,
    isOwnFeeWaived,
    charges,
    total,
    roundUp: toNextDollar(total),
  };
}

export type OrderPrice = ReturnType<typeof priceOrder>;
