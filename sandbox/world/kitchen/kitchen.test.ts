/*
 * Checks the finished menu for mistakes that the types let through. Tiles are flattened into items
 * and combos, and each check then collects the offending ids. Comparing these with an empty list
 * makes a failure name the culprits.
 */
import { expect, it } from 'vitest';
import { type Category, choosable, type Item, included, isCategory, menu, menuEntries } from '.';

const items = menuEntries.flatMap((entry): readonly Item[] => {
  if (entry.kind === 'group') return entry.items;
  return entry.kind === 'item' ? [entry] : [];
});
const combos = menuEntries.flatMap(entry => (entry.kind === 'combo' ? [entry] : []));
const categoriesIn = ({ content }: Category): Category[] =>
  content.filter(isCategory).flatMap(one => [one, ...categoriesIn(one)]);

/**
 * Gives each repeat after the first: a, b, a yields a.
 */
const findTwice = (texts: readonly string[]) => texts.filter((text, index) => texts.indexOf(text) !== index);
const idsOf = (things: readonly { id: string }[]) => things.map(({ id }) => id);

it('has one id for each thing', () => {
  const grouped = menuEntries.flatMap(entry => (entry.kind === 'group' ? entry.items : []));
  const categories = menu.flatMap(category => [category, ...categoriesIn(category)]);
  const slots = combos.flatMap(combo => combo.slots);
  expect(findTwice([menuEntries, grouped, categories, slots].flatMap(idsOf))).toEqual([]);
  // Condiment ids need to differ only within one item, since many items share the same sets.
  expect(items.flatMap(item => findTwice(idsOf(choosable(item))))).toEqual([]);
});

it('can make every recipe as it is, and takes nothing extra for it', () => {
  // Sets marked as extras are exempt, so one with a minimum of 1 may start empty.
  const isUnfinished = (item: Item) =>
    item.sets.some(set => !set.isExtras && included(item).filter(one => one.set.id === set.id).length < set.min);
  expect(idsOf(items.filter(item => item.making === 'recipe' && isUnfinished(item)))).toEqual([]);
  expect(idsOf(items.filter(item => included(item).some(({ price }) => price > 0)))).toEqual([]);
});

it('hides extras only for something that stands on the same item', () => {
  const canHide = (extraId: string, id: string) =>
    items.some(item => [extraId, id].every(one => idsOf(choosable(item)).includes(one)));
  const hidden = items.flatMap(choosable).filter(({ notWith }) => notWith.length > 0);
  // Without this, a menu with no `notWith` at all would pass unnoticed.
  expect(hidden.length).toBeGreaterThan(0);
  expect(idsOf(hidden.filter(({ id, notWith }) => !notWith.every(one => canHide(id, one))))).toEqual([]);
});

it('sells no combo for more than its parts', () => {
  // An equal price fails too. Morning Duo costs 5.99 and its cheapest sandwich 4.49, so its
  // cheapest coffee must cost more than 1.50.
  const bad = combos.filter(({ price, slots }) => {
    const parts = slots.map(({ entries }) => Math.min(...entries.map(entry => entry.price)));
    return price >= parts.reduce((sum, part) => sum + part, 0);
  });
  expect(idsOf(bad)).toEqual([]);
});
