import { expect, it } from 'vitest';
import { choose } from './condimentChoice';

const [mayo, mustard, ranch] = [1, 2, 3].map(condimentId => ({ condimentId }));
type Choice = NonNullable<typeof mayo>;
const list = (...choices: (Choice | undefined)[]) => choices.filter((choice): choice is Choice => choice !== undefined);

it.each([
  ['adds a choice', { maxSelectionAllowed: 3 }, list(mayo), mustard, list(mayo, mustard), 'toggled'],
  ['takes one away', { maxSelectionAllowed: 2 }, list(mayo, mustard), mayo, list(mustard), 'toggled'],
  ['refuses one too many', { maxSelectionAllowed: 2 }, list(mayo, mustard), ranch, list(mayo, mustard), 'full'],
  ['refuses all where none is allowed', { maxSelectionAllowed: 0 }, list(), mayo, list(), 'full'],
  ['replaces the only one', { maxSelectionAllowed: 1 }, list(mayo), ranch, list(ranch), 'replaced'],
  ['leaves none of one', { maxSelectionAllowed: 1 }, list(mayo), mayo, list(), 'toggled'],
  [
    'keeps what comes with the item',
    { maxSelectionAllowed: 3, isLockedParentCondimentSelection: true },
    list(mayo),
    mayo,
    list(mayo),
    'kept',
  ],
])('%s', (_, rules, selected, choice, expected, outcome) => {
  expect(choice && choose(selected, choice, rules)).toEqual({ selected: expected, outcome });
});
