import type { Category } from '../types';
import { breakfast } from './breakfast';
import { mealDeals } from './combos';
import { deli } from './deli';
import { coldDrinks, hotDrinks } from './drinks';
import { grill, pizza } from './grill';
import { alcohol, bottledDrinks, groceries, snacks } from './shelf';
import { bakery } from './sweets';

/** All that the chain makes and sells, in the order of the menu. */
export const menu: readonly Category[] = [
  breakfast,
  deli,
  grill,
  pizza,
  mealDeals,
  hotDrinks,
  coldDrinks,
  bakery,
  snacks,
  bottledDrinks,
  groceries,
  alcohol,
];
