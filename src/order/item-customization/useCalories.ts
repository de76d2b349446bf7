import { useEffect, useRef, useState } from 'react';
import type { Subscription } from 'rxjs';
import type { Condiment } from '#/state/actions/items/condiment';
import { hasChoices } from '#/state/actions/items/condimentSelection';
import { trackExpectedError } from '#/state/analytics/interactions';
import { type CaloriesById, getMenuItemCaloriesDetails } from '#/state/services/items/nutrition';

type Selection = readonly Condiment[];

/** What can be eaten of a list: of a condiment with choices those. */
const getAllMenuItemCondiments = (list: Selection): Condiment[] =>
  list.flatMap(condiment => (hasChoices(condiment) ? condiment.condiments : condiment));

/** Nobody knows the count of some; they add nothing. Where none is known there is no sum. */
function calculateCaloriesTotalLocally(selection: Selection, caloriesById: CaloriesById): number | undefined {
  const known = selection.map(({ condimentId }) => caloriesById.get(condimentId) ?? -1).filter(count => count >= 0);
  return known.length > 0 ? known.reduce((sum, count) => sum + count) : undefined;
}

const isSame = (one: Selection, other: Selection) =>
  one.length === other.length && one.every(({ condimentId }, index) => condimentId === other[index]?.condimentId);

type Answer = { selection: Selection; total?: number; caloriesById: CaloriesById };

type Item = { menuItemId?: string; storeNumber: string };

/** The count of an item as it is chosen: the kitchen's own where it has answered for it, else the sum of what it told. */
export function useCalories({ menuItemId, storeNumber }: Item, selection: Selection) {
  const [answer, setAnswer] = useState<Answer>();
  const request = useRef<Subscription>(undefined);
  useEffect(() => () => request.current?.unsubscribe(), []);

  function fail(selection: Selection, error: { error?: string } | undefined) {
    // What was told before still holds; without it nobody knows any count.
    setAnswer(last => last ?? { selection, caloriesById: new Map() });
    trackExpectedError({
      error_name: error?.error ?? '',
      error_code: 'none',
      caught_in: 'loadMenuItemNutritionInfo()',
      store_number: storeNumber,
      menu_item_uuid: menuItemId ?? '',
    });
  }

  /** `offered` are those whose counts will be shown. */
  function ask(offered: Selection, selected: Selection) {
    // What was asked before is no longer what the customer has chosen.
    request.current?.unsubscribe();
    if (!menuItemId) return;
    const condiments = getAllMenuItemCondiments([...offered, ...selected]);
    request.current = getMenuItemCaloriesDetails({ storeNumber, menuItemId, condiments, selected }).subscribe({
      next: caloriesById => setAnswer({ selection: selected, total: caloriesById.get(menuItemId), caloriesById }),
      error: error => fail(selected, error),
    });
  }

  if (!answer) return { ask };
  const { caloriesById } = answer;
  const isAnswered = isSame(answer.selection, selection);
  return {
    caloriesById,
    total: isAnswered ? answer.total : calculateCaloriesTotalLocally(selection, caloriesById),
    ask,
  };
}
