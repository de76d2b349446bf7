/*
 * Puts together the combos from lists that the other menu files export. A dish added to such a
 * list joins the slot by itself, and its price counts in the test that compares a combo with its
 * parts. The lists are read on import, so those files must not import this one.
 */
import { isFavorite, isNew, lunchTime, wakeUp } from '../badges';
import { category, combo } from '../builders';
import { breakfastSandwiches } from './breakfast';
import { coldSandwiches, saladsAndSoups } from './deli';
import { coffees, fountain, icedCoffees } from './drinks';
import { burgers, hotDogs, sides } from './grill';
import { chips } from './shelf';
import { cookies } from './sweets';

/**
 * Shared by two combos. `fountain` is a single group, the iced coffees a list of groups.
 */
const drinks = [fountain, ...icedCoffees];

/**
 * A slot gives its name, drawing and entries. Filtering by `fixed` keeps the soups as sides and
 * drops the salads, which are recipes. The cheapest cold sandwich costs 6.29, so the cheapest side
 * and drink together must exceed 3.20 for the Lunch Trio at 9.49.
 */
const deals = [
  combo('Morning Duo', 5.99, ['eggMuffin', 'coffee'], 'A breakfast sandwich and a coffee', {
    badges: [wakeUp],
    slots: [
      ['Breakfast Sandwich', 'eggMuffin', breakfastSandwiches],
      ['Coffee', 'coffee', coffees],
    ],
  }),
  combo('Lunch Trio', 9.49, ['sandwich', 'soda'], 'A cold sandwich, a side and a drink', {
    badges: [isFavorite, lunchTime],
    slots: [
      ['Sandwich', 'sandwich', coldSandwiches],
      ['Side', 'fries', [...chips, ...saladsAndSoups.filter(({ making }) => making === 'fixed')]],
      ['Drink', 'soda', drinks],
    ],
  }),
  combo('Burger Night', 10.99, ['burger', 'fries'], 'A burger, a side and a drink', {
    slots: [
      ['Burger', 'burger', burgers],
      ['Side', 'fries', sides],
      ['Drink', 'soda', drinks],
    ],
  }),
  combo('Ballpark Pair', 4.29, ['hotDog', 'soda'], 'A hot dog and a fountain drink', {
    slots: [
      ['Hot Dog', 'hotDog', hotDogs],
      ['Drink', 'soda', [fountain]],
    ],
  }),
  combo('Coffee & Cookie', 2.79, ['coffee', 'cookie'], 'The four o’clock one', {
    badges: [isNew],
    slots: [
      ['Coffee', 'coffee', coffees],
      ['Cookie', 'cookie', cookies],
    ],
  }),
];

/**
 * Only the combos get tiles here. What their slots hold is not listed a second time, so its ids
 * stay unique.
 */
export const mealDeals = category(
  'rose',
  { name: 'Combos', drawing: ['burger', 'soda'], note: 'Better together' },
  deals,
);
