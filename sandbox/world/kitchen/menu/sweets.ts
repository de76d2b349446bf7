/*
 * Lists the donuts, cookies and cakes of the bakery and gathers them into one category. The three
 * lists share the `baked` settings, and an item adds only what sets it apart, such as a badge.
 */
import { isFavorite, isNew, isSeasonal } from '../badges';
import { category, item, items } from '../builders';

/**
 * `as const` keeps 'fixed' one of the Making values instead of any string. The allergen flag is
 * what isStarred reads, so something baked without allergens would have to set it to false itself.
 */
const baked = { making: 'fixed', saltiness: 1, hasAllergens: true } as const;

/**
 * The half dozen is one item with no serving given, so its 1560 calories stand for all six donuts.
 */
const donuts = items('lilac', baked, [
  item('Glazed Donut', 1.49, 240, 'donut', 'Glazed this morning', { badges: [isFavorite] }),
  item('Chocolate Frosted Donut', 1.69, 290, ['donut', 'chocolate'], 'With a proper layer'),
  item('Strawberry Sprinkle Donut', 1.69, 280, ['donut', 'strawberry'], 'For good days and bad ones'),
  item('Apple Cider Donut', 1.79, 300, ['donut', 'apple'], 'Rolled in cinnamon sugar', { badges: [isSeasonal] }),
  item('Donut Half Dozen', 7.99, 1560, ['donut', 'gift'], 'Six that we like today'),
]);

export const cookies = items('lilac', baked, [
  item('Chocolate Chip Cookie', 1.29, 220, 'cookie', 'Soft in the middle'),
  item('Oatmeal Raisin Cookie', 1.29, 200, ['cookie', 'grapes'], 'Tastes like a kitchen'),
  item('Peanut Butter Cookie', 1.29, 230, ['cookie', 'peanuts'], 'With a fork pattern'),
]);

/**
 * The shortcake is for pickup only, so isOnMenu drops it as soon as the place is a delivery.
 */
const cakes = items('rose', baked, [
  item('Blueberry Muffin', 2.49, 390, ['cupcake', 'blueberries'], 'Bursting a little'),
  item('Fudge Brownie', 2.29, 420, ['chocolate', 'chestnut'], 'The corner piece, if you hurry'),
  item('Lemon Cupcake', 2.79, 340, ['cupcake', 'lemon'], 'A small sour surprise'),
  item('Almond Croissant', 3.19, 430, ['croissant', 'chestnut'], 'Dusted and flaky'),
  item('Cherry Pie Slice', 3.29, 410, ['pie', 'cherries'], 'Like from a diner'),
  item('Strawberry Shortcake', 3.79, 380, 'shortcake', 'Cream between the layers', {
    badges: [isNew],
    isPickupOnly: true,
  }),
  item('Soft Pretzel', 2.29, 320, 'pretzel', 'Salted and warm', { saltiness: 3 }),
]);

export const bakery = category(
  'lilac',
  {
    name: 'Bakery',
    drawing: 'donut',
    note: 'From our own oven',
    allergens: 'Baked where wheat, milk, eggs and nuts are used.',
  },
  [
    category('lilac', { name: 'Donuts', drawing: 'donut' }, donuts),
    category('lilac', { name: 'Cookies', drawing: 'cookie' }, cookies),
    category('rose', { name: 'Cakes & Pretzels', drawing: 'cupcake' }, cakes),
  ],
);
