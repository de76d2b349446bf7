/*
 * Runs whole orders through `parseOrder` and `findBagIssue` and compares the first issue that
 * comes back. Each case breaks one thing in an otherwise good bag, so its place in the chain of
 * checks can be told. Delivery hours are tried with a faked clock, and the last test walks one
 * order from issue to issue by accepting them.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { parseOrder, type SentOrderItem } from '#/state/actions/bag/orderRecord';
import { findBagIssue } from './bagChecks';
import { DeliveryMethods } from './constants';

// Without this the faked date of the delivery hours would stay on for the tests that follow.
afterEach(() => vi.useRealTimers());

const { IN_APP_DELIVERY } = DeliveryMethods;
const deliveryOn = [{ preferenceCategory: 'in.app.delivery.enabled', description: 'On' }];

/**
 * A tax of 0 counts as known, so a case gets past the tax check unless its `fields`, spread last,
 * replace it with null.
 */
const check = (lines: SentOrderItem[], fields: object = {}, deliveryMethod: DeliveryMethods = 0) =>
  findBagIssue({
    order: parseOrder({ tax: 0, menuItems: lines, ...fields }),
    deliveryMethod,
    preferences: deliveryOn,
  });

const bagel = { displayName: 'Bagel', menuItemQuantity: 1 };
const combo = (component: SentOrderItem) => ({ displayName: 'Meal', isCombo: true, comboMenuItems: [component] });
/**
 * On its own it is an ingredient the order can go without; with `requiresUserAction` added it asks
 * for a new choice.
 */
const gone = { displayName: 'Cheese', isAvailable: false };
/**
 * It closes at an earlier hour than it opens, so the hours run across midnight.
 */
const store = { isInAppDeliveryAvailable: true, deliveryOpen: '10:00 AM', deliveryClose: '1:00 AM' };

// For a combo the issue carries the whole meal as its line, though the ingredient belongs to a
// component. Two bagels without cheese name "Cheese" once, as the names go through a set.
it.each([
  ['nothing is wrong', check([bagel]), undefined],
  ['the bag is exactly full', check([{ ...bagel, menuItemQuantity: 10 }]), undefined],
  ['there are more items than a bag holds', check([{ ...bagel, menuItemQuantity: 11 }]), { kind: 'tooManyItems' }],
  ['an item is gone', check([bagel, { ...bagel, isAvailable: false }]), { kind: 'itemsUnavailable' }],
  [
    'an ingredient of a combo’s part has to be chosen anew',
    check([bagel, combo({ menuItemDetails: [{ ...gone, requiresUserAction: true }] })]),
    { kind: 'choiceNeeded', line: { displayName: 'Meal' }, names: ['Cheese'] },
  ],
  [
    'an ingredient has to be chosen anew that could be had',
    check([{ ...bagel, menuItemDetails: [{ displayName: 'Sesame', requiresUserAction: true }] }]),
    { kind: 'choiceNeeded', names: ['Sesame'] },
  ],
  [
    'a part of a combo has to be chosen anew',
    check([combo({ displayName: 'Soda', isAvailable: false, requiresUserAction: true })]),
    { kind: 'choiceNeeded', names: ['Soda'] },
  ],
  [
    'an ingredient is gone, from two items',
    check([1, 2].map(() => ({ ...bagel, menuItemDetails: [gone] }))),
    { kind: 'ingredientsMissing', names: ['Cheese'] },
  ],
  ['a pickup order has no tax', check([bagel], { tax: null }), { kind: 'taxUnknown' }],
  ['a delivery order has no tax', check([bagel], { tax: null }, IN_APP_DELIVERY), { kind: 'taxUnknown' }],
  [
    'a reward needs another item',
    check([bagel], { offers: [{ applicability: 'INAPPLICABLE' }] }),
    { kind: 'rewardInapplicable' },
  ],
])('stops a check-out rightly when %s', (_, issue, expected) => {
  // `toMatchObject` lets a case list just the fields it cares about, but it can't take undefined,
  // hence the two ways.
  if (expected) expect(issue).toMatchObject(expected);
  else expect(issue).toBeUndefined();
});

// The last moment for an order lies between 00:49 and 00:51, ahead of the closing at 1:00.
it.each([
  ['09:59', 'deliveryUnavailable'],
  ['10:01', undefined],
  ['23:30', undefined],
  ['00:49', undefined],
  ['00:51', 'deliveryUnavailable'],
])('knows at %s whether a store that closes after midnight still delivers', (time, kind) => {
  // With no "Z" the time is read in the zone of the machine, so the cases hold wherever the tests
  // run.
  vi.useFakeTimers({ now: new Date(`2025-05-02T${time}:00`) });
  expect(check([bagel], { store }, IN_APP_DELIVERY)?.kind).toBe(kind);
});

it('goes on after what the customer accepts, and stops at the next thing', () => {
  const order = parseOrder({ menuItems: [bagel], offers: [{ applicability: 'INAPPLICABLE' }] });
  // Curbside keeps the delivery hours out of it.
  const bag = { order, deliveryMethod: DeliveryMethods.CURBSIDE, preferences: [] };
  expect(findBagIssue(bag)?.kind).toBe('taxUnknown');
  expect(findBagIssue({ ...bag, accepted: ['taxUnknown'] })?.kind).toBe('rewardInapplicable');
  expect(findBagIssue({ ...bag, accepted: ['taxUnknown', 'rewardInapplicable'] })).toBeUndefined();
});
