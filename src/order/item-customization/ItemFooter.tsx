import { useState } from 'react';
import { getMaxItemsForPicker, getOrderEachItemLimit, getOrderLimitQuantity } from '../../foundation/commonUtils';
import { DEFAULT_ORDER_MIN_QUANTITY, INVALID_CALORIES_COUNT } from '../../foundation/constants';
import type { Navigation } from '../../router/types';
import { MENU_ITEM_DETAIL_SCREEN } from '../../state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '../../state/epics/bagFull';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import {
  ContinueCustomizingMenuItemFooter,
  MenuItemAddToBagFooter,
  MenuItemAddToComboFooter,
  TakeOrCustomizeMenuItemFooter,
} from './itemFooters';
import { chooseFooter } from './openings';
import { useAddItem } from './useAddItem';
import type { useItemCustomization } from './useItemCustomization';
import type { OpenedItem } from './useOpenedItem';

/** How many of the item the bag can still take. */
function useMaxQuantity({ menuItem }: OpenedItem) {
  const order = useAppSelector(state => state.currentOrder.currentOrder);
  const itemsInCart = useAppSelector(state => state.home.itemsInCart) ?? 0;
  const preferences = useAppSelector(state => state.session.preferences);
  const [orderLimit, itemLimit] = [getOrderLimitQuantity(preferences), getOrderEachItemLimit(preferences)].map(limit =>
    Number.parseInt(String(limit), 10),
  );
  return getMaxItemsForPicker(order, itemsInCart, orderLimit, itemLimit, menuItem);
}

type Props = {
  navigation: Navigation;
  opened: OpenedItem;
  way: ReturnType<typeof useItemCustomization>;
  isRecipeMode: boolean;
  onTakeItPress: () => void;
  onCustomizeItPress: () => void;
};

/** The way on, which depends on the step and on where the item is to go. */
export function ItemFooter({ navigation, opened, way, isRecipeMode, ...recipe }: Props) {
  const dispatch = useAppDispatch();
  const { addToBag, addToCombo } = useAddItem(navigation, opened);
  const maxQuantity = useMaxQuantity(opened);
  const { menuItem, menuItemForEdit, isComboItem } = opened;
  const [quantity, setQuantity] = useState(menuItemForEdit?.menuItemQuantity ?? DEFAULT_ORDER_MIN_QUANTITY);
  const kind = menuItem?.details?.customizableIndicator;
  const { footer, missing } = chooseFooter({ ...way, kind, isRecipeMode });
  const whyOff = missing ? `Choose at least ${missing} to go on.` : undefined;

  if (footer === 'none') return null;
  if (footer === 'recipe') return <TakeOrCustomizeMenuItemFooter {...recipe} />;
  if (footer === 'next') return <ContinueCustomizingMenuItemFooter onContinuePress={way.goOn} whyOff={whyOff} />;
  if (isComboItem) {
    const calories = way.totalCaloriesCount ?? INVALID_CALORIES_COUNT;
    return <MenuItemAddToComboFooter onAddToComboPress={() => addToCombo(way.selection, calories)} whyOff={whyOff} />;
  }
  return (
    <MenuItemAddToBagFooter
      quantity={quantity}
      maxQuantity={maxQuantity}
      onQuantityChange={setQuantity}
      onAddToBagPress={() =>
        maxQuantity > 0
          ? addToBag(way.selection, quantity)
          : dispatch(showTooManyItemsConfirmationAction(MENU_ITEM_DETAIL_SCREEN))
      }
      whyOff={whyOff}
    />
  );
}
