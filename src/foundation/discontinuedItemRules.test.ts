/*
 * Checks what a customer may still do with a saved item or combo, and which message they get. The
 * cases start from a sound item or combo and overlay the few fields under test, so a changed
 * answer comes from those fields alone. Changing, buying and showing at full strength are tested
 * together because each builds on the one before: a refusal early in that chain must carry through
 * to the rest.
 */
import { expect, it } from 'vitest';
import {
  comboHasRequiredDiscontinuedMenuItemsCondiments,
  getDiscontinuedComboItems,
  getFavoriteModalText,
  getMissingComboItems,
  getRecentModalText,
  isActionAllowed,
  isAddToBagActionAllowed,
  isItemDiscontinued,
  isMenuItemTextEnabled,
  isOptionalActionAllowed,
  type SavedItem,
} from './discontinuedItemRules';

/**
 * The list of components is present but empty, and isCombo isn't set. Rules that look at isCombo
 * treat this as a plain item, while isItemDiscontinued goes by the list.
 */
const item: SavedItem = { isAvailable: true, menuItemId: 'latte', condiments: [], comboMenuItems: [] };
const component = { displayName: 'Chips', isAvailable: true };
const combo: SavedItem = { ...item, isCombo: true, comboMenuItems: [component, { ...component, displayName: 'Sub' }] };
const required = { isRequired: true, isAvailable: true };

// The three answers are for changing, buying and the text of the row. An unavailable item can
// still be changed but not bought, and a null id affects the text alone. An unavailable required
// condiment blocks all three, an optional one none.
it.each([
  ['an item that is all there', {}, [true, true, true]],
  ['an item without an id', { menuItemId: null }, [true, true, false]],
  ['an item that this store lacks', { isAvailable: false }, [true, false, false]],
  ['an item of which nobody says whether it is there', { isAvailable: undefined }, [true, false, false]],
  ['a discontinued item', { isDiscontinued: true }, [false, false, false]],
  ['an item without a required part', { condiments: [{ ...required, isAvailable: false }] }, [false, false, false]],
  ['an item without an optional part', { condiments: [{ isAvailable: false }] }, [true, true, true]],
  ['a discontinued required part', { condiments: [{ ...required, isDiscontinued: true }] }, [false, false, false]],
])('of %s the customer may change, buy and read clearly: %s', (_, fields, allowed) => {
  const saved = { ...item, ...fields };
  expect([isActionAllowed(saved), isAddToBagActionAllowed(saved), isMenuItemTextEnabled(saved)]).toEqual(allowed);
});

// An unavailable component only stops the purchase. A discontinued component, or a discontinued
// required condiment in one, also stops changes.
it.each([
  ['with all its items', component, [true, true]],
  ['without one of them', { ...component, isAvailable: false }, [true, false]],
  ['with a discontinued one', { ...component, isDiscontinued: true }, [false, false]],
  ['with a discontinued part', { ...component, condiments: [{ ...required, isDiscontinued: true }] }, [false, false]],
])('a combo %s may be changed and bought: %s', (_, first, allowed) => {
  const saved = { ...combo, comboMenuItems: [first, component] };
  expect([isActionAllowed(saved), isAddToBagActionAllowed(saved)]).toEqual(allowed);
});

it('goes by the components of whatever has a list of them, be it empty', () => {
  // The item's own flag is passed over here because its empty list is consulted instead, and an
  // empty list holds nothing discontinued. The next case has no list, so the flag decides.
  expect(isItemDiscontinued({ ...item, isDiscontinued: true })).toBe(false);
  expect(isItemDiscontinued({ isDiscontinued: true })).toBe(true);
  expect(isItemDiscontinued({ ...combo, comboMenuItems: [component, { isDiscontinued: true }] })).toBe(true);
});

// "Chips" says nothing of its availability and so isn't listed as missing. "Sub" carries both
// flags and appears in both lists. The plain item gives undefined, not an empty list, as it isn't
// a combo.
it('names what a combo lacks, and nothing of an item', () => {
  const comboMenuItems = [{ displayName: 'Chips' }, { displayName: 'Sub', isAvailable: false, isDiscontinued: true }];
  expect(getMissingComboItems({ ...combo, comboMenuItems })).toEqual(['Sub']);
  expect(getDiscontinuedComboItems({ ...combo, comboMenuItems })).toEqual(['Sub']);
  expect(getMissingComboItems(item)).toBeUndefined();
});

// The first combo has no current component left, so the rule stops there. Adding a sound one turns
// the answer to true, although the discontinued condiment belongs to the other component.
it('doesn’t look for parts in a combo of which nothing is left', () => {
  const gone = { isDiscontinued: true, condiments: [{ ...required, isDiscontinued: true }] };
  expect(comboHasRequiredDiscontinuedMenuItemsCondiments({ ...combo, comboMenuItems: [gone] })).toBe(false);
  expect(comboHasRequiredDiscontinuedMenuItemsCondiments({ ...combo, comboMenuItems: [gone, component] })).toBe(true);
});

it('offers another way only with what can’t be had', () => {
  expect([item, { ...item, isAvailable: false }].map(isOptionalActionAllowed)).toEqual([false, true]);
});

// The item is unavailable but not marked discontinued. The recent text looks at both flags and
// speaks of the item; the favourite text looks only at the discontinued flag and speaks of
// ingredients. The line break and its six blanks are part of the expected string.
it('tells an item that is gone for now in two ways', () => {
  const gone = { ...item, isAvailable: false };
  expect(getRecentModalText(gone)).toEqual({
    errorTitle: 'Item No Longer Available',
    errorMessage: "We're sorry, this item has been discontinued. Please select another item.",
  });
  expect(getFavoriteModalText(gone)).toEqual({
    errorTitle: 'Ingredient(s) No Longer Available',
    errorMessage:
      "We're sorry, this item contains discontinued ingredients.\n      It has now been removed from your list of Favorites.",
  });
});
