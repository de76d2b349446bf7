/*
 * Names the kinds of menu items, condiment sets and categories, and gives each known category a
 * banner colour. The category texts do double duty: they are the display names and also the keys
 * of the colour map, so changing one changes what a lookup must match. The map is typed as if
 * every text had a colour, yet an unknown name yields undefined, and whoever reads it has to
 * supply the fallback.
 */
import { colors } from '../colors';

export const MenuItemType = { REGULAR: 'regular', COMBO: 'combo' } as const;
export type MenuItemType = (typeof MenuItemType)[keyof typeof MenuItemType];

/** How the menu numbers what can be changed about an item. */
export const ItemCustomizationType = { CUSTOMIZABLE: 1, NOT_CUSTOMIZABLE: 2, HAS_RECIPE_CARD: 3 } as const;
/**
 * The union 1 | 2 | 3. Zero is not a member, so a truthy value here is a real type.
 */
export type ItemCustomizationType = (typeof ItemCustomizationType)[keyof typeof ItemCustomizationType];

/**
 * The same cases as texts, plus one without a number in `ItemCustomizationType`:
 * CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS. A conversion from the number alone therefore can't give
 * that fourth case.
 */
export const ItemCustomizationFriendlyType = {
  CUSTOMIZABLE: 'CUSTOMIZABLE',
  NOT_CUSTOMIZABLE: 'NOT_CUSTOMIZABLE',
  HAS_RECIPE_CARD: 'HAS_RECIPE_CARD',
  CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS: 'CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS',
} as const;
export type ItemCustomizationFriendlyType =
  (typeof ItemCustomizationFriendlyType)[keyof typeof ItemCustomizationFriendlyType];

export const CondimentSetType = { REQUIRED: 'REQUIRED', OPTIONAL: 'OPTIONAL', EXTRAS: 'EXTRAS' } as const;
export type CondimentSetType = (typeof CondimentSetType)[keyof typeof CondimentSetType];

export const PROMOTIONAL_TEXT_KEYS = {
  CATERING: 'CATERING',
  DELIVERY: 'DELIVERY',
  STOREPICKUP: 'STOREPICKUP',
} as const;
export type PROMOTIONAL_TEXT_KEYS = (typeof PROMOTIONAL_TEXT_KEYS)[keyof typeof PROMOTIONAL_TEXT_KEYS];

/**
 * Matching is exact, down to case and punctuation. 'Kid’s Meals' has a curly apostrophe, so the
 * same name with a straight one finds no colour, and 'others' is lower-case unlike the rest.
 */
export const CategoryTypeText = {
  CUSTOM_HOT_COFFEE: 'Custom Hot Coffee',
  BEVERAGES: 'Beverages',
  BREAKFAST: 'Breakfast',
  LUNCH_DINNER: 'Lunch and Dinner',
  FRESH_BAKED_GOODS: 'Fresh Baked Goods',
  KIDS_MEALS: 'Kid’s Meals',
  PLANT_BASED: 'Plant Based',
  FRESH_SNACKS: 'Fresh Snacks',
  PACKAGED_BEVERAGES: 'Packaged Beverages',
  SNACKS: 'Snacks',
  GROCERY_HEALTH_BEAUTY_ICE: 'Grocery, Health and Beauty, Ice',
  OTHERS: 'others',
} as const;
/**
 * Narrower than the colour map's key, which is any string: a name from outside has to be checked
 * before it can count as this type.
 */
export type CategoryTypeText = (typeof CategoryTypeText)[keyof typeof CategoryTypeText];

/** The banner's colour by the category's display name; any other category gets `robinBlue`. */
export const CategoryTypeBannerColorMap: Readonly<Record<string, string>> = {
  [CategoryTypeText.CUSTOM_HOT_COFFEE]: colors.blizzardBlue,
  [CategoryTypeText.BEVERAGES]: colors.blizzardBlue,
  [CategoryTypeText.BREAKFAST]: colors.creamCan,
  [CategoryTypeText.LUNCH_DINNER]: colors.robinBlue,
  [CategoryTypeText.FRESH_BAKED_GOODS]: colors.creamCan,
  [CategoryTypeText.KIDS_MEALS]: colors.robinBlue,
  [CategoryTypeText.PLANT_BASED]: colors.blizzardBlue,
  [CategoryTypeText.FRESH_SNACKS]: colors.creamCan,
  [CategoryTypeText.PACKAGED_BEVERAGES]: colors.azalea,
  [CategoryTypeText.SNACKS]: colors.azalea,
  [CategoryTypeText.GROCERY_HEALTH_BEAUTY_ICE]: colors.azalea,
  [CategoryTypeText.OTHERS]: colors.robinBlue,
};
