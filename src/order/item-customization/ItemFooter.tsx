/*
 * Chooses the footer of the item page and carries out what its button stands for. `chooseFooter`
 * decides from the state of the customization, the kind of item and the recipe mode whether the
 * customer takes the item, goes on to the next step or adds it. Adding leads to the combo when the
 * item was opened for one, and otherwise to the bag, with a quantity held within what the bag can
 * still take.
 */
import { useState } from 'react';
import { getMaxItemsForPicker, getOrderEachItemLimit, getOrderLimitQuantity } from '#/foundation/commonUtils';
import { DEFAULT_ORDER_MIN_QUANTITY, INVALID_CALORIES_COUNT } from '#/foundation/constants';
import type { Navigation } from '#/router/types';
import { trackItemQuantityChange } from '#/state/analytics/item';
import { MENU_ITEM_DETAIL_SCREEN, RECIPE_SCREEN } from '#/state/analytics/vocabulary';
import { showTooManyItemsConfirmationAction } from '#/state/epics/bag/bagFull';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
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
function useMaxQuantity({ menuItemForEdit: line }: OpenedItem) {
  const itemsInCart = useAppSelector(state => state.home.itemsInCart) ?? 0;
  const preferences = useAppSelector(state => state.session.preferences);
  // The limits are turned into text and parsed, so numbers and numeric strings from the
  // preferences come out alike. The order of the two must match the names on the left.
  const [orderLimit, itemLimit] = [getOrderLimitQuantity(preferences), getOrderEachItemLimit(preferences)].map(limit =>
    Number.parseInt(String(limit), 10),
  );
  // An edited line gives back its own place in the bag, even if it becomes another item of its group. A new item comes on top.
  return getMaxItemsForPicker({ menuItems: line ? [line] : [] }, itemsInCart, orderLimit, itemLimit, line);
}

type Props = {
  navigation: Navigation;
  opened: OpenedItem;
  way: ReturnType<typeof useItemCustomization>;
  isRecipeMode: boolean;
  onTakeItPress: () => void;
  onCustomizeItPress: () => void;
};

type AddProps = Pick<Props, 'navigation' | 'opened' | 'way'> & { whyOff?: string };

/**
 * A component of its own, so the quantity lives only as long as this footer is shown. When another
 * footer takes its place, the number begins anew.
 */
function AddFooter({ navigation, opened, way, whyOff }: AddProps) {
  const dispatch = useAppDispatch();
  const { addToBag, addToCombo } = useAddItem(navigation, opened);
  const maxQuantity = useMaxQuantity(opened);
  const { selection, totalCaloriesCount = INVALID_CALORIES_COUNT } = way;
  // Only what the customer asked for is kept here; what is shown is worked out at each render.
  // With 5 wanted and room for 3 it shows 3, and 5 again if the room returns. It never falls below
  // the minimum, even when there is no room.
  const [wanted, setWanted] = useState(opened.menuItemForEdit?.menuItemQuantity ?? DEFAULT_ORDER_MIN_QUANTITY);
  // The bag may have filled meanwhile.
  const quantity = Math.max(Math.min(wanted, maxQuantity), DEFAULT_ORDER_MIN_QUANTITY);

  // An item for a combo has no quantity and isn't held up by a full bag here. An unknown calorie
  // count goes along as `INVALID_CALORIES_COUNT`. The hooks all stand above this return, so their
  // order stays the same.
  if (opened.isComboItem) {
    const add = () => addToCombo(selection, totalCaloriesCount);
    return <MenuItemAddToComboFooter onAddToComboPress={add} whyOff={whyOff} />;
  }
  // Asks `maxQuantity` and not `quantity`, which is at least the minimum even when the bag is
  // full. Without room the press opens the notice instead of adding.
  const add = () =>
    maxQuantity > 0
      ? addToBag(selection, quantity)
      : dispatch(showTooManyItemsConfirmationAction(MENU_ITEM_DETAIL_SCREEN));
  return (
    <MenuItemAddToBagFooter
      quantity={quantity}
      maxQuantity={maxQuantity}
      onQuantityChange={next => {
        setWanted(next);
        trackItemQuantityChange(RECIPE_SCREEN, next, opened.menuItem?.menuItemId);
      }}
      onAddToBagPress={add}
      whyOff={whyOff}
    />
  );
}

/** The way on, which depends on the step and on where the item is to go. */
export function ItemFooter({ isRecipeMode, onTakeItPress, onCustomizeItPress, ...item }: Props) {
  // `item` collects what is left of the props, which is just what `AddFooter` needs besides
  // `whyOff`.
  const { opened, way } = item;
  // `kind` and `isRecipeMode` come after the spread, so they win over fields of the same name in
  // `way`.
  const { footer, whyOff } = chooseFooter({
    ...way,
    kind: opened.menuItem?.details?.customizableIndicator,
    isRecipeMode,
  });

  switch (footer) {
    case 'recipe':
      return <TakeOrCustomizeMenuItemFooter onTakeItPress={onTakeItPress} onCustomizeItPress={onCustomizeItPress} />;
    case 'next':
      return <ContinueCustomizingMenuItemFooter onContinuePress={way.goOn} whyOff={whyOff} />;
    case 'add':
      return <AddFooter {...item} whyOff={whyOff} />;
    // For any other answer the page has no footer at all.
    default:
      return null;
  }
}
