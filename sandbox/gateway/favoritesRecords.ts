/*
 * Turns a saved line back into the record that goes to the app, with names, prices, calories and
 * availability looked up in the kitchen at the time of the request. describeSavedLine finds the
 * entry and takes either the path of a single item or that of a combo; both share the helpers for
 * ingredients and extras. What can no longer be found is dropped from the answer and doesn't make
 * the whole request fail.
 */
import type { FastifyRequest } from 'fastify';
import type { SentSavedItem } from '../../src/state/actions/home/customerHomeItems';
import { pictureOf } from '../addresses';
import { roundToCents } from '../money';
import {
  type Combo,
  coreOf,
  countCalories,
  countServing,
  findCondiment,
  findEntry,
  findItem,
  fullName,
  type Item,
  isAvailable,
  type Place,
  priceAt,
} from '../world/kitchen';
import type { Component, Ingredient } from '../world/orderRecord';
import type { SavedLine } from '../world/savedItems';

const idsOf = (ingredients: readonly Ingredient[]) => ingredients.map(({ condimentId }) => condimentId);

/** Whether it can still be made as it was, with a choice wherever one must be made. */
const isComplete = (item: Item, ingredients: readonly Ingredient[]) =>
  item.sets.every(set => {
    // Choices are counted by the set findCondiment places them in today. With a min of 1 and only
    // an id the kitchen no longer knows, nothing is counted and the item is incomplete; a set with
    // a min of 0 passes without a choice.
    const chosen = idsOf(ingredients).filter(id => findCondiment(item, id)?.set.id === set.id);
    return chosen.length >= set.min;
  });

/** The heart of an item is named only where its name doesn't say it already. */
const describeCore = (item: Item) => {
  const { id, name } = coreOf(item);
  // An empty list or a list of one, so that describeIngredients can spread it either way.
  return name === item.name ? [] : [{ condimentUUID: id, displayName: name, isAvailable: true, isRequired: true }];
};

/** Whatever the kitchen no longer knows is left out. */
const describeIngredients = ({ world }: FastifyRequest, item: Item, ingredients: readonly Ingredient[]) => [
  ...describeCore(item),
  ...idsOf(ingredients).flatMap(id => {
    const condiment = findCondiment(item, id);
    if (!condiment) return [];
    const displayName = fullName(condiment);
    // A condiment that is sold out stays in the list and is marked; only an unknown one is
    // dropped.
    return { condimentUUID: id, displayName, isAvailable: !world.kitchen.soldOut.includes(id), isRequired: false };
  }),
];

/**
 * An unknown id adds 0, and an id saved twice is charged twice. The sum isn't rounded here:
 * callers round once, after adding the base price.
 */
const sumExtras = (item: Item, ingredients: readonly Ingredient[]) =>
  idsOf(ingredients).reduce((sum, id) => sum + (findCondiment(item, id)?.price ?? 0), 0);

const describeItemLine = (request: FastifyRequest, item: Item, { ingredients }: SavedLine, place: Place) => ({
  menuItemUUID: item.id,
  productGroupUUID: item.group?.id,
  isDiscontinued: item.isDiscontinued,
  isReadyForBag: isComplete(item, ingredients),
  condiments: describeIngredients(request, item, ingredients),
  price: roundToCents(priceAt(item, place.storeNumber) + sumExtras(item, ingredients)),
  totalCalories: countCalories(item, idsOf(ingredients)),
});

function describeComponent(request: FastifyRequest, { itemId, slotId, ingredients }: Component, place: Place) {
  const item = findItem(itemId);
  if (!item) return [];
  return {
    displayName: item.name,
    menuItemUUID: item.id,
    productGroupUUID: item.group?.id,
    isProductGroup: false,
    isCombo: false,
    imageUrl: pictureOf(request, item.picture),
    condiments: describeIngredients(request, item, ingredients),
    isAvailable: isAvailable(request.world, item, place),
    comboGroupUUID: slotId,
  };
}

function describeComboLine(request: FastifyRequest, combo: Combo, { id, components }: SavedLine, place: Place) {
  const fills = ({ id: slotId }: { id: string }) =>
    components.some(component => {
      const item = findItem(component.itemId);
      return component.slotId === slotId && item && isComplete(item, component.ingredients);
    });
  // Components whose item is gone are skipped, so that price and calories cover the same ones that
  // describeComponent lists.
  const items = components.flatMap(({ itemId, ingredients }) => {
    const item = findItem(itemId);
    return item ? { item, ingredients } : [];
  });
  // The components' own prices don't count: a combo of 9.00 with extras of 0.50 and 0.75 costs
  // 10.25. A combo is ready only if each slot has a component that still exists and is complete.
  return {
    isCombo: true,
    comboUUID: combo.id,
    comboId: id,
    isDiscontinued: false,
    isReadyForBag: combo.slots.every(fills),
    comboMenuItems: components.flatMap(component => describeComponent(request, component, place)),
    price: roundToCents(
      items.reduce(
        (sum, { item, ingredients }) => sum + sumExtras(item, ingredients),
        priceAt(combo, place.storeNumber),
      ),
    ),
    totalCalories: items.reduce((sum, { item, ingredients }) => sum + countServing(item, idsOf(ingredients)), 0),
  };
}

/** What a customer had before, as the store has it today. */
export function describeSavedLine(request: FastifyRequest, line: SavedLine, place: Place): SentSavedItem[] {
  const entry = findEntry(line.entryId);
  if (!entry || entry.kind === 'group') return [];
  // The spread must stay last: a combo's isCombo replaces the false above it, while an item brings
  // no such key.
  return [
    {
      displayName: entry.name,
      orderMenuItemId: line.id,
      imageUrl: pictureOf(request, entry.picture),
      isAvailable: isAvailable(request.world, entry, place),
      isCombo: false,
      ...(entry.kind === 'combo'
        ? describeComboLine(request, entry, line, place)
        : describeItemLine(request, entry, line, place)),
    },
  ];
}
