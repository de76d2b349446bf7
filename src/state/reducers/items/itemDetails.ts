import type { ItemCustomizationFriendlyType } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { RESET } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { CLEAR_COMBO_DETAILS, CLEAR_ITEM_DETAILS, isLedAway } from '#/state/actions/bag/itemClearing';
import type { OrderMenuItem } from '#/state/actions/bag/orderLine';
import { LOAD_COMBO_DETAILS_FAILURE } from '#/state/actions/items/comboDetails';
import type { CondimentSet } from '#/state/actions/items/condiment';
import {
  getOptionalCondimentsSetForCustomization,
  getRequiredCondimentsSetForCustomization,
  setMenuItemExtraCondimentsSet,
} from '#/state/actions/items/condimentSelection';
import * as item from '#/state/actions/items/itemDetails';
import { LOAD_MENU_ITEM_DETAILS } from '#/state/actions/items/itemLoading';
import type { DetailedMenuItem } from '#/state/actions/items/itemRecord';
import { GET_PRODUCT_GROUP_DETAILS_FAILURE } from '#/state/actions/items/productGroupDetails';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type ItemState = {
  isLoading: boolean;
  /** What the last load failed with. */
  error: ApiError | null;
  /** The item that is being chosen. */
  menuItem: DetailedMenuItem | null;
  requiredCondimentSets: readonly CondimentSet[];
  optionalCondimentSets: readonly CondimentSet[];
  itemExtras: readonly CondimentSet[];
  customizationType?: ItemCustomizationFriendlyType;
  /** It is chosen for a place in a combo. */
  isComboMode: boolean;
  /** An add shows the mini bag, or else leads to the bag. */
  shouldShowMiniBag: boolean;
  /** The recommendation that led to the item. */
  menuItemRecommendationIdToAdd: string;
  /** The line of the bag that is being changed. */
  menuItemForEdit?: OrderMenuItem;
};

const initialState: ItemState = {
  isLoading: false,
  error: null,
  menuItem: null,
  requiredCondimentSets: [],
  optionalCondimentSets: [],
  itemExtras: [],
  isComboMode: false,
  shouldShowMiniBag: true,
  menuItemRecommendationIdToAdd: '',
};

function takeItem(state: ItemState, menuItem: DetailedMenuItem): ItemState {
  const { condimentSets = [], extras = [] } = menuItem.details ?? {};
  return {
    ...state,
    isLoading: false,
    menuItem,
    requiredCondimentSets: getRequiredCondimentsSetForCustomization(condimentSets),
    optionalCondimentSets: getOptionalCondimentsSetForCustomization(condimentSets),
    itemExtras: setMenuItemExtraCondimentsSet(extras, new Map()),
  };
}

/**
 * The edit of a line ends when the line itself can't be opened: what is loaded next is no edit of it. A part of an edited
 * combo, or the item of an edited product group, can fail and be chosen again.
 */
function failEdit(state: ItemState, isOfLine: (line: OrderMenuItem) => boolean): ItemState {
  const { menuItemForEdit: line } = state;
  return line && isOfLine(line) ? { ...state, menuItemForEdit: undefined } : state;
}

export function itemDetailsReducer(state = initialState, action: AppAction): ItemState {
  switch (action.type) {
    case LOAD_MENU_ITEM_DETAILS:
      return { ...state, isLoading: true };
    case item.LOAD_MENU_ITEM_DETAILS_SUCCESS:
      return takeItem(state, action.menuItem);
    case item.LOAD_MENU_ITEM_DETAILS_FAILURE:
      return {
        ...failEdit(state, ({ isCombo, productGroupId }) => !isCombo && !productGroupId),
        isLoading: false,
        error: action.error,
      };
    case LOAD_COMBO_DETAILS_FAILURE:
      return failEdit(state, ({ isCombo }) => isCombo);
    case GET_PRODUCT_GROUP_DETAILS_FAILURE:
      return failEdit(state, ({ isCombo }) => !isCombo);
    case item.SET_ITEM_CUSTOMIZATION_TYPE:
      return { ...state, customizationType: action.customizationType };
    case item.SET_MENU_ITEM_FOR_EDIT:
      return { ...state, menuItemForEdit: action.menuItemForEdit };
    case item.SHOULD_SHOW_MINI_BAG_MODAL:
      return { ...state, shouldShowMiniBag: action.shouldShowMiniBag };
    case item.SET_MENU_ITEM_RECOMMENDATION_ID:
      return { ...state, menuItemRecommendationIdToAdd: action.menuItemRecommendationId };
    case item.SET_COMBO_CUSTOMIZING_MODE:
      return { ...state, isComboMode: action.isComboMode };
    case RESET:
      return isLedAway(action) ? initialState : state;
    case CLEAR_ITEM_DETAILS:
    case CLEAR_COMBO_DETAILS:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
