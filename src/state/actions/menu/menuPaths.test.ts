/*
 * Checks the search for categories and items in a parsed menu, and the stack of screens that a
 * found path turns into. One menu serves the search tests; the screen tests build a chain of
 * categories for each case. Paths are compared as joined one-letter names, so "ABCD" means D
 * inside C inside B inside A.
 */
import { describe, expect, it } from 'vitest';
import { RetailMediaAdType } from '#/foundation/constants';
import { findInMenu, getMenuDisplayPath, getPath, getPathAction } from './menuPaths';
import { type MenuCategory, parseMenu, type SentCategory } from './menuRecord';

const { CATEGORY, MENU_ITEM, PRODUCT_GROUP } = RetailMediaAdType;

const category = (name: string, ...menuItems: NonNullable<SentCategory['menuItems']>[number][]): SentCategory => ({
  categoryUUID: name,
  displayName: name,
  menuItems,
});
/**
 * The name differs from the id, so a search by one can't pass by matching the other.
 */
const item = (name: string, isProductGroup = false) => ({
  menuItemUUID: name,
  displayName: `The ${name}`,
  isProductGroup,
});

/**
 * A to E are nested one in another, with the bagel and the latte at the bottom. F lists a bagel
 * beside the category G, which makes G a category among items.
 */
const { categories } = parseMenu({
  jsonMenu: {
    categories: [
      category('A', category('B', category('C', category('D', category('E', item('bagel'), item('latte', true)))))),
      category('F', item('bagel'), category('G', item('soup'))),
    ],
  },
});
/**
 * A null path gives undefined, which is what the cases without a result expect.
 */
const namesOf = (path: readonly MenuCategory[] | null) => path?.map(({ displayName }) => displayName).join('');

describe('the way to a place of the menu', () => {
  // The bagel is in both E and F. Neighbours are compared before anything below them, so F wins
  // although A comes first.
  it.each([
    ['a category', CATEGORY, 'D', 'ABCD'],
    ['an item, the nearest to the top', MENU_ITEM, 'bagel', 'F'],
    ['a product group', PRODUCT_GROUP, 'latte', 'ABCDE'],
    ['a product group among the items', MENU_ITEM, 'latte', undefined],
    ['an item in a category among items', MENU_ITEM, 'soup', undefined],
    ['nothing', MENU_ITEM, '', undefined],
  ])('leads to %s', (_, kind, id, names) => expect(namesOf(getPath(kind, id, categories))).toBe(names));

  it('is found by name in any case', () => {
    expect(namesOf(getMenuDisplayPath('d', categories, CATEGORY))).toBe('ABCD');
    expect(namesOf(getMenuDisplayPath('THE LATTE', categories, MENU_ITEM))).toBe('ABCDE');
    // A menu that isn't loaded counts as empty.
    expect(getMenuDisplayPath('d', null, CATEGORY)).toBeNull();
  });

  it('of a saved item goes by its group, if it has one', () => {
    // The group id decides alone when there is one: the bagel exists too, but isn't looked for.
    expect(findInMenu({ menuItemId: 'bagel', productGroupId: 'latte' }, categories)?.item.displayName).toBe(
      'The latte',
    );
    // An empty group id counts as none, so the item id is used.
    expect(findInMenu({ menuItemId: 'bagel', productGroupId: '' }, categories)?.item.displayName).toBe('The bagel');
    expect(findInMenu({ menuItemId: 'gone' }, categories)).toBeUndefined();
  });

  // Unlike `getPath`, `findInMenu` also looks into categories that stand among items.
  it('of an item in a category among items names them all, as each can be for adults only', () =>
    expect(namesOf(findInMenu({ menuItemId: 'soup' }, categories)?.path ?? null)).toBe('FG'));
});

// A screen already shows the level below it, so that level is skipped unless it is the target. For
// "ABCD", A gets a screen, B is skipped, C gets one, and D, being last, keeps its own.
it.each([
  ['', 'MenuLanding'],
  ['A', 'MenuLanding, MenuFamily-A'],
  ['AB', 'MenuLanding, MenuSubcategory-A, MenuFamily-B'],
  ['ABC', 'MenuLanding, MenuSubcategory-A, MenuFamily-C'],
  ['ABCD', 'MenuLanding, MenuSubcategory-A, MenuSubcategory-C, MenuFamily-D'],
  ['ABCDE', 'MenuLanding, MenuSubcategory-A, MenuSubcategory-C, MenuFamily-E'],
])('the way "%s" leaves the screens a customer would have walked through', (way, screens) => {
  // Builds from the innermost category outwards: "AB" first wraps the bagel in B, then B in A.
  const menu = [...way].reduceRight<SentCategory['menuItems']>(
    (below, name) => [category(name, ...(below ?? []))],
    [item('bagel')],
  );
  // The index must point at the last screen, so that the target is in view and the others lie
  // behind it.
  const path = getPath(MENU_ITEM, 'bagel', parseMenu({ jsonMenu: { categories: menu } }).categories);
  const { actions, index, stackKey } = getPathAction(path);
  expect([actions.map(({ key }) => key).join(', '), index, stackKey]).toEqual([
    screens,
    actions.length - 1,
    'OrderMenu',
  ]);
});
