/*
 * Builds the sandwiches, wraps, salads, soups and bowls. The sets given to each list decide which
 * names its items may use in `comesWith`, and whether the customer still has something to choose.
 * Hot sandwiches and salads are recipes and complete from the start, while cold sandwiches and
 * bowls leave required choices open. Two of the lists also fill slots of the Lunch Trio.
 */
import { fromLunch, isFavorite, isNew, lunchTime } from '../badges';
import { category, item, items } from '../builders';
import { bowlBase, bread, cheese, deliExtras, dressing, filling, salsas, sauces, toppings } from '../larder';

/**
 * Both names must exist in `toppings`, which every list that uses them includes. A change here
 * reaches most cold sandwiches and the Falafel Wrap.
 */
const usual = ['Lettuce', 'Tomato'];

/**
 * No item names a bread, so the customer must pick one. There is no cheese set either: the cheddar
 * and provolone in the notes belong to the sandwich itself, and listing them in `comesWith` would
 * name something that no set holds. The Club comes with lettuce, tomato and regular mayonnaise, 5
 * + 10 + 100 = 115 calories.
 */
export const coldSandwiches = items('mint', { sets: [bread, toppings, sauces, deliExtras] }, [
  item('Club', 7.49, 260, ['sandwich', 'bacon'], 'Turkey, ham and bacon, stacked twice', {
    comesWith: [...usual, 'Mayonnaise'],
    base: 'Turkey, ham and bacon',
    badges: [isFavorite, lunchTime],
  }),
  item('Oven-roasted Turkey', 6.99, 150, ['sandwich', 'chicken'], 'Carved thin, piled high', { comesWith: usual }),
  item('Ham & Cheese', 6.79, 230, ['sandwich', 'cheese'], 'Smoked ham, sharp cheddar', {
    comesWith: usual,
    hasAllergens: true,
  }),
  item('Corner Italian', 7.49, 320, ['sandwich', 'olive'], 'Salami, capicola and provolone', {
    comesWith: [...usual, 'Red Onion', 'Black Olives', 'Oil & Vinegar'],
    hasAllergens: true,
  }),
  item('Tuna Salad', 6.79, 280, ['sandwich', 'cucumber'], 'Mixed every morning', {
    comesWith: ['Lettuce', 'Cucumber'],
    hasAllergens: true,
  }),
  item('Chicken Salad', 6.79, 310, ['sandwich', 'grapes'], 'With grapes and celery', {
    comesWith: ['Lettuce'],
    hasAllergens: true,
  }),
  item('Garden Stack', 6.29, 120, ['sandwich', 'avocado'], 'Hummus, avocado and crisp greens', {
    comesWith: [...usual, 'Cucumber', 'Bell Pepper'],
  }),
]);

/**
 * As recipes these must name a bread, because that set needs one; the cheese could be left out.
 * What the cheesesteak comes with adds 230 + 100 + 10 = 340 calories to its own 290.
 */
const hotSandwiches = items(
  'mint',
  { making: 'recipe', sets: [bread, cheese, toppings, sauces, deliExtras], badges: [fromLunch] },
  [
    item('Depot Cheesesteak', 8.49, 290, ['baguette', 'cheese'], 'Shaved steak, soft onions', {
      comesWith: ['Italian Roll', 'Provolone', 'Red Onion'],
      base: 'Shaved steak',
      badges: [isFavorite, fromLunch],
    }),
    item('Meatball Melt', 7.79, 380, ['baguette', 'tomato'], 'Slow tomato sauce', {
      comesWith: ['Italian Roll', 'Provolone'],
      base: 'Meatballs in tomato sauce',
    }),
    item('Chicken Parm', 7.99, 340, ['baguette', 'chicken'], 'Crisp cutlet under cheese', {
      comesWith: ['Italian Roll', 'Provolone'],
      base: 'Crisp chicken cutlet',
    }),
    item('Turkey Bacon Melt', 7.99, 290, ['bread', 'bacon'], 'Griddled until it sizzles', {
      comesWith: ['Sourdough', 'Swiss', 'Tomato'],
      base: 'Turkey and bacon',
    }),
    item('Grilled Cheese & Tomato', 5.49, 90, ['bread', 'cheese'], 'The one you remember', {
      comesWith: ['Sourdough', 'American', 'Tomato'],
      base: 'Butter and a hot griddle',
    }),
  ],
);

/**
 * The wrap itself is fixed, so there is no bread set. All three sets have a minimum of zero, and a
 * wrap can be ordered without choosing anything.
 */
const wraps = items('mint', { sets: [toppings, sauces, deliExtras] }, [
  item('Chicken Caesar Wrap', 6.99, 480, ['flatbread', 'lettuce'], 'Romaine and shaved Parmesan', {
    comesWith: ['Lettuce'],
    hasAllergens: true,
  }),
  item('Buffalo Chicken Wrap', 6.99, 510, ['flatbread', 'pepper'], 'With a cool stripe of ranch', {
    comesWith: ['Lettuce', 'Ranch'],
  }),
  item('Falafel Wrap', 6.49, 430, ['flatbread', 'herb'], 'Crisp outside, green inside', {
    comesWith: usual,
    badges: [isNew],
  }),
]);

/**
 * Two lists in one, told apart by `making`. The Lunch Trio takes its sides from here by that
 * value, so a soup that is no longer `fixed` drops out of the combo. Each salad must name a
 * dressing, since that set needs exactly one.
 */
export const saladsAndSoups = [
  ...items('mint', { making: 'recipe', sets: [dressing, toppings, deliExtras], saltiness: 1 }, [
    item('Chicken Caesar Salad', 7.49, 260, ['salad', 'chicken'], 'Grilled to order', {
      comesWith: ['Creamy Caesar'],
      base: 'Romaine, chicken and croutons',
      hasAllergens: true,
    }),
    item('Market Salad', 6.49, 90, ['salad', 'tomato'], 'Whatever is crisp today', {
      comesWith: ['Balsamic Vinaigrette', 'Tomato', 'Cucumber'],
      base: 'Mixed greens',
    }),
  ]),
  ...items('sand', { making: 'fixed', saltiness: 5 }, [
    item('Chicken Noodle Soup', 4.49, 180, ['noodles', 'chicken'], 'The cure for most things', { hasAllergens: true }),
    item('Beef Chili', 4.99, 330, ['soup', 'pepper'], 'Slow, smoky, not shy'),
    item('Tomato Basil Soup', 4.29, 210, ['soup', 'tomato'], 'With a roll on the side'),
    item('Loaded Potato Soup', 4.79, 340, ['soup', 'potato'], 'Bacon and chives on top', {
      isSoldOut: true,
      hasAllergens: true,
    }),
  ]),
];

/**
 * The customer has at least three choices to make: exactly two bases and one to three fillings.
 * The toppings of `salsas` are optional. Nothing is included beforehand, which a recipe could not
 * allow.
 */
const bowls = items('mint', { sets: [bowlBase, filling, salsas], badges: [fromLunch] }, [
  item('Build-a-Bowl', 8.49, 40, ['bowl', 'avocado'], 'Two bases, up to three fillings', {
    badges: [isNew, fromLunch],
  }),
  item('Fire-roasted Bowl', 8.99, 90, ['bowl', 'fire'], 'With charred corn and smoky beans'),
]);

/**
 * `saladsAndSoups` is already a flat list, so salads and soups share one category and appear in
 * the order written there.
 */
export const deli = category(
  'mint',
  { name: 'Sandwiches & Salads', drawing: ['sandwich', 'tomato'], badges: [lunchTime] },
  [
    category('mint', { name: 'Cold Sandwiches', drawing: 'sandwich' }, coldSandwiches),
    category('mint', { name: 'Hot Sandwiches', drawing: 'baguette' }, hotSandwiches),
    category('mint', { name: 'Wraps', drawing: 'flatbread' }, wraps),
    category('mint', { name: 'Salads & Soups', drawing: 'salad' }, saladsAndSoups),
    category('mint', { name: 'Bowls', drawing: 'bowl' }, bowls),
  ],
);
