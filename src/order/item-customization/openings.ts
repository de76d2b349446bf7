// What the screen of an item begins with, and which way on it offers.

import { ItemCustomizationFriendlyType } from '#/foundation/constants';
import type { OrderMenuItem } from '#/state/actions/bag/orderLine';
import type { Condiment, CondimentSet } from '#/state/actions/items/condiment';
import { removedCondimentFromArray } from '#/state/actions/items/condimentSelection';
import type { DetailedMenuItem } from '#/state/actions/items/itemRecord';
import type { ProductGroup } from '#/state/actions/items/productGroup';
import type { SelectedCondiments } from '#/state/actions/items/productGroupDetails';
import { type Choices, hasEnough, isRequired, selectionOf } from './choices';

const { CUSTOMIZABLE, CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS, HAS_RECIPE_CARD, NOT_CUSTOMIZABLE } =
  ItemCustomizationFriendlyType;

type Opened = {
  menuItem: DetailedMenuItem | null;
  productGroup?: ProductGroup;
  selectedProductGroupCondiments: SelectedCondiments;
  menuItemForEdit?: OrderMenuItem;
};

/** Answers of the group are missing, though the item was found by them. */
const lacksAnswers = ({ productGroup, selectedProductGroupCondiments: answers }: Opened) =>
  productGroup?.productGroupCondimentSets.some(
    ({ condimentSetId, minItems }) => minItems > 0 && !answers.get(condimentSetId)?.length,
  );

/** The recipe card comes first, or it is all there is; or the customer goes through the steps, as recommended or not. */
export type Opening = 'incomplete' | 'card' | 'recommended' | 'customize';

export function chooseOpening(opened: Opened): Opening {
  const { menuItem, productGroup, menuItemForEdit } = opened;
  const groupKind = productGroup?.customizationType;
  if (groupKind === CUSTOMIZABLE || groupKind === CUSTOMIZABLE_WITH_DEFAULT_CONDIMENTS) {
    if (lacksAnswers(opened)) return 'incomplete';
    return groupKind === CUSTOMIZABLE ? 'customize' : 'recommended';
  }
  const kind = menuItem?.details?.customizableIndicator;
  const hasCard = kind === NOT_CUSTOMIZABLE || (kind === HAS_RECIPE_CARD && !menuItemForEdit);
  return hasCard ? 'card' : 'customize';
}

type At = {
  kind?: ItemCustomizationFriendlyType;
  isRecipeMode: boolean;
  step?: CondimentSet;
  isLast: boolean;
  choices: Choices;
  hiddenCondiments?: readonly Condiment[];
};

type WayOn = {
  footer: 'none' | 'recipe' | 'next' | 'add';
  /** What has to be done first. */
  whyOff?: string;
};

/** What a step still asks for. */
export const askFor = ({ minItems, maxItems }: CondimentSet) =>
  `Choose ${minItems === maxItems ? '' : 'at least '}${minItems} to go on.`;

/** Asks for no more choices than are shown. */
function askForShown(step: CondimentSet, hidden: readonly Condiment[]): CondimentSet {
  const shown = removedCondimentFromArray(step.condiments, hidden);
  return { ...step, minItems: Math.min(step.minItems, shown.length) };
}

export function chooseFooter({ kind, isRecipeMode, step, isLast, choices, hiddenCondiments = [] }: At): WayOn {
  if (kind === HAS_RECIPE_CARD && isRecipeMode) return { footer: 'recipe' };
  if (kind === NOT_CUSTOMIZABLE || !step) return { footer: 'add' };
  const asked = askForShown(step, hiddenCondiments);
  const isMet = hasEnough(choices, asked);
  // A tap on one of them is the way on, unless it was answered before.
  const isAnswered = selectionOf(choices, step).length > 0;
  if (isRequired(step) && step.maxItems <= 1 && !isAnswered && !(isLast && isMet)) return { footer: 'none' };
  return { footer: isLast ? 'add' : 'next', whyOff: isMet ? undefined : askFor(asked) };
}
