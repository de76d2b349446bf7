import type { PictureName } from '../../pictures/table';

/** Something that goes on, in or with an item. Prices are in dollars everywhere. */
export type Condiment = {
  id: string;
  name: string;
  note?: string;
  price: number;
  calories: number;
  picture?: string;
  /** Comes with the item unless the customer says otherwise. */
  isIncluded: boolean;
  /** Belongs to the item: the customer chooses only how much or what kind of it. */
  isLocked: boolean;
  hasAllergens: boolean;
  /** With any, one of them is meant and never the condiment by itself. */
  choices: readonly Condiment[];
  maxChoices: number;
  /** Ids of condiments next to which this one makes no sense. */
  notWith: readonly string[];
};

/** A step of making an item one's own. With a minimum it can't be left out. */
export type CondimentSet = {
  id: string;
  name: string;
  note?: string;
  /** What the customer has to know who can't eat everything. */
  allergens?: string;
  min: number;
  max: number;
  /** Mostly cost something, and come last. */
  isExtras: boolean;
  condiments: readonly Condiment[];
};

/** Hours are those of the day, from 0 to 24. */
type Hours = readonly [from: number, to: number];

export type Badge = {
  kind: 'primary' | 'banner' | 'daypart' | 'partner';
  text: string;
  color: string;
  /** A partner's sign in place of a text. */
  picture?: PictureName;
  shown?: Hours;
  /** When the item is made at all. */
  made?: Hours;
};

type AgeRestriction = 'Alcohol' | 'Tobacco';

type Entry = {
  id: string;
  name: string;
  note?: string;
  price: number;
  picture: string;
  badges: readonly Badge[];
  /** Under which an advertiser has paid for a good place, and counts who looks. */
  adId?: string;
};

/** Step by step, as it is, or by a recipe that can be taken or changed. */
export type Making = 'steps' | 'fixed' | 'recipe';

/** What can go into the bag by itself. */
export type Item = Entry & {
  kind: 'item';
  /** Without its condiments. */
  calories: number;
  /** In milligrams. */
  sodium: number;
  /** What it is at heart, whatever the customer chooses. */
  base: string;
  making: Making;
  sets: readonly CondimentSet[];
  /** Sold as it is, so that it goes into the bag at once. */
  isPackaged: boolean;
  serving?: { count: number; size: string };
  ageRestriction?: AgeRestriction;
  alcoholByVolume?: string;
  hasAllergens: boolean;
  /** Doesn't travel well. */
  isPickupOnly: boolean;
  isSoldOut: boolean;
  /** Gone from the menu; only older orders and favourites still know it. */
  isDiscontinued: boolean;
  /** The group that it belongs to, with the option of each defining set that leads to it. */
  group?: { id: string; options: Readonly<Record<string, string>> };
};

/** One tile for items that differ in size or kind. Its price is that of the cheapest. */
export type ProductGroup = Entry & {
  kind: 'group';
  making: Making;
  /** What its recipe names. */
  comesWith: readonly string[];
  /** Each asks for one thing; together they lead to one of the items. */
  definingSets: readonly CondimentSet[];
  items: readonly Item[];
};

/** A part of a combo, to be filled with any of these. */
export type ComboSlot = { id: string; name: string; picture: string; entries: readonly (Item | ProductGroup)[] };

/** Several items for one price; only their extras cost more. */
export type Combo = Entry & { kind: 'combo'; slots: readonly ComboSlot[] };

export type MenuEntry = Item | ProductGroup | Combo;

/** Holds categories or entries, seldom both, in the order of the menu. */
export type Category = {
  id: string;
  name: string;
  note?: string;
  /** What stands above its items, where that is more than its name. */
  heading?: { text: string; note: string };
  allergens?: string;
  picture: string;
  badges: readonly Badge[];
  content: readonly (Category | MenuEntry)[];
};

export const isCategory = (one: Category | MenuEntry): one is Category => 'content' in one;
