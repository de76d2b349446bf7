/*
 * Builds the drinks, hot and cold. Most come as product groups that combine sizes from `cups` with
 * kinds, the rest as single items. Common traits are layered by spreading: `drink` lies under
 * `hot` and `cold`, which add the sets to choose from. The coffees, iced coffees and fountain
 * drinks are exported for the combos as well.
 */
import { isFavorite, isNew, isSeasonal, wakeUp } from '../badges';
import { category, item, items, productGroup } from '../builders';
import { flavorShots, ice, milk, sweeteners } from '../larder';

/**
 * The base for all drinks in this file; change it and every one of them changes.
 */
const drink = { saltiness: 0.2 };
/**
 * All three sets have a minimum of zero, so a hot drink is complete without any choice.
 */
const hot = { ...drink, sets: [milk, sweeteners, flavorShots] };
/**
 * Adds `ice` to the sets of `hot`. It needs exactly one choice, so a drink with these traits asks
 * for one.
 */
const cold = { ...drink, sets: [ice, milk, sweeteners, flavorShots] };

/**
 * Larger cups cost 0.40 and 0.80 more, whatever the drink, while calories grow in proportion and
 * are rounded. `cups(1.59, 140)` gives about 1.99 and 2.39, with 189 and 238 calories. `as const`
 * keeps each row a tuple; otherwise it would widen to an array of strings and numbers.
 */
const cups = (small: number, calories: number) =>
  [
    ['Small', small, calories, '12 oz'],
    ['Medium', small + 0.4, Math.round(calories * 1.35), '16 oz'],
    ['Large', small + 0.8, Math.round(calories * 1.7), '20 oz'],
  ] as const;

/**
 * The Latte builds on `drink` instead of `hot` to leave out the milk set. Its `comesWith` holds
 * plain descriptions that match no condiment, unlike the names that sandwiches use. Its remaining
 * sets have no minimum, so as a recipe it needs nothing included.
 */
export const coffees = [
  productGroup(
    'sand',
    { name: 'Coffee', drawing: 'coffee', note: 'Brewed every half hour', badges: [isFavorite, wakeUp] },
    {
      sizes: cups(1.79, 5),
      kindName: 'Roast',
      kinds: [
        ['House Blend', 0, 'coffee'],
        ['Dark Roast', 0, ['coffee', 'fire']],
        ['Hazelnut', 0, ['coffee', 'chestnut']],
        ['Decaf', 0, ['coffee', 'herb']],
      ],
      without: ['Large Decaf Coffee'],
      common: hot,
    },
  ),
  productGroup(
    'sand',
    {
      name: 'Latte',
      drawing: ['coffee', 'milk'],
      note: 'Two shots, steamed milk',
      making: 'recipe',
      comesWith: ['Two shots of espresso', 'Steamed milk'],
    },
    {
      sizes: cups(3.79, 150),
      kindName: 'Flavor',
      kinds: [
        ['Classic', 0, ['coffee', 'milk']],
        ['Vanilla', 60, ['coffee', 'iceCream']],
        ['Caramel', 80, ['coffee', 'honey']],
        ['Maple Pecan', 90, ['coffee', 'chestnut']],
      ],
      common: { ...drink, sets: [sweeteners, flavorShots], hasAllergens: true },
    },
  ),
  ...items('sand', { ...hot, hasAllergens: true }, [
    item('Cappuccino', 3.59, 110, ['coffee', 'bubbles'], 'More foam than milk'),
    item('Americano', 2.79, 10, 'coffee', 'Two shots, hot water', { hasAllergens: false }),
    item('Hot Chocolate', 2.99, 320, ['coffee', 'chocolate'], 'Thick enough to wait for', { sets: [flavorShots] }),
  ]),
];

/**
 * The slice leaves out the large cup, so hot tea comes at about 1.69 and 2.09. Zero calories stay
 * zero in either size.
 */
const teas = [
  productGroup(
    'mint',
    { name: 'Hot Tea', drawing: 'tea', note: 'Steeped in the cup' },
    {
      sizes: cups(1.69, 0).slice(0, 2),
      kindName: 'Leaf',
      kinds: [
        ['Black', 0, 'tea'],
        ['Green', 0, ['tea', 'herb']],
        ['Lemon Ginger', 0, ['tea', 'ginger']],
      ],
      noun: 'Tea',
      common: { ...drink, sets: [milk, sweeteners] },
    },
  ),
  ...items('mint', { ...hot, hasAllergens: true }, [
    item('Chai Latte', 3.79, 220, ['teapot', 'milk'], 'Cardamom and black tea', { sets: [flavorShots] }),
  ]),
];

/**
 * Both groups use `cold`, so each asks about ice. A group added here also becomes a drink in the
 * Lunch Trio and Burger Night.
 */
export const icedCoffees = [
  productGroup(
    'sky',
    { name: 'Iced Coffee', drawing: ['soda', 'coffee'], note: 'Poured over ice' },
    {
      sizes: cups(2.49, 10),
      kindName: 'Flavor',
      kinds: [
        ['Classic', 0, ['soda', 'coffee']],
        ['Mocha', 90, ['soda', 'chocolate']],
        ['Salted Caramel', 100, ['soda', 'honey']],
      ],
      common: cold,
    },
  ),
  productGroup(
    'sky',
    {
      name: 'Cold Brew',
      drawing: ['tumbler', 'ice'],
      note: 'Steeped for sixteen hours',
      badges: [isNew],
      adId: 'shotgun_cold_brew',
    },
    {
      sizes: cups(3.29, 5),
      kindName: 'Style',
      kinds: [
        ['Straight', 0, ['tumbler', 'ice']],
        ['Sweet Cream', 110, ['tumbler', 'milk']],
      ],
      common: cold,
    },
  ),
];

/**
 * A single group, not a list: combos put it into a slot directly, and the Ballpark Pair offers
 * nothing else to drink. Ice is its only set.
 */
export const fountain = productGroup(
  'sky',
  { name: 'Fountain Drink', drawing: 'soda', note: 'Any flavor, any size' },
  {
    sizes: cups(1.59, 140),
    kindName: 'Flavor',
    kinds: [
      ['Corner Cola', 0, 'soda'],
      ['Cola Zero', 0, ['soda', 'snowflake']],
      ['Lemon-Lime', 0, ['soda', 'lime']],
      ['Cherry Fizz', 0, ['soda', 'cherries']],
      ['Root Beer', 0, ['soda', 'herb']],
    ],
    noun: '',
    common: { ...drink, sets: [ice] },
  },
);

/**
 * `fixed` and without sets, so size and flavor are the only things to pick.
 */
const slush = productGroup(
  'lilac',
  { name: 'Slush', drawing: ['iceCup', 'cherries'], note: 'Colder than it looks', adId: 'shotgun_slush' },
  {
    sizes: cups(2.19, 210),
    kindName: 'Flavor',
    kinds: [
      ['Wild Cherry', 0, ['iceCup', 'cherries']],
      ['Blue Raspberry', 0, ['iceCup', 'blueberries']],
      ['Watermelon', 0, ['iceCup', 'watermelon']],
    ],
    common: { ...drink, making: 'fixed', isPickupOnly: true },
  },
);

/**
 * These take only `drink` and have no sets, so there is neither ice nor milk to choose.
 */
const smoothies = items('rose', { ...drink, making: 'fixed' }, [
  item('Strawberry Banana Smoothie', 4.79, 280, ['soda', 'strawberry'], 'Fruit, yogurt, nothing else', {
    hasAllergens: true,
  }),
  item('Tropical Smoothie', 4.79, 260, ['cocktail', 'pineapple'], 'Pineapple, coconut and orange'),
  item('Peach Cobbler Shake', 4.99, 540, ['soda', 'peach'], 'Dessert through a straw', {
    hasAllergens: true,
    badges: [isSeasonal],
  }),
]);

/**
 * Groups stand here as one tile each, but their items can be found by id too, with the same path
 * as the group.
 */
export const hotDrinks = category('sand', { name: 'Coffee & Tea', drawing: 'coffee', badges: [wakeUp] }, [
  category('sand', { name: 'Coffee Bar', drawing: 'coffee' }, coffees),
  category('mint', { name: 'Tea', drawing: 'tea' }, teas),
]);

/**
 * `fountain` and `slush` are single groups and need a list around them; the other two are lists
 * already.
 */
export const coldDrinks = category('sky', { name: 'Cold Drinks', drawing: ['soda', 'ice'] }, [
  category('sky', { name: 'Iced Coffee & Cold Brew', drawing: ['soda', 'coffee'] }, icedCoffees),
  category('sky', { name: 'Fountain & Slush', drawing: 'soda' }, [fountain, slush]),
  category('rose', { name: 'Smoothies & Shakes', drawing: ['soda', 'strawberry'] }, smoothies),
]);
