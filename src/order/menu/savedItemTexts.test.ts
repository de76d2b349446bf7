/*
 * Checks the ingredient lines and warnings of a saved item, starting from data as sent and going
 * through the real parser.
 */
import { expect, it } from 'vitest';
import { parseFavoriteRecentMenuItem, type SentSavedItem } from '#/state/actions/home/customerHomeItems';
import { listIngredients, listWarnings } from './savedItemTexts';

const ham = { displayName: 'Ham', isAvailable: true, isRequired: true };
const noRye = { displayName: 'Rye', isAvailable: false };
/**
 * Has a condiment, so its line takes the form "Tea: Milk", while the soup stands by name alone.
 */
const tea = { displayName: 'Tea', isAvailable: true, condiments: [{ displayName: 'Milk', isAvailable: true }] };
const noSoup = { displayName: 'Soup', isAvailable: false };

// After the description come the sent item, its ingredient lines and its warnings. A single item
// that can't be had gets no warnings, but a combo still names the missing component.
it.each<[string, SentSavedItem, string[], string[]]>([
  ['an item', { isAvailable: true, condiments: [ham, noRye] }, ['Ham, Rye'], ['Rye unavailable']],
  ['an item that can’t be had', { isAvailable: false, condiments: [ham, noRye] }, ['Ham, Rye'], []],
  ['a plain item', { isAvailable: true }, [], []],
  [
    'a combo with a gap',
    { isCombo: true, isAvailable: true, comboMenuItems: [tea, noSoup] },
    ['Tea: Milk', 'Soup'],
    ['Soup unavailable'],
  ],
  [
    'a combo that can’t be had',
    { isCombo: true, isAvailable: false, comboMenuItems: [tea, noSoup] },
    ['Tea: Milk', 'Soup'],
    ['Soup unavailable'],
  ],
])('says of %s what is in it, and what is missing', (_, sent, ingredients, warnings) => {
  const [item] = parseFavoriteRecentMenuItem([sent], true);
  // Fails the test if nothing was parsed, and narrows the type for the lines below.
  if (!item) return expect.unreachable();
  expect(listIngredients(item)).toEqual(ingredients);
  expect(listWarnings(item)).toEqual(warnings);
});
