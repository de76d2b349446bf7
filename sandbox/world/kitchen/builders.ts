/*
 * Turns the short rows of the menu's tables into full items, groups, combos and categories. item
 * just holds a row; items and productGroup send such rows through toItem, which adds the defaults,
 * the shared traits, an id and a picture. combo and category wrap what is already made, so a menu
 * is built from the inside out. Ids come from names by default, so a new name also means a new id.
 */
import type { Drawing, Ground } from '../../pictures/table';
import { ALLERGENS, condimentSet, including } from './condiments';
import { pictureOf, toId } from './drawing';
import { isStarred } from './recipe';
import {
  type Badge,
  type Category,
  type Combo,
  type ComboSlot,
  type CondimentSet,
  type Item,
  isCategory,
  type MenuEntry,
  type ProductGroup,
} from './types';

type Special = Partial<Item> & {
  /** Names of condiments that are on it unless the customer says otherwise. */
  comesWith?: readonly string[];
  /** Milligrams of sodium a calorie. */
  saltiness?: number;
};

/** An item as the menu's tables list it. Calories are those of its heart alone. */
export const item = (
  name: string,
  price: number,
  calories: number,
  drawing: Drawing,
  note?: string,
  special: Special = {},
) => ({ name, price, calories, drawing, note, special });

type Listed = ReturnType<typeof item>;

/**
 * Items that bring no badges share this one empty array, so replace it and never push to it.
 */
const plain = {
  kind: 'item',
  badges: [],
  making: 'steps',
  sets: [],
  isPackaged: false,
  hasAllergens: false,
  isPickupOnly: false,
  isSoldOut: false,
  isDiscontinued: false,
} as const satisfies Partial<Item>;

function toItem(ground: Ground, common: Special, { drawing, special: own, ...listed }: Listed): Item {
  // An item's own traits win over the common ones key by key: its own comesWith replaces the
  // shared list and isn't added to it. comesWith and saltiness are taken out here because an Item
  // has no such fields.
  const { comesWith = [], saltiness = 2, sets = [], ...special } = { ...common, ...own };
  // The order decides who wins. A special may replace the base, id or sodium above it, but name,
  // price, calories and note come from the row, even a note that is undefined. Without a special,
  // 200 calories at a saltiness of 2 give 400 mg of sodium.
  return {
    ...plain,
    base: listed.name,
    id: toId(listed.name),
    sodium: Math.round(listed.calories * saltiness),
    ...special,
    ...listed,
    picture: pictureOf(ground, drawing),
    sets: including(sets, comesWith),
  };
}

/** Items of one kind: what they share is said once. */
export const items = (ground: Ground, common: Special, listed: readonly Listed[]): Item[] =>
  listed.map(one => toItem(ground, common, one));

/** What packaged goods share. */
export const packaged: Special = { isPackaged: true, making: 'fixed', saltiness: 1 };

type Size = readonly [name: string, price: number, calories: number, note?: string];
type Kind = readonly [name: string, calories: number, drawing: Drawing];

type Grouping = {
  sizes: readonly Size[];
  /** What the kinds are kinds of, such as "Roast". */
  kindName: string;
  kinds: readonly Kind[];
  /** What an item is called after its size and kind, when that isn't the name of the group. */
  noun?: string;
  /** Names of items that nobody makes. */
  without?: readonly string[];
  common?: Special;
};

type Head = { name: string; drawing: Drawing; note?: string } & Partial<
  Pick<ProductGroup, 'badges' | 'adId' | 'making' | 'comesWith'>
>;

/**
 * Narrows a set to the one option an item was made with. The condiment is copied before it is
 * marked as included, so the group's own set stays whole and unmarked.
 */
const onlyOption = (set: CondimentSet, name: string): CondimentSet => ({
  ...set,
  condiments: set.condiments.filter(one => one.name === name).map(one => ({ ...one, isIncluded: true })),
});

/** An item for each size of each kind. */
export function productGroup(ground: Ground, { drawing, ...head }: Head, grouping: Grouping): ProductGroup {
  const { sizes, kindName, kinds, noun = head.name, without = [], common = {} } = grouping;
  const id = toId(head.name);
  // Sizes have 0 here because their calories go into the item itself, while those of a kind stay
  // with its option in the set below.
  const size = condimentSet(
    { id: `${id}-size`, name: 'Size', min: 1, max: 1, ground },
    sizes.map(([name, , , note]) => [name, 0, drawing, { note }]),
  );
  const kind = condimentSet(
    { id: `${id}-${toId(kindName)}`, name: kindName, min: 1, max: 1, ground },
    kinds.map(([name, calories, picture]) => [name, calories, picture]),
  );
  // Two sizes and three kinds make six items, all kinds of the first size coming first.
  const made = sizes.flatMap(([sizeName, price, calories]) =>
    kinds.map(([kindTitle, , picture]) => {
      // An empty noun leaves no space at the end. The names in "without" are compared with this
      // joined name, so they must match it to the letter.
      const name = [sizeName, kindTitle, noun].filter(Boolean).join(' ');
      const one = toItem(ground, common, item(name, price, calories, picture, head.note));
      const options = { [size.id]: toId(sizeName), [kind.id]: toId(kindTitle) };
      return {
        ...one,
        group: { id, options },
        sets: [onlyOption(size, sizeName), onlyOption(kind, kindTitle), ...one.sets],
      };
    }),
  );
  // The price is that of the cheapest size: 1.49 for sizes at 1.49 and 1.79. At least one size is
  // needed, or it would be Infinity.
  return {
    badges: [],
    making: 'steps',
    comesWith: [],
    ...head,
    kind: 'group',
    id,
    price: Math.min(...sizes.map(([, price]) => price)),
    picture: pictureOf(ground, drawing),
    definingSets: [size, kind],
    items: made.filter(({ name }) => !without.includes(name)),
  };
}

type SlotRow = readonly [name: string, drawing: Drawing, entries: ComboSlot['entries']];

/**
 * A slot's id begins with that of its combo, so that slots of the same name in two combos stay
 * apart. Within one combo the slot names have to differ.
 */
export const combo = (
  name: string,
  price: number,
  drawing: Drawing,
  note: string,
  { slots, badges = [] }: { slots: readonly SlotRow[]; badges?: readonly Badge[] },
): Combo => ({
  kind: 'combo',
  id: toId(name),
  name,
  note,
  price,
  picture: pictureOf('rose', drawing),
  badges,
  slots: slots.map(([slotName, slotDrawing, entries]) => ({
    id: `${toId(name)}-${toId(slotName)}`,
    name: slotName,
    picture: pictureOf('rose', slotDrawing),
    entries,
  })),
});

type CategoryHead = Pick<Category, 'name' | 'note' | 'heading' | 'allergens'> & {
  drawing: Drawing;
  badges?: readonly Badge[];
};

/**
 * An inner category answers by the allergens it was given when it was made, so a star deep down
 * reaches each category above it without another walk through the content.
 */
const hasStars = (one: Category | MenuEntry) => (isCategory(one) ? Boolean(one.allergens) : isStarred(one));

/** Filled with categories, with entries, or with both. */
export const category = (
  ground: Ground,
  { drawing, ...head }: CategoryHead,
  content: readonly (Category | MenuEntry)[],
): Category => ({
  badges: [],
  allergens: content.some(hasStars) ? ALLERGENS : undefined,
  ...head,
  id: `category-${toId(head.name)}`,
  picture: pictureOf(ground, drawing),
  content,
});
