/*
 * Keeps the product group that was loaded last, the kind of customization set on it and the
 * condiments picked for it. A successful load builds a fresh state, so neither an old error nor
 * condiments picked for an earlier group carry over. After that the kind and the condiments change
 * separately, until a reset, a clearing or the logout brings back the initial state.
 */
import { ItemCustomizationFriendlyType } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { RESET } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { CLEAR_PRODUCT_GROUP_DETAILS, isLedAway } from '#/state/actions/bag/itemClearing';
import { GET_PRODUCT_GROUP_DETAILS } from '#/state/actions/items/itemLoading';
import type { ProductGroup } from '#/state/actions/items/productGroup';
import * as group from '#/state/actions/items/productGroupDetails';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type ProductGroupState = {
  isLoading: boolean;
  error: ApiError | null;
  /** Which of its items is it to be? */
  productGroup?: ProductGroup;
  /** The answers that led to the item. */
  selectedProductGroupCondiments: group.SelectedCondiments;
};

/**
 * The empty Map is one instance that every reset hands out again, so it must be replaced and never
 * written to.
 */
const initialState: ProductGroupState = {
  isLoading: false,
  error: null,
  selectedProductGroupCondiments: new Map(),
};

/**
 * Undefined passes through, so that no group arises that has a kind and nothing else. A real group
 * is copied, not changed.
 */
const setKind = (productGroup: ProductGroup | undefined, customizationType: ItemCustomizationFriendlyType) =>
  productGroup && { ...productGroup, customizationType };

export function productGroupReducer(state = initialState, action: AppAction): ProductGroupState {
  switch (action.type) {
    case GET_PRODUCT_GROUP_DETAILS:
      return { ...state, isLoading: true };
    case group.GET_PRODUCT_GROUP_DETAILS_SUCCESS: {
      const { productGroup, isEditMode } = action;
      return {
        ...initialState,
        // Whoever changes a line has had the recipe card.
        productGroup: isEditMode ? setKind(productGroup, ItemCustomizationFriendlyType.CUSTOMIZABLE) : productGroup,
      };
    }
    case group.GET_PRODUCT_GROUP_DETAILS_FAILURE:
      return { ...state, isLoading: false, error: action.error };
    case group.SET_PRODUCT_GROUP_CUSTOMIZATION_TYPE:
      return { ...state, productGroup: setKind(state.productGroup, action.customizationType) };
    case group.SET_PRODUCT_GROUP_FINAL_CONDIMENTS_SELECTION:
      return { ...state, selectedProductGroupCondiments: action.selectedCondiments };
    // Not every RESET drops the group: where isLedAway says no, the same state object comes back.
    case RESET:
      return isLedAway(action) ? initialState : state;
    case CLEAR_PRODUCT_GROUP_DETAILS:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
