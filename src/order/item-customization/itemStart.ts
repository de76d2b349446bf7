// What is chosen of an item before the customer has said anything, and what they are asked for.

import type { OrderMenuItem } from '#/state/actions/bag/orderLine';
import type { CondimentSet } from '#/state/actions/items/condiment';
import {
  getSelectedCondimentChoicesInCondiment,
  getSelectedCondimentsInSet,
  hasChoices,
} from '#/state/actions/items/condimentSelection';
import type { DetailedMenuItem } from '#/state/actions/items/itemRecord';
import { type Choices, hasEnough, isRequired, selectionOf, withoutHidden } from './choices';

type ItemSets = {
  requiredCondimentSets: readonly CondimentSet[];
  optionalCondimentSets: readonly CondimentSet[];
  itemExtras: readonly CondimentSet[];
};

export type Start = { steps: readonly CondimentSet[]; choices: Choices };

function preselect(sets: readonly CondimentSet[], withRecommended: boolean): Choices {
  const parents = sets
    .flatMap(({ condiments }) => condiments)
    .filter(condiment => hasChoices(condiment) && (condiment.isSelected || (withRecommended && condiment.recommended)));
  return {
    selectedCondiments: new Map(
      sets.map(set => [set.condimentSetId, getSelectedCondimentsInSet(set.condiments, withRecommended)]),
    ),
    selectedCondimentsChoice: getSelectedCondimentChoicesInCondiment(parents, withRecommended),
  };
}

/** What the customer has come to choose anew must not be the answer already. */
const findToReplace = (line: OrderMenuItem | undefined) =>
  [...(line?.menuItemDetails ?? []), ...(line?.comboMenuItems ?? []).flatMap(part => part.menuItemDetails)].flatMap(
    ({ requiresUserAction, condimentId }) => (requiresUserAction && condimentId ? [{ condimentId }] : []),
  );

/** "Customize": every set is a step. A single choice is the customer's own: it has been made only where the item is chosen again. */
export function startCustomizing(
  sets: ItemSets & { menuItem?: Pick<DetailedMenuItem, 'isChosenBefore'> | null; menuItemForEdit?: OrderMenuItem },
): Start {
  const steps = [...sets.requiredCondimentSets, ...sets.optionalCondimentSets, ...sets.itemExtras];
  const isChosenBefore = sets.menuItem?.isChosenBefore === true;
  const answered = steps.filter(set => isChosenBefore || !isRequired(set) || set.maxItems > 1);
  return { steps, choices: withoutHidden(preselect(answered, false), findToReplace(sets.menuItemForEdit)) };
}

/** "I'll Take It": as recommended. What that leaves open is asked for, and extras are offered. */
export function startWithRecipe({ requiredCondimentSets, optionalCondimentSets, itemExtras }: ItemSets): Start {
  const choices = preselect([...requiredCondimentSets, ...optionalCondimentSets, ...itemExtras], true);
  const open = requiredCondimentSets.filter(set => selectionOf(choices, set).length === 0 || !hasEnough(choices, set));
  return { steps: [...open, ...itemExtras], choices };
}
