/*
 * Checks how taps, saved choices and hidden condiments change a selection, and what is chosen when
 * an item begins. Small sets are built with the testing helpers, and short words such as
 * "mayo:light" are turned into taps and saved choices. The functions under test return new records
 * instead of changing the old ones, so every case can start from the same `nothingChosen`.
 */
import { describe, expect, it } from 'vitest';
import { CondimentSetType } from '#/foundation/constants';
import { type OrderMenuItem, parseOrderItem } from '#/state/actions/bag/orderLine';
import type { Condiment, CondimentSet } from '#/state/actions/items/condiment';
import { createSet, sent } from '#/state/actions/items/condiment.testing';
import {
  type Choices,
  chooseAmong,
  clearSet,
  getMenuItemSelectedCondiments,
  isComplete,
  nothingChosen,
  selectionOf,
  tapCondiment,
  withoutHidden,
} from './choices';
import { startCustomizing, startWithRecipe } from './itemStart';

const chosen = { isSelected: true };
const mayo = sent('mayo', {}, [sent('light'), sent('regular'), sent('extra')]);

/**
 * Up to two of four condiments, and only mayo has choices. That is enough to tell the number of
 * condiments from the number of entries in the selection.
 */
const toppings = createSet('toppings', [sent('lettuce'), sent('tomato'), sent('onion'), mayo], { maxItems: 2 });
const idsOf = (entries: readonly Condiment[]) => entries.map(({ condimentId }) => condimentId);

/**
 * Looks among the condiments and the choices directly under them. A mistyped id throws here
 * instead of letting a case pass with nothing found.
 */
function find(set: CondimentSet, id: string) {
  const all = set.condiments.flatMap(condiment => [condiment, ...condiment.condiments]);
  const found = all.find(({ condimentId }) => condimentId === id);
  if (!found) throw new Error(`No ${id}`);
  return found;
}

/**
 * Saves choices of mayo in the order of the menu, whatever the order of the ids. Without ids it
 * saves an empty list, which takes back what was chosen before.
 */
const pick = (choices: Choices, ...ids: string[]) => {
  const condiment = find(toppings, 'mayo');
  return chooseAmong(
    choices,
    toppings,
    condiment,
    condiment.condiments.filter(({ condimentId }) => ids.includes(condimentId)),
  );
};

/** Taps one after the other, as the words say: "lettuce", or "mayo:light+extra" for choices. */
function tapAll(words: string[]) {
  let choices = nothingChosen;
  // The outcome noted is that of the tap, before any choices are saved. "mayo:light" therefore
  // counts as "hasChoices", and a bare "mayo" changes nothing. A refused tap leaves the choices as
  // they were.
  const outcomes = words.map(word => {
    const [id = '', picked] = word.split(':');
    const tap = tapCondiment(choices, toppings, find(toppings, id));
    if (tap.outcome === 'toggled') choices = tap.choices;
    if (picked !== undefined && tap.outcome === 'hasChoices') choices = pick(choices, ...picked.split('+'));
    return tap.outcome;
  });
  return { last: outcomes.at(-1), ids: idsOf(selectionOf(choices, toppings)), choices };
}

// Light and extra are two entries but one condiment: 2 entries less a surplus of 1 gives 1, below
// the maximum of 2, so tomato still fits. With light and tomato the set is full, yet mayo opens
// because one of its choices is already chosen. The exchanged choice goes to the end, hence tomato
// before extra.
describe('a tap on one of two that may be chosen', () => {
  it.each<[string, string[], string, string[]]>([
    ['chooses it', ['lettuce'], 'toggled', ['lettuce']],
    ['gives it up again', ['lettuce', 'tomato', 'lettuce'], 'toggled', ['tomato']],
    ['is refused beyond the maximum', ['lettuce', 'tomato', 'onion'], 'full', ['lettuce', 'tomato']],
    ['asks for the choices of a condiment', ['mayo'], 'hasChoices', []],
    ['is refused for new choices beyond the maximum', ['lettuce', 'tomato', 'mayo'], 'full', ['lettuce', 'tomato']],
    [
      'counts a condiment once, however many of its choices stand in for it',
      ['mayo:light+extra', 'tomato'],
      'toggled',
      ['light', 'extra', 'tomato'],
    ],
    [
      'lets chosen choices be exchanged in a full set',
      ['mayo:light', 'tomato', 'mayo:extra'],
      'hasChoices',
      ['tomato', 'extra'],
    ],
  ])('%s', (_, words, outcome, ids) => expect(tapAll(words)).toMatchObject({ last: outcome, ids }));

  // Only the surplus of a set's own condiments may be taken off. If the second choice of mayo were
  // deducted here, ketchup would count as 1 - 1 = 0 and ranch would slip past the maximum of 1.
  it('isn’t counted with the choices of another set', () => {
    const { choices } = tapAll(['mayo:light+extra']);
    const sauces = createSet('sauces', [sent('ketchup'), sent('ranch')], { maxItems: 1 });
    const [ketchup, ranch] = sauces.condiments;
    const tap = ketchup && tapCondiment(choices, sauces, ketchup);
    expect(tap?.outcome).toBe('toggled');
    expect(tap?.outcome === 'toggled' && ranch && tapCondiment(tap.choices, sauces, ranch).outcome).toBe('full');
  });
});

describe('a single answer gives way', () => {
  const rows = [sent('ranch'), sent('honey'), sent('mayo', {}, [sent('light'), sent('extra')])];
  // The type is EXTRAS on purpose: a single answer is recognised by its minimum and maximum of 1,
  // not by the type of the set.
  const dip = {
    ...createSet('dip', rows, { minItems: 1, maxItems: 1 }),
    condimentSetType: CondimentSetType.EXTRAS,
  };

  /** "mayo:light" saves that choice of it. */
  function answer(choices: Choices, word: string): Choices {
    const [id = '', choice] = word.split(':');
    const condiment = find(dip, id);
    const tap = tapCondiment(choices, dip, condiment);
    if (tap.outcome === 'toggled') return tap.choices;
    expect(tap.outcome).toBe('hasChoices');
    const saved = condiment.condiments.filter(({ condimentId }) => condimentId === choice);
    return chooseAmong(choices, dip, condiment, saved);
  }

  // The last column is what remains recorded under mayo. When ranch replaces "mayo:light", that
  // record must be emptied too, or the mayo row would go on showing light.
  it.each([
    ['to another one', ['ranch', 'honey'], ['honey'], []],
    ['to itself', ['ranch', 'ranch'], ['ranch'], []],
    ['to a choice of another one', ['ranch', 'mayo:light'], ['light'], ['light']],
    ['as a choice to another one', ['mayo:light', 'ranch'], ['ranch'], []],
    ['as a choice to another choice', ['mayo:light', 'mayo:extra'], ['extra'], ['extra']],
  ])('%s', (_, words, selection, ofMayo) => {
    const choices = words.reduce(answer, nothingChosen);
    expect(idsOf(selectionOf(choices, dip))).toEqual(selection);
    expect(idsOf(choices.selectedCondimentsChoice.get('mayo') ?? [])).toEqual(ofMayo);
  });
});

// Two choices of one condiment fill a step that asks for exactly 2, though they count as 1 towards
// a maximum. `toppings` itself has no fixed number, so it is never complete in this sense.
it('moves on by the number of choices, not of condiments', () => {
  const { choices } = tapAll(['mayo:light+extra']);
  const exactly = (count: number) => isComplete(choices, { ...toppings, minItems: count, maxItems: count });
  expect([exactly(1), exactly(2), isComplete(choices, toppings)]).toEqual([false, true, false]);
});

// `toBe` asks for the very same record, not an equal one. Saving nothing is a change, and it
// leaves an empty list under mayo rather than no entry.
it('leaves everything as it was when the same choices are saved', () => {
  const { choices } = tapAll(['mayo:light']);
  expect(pick(choices, 'light')).toBe(choices);
  expect(pick(choices).selectedCondimentsChoice.get('mayo')).toEqual([]);
});

it('empties a set with the choices of its condiments', () => {
  const { choices } = tapAll(['tomato', 'mayo:light']);
  const cleared = clearSet(choices, toppings);
  expect([selectionOf(cleared, toppings), cleared.selectedCondimentsChoice.get('mayo')]).toEqual([[], []]);
});

// The selection holds light and extra, not mayo, so they must be found through their parent.
// Before, lettuce and mayo fill both places; afterwards only lettuce counts and onion fits.
it('gives the place of a hidden condiment, and of what was chosen under it, to another', () => {
  const { choices } = tapAll(['lettuce', 'mayo:light+extra']);
  const left = withoutHidden(choices, [find(toppings, 'mayo')]);
  expect(idsOf(selectionOf(left, toppings))).toEqual(['lettuce']);
  expect(tapCondiment(left, toppings, find(toppings, 'onion')).outcome).toBe('toggled');
});

describe('an item begins', () => {
  // Roll is both selected and recommended in a set with a single answer, so it shows whether a
  // start keeps such an answer or leaves it open.
  const bread = createSet('bread', [sent('roll', { ...chosen, recommended: true }), sent('wrap')], {
    minItems: 1,
    maxItems: 1,
  });
  const fillings = createSet('fillings', [sent('ham', chosen), sent('egg')], { minItems: 1, maxItems: 3 });
  const patience = createSet('patience', [sent('rare'), sent('done')], { minItems: 1, maxItems: 1 });
  const salad = createSet('salad', [sent('leaf', chosen), sent('cress', { recommended: true })]);
  const sauce = createSet('sauce', [sent('dip', chosen, [sent('mild', chosen), sent('hot')])]);
  const itemExtras = [createSet('extras', [sent('bacon'), sent('cheese', { recommended: true })])];
  const sets = {
    requiredCondimentSets: [bread, fillings, patience],
    optionalCondimentSets: [salad, sauce],
    itemExtras,
  };

  // Customizing leaves out roll, as that answer is the customer's own, but keeps ham, whose set
  // allows 3. The recipe adds what is merely recommended, cress and cheese, and then only patience
  // has no answer. In both, mild stands in the selection for dip.
  it.each([
    [
      'to be customised with a step a set, single choices still open',
      startCustomizing,
      ['bread', 'fillings', 'patience', 'salad', 'sauce', 'extras'],
      ['ham', 'leaf', 'mild'],
    ],
    [
      'as recommended with what that leaves open, and the extras',
      startWithRecipe,
      ['patience', 'extras'],
      ['roll', 'ham', 'leaf', 'cress', 'mild', 'cheese'],
    ],
  ])('%s', (_, start, steps, selection) => {
    const begun = start(sets);
    expect(begun.steps.map(({ condimentSetId }) => condimentSetId)).toEqual(steps);
    expect(idsOf(getMenuItemSelectedCondiments(begun.choices, [], []))).toEqual(selection);
    expect(idsOf(begun.choices.selectedCondimentsChoice.get('dip') ?? [])).toEqual(['mild']);
  });

  it('with the single choices too when it lies in the bag, each of them open to another one', () => {
    const { choices } = startCustomizing({ ...sets, menuItem: { isChosenBefore: true } });
    expect(idsOf(selectionOf(choices, bread))).toEqual(['roll']);
    const [, other] = bread.condiments;
    const tap = other && tapCondiment(choices, bread, other);
    expect(tap?.outcome === 'toggled' && idsOf(selectionOf(tap.choices, bread))).toEqual([other?.condimentId]);
  });

  // A condiment marked `requiresUserAction` is dropped whether it lies on the line itself or on a
  // part of a combo. The line without the mark shows that editing alone doesn't remove roll.
  it('without what the store has run out of, so that the question for another is open', () => {
    const line = (fields: object) => parseOrderItem({ menuItemDetails: [{ condimentUUID: 'roll', ...fields }] });
    const begin = (menuItemForEdit?: OrderMenuItem) =>
      startCustomizing({ ...sets, menuItem: { isChosenBefore: true }, menuItemForEdit });
    const combo = parseOrderItem({
      comboMenuItems: [{ menuItemDetails: [{ condimentUUID: 'roll', requiresUserAction: true }] }],
    });
    expect(idsOf(selectionOf(begin(line({ requiresUserAction: true })).choices, bread))).toEqual([]);
    expect(idsOf(selectionOf(begin(combo).choices, bread))).toEqual([]);
    expect(idsOf(selectionOf(begin(line({})).choices, bread))).toEqual(['roll']);
  });

  // The answers that led to the item come first, so large stands before roll. Cheese was chosen by
  // the recipe but is missing, because the extras are passed as hidden.
  it('and goes into the bag with what led to it, without hidden extras', () => {
    const { choices } = startWithRecipe(sets);
    const group = createSet('size', [sent('large')]).condiments;
    const [extras] = itemExtras;
    const ids = idsOf(getMenuItemSelectedCondiments(choices, group, extras?.condiments ?? []));
    expect(ids).toEqual(['large', 'roll', 'ham', 'leaf', 'cress', 'mild']);
  });
});
