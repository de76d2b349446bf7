import type { EpicTable } from '#/state/epics/epicOrder';
import * as bag from '#/state/services/bag/orderBag';
import { setOrderConfiguration } from '#/state/services/bag/orderSetup';
import { createAddComboToOrderEpic, createAddItemToOrderEpic } from './bagAdding';
import {
  createAdjustComboQuantityInOrderEpic,
  createAdjustItemQuantityInOrderEpic,
  createEditComboInOrderEpic,
  createEditItemInOrderEpic,
  createRemoveMissingIngredientsEpic,
} from './bagEditing';
import { createBagDetailsEpic, createLoadCurrentOrderEpic, createLoadRecommendedMenuItemsEpic } from './orderBag';
import { createSetOrderConfigurationEpic } from './orderSetup';
import { createAddRecentComboToOrderEpic, createAddRecentItemToOrderEpic } from './recentItemOrder';

export const bagEpics = {
  createLoadCurrentOrderEpic: createLoadCurrentOrderEpic(bag.getOrderDetails),
  createBagDetailsEpic: createBagDetailsEpic(bag.getBagDetails),
  createLoadRecommendedMenuItemsEpic: createLoadRecommendedMenuItemsEpic(bag.getRecommendedMenuItems),
  createSetOrderConfigurationEpic: createSetOrderConfigurationEpic(setOrderConfiguration),
  createAddRecentItemToOrderEpic: createAddRecentItemToOrderEpic(bag.addItemToOrder),
  createAddRecentComboToOrderEpic: createAddRecentComboToOrderEpic(bag.addComboToOrder),
  createAddItemToOrderEpic: createAddItemToOrderEpic(bag.addItemToOrder),
  createAddComboToOrderEpic: createAddComboToOrderEpic(bag.addComboToOrder),
  createEditComboInOrderEpic: createEditComboInOrderEpic(bag.editComboInOrder),
  createEditItemInOrderEpic: createEditItemInOrderEpic(bag.editItemInOrder),
  createAdjustItemQuantityInOrderEpic: createAdjustItemQuantityInOrderEpic(bag.adjustItemQuantity),
  createAdjustComboQuantityInOrderEpic: createAdjustComboQuantityInOrderEpic(bag.adjustComboQuantity),
  createRemoveMissingIngredientsEpic: createRemoveMissingIngredientsEpic(bag.removeMissingIngredients),
} satisfies EpicTable;
