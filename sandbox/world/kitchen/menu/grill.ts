/*
 * Builds the hot food of the menu as constants when the module loads: burgers, hot dogs, chicken,
 * tacos and sides under one category, pizzas under another. Each list goes through `items` with a
 * colour word, the settings that its dishes share and the dishes themselves, and is then handed to
 * `category`. As these constants use one another, a list has to stand above the category that
 * holds it. The order inside the arrays is the order of the menu.
 */
import { fromLunch, isFavorite, isNew, lateNight } from '../badges';
import { category, item, items } from '../builders';
import {
  burgerBun,
  cheese,
  crust,
  dips,
  dogToppings,
  doneness,
  grillExtras,
  pizzaExtras,
  pizzaToppings,
  salsas,
  sauces,
  toppings,
  wingSauce,
} from '../larder';

/**
 * The calories are those of the patty alone, since countCalories starts from them and adds each
 * chosen condiment. `base` names the part that coreOf turns into a locked condiment at no price:
 * for the Porch Light Burger a "Beef patty" of 260 calories.
 */
export const burgers = items(
  'peach',
  { making: 'recipe', sets: [burgerBun, doneness, cheese, toppings, sauces, grillExtras], badges: [fromLunch] },
  [
    item('Porch Light Burger', 7.29, 260, 'burger', 'Our everyday one', {
      comesWith: ['Sesame Bun', 'Well Done', 'American', 'Lettuce', 'Tomato', 'Pickles', 'Ketchup'],
      base: 'Beef patty',
      badges: [isFavorite, lateNight],
    }),
    item('Double Feature', 9.29, 500, ['burger', 'meat'], 'Two patties, two cheeses', {
      comesWith: ['Brioche Bun', 'Well Done', 'American', 'Pepper Jack', 'Pickles'],
      base: 'Two beef patties',
    }),
    item('Smokestack Burger', 8.79, 340, ['burger', 'fire'], 'Bacon, barbecue and crispy onions', {
      comesWith: ['Brioche Bun', 'Well Done', 'Crispy Onions', 'Smoky Barbecue'],
      base: 'Beef patty and bacon',
    }),
    item('Field Burger', 7.79, 240, ['burger', 'lettuce'], 'Black bean and roasted beet', {
      comesWith: ['Sesame Bun', 'Well Done', 'Lettuce', 'Tomato'],
      base: 'Black bean patty',
      badges: [isNew],
    }),
  ],
);

/**
 * Corn Dog brings its own empty `sets`. Where an item has no sets, choosable finds nothing and
 * countCalories stays at the item's own figure, here 330.
 */
export const hotDogs = items('peach', { sets: [dogToppings] }, [
  item('Hot Dog', 2.99, 310, 'hotDog', 'Built your way', { comesWith: ['Ketchup', 'Yellow Mustard'] }),
  item('Cheddar Brat', 3.79, 420, ['hotDog', 'cheese'], 'Snaps when you bite', { hasAllergens: true }),
  item('Corn Dog', 2.79, 330, ['hotDog', 'corn'], 'On a stick, as it should be', { sets: [], making: 'fixed' }),
]);

/**
 * Two calls, because wings take a sauce set before the dips and don't share the allergen flag.
 * Both results are spread, so that the category gets one flat list of four; without that it would
 * hold arrays in place of entries.
 */
const chicken = [
  ...items('peach', { sets: [dips], hasAllergens: true }, [
    item('Chicken Tenders', 6.49, 430, 'chicken', 'Four, hand-breaded', { badges: [isFavorite] }),
    item('Crispy Chicken Sandwich', 6.99, 560, ['burger', 'chicken'], 'Pickles, butter bun, crunch'),
    item('Popcorn Chicken', 5.49, 380, ['chicken', 'popcorn'], 'Small bites, big cup'),
  ]),
  ...items('peach', { sets: [wingSauce, dips] }, [
    item('Wings', 8.99, 620, ['chicken', 'pepper'], 'Eight, tossed in one sauce or two'),
  ]),
];

const tacos = items('butter', { sets: [salsas] }, [
  item('Carne Asada Tacos', 7.49, 420, ['taco', 'meat'], 'Three, on corn tortillas', { badges: [isNew] }),
  item('Crispy Shrimp Tacos', 7.99, 460, ['taco', 'shrimp'], 'Three, with lime', { hasAllergens: true }),
  item('Black Bean Tacos', 6.49, 390, ['taco', 'beans'], 'Three, with roasted corn'),
]);

/**
 * Allergens are marked dish by dish, as the plain fries and the salad go without. isStarred reads
 * this flag, so a new side that needs the star has to set it itself.
 */
export const sides = items('butter', { making: 'fixed' }, [
  item('Fries', 2.79, 340, 'fries', 'Hot and salted'),
  item('Loaded Fries', 4.79, 590, ['fries', 'cheese'], 'Cheddar, bacon and chives', {
    hasAllergens: true,
    badges: [lateNight],
  }),
  item('Onion Rings', 3.49, 410, 'onion', 'Beer-battered', { hasAllergens: true }),
  item('Mac & Cheese', 3.99, 450, ['pasta', 'cheese'], 'Baked until the edges crisp', { hasAllergens: true }),
  item('Mozzarella Sticks', 4.49, 480, 'cheese', 'Five, with tomato dip', { hasAllergens: true }),
  item('Side Salad', 2.99, 60, 'salad', 'Small and green'),
]);

export const grill = category('peach', { name: 'Burgers & More', drawing: 'burger', badges: [lateNight] }, [
  category('peach', { name: 'Burgers', drawing: 'burger' }, burgers),
  category('peach', { name: 'Hot Dogs', drawing: 'hotDog' }, hotDogs),
  category('peach', { name: 'Chicken', drawing: 'chicken' }, chicken),
  category('butter', { name: 'Tacos', drawing: 'taco' }, tacos),
  category('butter', { name: 'Sides', drawing: 'fries' }, sides),
]);

/**
 * Serves as shared settings and as the start of longer lists. Garden Pizza spreads
 * `whole.comesWith` and so names five things, sauce and cheese among them; a change to the pair
 * here reaches it and Island Pizza too.
 */
const whole = {
  sets: [crust, pizzaToppings, pizzaExtras],
  comesWith: ['Tomato Sauce', 'Mozzarella'],
  hasAllergens: true,
};

const pizzas = items('mint', { ...whole, badges: [fromLunch] }, [
  item('Cheese Pizza', 11.99, 240, 'cheesePizza', 'Eight slices'),
  item('Pepperoni Pizza', 13.49, 520, ['pizza', 'meat'], 'Cups that crisp at the edge', {
    badges: [isFavorite, fromLunch],
  }),
  item('Garden Pizza', 13.49, 260, ['cheesePizza', 'bellPepper'], 'Straight from the market', {
    comesWith: [...whole.comesWith, 'Mushrooms', 'Green Peppers', 'Red Onion'],
  }),
  item('Island Pizza', 13.99, 420, ['cheesePizza', 'pineapple'], 'Yes, with pineapple', {
    comesWith: [...whole.comesWith, 'Pineapple'],
  }),
]);

/**
 * They go under a category inside Pizza, and isOnMenu asks for every category on the path: a store
 * that lacks "Pizza", such as 00633, has none of these either.
 */
const personalPizzas = items('mint', { making: 'fixed', hasAllergens: true }, [
  item('Personal Cheese Pizza', 4.99, 620, 'cheesePizza', 'Six inches, all yours'),
  item('Personal Pepperoni Pizza', 5.49, 700, ['pizza', 'meat'], 'Six inches, all yours'),
]);

/** A small category stands among the pizzas themselves. */
export const pizza = category('mint', { name: 'Pizza', drawing: 'pizza', note: 'Baked when you order' }, [
  ...pizzas,
  category('mint', { name: 'Personal Pizza', drawing: ['pizza', 'herb'] }, personalPizzas),
]);
