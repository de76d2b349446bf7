/*
 * Builds the breakfast part of the menu: sandwiches that start as complete recipes, burritos that
 * the customer fills, and griddle dishes without sets. Each list shares common traits through
 * `items`, and the category at the end arranges the three lists. The sandwiches are exported
 * because a combo offers them too.
 */
import { isFavorite, isNew, mornings, wakeUp } from '../badges';
import { category, item, items } from '../builders';
import { breakfastBread, breakfastExtras, cheese, eggs, filling, salsas } from '../larder';

/**
 * Shared by all three lists. Hash browns and oatmeal state `hasAllergens: false` for themselves.
 */
const hot = { badges: [mornings], hasAllergens: true };

/**
 * Bread and eggs both have a minimum of one, so as a recipe each sandwich must name one of each in
 * `comesWith`; cheese is optional. The calories of an item leave its condiments out: the first
 * shows 140, while its Plain Bagel alone has 260.
 */
export const breakfastSandwiches = items(
  'butter',
  { ...hot, making: 'recipe', sets: [breakfastBread, eggs, cheese, breakfastExtras] },
  [
    item('Sunrise Bacon, Egg & Cheese', 4.79, 140, ['eggMuffin', 'bacon'], 'Bacon from the griddle', {
      comesWith: ['Plain Bagel', 'Over Easy', 'American'],
      base: 'Griddled bacon',
      badges: [isFavorite, wakeUp, mornings],
    }),
    item('Sausage Stack', 4.79, 260, ['eggMuffin', 'meat'], 'Two sausage patties', {
      comesWith: ['English Muffin', 'Scrambled', 'American'],
      base: 'Sausage patties',
    }),
    item('Ham & Swiss Croissant', 4.99, 90, ['croissant', 'cheese'], 'Buttery and warm', {
      comesWith: ['Butter Croissant', 'Scrambled', 'Swiss'],
      base: 'Smoked ham',
    }),
    item('Garden Egg Sandwich', 4.49, 40, ['eggMuffin', 'tomato'], 'Spinach and roasted tomato', {
      comesWith: ['Everything Bagel', 'Egg Whites', 'Provolone'],
      base: 'Spinach and roasted tomato',
    }),
    item('Steak & Egg Bagel', 6.29, 190, ['eggMuffin', 'onion'], 'Shaved steak, soft onions', {
      comesWith: ['Everything Bagel', 'Over Easy', 'Provolone'],
      base: 'Shaved steak',
      badges: [isNew, mornings],
    }),
  ],
);

/**
 * Nothing is preselected, so an egg and at least one filling are left to the customer. Marking
 * these as recipes would require a `comesWith` that names both.
 */
const burritos = items('butter', { ...hot, sets: [eggs, filling, salsas] }, [
  item('Early Bird Burrito', 5.99, 310, ['burrito', 'egg'], 'Eggs, potatoes and your filling', {
    badges: [isFavorite, mornings],
  }),
  item('Ranch Hand Burrito', 6.49, 380, ['burrito', 'bacon'], 'With bacon and hash browns'),
  item('Breakfast Bowl', 5.79, 220, ['bowl', 'egg'], 'All of the burrito, none of the wrap'),
]);

/**
 * No sets here, so there is no minimum to meet.
 */
const griddle = items('butter', { ...hot, making: 'fixed' }, [
  item('Buttermilk Pancakes', 4.99, 520, 'pancakes', 'Three, with butter and syrup'),
  item('Berry Waffle', 5.29, 480, ['waffle', 'strawberry'], 'Strawberries and a little cream', { isPickupOnly: true }),
  item('Hash Browns', 1.99, 260, 'potato', 'Two, golden', { hasAllergens: false }),
  item('Avocado Toast', 4.99, 310, ['bread', 'avocado'], 'Lemon, pepper, a little heat'),
  item('Yogurt Parfait', 3.49, 260, ['bowl', 'strawberry'], 'Berries and crunchy oats'),
  item('Steel-cut Oatmeal', 3.49, 240, ['bowl', 'blueberries'], 'Blueberries and brown sugar', { hasAllergens: false }),
]);

/**
 * The order here is the order of the tiles. The path to a sandwich is this category first, then
 * "Breakfast Sandwiches".
 */
export const breakfast = category(
  'butter',
  { name: 'Breakfast', drawing: 'pancakes', note: 'Hot from 5 AM', badges: [wakeUp] },
  [
    category(
      'butter',
      {
        name: 'Breakfast Sandwiches',
        drawing: 'eggMuffin',
        heading: { text: 'Something warm in both hands', note: 'Take it as it is, or change all of it' },
      },
      breakfastSandwiches,
    ),
    category('butter', { name: 'Burritos & Bowls', drawing: ['burrito', 'egg'] }, burritos),
    category('butter', { name: 'From the Griddle', drawing: 'waffle' }, griddle),
  ],
);
