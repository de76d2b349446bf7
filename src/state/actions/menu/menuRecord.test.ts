/*
 * Checks how sent menus become categories and items: which list the children land in, how they are
 * sorted, what is dropped and which defaults fill the gaps. Small builders make the sent records,
 * and the tests mostly compare display names.
 */
import { describe, expect, it } from 'vitest';
import {
  isMenuCategory,
  type MenuEntry,
  parseCategory,
  parseMenu,
  parseMenuItem,
  type SentCategory,
  type SentMenuItem,
} from './menuRecord';

/**
 * The parser tells items from categories by the key that holds their id, so each builder sets its
 * own key. Fields come last and can replace the id or the name.
 */
const item = (displayName: string, fields: SentMenuItem = {}): SentMenuItem => ({
  menuItemUUID: `id of ${displayName}`,
  displayName,
  ...fields,
});
const category = (displayName: string, fields: SentCategory = {}): SentCategory => ({
  categoryUUID: `id of ${displayName}`,
  displayName,
  ...fields,
});
/**
 * Falls back to an empty list, so a category that was left out fails a comparison instead of
 * throwing.
 */
const namesOf = (entries: readonly MenuEntry[] = []) => entries.map(({ displayName }) => displayName);

describe('a category', () => {
  it('holds categories as subcategories, and with one item among them all in one list', () => {
    const subCategories = [category('Subs', { displayOrder: '2' }), category('Wraps', { displayOrder: '1' })];
    const menuItems = [category('Soups', { displayOrder: '1.5' })];
    // Orders compare part by part: 1 comes before 1.5, and that before 2.
    const plain = parseCategory(category('Lunch', { subCategories, menuItems }));
    expect([namesOf(plain?.subcategories), plain?.menuItems]).toEqual([['Wraps', 'Soups', 'Subs'], []]);

    const mixed = parseCategory(
      category('Lunch', { subCategories, menuItems: [...menuItems, item('Chili', { displayOrder: '1.2' })] }),
    );
    // One item, Chili, moves the categories out of `subcategories` too. Its 1.2 falls before 1.5,
    // since 2 is less than 5.
    expect([mixed?.subcategories, namesOf(mixed?.menuItems)]).toEqual([[], ['Wraps', 'Chili', 'Soups', 'Subs']]);
    expect(mixed?.menuItems.map(isMenuCategory)).toEqual([true, false, true, true]);
  });

  it.each([
    ['by the numbers between the dots', ['2.10', '2.9', '2'], ['2', '2.9', '2.10']],
    ['with those first that have no order', ['1', undefined, '0.5'], [undefined, '0.5', '1']],
    ['by the numbers in texts', ['a10', 'a9', 'a9.1'], ['a9', 'a9.1', 'a10']],
  ])('sorts its children %s', (_, orders, sorted) => {
    // The first child goes into one list and the others into the second, because sorting takes
    // place only when both have entries. A missing order gives the name "undefined", which
    // `String` yields again below.
    const [first, ...others] = orders.map(displayOrder => category(`${displayOrder}`, { displayOrder }));
    const { subcategories } =
      parseCategory(category('Lunch', { subCategories: [first ?? {}], menuItems: others })) ?? {};
    expect(namesOf(subcategories)).toEqual(sorted.map(String));
  });

  it('sorts equal children by name, and leaves a single list as it came', () => {
    const sent = ['b', 'a', 'c'].map(name => category(name, { displayOrder: '1' }));
    const names = (subCategories: SentCategory[], menuItems: SentCategory[]) =>
      namesOf(parseCategory(category('Lunch', { subCategories, menuItems }))?.subcategories);
    // Split over two lists, the equal orders fall back to names; all in one list, they keep the
    // order b, a, c.
    expect(names(sent.slice(0, 1), sent.slice(1))).toEqual(['a', 'b', 'c']);
    expect(names(sent, [])).toEqual(['b', 'a', 'c']);
  });

  it('is left out under a restricted name, at any depth, written just so', () => {
    // ' Tobacco ' is trimmed and matches the restricted name, while 'tobacco' differs in case and
    // stays. Alcohol goes one level further down.
    const sent = category('Delivery', {
      subCategories: [' Tobacco ', 'tobacco', 'Snacks'].map(name =>
        category(name, { subCategories: [category('Alcohol'), category('Dips')] }),
      ),
    });
    const parsed = parseCategory(sent, ['Alcohol', 'Tobacco']);
    expect(namesOf(parsed?.subcategories)).toEqual(['tobacco', 'Snacks']);
    expect(namesOf(parsed?.subcategories[1]?.subcategories)).toEqual(['Dips']);
  });

  it('gets an id of its own when it came without one', () => {
    // Null and an empty text both count as no id, and a counter shared by the module gives each
    // category a different one.
    const ids = [null, ''].map(categoryUUID => parseCategory({ categoryUUID })?.categoryId);
    expect(new Set(ids).size).toBe(2);
    expect(ids).not.toContain('');
  });
});

describe('an item', () => {
  // Each row lists only the fields it is about. A missing `isAvailable` means available, as in the
  // first row, but a null means the opposite.
  it.each([
    ['an item', {}, { menuItemId: 'id of Latte', productGroupId: '', isAvailable: true }],
    ['a product group', { isProductGroup: true }, { menuItemId: '', productGroupId: 'id of Latte' }],
    ['one of which nobody says whether it is there', { isAvailable: null }, { isAvailable: false }],
    ['one with a broken picture', { imageUrl: 'latte.png' }, { imageUrl: undefined }],
    ['one without a price', { price: null }, { price: undefined }],
  ])('is read from %s', (_, fields, expected) => {
    expect(parseMenuItem(item('Latte', fields), 'Coffee')).toMatchObject({ ...expected, parentCategoryName: 'Coffee' });
  });
});

it('reads half a menu, gaps and all', () => {
  // The last entry has neither an id key of an item nor one of a category, so it is dropped like
  // the nulls.
  const jsonMenu = { categories: [null, category('Lunch', { menuItems: [null, item('Chili'), { price: 1 }] })] };
  expect(parseMenu({ jsonMenu: {} }).categories).toEqual([]);
  expect(parseMenu({ jsonMenu }).categories.map(({ menuItems }) => namesOf(menuItems))).toEqual([['Chili']]);
});
