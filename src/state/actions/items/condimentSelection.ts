// What is chosen of an item: condiments by themselves, and of those that have choices the chosen choices.

import type { Condiment, CondimentChoice, CondimentSet } from './condiment';

/** By the id of the set, or of the condiment, that they were chosen in. */
export type ChosenByOwner<Entry = Condiment> = ReadonlyMap<string, readonly Entry[]>;

type Sets = readonly CondimentSet[];
type Entries = readonly Condiment[];

export const hasChoices = ({ condiments }: Condiment): boolean => condiments.length > 0;

export const getRequiredCondimentsSetForCustomization = (sets: Sets) => sets.filter(({ minItems }) => minItems > 0);
export const getOptionalCondimentsSetForCustomization = (sets: Sets) => sets.filter(({ minItems }) => minItems === 0);

const isChosen =
  (withRecommended: boolean) =>
  ({ isSelected, recommended }: Condiment) =>
    isSelected || (withRecommended && recommended);

/** What comes with the item; `withRecommended` also what goes well with it. */
export function getSelectedCondimentsInSet(condiments: Entries, withRecommended = false): Condiment[] {
  const chosen = condiments.filter(isChosen(withRecommended));
  return [
    ...chosen.filter(condiment => !hasChoices(condiment)),
    ...chosen.flatMap(condiment => condiment.condiments.filter(isChosen(withRecommended))),
  ];
}

export const getSelectedCondimentChoicesInCondiment = (
  condiments: Entries,
  withRecommended = false,
): ChosenByOwner<CondimentChoice> =>
  new Map(
    condiments.map(({ condimentId, condiments: choices }) => [condimentId, choices.filter(isChosen(withRecommended))]),
  );

type Named = { readonly condimentId?: string | number | null };

/** The sets as the customer had them before, as far as the item offers the same. */
export function chooseAgain<Offered extends CondimentSet>(
  sets: readonly Offered[],
  earlier: readonly Named[],
): Offered[] {
  const ids = new Set(earlier.map(({ condimentId }) => condimentId));
  const mark = <Entry extends Condiment>(entry: Entry): Entry => {
    const condiments = entry.condiments.map(mark);
    return { ...entry, condiments, isSelected: ids.has(entry.condimentId) || condiments.some(one => one.isSelected) };
  };
  return sets.map(set => {
    const condiments = set.condiments.map(mark);
    const isLost = set.minItems > 0 && !condiments.some(({ isSelected }) => isSelected);
    return isLost ? set : { ...set, condiments };
  });
}

const isNamedBy =
  (selection: Entries) =>
  ({ displayRules }: Condiment) =>
    displayRules?.rules.some(rule => selection.some(({ condimentId }) => condimentId === rule.condimentId)) ?? false;

/** The extras without those that what is already chosen makes pointless. */
export function setMenuItemExtraCondimentsSet(extras: Sets, chosen: ChosenByOwner): CondimentSet[] {
  const isPointless = isNamedBy([...chosen.values()].flat());
  return extras.map(set => ({
    ...set,
    condiments: set.condiments.filter(
      condiment => condiment.displayRules?.defaultIndicator !== '1' || !isPointless(condiment),
    ),
  }));
}

/** The extras that a choice of the customer rules out, whatever else is said of them. */
export const getHiddenExtras = (extras: Sets, selection: Entries): Condiment[] =>
  extras.flatMap(({ condiments }) => condiments.filter(isNamedBy(selection)));

export const removedCondimentFromArray = <Entry extends { readonly condimentId: string }>(
  list: readonly Entry[],
  removed: readonly { readonly condimentId: string }[],
): Entry[] => list.filter(entry => !removed.some(({ condimentId }) => condimentId === entry.condimentId));

/** " Bacon Extra, Lettuce" */
export const getSelectedCondimentName = (
  selection: readonly Pick<Condiment, 'displayName' | 'condimentChoiceTypeDisplayName'>[],
): string => selection.map(entry => ` ${entry.condimentChoiceTypeDisplayName || entry.displayName || ''}`).join(',');
