import { useEffect, useEffectEvent, useState } from 'react';
import type { Condiment, CondimentSet } from '#/state/actions/items/condiment';
import { getHiddenExtras, hasChoices } from '#/state/actions/items/condimentSelection';
import type { DetailedMenuItem } from '#/state/actions/items/itemRecord';
import {
  type Choices,
  clearSet,
  getMenuItemSelectedCondiments,
  isChosenAfresh,
  isComplete,
  isRequired,
  selectionOf,
  withoutHidden,
} from './choices';
import type { Start } from './itemStart';
import { useCalories } from './useCalories';
import { useCondimentTaps } from './useCondimentTaps';

type Progress = Start & {
  /** The index of the step that is shown. */
  index: number;
  /** Extras that a choice has made pointless. */
  hiddenCondiments: readonly Condiment[];
};

type Options = {
  menuItem: DetailedMenuItem | null;
  itemExtras: readonly CondimentSet[];
  /** What has led to the item. */
  groupCondiments: readonly Condiment[];
  storeNumber: string;
  /** Called once. */
  start: () => Start;
  /** Calories are loaded from the start on. */
  isCounted: boolean;
};

/** The way through an item: a step a set, what is chosen on each, and what that comes to. */
export function useItemCustomization(options: Options) {
  const { menuItem, itemExtras, groupCondiments, storeNumber, start } = options;
  const hideBy = (chosen: Choices) =>
    getHiddenExtras(itemExtras, getMenuItemSelectedCondiments(chosen, groupCondiments, []));
  const [progress, setProgress] = useState<Progress>(() => {
    const first = start();
    const isAnswered = first.steps.some(set => isRequired(set) && selectionOf(first.choices, set).length > 0);
    return { ...first, index: 0, hiddenCondiments: isAnswered ? hideBy(first.choices) : [] };
  });
  const { steps, choices, index, hiddenCondiments } = progress;
  const isLast = index >= steps.length - 1;

  const selectAll = (at: Progress) => getMenuItemSelectedCondiments(at.choices, groupCondiments, at.hiddenCondiments);
  const unmodifiable = menuItem?.details?.requiredUnmodifiableCondimentsDetails ?? [];
  const selection = selectAll(progress);
  const calories = useCalories({ menuItemId: menuItem?.menuItemId, storeNumber }, [...selection, ...unmodifiable]);

  function askForCalories(at: Progress) {
    // The customer can return to the steps behind, and the next one is to have its counts when it comes.
    const offered = at.steps.slice(0, at.index + 2).flatMap(({ condiments }) => condiments);
    calories.ask(offered, [...selectAll(at), ...unmodifiable]);
  }
  const askFirst = useEffectEvent(() => {
    if (options.isCounted) askForCalories(progress);
  });
  useEffect(() => {
    askFirst();
  }, []);

  function go(next: Progress) {
    setProgress(next);
    askForCalories(next);
  }

  function change(changed: Choices, set: CondimentSet, condiment: Condiment) {
    const isTap = !hasChoices(condiment);
    const hidden = isTap && isRequired(set) ? hideBy(changed) : hiddenCondiments;
    const next: Progress = { ...progress, choices: withoutHidden(changed, hidden), hiddenCondiments: hidden };
    if (!isLast && isComplete(changed, set)) return go({ ...next, index: index + 1 });
    return isLast && !isTap ? go(next) : setProgress(next);
  }

  function goBack() {
    const step = steps[index - 1];
    if (!step) return;
    setProgress({ ...progress, index: index - 1, choices: isChosenAfresh(step) ? clearSet(choices, step) : choices });
  }

  const taps = useCondimentTaps({ choices, caloriesById: calories.caloriesById, onChange: change });

  return {
    ...progress,
    ...taps,
    step: steps[index],
    isLast,
    selection,
    caloriesById: calories.caloriesById,
    totalCaloriesCount: calories.total,
    /** Begins anew from the recipe card. */
    begin: (newStart: Start) => go({ ...progress, ...newStart }),
    goOn: () => go({ ...progress, index: index + 1 }),
    goBack,
  };
}
