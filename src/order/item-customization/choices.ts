// What the customer has chosen on the way to an item, and what a tap makes of it. Of a condiment that has choices the chosen
// ones stand in a selection, never the condiment itself.

import { CondimentSetType } from '#/foundation/constants';
import type { Condiment, CondimentChoice, CondimentSet } from '#/state/actions/items/condiment';
import { type ChosenByOwner, hasChoices, removedCondimentFromArray } from '#/state/actions/items/condimentSelection';

export type Choices = {
  /** By the id of the set. */
  readonly selectedCondiments: ChosenByOwner;
  /** By the id of the condiment that they belong to. */
  readonly selectedCondimentsChoice: ChosenByOwner<CondimentChoice>;
};

export const nothingChosen: Choices = { selectedCondiments: new Map(), selectedCondimentsChoice: new Map() };

const none: readonly never[] = [];

export const selectionOf = ({ selectedCondiments }: Choices, { condimentSetId }: CondimentSet): readonly Condiment[] =>
  selectedCondiments.get(condimentSetId) ?? none;

const choicesOf = ({ selectedCondimentsChoice }: Choices, { condimentId }: Condiment): readonly CondimentChoice[] =>
  selectedCondimentsChoice.get(condimentId) ?? none;

const isAmong = (entries: readonly Condiment[], { condimentId }: Condiment) =>
  entries.some(entry => entry.condimentId === condimentId);

const withSelection = (
  choices: Choices,
  { condimentSetId }: CondimentSet,
  selection: readonly Condiment[],
): Choices => ({
  ...choices,
  selectedCondiments: new Map(choices.selectedCondiments).set(condimentSetId, selection),
});

/** For the maximum, a condiment counts once however many of its choices are chosen. */
function countCondiments(choices: Choices, set: CondimentSet) {
  const surplus = set.condiments.map(condiment => Math.max(choicesOf(choices, condiment).length - 1, 0));
  return surplus.reduce((count, more) => count - more, selectionOf(choices, set).length);
}

/** One and no more: the rows are radio buttons, and another answer takes the place of the last. */
const isSingleAnswer = ({ minItems, maxItems }: CondimentSet) => minItems === 1 && maxItems === 1;

type Tap = { outcome: 'full' | 'hasChoices' } | { outcome: 'toggled'; choices: Choices };

export function tapCondiment(choices: Choices, set: CondimentSet, condiment: Condiment): Tap {
  if (isSingleAnswer(set)) {
    if (hasChoices(condiment)) return { outcome: 'hasChoices' };
    // Tapping the chosen answer again keeps it.
    return { outcome: 'toggled', choices: withSelection(clearSet(choices, set), set, [condiment]) };
  }
  const selection = selectionOf(choices, set);
  const isSelected = isAmong(selection, condiment);
  const isFull = countCondiments(choices, set) >= set.maxItems;
  // A full step still lets the customer exchange the choices under a condiment.
  if (isFull && !isSelected && choicesOf(choices, condiment).length === 0) return { outcome: 'full' };
  if (hasChoices(condiment)) return { outcome: 'hasChoices' };
  const next = isSelected ? removedCondimentFromArray(selection, [condiment]) : [...selection, condiment];
  return { outcome: 'toggled', choices: withSelection(choices, set, next) };
}

/** `chosen` takes the place of what was chosen of the condiment before. Without a change the record stays the same. */
export function chooseAmong(
  choices: Choices,
  set: CondimentSet,
  condiment: Condiment,
  chosen: readonly CondimentChoice[],
): Choices {
  const selection = selectionOf(choices, set);
  const removed = selection.filter(entry => isAmong(condiment.condiments, entry) && !isAmong(chosen, entry));
  const added = chosen.filter(choice => !isAmong(selection, choice));
  if (removed.length === 0 && added.length === 0) return choices;
  const isExchanged = isSingleAnswer(set);
  const { selectedCondimentsChoice } = isExchanged ? clearSet(choices, set) : choices;
  const next = isExchanged ? chosen : [...removedCondimentFromArray(selection, removed), ...added];
  return {
    ...withSelection(choices, set, next),
    selectedCondimentsChoice: new Map(selectedCondimentsChoice).set(condiment.condimentId, chosen),
  };
}

export function clearSet(choices: Choices, set: CondimentSet): Choices {
  const emptied = set.condiments.filter(condiment => choicesOf(choices, condiment).length > 0);
  return {
    ...withSelection(choices, set, none),
    selectedCondimentsChoice: new Map([
      ...choices.selectedCondimentsChoice,
      ...emptied.map(({ condimentId }) => [condimentId, none] as const),
    ]),
  };
}

/** What is no longer offered can't stay chosen: nobody could take it back, and it would fill the place of another. */
export function withoutHidden(choices: Choices, hidden: readonly Pick<Condiment, 'condimentId'>[]): Choices {
  if (hidden.length === 0) return choices;
  const ids = new Set(hidden.map(({ condimentId }) => condimentId));
  const isOffered = ({ condimentId, parentCondimentId = '' }: Condiment) =>
    !ids.has(condimentId) && !ids.has(parentCondimentId);
  return {
    selectedCondiments: new Map(
      [...choices.selectedCondiments].map(([set, selection]) => [set, selection.filter(isOffered)]),
    ),
    selectedCondimentsChoice: new Map([...choices.selectedCondimentsChoice].filter(([owner]) => !ids.has(owner))),
  };
}

const hasFixedNumber = ({ minItems, maxItems }: CondimentSet) => minItems === maxItems;

/** The step asks for a fixed number of choices and has them all, so nothing is left to be done on it. */
export const isComplete = (choices: Choices, set: CondimentSet) =>
  hasFixedNumber(set) && selectionOf(choices, set).length === set.minItems;

export const hasEnough = (choices: Choices, set: CondimentSet) => selectionOf(choices, set).length >= set.minItems;

export const isRequired = ({ condimentSetType }: CondimentSet) => condimentSetType === CondimentSetType.REQUIRED;

/** Whoever returns to such a step chooses afresh. */
export const isChosenAfresh = (set: CondimentSet) => isRequired(set) && hasFixedNumber(set);

/** What goes into the bag; what led to the item comes first. */
export const getMenuItemSelectedCondiments = (
  { selectedCondiments }: Choices,
  groupCondiments: readonly Condiment[],
  hidden: readonly Condiment[],
): Condiment[] => removedCondimentFromArray([...groupCondiments, ...[...selectedCondiments.values()].flat()], hidden);
