import { ItemCustomizationFriendlyType } from '#/foundation/constants';
import type { Navigation } from '#/router/types';
import { setTappedMenuItemAction } from '#/state/actions/app/analyticsData';
import { clearItemDetailsAction, clearProductGroupDetailsAction } from '#/state/actions/bag/itemClearing';
import { useAppDispatch } from '#/state/hooks';
import { productGroupCustomizationExit } from './groupExit';
import type { OpenedItem } from './useOpenedItem';

/** The ways out of an item: a step back, or all the way to where the customer came from. */
export function useItemLeave(navigation: Navigation, { productGroup, isComboMode }: OpenedItem) {
  const dispatch = useAppDispatch();
  // A group with a recipe card has asked nothing yet.
  const isFoundByAnswers =
    productGroup !== undefined && productGroup.customizationType !== ItemCustomizationFriendlyType.HAS_RECIPE_CARD;

  function forget() {
    dispatch(clearProductGroupDetailsAction());
    // The combo, and the line of the bag that it is to replace, are still at work.
    if (!isComboMode) dispatch(clearItemDetailsAction());
    dispatch(setTappedMenuItemAction());
  }

  return {
    leave() {
      if (isFoundByAnswers) productGroupCustomizationExit.call();
      navigation.goBack();
      if (!isFoundByAnswers) forget();
    },
    close() {
      navigation.goBack(isFoundByAnswers ? 'ProductGroupDetails' : undefined);
      forget();
    },
  };
}
