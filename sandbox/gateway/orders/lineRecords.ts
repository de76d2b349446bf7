/*
 * Translates the lines of an order from ids into the records that the app reads, with names,
 * prices, calories, pictures and availability looked up in the kitchen. A line is either an item
 * with its ingredients or a combo, whose components are described like items and then added up.
 * Each describer returns a list, so that an id the kitchen doesn't know yields an empty one and
 * vanishes in flatMap. Nothing is stored: the records are built anew from the line and the order's
 * state.
 */
import type { FastifyRequest } from 'fastify';
import type { SentOrderItem, SentOrderItemCondiment } from '../../../src/state/actions/bag/orderRecord';
import { pictureOf } from '../../addresses';
import { roundToCents } from '../../money';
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
import type { Component, Ingredient, Line, Order } from '../../world/orderRecord';
import { MAKING } from '../itemsRecords';
import { describeMainBadge } from '../menuRecords';
import { placeOf } from './book';
import { comboSaving, unitPrice } from './prices';

/** Whose world it is, and where its pictures are fetched from. */
export type Caller = Pick<FastifyRequest, 'world' | 'protocol' | 'host'>;

function describeIngredient(item: Item, { id, condimentId, trouble }: Ingredient): SentOrderItemCondiment[] {
  const known = findCondiment(item, condimentId);
  // An ingredient that its item no longer offers is left out and doesn't break the whole reply.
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
  // Named only where the item's name doesn't say it already.
  const displayName = core.name === item.name ? '' : core.name;
  // What the item is made around, listed first like an ingredient. It has no detail id, because it
  // isn't one of the line's stored ingredients. Fixed items go without it.
  const heart = { condimentUUID: core.id, displayName, calories: core.calories, isRequired: true };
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
    customizableIndicator: MAKING[item.making],
    ageRestrictedCategory: item.ageRestriction,
  } satisfies SentOrderItem;
}

function describeComponent(
  request: Caller,
  { id, slotId, itemId, ingredients }: Component,
  comboId: number,
  order: Order,
) {
  const item = findItem(itemId);
  if (!item) return [];
  const content = describeContent(item, ingredients);
  // The kitchen is asked just while the order is in the bag. Once placed, an order shows its parts
  // as available even if they have sold out since.
  const isLeft = order.state !== 'INCART' || isAvailable(request.world, item, placeOf(order));
  // The order of the fields matters: what follows the spread of content replaces its isAvailable,
  // requiresUserAction and totalCalories with the values for a part of a combo.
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
      badge: describeMainBadge(request, item.badges),
      ...content,
      isAvailable: isLeft,
      // There is something else for its place.
      requiresUserAction: !isLeft || content.requiresUserAction,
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
  const { storeNumber, state } = order;
  const price = unitPrice(line, storeNumber);
  // Shared by items and combos. The subtotal is rounded because multiplying can leave a tail: 1.1
  // times 3 gives 3.3000000000000003. In the bag a line is unavailable when it is marked as gone
  // or when the kitchen can't make it.
  const common = {
    menuItemUUID: entry.id,
    displayName: entry.name,
    menuItemQuantity: line.quantity,
    menuItemPrice: price,
    subTotal: roundToCents(price * line.quantity),
    orderMenuItemStatus: 2,
    isAvailable: state !== 'INCART' || (!line.isGone && isAvailable(request.world, entry, placeOf(order))),
    imageName: pictureOf(request, entry.picture),
    badge: describeMainBadge(request, entry.badges),
  } satisfies SentOrderItem;
  if (entry.kind === 'item') {
    const productGroupUUID = entry.group?.id;
    // An item gives its line id as orderMenuItemId, while a combo gives it as comboId. Changes
    // sent back are matched by whichever of the two is there.
    return [{ ...common, orderMenuItemId: line.id, productGroupUUID, ...describeContent(entry, line.ingredients) }];
  }
  // A part that has sold out is flagged on the part. The combo's own isAvailable comes from the
  // combo's entry, so it can still be true.
  const comboMenuItems = line.components.flatMap(component => describeComponent(request, component, line.id, order));
  const totalCalories = comboMenuItems.reduce((sum, one) => sum + one.totalCalories, 0);
  // Covers the whole quantity, like the subtotal beside it. At 0 the total is still sent, but no
  // discount is listed.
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
