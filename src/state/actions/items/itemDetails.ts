import type { ItemCustomizationFriendlyType } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import type { OrderMenuItem } from '#/state/actions/bag/orderLine';
import type { CondimentSet } from './condiment';
import { chooseItemAgain, type Earlier, type ItemDetailsReply, parseMenuItemWithDetails } from './itemRecord';

export const LOAD_MENU_ITEM_DETAILS_SUCCESS = 'LOAD_MENU_ITEM_DETAILS_SUCCESS';
export const LOAD_MENU_ITEM_DETAILS_FAILURE = 'LOAD_MENU_ITEM_DETAILS_FAILURE';
export const SET_ITEM_CUSTOMIZATION_TYPE = 'SET_ITEM_CUSTOMIZATION_TYPE';
export const SET_MENU_ITEM_FOR_EDIT = 'SET_MENU_ITEM_FOR_EDIT';
export const SHOULD_SHOW_MINI_BAG_MODAL = 'SHOULD_SHOW_MINI_BAG_MODAL';
export const SET_MENU_ITEM_RECOMMENDATION_ID = 'SET_MENU_ITEM_RECOMMENDATION_ID';
export const SET_COMBO_CUSTOMIZING_MODE = 'SET_COMBO_CUSTOMIZING_MODE';

/** `chosenSets` are the questions of a product group that led to the item, `earlier` is what it was made with before. */
export const loadMenuItemDetailsSuccessAction = (
  reply: ItemDetailsReply,
  orderMenuItemId?: string | number | null,
  chosenSets?: readonly CondimentSet[],
  earlier?: Earlier,
) => {
  const menuItem = parseMenuItemWithDetails(reply, chosenSets, orderMenuItemId);
  return {
    type: LOAD_MENU_ITEM_DETAILS_SUCCESS,
    menuItem: earlier ? chooseItemAgain(menuItem, earlier) : menuItem,
  } as const;
};
export const loadMenuItemDetailsFailureAction = (error: ApiError) =>
  ({ type: LOAD_MENU_ITEM_DETAILS_FAILURE, error }) as const;

export const setItemCustomizationTypeAction = (customizationType: ItemCustomizationFriendlyType) =>
  ({ type: SET_ITEM_CUSTOMIZATION_TYPE, customizationType }) as const;
/** Before the details of the line are asked for; without one nothing is being changed. */
export const setMenuItemForEditAction = (menuItemForEdit?: OrderMenuItem) =>
  ({ type: SET_MENU_ITEM_FOR_EDIT, menuItemForEdit }) as const;
/** Whether the mini bag follows an add, or the bag itself. */
export const shouldShowMiniBagModalAction = (shouldShowMiniBag: boolean) =>
  ({ type: SHOULD_SHOW_MINI_BAG_MODAL, shouldShowMiniBag }) as const;
/** The recommendation that an item was opened from goes into the bag with it. */
export const setMenuItemRecommendationIdAction = (menuItemRecommendationId: string) =>
  ({ type: SET_MENU_ITEM_RECOMMENDATION_ID, menuItemRecommendationId }) as const;
export const setComboCustomizingModeAction = (isComboMode: boolean) =>
  ({ type: SET_COMBO_CUSTOMIZING_MODE, isComboMode }) as const;
