import type { FastifyRequest } from 'fastify';
import type {
  OrderReply,
  SentOrderItem,
  SentOrderItemCondiment,
  SentOrderStore,
} from '../../../src/state/actions/orderRecord';
import { pictureOf } from '../../addresses';
import type { World } from '../../world';
import {
  coreOf,
  countCalories,
  countServing,
  findCondiment,
  findEntry,
  findItem,
  fullName,
  type Item,
  isAvailable,
} from '../../world/kitchen';
import type { Component, Ingredient, Line, Order } from '../../world/orders';
import { findPurse, paymentKinds } from '../../world/purses';
import { describeDeliveryHours } from '../delivery';
import { describePickups, describeStore } from '../storeRecords';
import { describeHelp, supportMethodOf } from './helpRecords';
import {
  comboSaving,
  DELIVERY,
  FREE_DELIVERY_FROM,
  findOrderStore,
  type OrderPrice,
  priceOrder,
  unitPrice,
} from './prices';
import { describeStanding } from './standing';

type Caller = Pick<FastifyRequest, 'world' | 'protocol' | 'host'>;

const MAKING_CODES = { steps: 1, fixed: 2, recipe: 3 };
const SODIUM_THRESHOLD = 2300;

export function describeOrderStore(order: Pick<Order, 'storeNumber'>, world: World): SentOrderStore | undefined {
  const store = findOrderStore(order);
  if (!store) return undefined;
  const { storeName, addresses, storeOpen, storeClose, curbsideOpen, curbsideClose, ...known } = describeStore(store);
  const [{ address, crossRoadsText, city, state, zip }, point] = addresses;
  const [longitude, latitude] = point.loc;
  const isClosed = world.orderBook.trouble === 'closed' || !known.isStoreOpen;
  return {
    storeId: Number(store.storeNumber),
    storeNumber: store.storeNumber,
    name: storeName,
    addressLine1: address,
    crossRoadsText,
    city,
    state,
    zipCode: zip,
    latitude,
    longitude,
    isAvailable: true,
    isStoreOpen: !isClosed,
    storeClosedMessage: isClosed ? 'This store is closed right now.' : undefined,
    isTimeOfDayOrderingAvailable: store.takesOrders,
    isInStoreTimeOfDayOrderingAvailable: store.takesOrders,
    isInStorePaymentAvailable: true,
    inAppPaymentAvailable: store.takesOrders,
    inAppPaymentByApplePayAvailable: store.takesOrders,
    inAppPaymentByGooglePayAvailable: store.takesOrders,
    inAppPaymentByGiftCardAvailable: store.takesOrders,
    deliveryOptions: describePickups(store),
    ...describeDeliveryHours(store, world),
    sodiumThreshold: SODIUM_THRESHOLD,
    curbsideOpen,
    curbsideClose,
    timeZone: known.timeZone,
    storeOpen,
    storeClose,
  };
}

function describeIngredient(item: Item, { id, condimentId, trouble }: Ingredient): SentOrderItemCondiment[] {
  const known = findCondiment(item, condimentId);
  if (!known) return [];
  const { price, calories, set } = known;
  return [
    {
      orderMenuItemDetailId: id,
      condimentUUID: condimentId,
      displayName: fullName(known),
      price,
      calories,
      orderMenuItemDetailStatus: 2,
      isAvailable: !trouble,
      isExtra: set.isExtras,
      isRequired: set.min > 0 && !set.isExtras,
      requiresUserAction: trouble === 'needsChoice',
    },
  ];
}

function describeContent(item: Item, ingredients: readonly Ingredient[]) {
  const core = coreOf(item);
  const heart = { condimentUUID: core.id, displayName: core.name, calories: core.calories, isRequired: true };
  const chosen = ingredients.flatMap(ingredient => describeIngredient(item, ingredient));
  return {
    menuItemDetails: item.making === 'fixed' ? chosen : [heart, ...chosen],
    totalCalories: countCalories(
      item,
      ingredients.map(({ condimentId }) => condimentId),
    ),
    totalSodium: item.sodium,
    requiresUserAction: ingredients.some(({ trouble }) => trouble === 'needsChoice'),
    hasCondimentSets: item.sets.length > 0,
    hasExtras: item.sets.some(({ isExtras }) => isExtras),
    servingUnitName: item.serving?.size,
    servingUnitQuantity: item.serving?.count,
    isPackagedItem: item.isPackaged,
    customizableIndicator: MAKING_CODES[item.making],
    ageRestrictedCategory: item.ageRestriction,
  } satisfies SentOrderItem;
}

function describeComponent(request: Caller, { id, slotId, itemId, ingredients }: Component, comboId: number) {
  const item = findItem(itemId);
  if (!item) return [];
  return [
    {
      orderMenuItemId: id,
      comboId,
      comboGroupInComboId: id,
      comboGroupUUID: slotId,
      menuItemUUID: itemId,
      productGroupUUID: item.group?.id,
      displayName: item.name,
      menuItemQuantity: 1,
      imageName: pictureOf(request, item.picture),
      isAvailable: true,
      ...describeContent(item, ingredients),
      totalCalories: countServing(
        item,
        ingredients.map(({ condimentId }) => condimentId),
      ),
    } satisfies SentOrderItem,
  ];
}

/** A line of an order; a combo goes by a number of its own. */
export function describeLine(request: Caller, line: Line, order: Order): SentOrderItem[] {
  const entry = findEntry(line.entryId);
  if (!entry || entry.kind === 'group') return [];
  const { storeNumber, deliveryMethod, state } = order;
  const price = unitPrice(line, storeNumber);
  const place = { storeNumber, isDelivery: deliveryMethod === DELIVERY };
  const common = {
    menuItemUUID: entry.id,
    displayName: entry.name,
    menuItemQuantity: line.quantity,
    menuItemPrice: price,
    subTotal: Math.round(price * line.quantity * 100) / 100,
    orderMenuItemStatus: 2,
    isAvailable: state !== 'INCART' || (!line.isGone && isAvailable(request.world, entry, place)),
    imageName: pictureOf(request, entry.picture),
  } satisfies SentOrderItem;
  if (entry.kind === 'item') {
    const productGroupUUID = entry.group?.id;
    return [{ ...common, orderMenuItemId: line.id, productGroupUUID, ...describeContent(entry, line.ingredients) }];
  }
  const comboMenuItems = line.components.flatMap(component => describeComponent(request, component, line.id));
  const totalCalories = comboMenuItems.reduce((sum, one) => sum + one.totalCalories, 0);
  const saving = comboSaving(line, storeNumber);
  return [
    {
      ...common,
      comboId: line.id,
      isCombo: true,
      customizableIndicator: 1,
      totalCalories,
      comboMenuItems,
      totalMenuItemDiscount: saving,
      menuItemDiscounts: saving ? [{ description: 'Combo price' }] : [],
    },
  ];
}

function describeDefaultPayment({ customerId }: Order, world: World) {
  const { defaultPayment } = findPurse(world, customerId);
  if (!defaultPayment) return undefined;
  const { kind, cardId } = defaultPayment;
  return {
    defaultFlag: true,
    paymentMethodId: paymentKinds[kind],
    giftCardId: kind === 'giftCard' ? cardId : undefined,
    userPaymentSourceId: kind === 'creditCard' ? String(cardId) : '-1',
  };
}

const describeFees = ({ deliveryMethod }: Order, price: OrderPrice) =>
  deliveryMethod === DELIVERY
    ? ({
        deliveryFee: price.deliveryFee,
        deliveryFeeTitle: 'Delivery Partner Fee',
        deliveryFeeDescription: 'Goes to whoever brings it.',
        ruvoDeliveryFee: price.ownFee,
        ruvoDeliveryFeeWaived: price.isOwnFeeWaived,
        ruvoDeliveryFeeTitle: 'Ruvo Delivery',
        ruvoDeliveryFeeDescription: `Free from $${FREE_DELIVERY_FROM} on.`,
        ruvoDeliveryFeeThresholdMessage: price.isOwnFeeWaived
          ? 'You’ve got free Ruvo delivery'
          : `Free Ruvo delivery from $${FREE_DELIVERY_FROM} on`,
        suggestedTipsPercentage: [15, 18, 20],
        subTotalForTips: price.subTotal,
      } satisfies OrderReply)
    : {};

function describeCard({ customerId, placing }: Order, world: World): OrderReply {
  const card = findPurse(world, customerId).inAppCards.find(({ id }) => id === placing?.cardId);
  if (!card) return { tenderId: placing?.cardId };
  const { brand, lastFour, expiryMonth, expiryYear } = card;
  const ccExpiry = `${expiryYear % 100}/${String(expiryMonth).padStart(2, '0')}`;
  return { paymentDetails: { ccType: brand, ccLastFourDigits: lastFour, ccExpiry } };
}

function describePlacing(order: Order, world: World): OrderReply {
  const { placing, collectedAt } = order;
  if (!placing) return {};
  return {
    ...describeCard(order, world),
    dateCreated: placing.placedAt,
    submittedTime: placing.placedAt,
    completionTime: collectedAt,
    tripOptions: placing.tripOptions,
    tip: placing.tip,
    // Nothing can be added any more.
    ruvoDeliveryFeeThresholdMessage: undefined,
    orderHelp: describeHelp(order),
    deliverySupportMethod: supportMethodOf(order),
  };
}

/** The order as every screen of the app hears of it. */
export function describeOrder(request: Caller, order: Order): OrderReply {
  const { world } = request;
  const price = priceOrder(order, world);
  const { placing } = order;
  const roundUp = { orderChargeType: 'ROUNDUP', orderChargeValue: placing ? placing.donation : price.roundUp };
  return {
    orderId: order.orderId,
    transactionId: order.orderId,
    transactionIdToDisplay: order.number,
    customerId: order.customerId,
    altCustomerId: '0',
    storeNumber: order.storeNumber,
    sourceType: 1,
    ...describeStanding(request, order),
    isTimeOfDayOrderingEnable: true,
    allowInAppTransaction: true,
    subTotal: price.subTotal,
    tax: price.tax,
    totalDiscount: price.discount,
    totalOrderLevelDiscount: price.discount,
    orderDiscounts: price.promotion ? [{ promoCode: price.promotion.code, description: price.promotion.title }] : [],
    orderCharge: roundUp.orderChargeValue > 0 ? [...price.charges, roundUp] : price.charges,
    totalPrice: placing?.paid ?? price.total,
    store: describeOrderStore(order, world),
    defaultPaymentMethod: describeDefaultPayment(order, world),
    menuItems: order.lines.flatMap(line => describeLine(request, line, order)),
    ...describeFees(order, price),
    ...describePlacing(order, world),
  };
}
