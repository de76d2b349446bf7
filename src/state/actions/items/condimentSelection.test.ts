import { expect, it } from 'vitest';
import { createSet, sent } from './condiment.testing';
import {
  getHiddenExtras,
  getOptionalCondimentsSetForCustomization,
  getRequiredCondimentsSetForCustomization,
  getSelectedCondimentChoicesInCondiment,
  getSelectedCondimentName,
  getSelectedCondimentsInSet,
  setMenuItemExtraCondimentsSet,
} from './condimentSelection';

const idsOf = (entries: readonly { condimentId: string }[]) => entries.map(({ condimentId }) => condimentId);

const chosen = { isSelected: true };
const { condiments } = createSet('toppings', [
  sent('b', chosen, [sent('b1', chosen), sent('b2')]),
  sent('a', chosen),
  sent('c', {}, [sent('c1', chosen)]),
  sent('d', { recommended: true }, [sent('d1', chosen), sent('d2')]),
  sent('e', { recommended: true }),
  sent('f', chosen, [sent('f1')]),
]);

it.each([
  ['what the item comes with', false, ['a', 'b1']],
  ['what goes well with it too', true, ['a', 'e', 'b1', 'd1']],
])('begins with %s: condiments by themselves, or their choices', (_, withRecommended, ids) => {
  expect(idsOf(getSelectedCondimentsInSet(condiments, withRecommended))).toEqual(ids);
});

it('knows what is chosen under each condiment', () => {
  const choices = getSelectedCondimentChoicesInCondiment(condiments);
  expect([...choices].map(([id, entries]) => [id, ...idsOf(entries)])).toEqual([
    ['b', 'b1'],
    ['a'],
    ['c'],
    ['d'],
    ['e'],
    ['f'],
  ]);
});

it('takes sets without a minimum for optional, and leaves out what makes no sense', () => {
  const sets = [1, 0, -1, 2].map(minItems => createSet(`${minItems}`, [sent('a')], { minItems }));
  const ids = [getRequiredCondimentsSetForCustomization(sets), getOptionalCondimentsSetForCustomization(sets)].map(
    found => found.map(({ condimentSetId }) => condimentSetId),
  );
  expect(ids).toEqual([['1', '2'], ['0']]);
});

it.each([
  ['1', 'wrap', ['bacon'], ['toast']],
  ['1', 'roll', ['bacon', 'toast'], []],
  // Before the customer has chosen, only such a mark hides an extra; the customer's own choice always does.
  ['0', 'wrap', ['bacon', 'toast'], ['toast']],
])(
  'with the mark "%s" and "%s" chosen offers %s, and after a tap hides %s',
  (defaultIndicator, choice, kept, hidden) => {
    const mobileDisplayRules = { defaultIndicator, rules: [null, { condimentUUID: 'wrap' }] };
    const extras = [createSet('extras', [sent('bacon'), sent('toast', { mobileDisplayRules })])];
    const selection = createSet('bread', [sent(choice)]).condiments;
    const [offered] = setMenuItemExtraCondimentsSet(extras, new Map([['bread', selection]]));
    expect(idsOf(offered?.condiments ?? [])).toEqual(kept);
    expect(idsOf(getHiddenExtras(extras, selection))).toEqual(hidden);
  },
);

it.each([
  [[], ''],
  [[{ displayName: 'Extra', condimentChoiceTypeDisplayName: 'Bacon Extra' }], ' Bacon Extra'],
  [[{ displayName: 'Lettuce' }, { displayName: 'Tomato' }], ' Lettuce, Tomato'],
])('names the selection %j "%s"', (selection, text) => expect(getSelectedCondimentName(selection)).toBe(text));
