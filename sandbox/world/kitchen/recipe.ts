import type { Condiment, CondimentSet, Item, MenuEntry } from './types';

/** A condiment as the customer can choose it: with choices, one of these stands for it. */
type Choosable = Condiment & { set: CondimentSet; parent?: Condiment };

const choosableIn = (set: CondimentSet): Choosable[] =>
  set.condiments.flatMap((condiment): Choosable[] =>
    condiment.choices.length > 0
      ? condiment.choices.map(choice => ({ ...choice, set, parent: condiment }))
      : [{ ...condiment, set }],
  );

/** "Mayonnaise Light" */
export const fullName = ({ parent, name }: Choosable) => (parent ? `${parent.name} ${name}` : name);

export const choosable = ({ sets }: Item): Choosable[] => sets.flatMap(choosableIn);

export const findCondiment = (item: Item, id: string): Choosable | undefined =>
  choosable(item).find(condiment => condiment.id === id);

/** Wears a star on the menu. What a combo holds says so itself. */
export const isStarred = (entry: MenuEntry): boolean =>
  entry.kind === 'item' ? entry.hasAllergens : entry.kind === 'group' && entry.items.some(isStarred);

/** What is on it when nobody says otherwise. */
export const included = (item: Item): Choosable[] => choosable(item).filter(({ isIncluded }) => isIncluded);

/** What the item is at heart, which nobody can leave out. */
export const coreOf = ({ id, base, calories, hasAllergens }: Item): Condiment => ({
  id: `${id}-itself`,
  name: base,
  price: 0,
  calories,
  isIncluded: true,
  isLocked: true,
  hasAllergens,
  choices: [],
  maxChoices: 0,
  notWith: [],
});

/** With these condiments, by id; others count for nothing. */
export const countCalories = (item: Item, condimentIds: readonly string[]) =>
  choosable(item)
    .filter(({ id }) => condimentIds.includes(id))
    .reduce((sum, { calories }) => sum + calories, item.calories);

/** What a combo counts: of a packaged item that holds several servings, one. */
export const countServing = (item: Item, condimentIds: readonly string[]) =>
  Math.round(countCalories(item, condimentIds) / (item.serving?.count ?? 1));
