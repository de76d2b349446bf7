import { useState } from 'react';
import type { CondimentEntry } from '#/common/cells/ItemCustomizationCell';
import { useStable } from '#/common/hooks/useStable';
import { DelayValue } from '#/foundation/constants';
import { ErrorDisplayType } from '#/foundation/errors';
import { openModalAction } from '#/state/actions/app/modal';
import type { Condiment, CondimentSet } from '#/state/actions/items/condiment';
import { errorModalOpenAction } from '#/state/epics/failure';
import { useAppDispatch } from '#/state/hooks';
import type { CaloriesById } from '#/state/services/items/nutrition';
import { type Choices, chooseAmong, selectionOf, tapCondiment } from './choices';

const TAP_WAIT_MS = DelayValue.HALF_SECOND;

/** Keeps a hand that is busy on one page from the next, until that has come to rest. On one page it can be quick. */
function createLock(waitMs: number) {
  let freeAt = performance.now() + waitMs;
  let last: CondimentSet | undefined;
  return {
    take(page: CondimentSet) {
      const now = performance.now();
      if (page !== last && now < freeAt) return false;
      freeAt = now + waitMs;
      last = page;
      return true;
    },
    release() {
      freeAt = 0;
    },
  };
}

const fullSetAction = () =>
  errorModalOpenAction({
    error: {
      title: 'Bummer!',
      messageDescription: "You've reached the maximum number of selections.",
      displayType: ErrorDisplayType.CUSTOM_DIALOG,
    },
    confirmText: 'OK',
    shouldShowErrorCode: false,
  });

type Saved = readonly Pick<CondimentEntry, 'condimentId'>[];

type Options = {
  choices: Choices;
  /** The calories of each choice, if the page tells them. */
  caloriesById?: CaloriesById;
  /** What a tap, or the dialog that it opened, has made of the choices. */
  onChange: (choices: Choices, set: CondimentSet, condiment: Condiment) => void;
};

/** What a page of condiments does when it is tapped on. */
export function useCondimentTaps({ choices, caloriesById, onChange }: Options) {
  const dispatch = useAppDispatch();
  const [lock] = useState(() => createLock(TAP_WAIT_MS));

  const save = useStable((set: CondimentSet, condiment: Condiment, saved: Saved) => {
    const chosen = saved.flatMap(({ condimentId }) =>
      condiment.condiments.filter(choice => choice.condimentId === condimentId),
    );
    const next = chooseAmong(choices, set, condiment, chosen);
    if (next !== choices) onChange(next, set, condiment);
  });

  const openChoices = (set: CondimentSet, condiment: Condiment) => {
    const { condiments, maxChoices, isLockedParentCondimentSelection } = condiment;
    const props = {
      id: condiment.condimentId,
      title: condiment.displayName,
      subText: condiment.condimentExtraInfo,
      imageUrl: condiment.imageUrl,
      condiments,
      selectedMenuItemCondiments: selectionOf(choices, set),
      categoryName: set.displayName,
      isLockedParentCondimentSelection,
      maxSelectionAllowed: maxChoices,
      choicesNutritionDetails: caloriesById && Object.fromEntries(caloriesById),
      saveChoiceCondimentsSelection: (saved: Saved) => save(set, condiment, saved),
    };
    dispatch(openModalAction('MENU_ITEM_OPTIONALS_MODAL', props));
  };

  const press = useStable((set: CondimentSet, condiment: Condiment) => {
    if (!lock.take(set)) return;
    const tap = tapCondiment(choices, set, condiment);
    if (tap.outcome === 'toggled') return onChange(tap.choices, set, condiment);
    if (tap.outcome === 'hasChoices') return openChoices(set, condiment);
    dispatch(fullSetAction());
  });

  /** On the mark of a condiment with chosen choices: none of them is to be. */
  const pressMark = useStable((set: CondimentSet, condiment: Condiment) => save(set, condiment, []));

  return { press, pressMark, unlock: lock.release };
}
