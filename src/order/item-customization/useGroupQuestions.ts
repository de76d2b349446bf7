/*
 * Leads through the questions of a product group and turns the answers into one menu item. Taps
 * change the choices through useCondimentTaps; a completed question moves on by itself, and after
 * the last one the answers are matched against the items of the group. A match is stored and
 * loaded, otherwise a message is shown and the last question is asked again. Choices and index
 * share one state, so that they change together.
 */
import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import { useStable } from '#/common/hooks/useStable';
import type { Condiment, CondimentSet } from '#/state/actions/items/condiment';
import { type ChosenByOwner, hasChoices } from '#/state/actions/items/condimentSelection';
import { loadMenuItemDetailsAction } from '#/state/actions/items/itemLoading';
import { findMenuItemId, type GroupSelection, type ProductGroup } from '#/state/actions/items/productGroup';
import { setProductGroupFinalCondimentsSelectionAction } from '#/state/actions/items/productGroupDetails';
import { useAppDispatch } from '#/state/hooks';
import { getEarlierChoice } from '#/state/reducers/items/earlierChoice';
import type { RootState } from '#/state/storeRef';
import { type Choices, clearSet, isComplete, nothingChosen } from './choices';
import { productGroupCustomizationExit } from './groupExit';
import { ohCrumbsAction, reportNotFound } from './groupTrouble';
import { useCondimentTaps } from './useCondimentTaps';

/**
 * One list for all renders, so steps keeps its identity while there is no group.
 */
const noSteps: readonly CondimentSet[] = [];

/** What the answers say of the wanted item. A choice stands for the condiment that it belongs to. */
const readAnswers = (answers: ChosenByOwner): GroupSelection[] =>
  [...answers].flatMap(([condimentSetId, [first]]) =>
    first ? { condimentSetId, condimentId: first.parentCondimentId || first.condimentId } : [],
  );

/** What led to the item that is being chosen again. */
function readEarlierAnswers({ productGroupId, productGroupCondimentSets, ...group }: ProductGroup, state: RootState) {
  // Works back from the item to the answers: for each set it takes the first condiment that the
  // item is defined by. An item defined by large in the size set gives size with large chosen;
  // sets without a match stay open.
  const earlier = getEarlierChoice(state, { productGroupId });
  const item = group.productGroupAssociatedMenuItems.find(({ id }) => id === earlier?.menuItemId);
  if (!item) return nothingChosen;
  const answers = productGroupCondimentSets.flatMap(set => {
    const ids = item.definingCondimentSet.find(one => one.condimentSetId === set.condimentSetId)?.condimentIds ?? [];
    // A condiment with choices is left out, since the item names only the condiment and not which
    // of its choices was taken.
    const answer = set.condiments.find(one => ids.includes(one.condimentId) && !hasChoices(one));
    return answer ? [[set.condimentSetId, [answer]] as const] : [];
  });
  return { ...nothingChosen, selectedCondiments: new Map(answers) };
}

/** The questions of a product group, one after the other. The last answer opens the item. */
export function useGroupQuestions(productGroup: ProductGroup | undefined) {
  const dispatch = useAppDispatch();
  const { getState } = useStore<RootState>();
  // The earlier answers are read for the first render only. A group that arrives later doesn't
  // fill them in.
  const [{ choices, index }, setProgress] = useState(() => ({
    choices: productGroup ? readEarlierAnswers(productGroup, getState()) : nothingChosen,
    index: 0,
  }));
  const steps = productGroup?.productGroupCondimentSets ?? noSteps;
  const step = steps[index];

  /** What was answered there is asked again. */
  const returnTo = useStable((place: number) => {
    // Outside the list there is no set and nothing happens, as when going back from the first
    // question asks for index -1.
    const set = steps[place];
    if (set) setProgress({ choices: clearSet(choices, set), index: place });
  });
  const askAgain = useStable(() => returnTo(index));
  // Registered as long as the component is mounted; the returned remove is the cleanup.
  useEffect(() => productGroupCustomizationExit.add(askAgain).remove, [askAgain]);

  function goBack() {
    // The item that they have led to may still be on its way.
    dispatch(setProductGroupFinalCondimentsSelectionAction(new Map()));
    returnTo(index - 1);
  }

  function openItem(group: ProductGroup, { selectedCondiments }: Choices, lastAnswer: string) {
    const selections = readAnswers(selectedCondiments);
    const menuItemId = findMenuItemId(group.productGroupAssociatedMenuItems, selections);
    if (menuItemId) {
      // The answers are stored before the item is asked for, because an item of such a group
      // counts as incomplete without them.
      dispatch(setProductGroupFinalCondimentsSelectionAction(selectedCondiments));
      dispatch(loadMenuItemDetailsAction(menuItemId));
      return;
    }
    reportNotFound(group, getState(), selections, lastAnswer);
    dispatch(
      ohCrumbsAction('Your selection(s) are unavailable right now. Make a new selection to continue.', askAgain),
    );
  }

  // The new choices are passed on as an argument, since choices still holds the old ones until the
  // next render. With 3 questions index 1 moves to 2, and index 2 stays, so that the last question
  // can be asked again if no item is found.
  function goOn(answered = choices, lastAnswer = '') {
    const isLast = index === steps.length - 1;
    setProgress({ choices: answered, index: isLast ? index : index + 1 });
    if (isLast && productGroup) openItem(productGroup, answered, lastAnswer);
  }

  function change(changed: Choices, set: CondimentSet, { displayName }: Condiment) {
    if (isComplete(changed, set)) goOn(changed, displayName);
    else setProgress({ choices: changed, index });
  }

  const taps = useCondimentTaps({ choices, onChange: change });
  // goOn is wrapped so that an argument of the caller, such as a press event, is not taken for the
  // answers.
  return { ...taps, steps, step, index, choices, goOn: () => goOn(), goBack };
}
