/*
 * Checks how a product group's reply becomes ordered questions and candidate items, and how a set
 * of answers picks one item id. The fixtures build replies in the form the server sends, `group`
 * parses them, and the parsed items go on to `findMenuItemId`.
 */
import { describe, expect, it } from 'vitest';
import { sent } from './condiment.testing';
import { findMenuItemId, type GroupSelection, parseMenuItemProductGroup, productGroupSelections } from './productGroup';

/**
 * Listed against their `displayOrder`, so the order test fails if the sorting is lost.
 */
const sets = [
  { condimentSetUUID: 'roast', displayOrder: 2, condiments: [sent('house'), sent('decaf')] },
  { condimentSetUUID: 'size', displayOrder: 1, condiments: [sent('small'), sent('large')] },
];
/**
 * `roast` may be one id or a list, as both forms are flattened into `condimentIds`.
 */
const item = (id: string, size: string, roast: string | string[]) => ({
  id,
  definingCondimentSet: [
    { condimentSetUUID: 'size', condimentUUID: size },
    { condimentSetUUID: 'roast', condimentUUID: roast },
  ],
});
/**
 * `fields` is spread last, so a test can replace `condimentSets` as well as add to it.
 */
const group = (fields: object = {}) =>
  parseMenuItemProductGroup({ menuItemUUID: 'coffee', menuItemJson: { condimentSets: sets, ...fields } });

describe('a product group', () => {
  it('asks its questions in order', () => {
    const asked = group()?.productGroupCondimentSets.map(({ condimentSetId }) => condimentSetId);
    expect([asked, group()?.isValidProductGroup]).toEqual([['size', 'roast'], true]);
  });

  it('leads nowhere with a question that has no answers', () => {
    // Three sets are sent and the empty one is dropped in parsing; two against three makes the
    // group invalid.
    const broken = group({ condimentSets: [...sets, { condimentSetUUID: 'milk', condiments: [] }] });
    expect(broken).toMatchObject({ isValidProductGroup: false, productGroupCondimentSets: { length: 2 } });
  });

  it('is nothing without an id', () => expect(parseMenuItemProductGroup({ menuItemJson: {} })).toBeUndefined());
});

const size = (condimentId: string): GroupSelection => ({ condimentSetId: 'size', condimentId });
const roast = (condimentId: string): GroupSelection => ({ condimentSetId: 'roast', condimentId });

// Every answer must fit the same item, and ids must match whole: "smal" doesn't find "small". With
// no answers each item fits, so the first wins.
it.each([
  ['the item that all answers lead to', [size('small'), roast('decaf')], 'small-decaf'],
  ['the item that several answers lead to', [size('large'), roast('house')], 'large'],
  ['nothing for a part of an id', [size('smal')], null],
  ['nothing where one answer leads elsewhere', [size('large'), roast('decaf')], null],
  ['the first item without an answer', [], 'small-house'],
])('finds %s', (_, selections, id) => {
  const items = [
    item('small-house', 'small', 'house'),
    item('small-decaf', 'small', 'decaf'),
    item('large', 'large', ['dark', 'house']),
  ];
  // The leading null shows that empty entries are skipped before items are mapped.
  const associated = group({ associatedMenuItems: [null, ...items] })?.productGroupAssociatedMenuItems ?? [];
  expect(findMenuItemId(associated, selections)).toBe(id);
});

it('writes answers out for crash reports', () => {
  expect(productGroupSelections([size('large'), roast('decaf')])).toBe(
    'condimentSetId:size condimentId:large, condimentSetId:roast condimentId:decaf',
  );
});
