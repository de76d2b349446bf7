/*
 * Checks how a sent saved item becomes the app's record, first field by field and then for the
 * parts of a combo. `toMatchObject` compares only the fields that a case names, so the others may
 * change without failing it.
 */
import { expect, it } from 'vitest';
import { parseFavoriteRecentMenuItem, type SentSavedItem } from './customerHomeItems';

/**
 * The parser takes a list, so the item is wrapped in one and taken out again; it is parsed as a
 * favourite.
 */
const parse = (sent: SentSavedItem) => parseFavoriteRecentMenuItem([sent], true)[0];

it.each<[string, SentSavedItem, object]>([
  ['is called by its own name without an alias', { displayName: 'Latte', alias: '' }, { alias: 'Latte' }],
  ['is called by its alias without a name', { alias: 'Mornings' }, { displayName: 'Mornings' }],
  ['has the combo’s id', { isCombo: true, comboUUID: 'c', menuItemUUID: 'm' }, { menuItemId: 'c' }],
  ['has its own id', { comboUUID: 'c', menuItemUUID: 'm' }, { menuItemId: 'm', comboMenuItems: [] }],
  ['still has to be chosen', { productGroupUUID: 'g' }, { isProductGroup: true, productGroupId: 'g' }],
  ['is chosen', { productGroupUUID: 'g', isReadyForBag: true }, { isProductGroup: false }],
  ['has a secure picture', { imageUrl: 'http://a.example.com/1.png' }, { imageUrl: 'https://a.example.com/1.png' }],
  ['has parts only as a combo', { comboMenuItems: [{ displayName: 'Chips' }] }, { comboMenuItems: [] }],
])('a saved item %s', (_, sent, expected) => expect(parse(sent)).toMatchObject(expected));

it('has the parts of a combo by their places', () => {
  // The null is passed over, leaving one part. That part is a product group, so its id comes out
  // empty although `m` was sent.
  const comboMenuItems = [
    null,
    { menuItemUUID: 'm', isProductGroup: true, comboGroupUUID: 'drink', condiments: [null] },
  ];
  expect(parse({ isCombo: true, comboMenuItems })?.comboMenuItems).toMatchObject([
    { menuItemId: '', menuItemParentCategoryId: 'drink', displayName: '', price: 0, condiments: [] },
  ]);
});
