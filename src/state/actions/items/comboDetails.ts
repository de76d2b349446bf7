import type { ApiError } from '#/foundation/errors';
import {
  type ComboCategory,
  type ComboReply,
  type ComboSelection,
  type PricedCondiment,
  parseCombo,
} from './comboRecord';
import type { DetailedMenuItem } from './itemRecord';

export const LOAD_COMBO_DETAILS_SUCCESS = 'LOAD_COMBO_DETAILS_SUCCESS';
export const LOAD_COMBO_DETAILS_FAILURE = 'LOAD_COMBO_DETAILS_FAILURE';
export const ADD_ITEM_TO_COMBO = 'ADD_ITEM_TO_COMBO';
export const SET_COMBO_SELECTED_CATEGORY = 'SET_COMBO_SELECTED_CATEGORY';
export const SET_DEFAULT_COMBO_SELECTION = 'SET_DEFAULT_COMBO_SELECTION';

export const loadComboDetailsSuccessAction = ({ response }: { response: ComboReply }) =>
  ({ type: LOAD_COMBO_DETAILS_SUCCESS, comboMenuItem: parseCombo(response) }) as const;
export const loadComboDetailsFailureAction = (error: ApiError) =>
  ({ type: LOAD_COMBO_DETAILS_FAILURE, error }) as const;

type NewPart = {
  menuItem: DetailedMenuItem;
  /** The group that the item was found in. */
  productGroupId: string;
  totalCaloriesCount: number;
  selectedCondiments: readonly PricedCondiment[];
};

/** Fills the selected place. */
export const addItemToComboAction = (part: NewPart) => ({ ...part, type: ADD_ITEM_TO_COMBO }) as const;
export const setComboSelectedCategoryAction = (selectedComboCategory: ComboCategory) =>
  ({ type: SET_COMBO_SELECTED_CATEGORY, selectedComboCategory }) as const;
/** As the edited line of the bag has it. */
export const setDefaultComboSelectionAction = (comboSelection: ComboSelection) =>
  ({ type: SET_DEFAULT_COMBO_SELECTION, comboSelection }) as const;
