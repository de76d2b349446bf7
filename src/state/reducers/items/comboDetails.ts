/*
 * Holds the combo that is being put together: the loaded combo, what was chosen for each of its
 * places, and the place being filled. A place has to be selected before an item can be added,
 * since the item is stored under that place's categoryId. A newly loaded combo starts with no
 * choices, and defaults may then be set in one go.
 */
import type { ApiError } from '#/foundation/errors';
import { RESET } from '#/router/actions';
import type { ActionOf, AppAction } from '#/state/actions';
import { CLEAR_COMBO_DETAILS, isLedAway } from '#/state/actions/bag/itemClearing';
import * as combo from '#/state/actions/items/comboDetails';
import type { ComboCategory, ComboSelection, MenuCombo } from '#/state/actions/items/comboRecord';
import { LOAD_COMBO_DETAILS } from '#/state/actions/items/itemLoading';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';

type ComboState = {
  isLoading: boolean;
  error: ApiError | null;
  comboMenuItem: MenuCombo | null;
  comboSelection: ComboSelection;
  /** The place whose item is being chosen. */
  selectedComboCategory: ComboCategory | null;
};

const initialState: ComboState = {
  isLoading: false,
  error: null,
  comboMenuItem: null,
  comboSelection: new Map(),
  selectedComboCategory: null,
};

/** Another choice for the same place takes the place of the first. */
function fill(state: ComboState, { type, menuItem, ...part }: ActionOf<typeof combo.ADD_ITEM_TO_COMBO>): ComboState {
  const { selectedComboCategory, comboSelection } = state;
  // Without a selected place there is no key to store the item under, so the add is ignored.
  if (!selectedComboCategory) return state;
  const { productGroupId } = part;
  // The group id is copied into the item too, so both the choice and its menuItem carry it.
  const choice = { ...part, menuItem: { ...menuItem, productGroupId } };
  // The Map is copied before it is set, because readers notice a change only by a new reference.
  // The place stays selected afterwards.
  return { ...state, comboSelection: new Map(comboSelection).set(selectedComboCategory.categoryId, choice) };
}

export function comboDetailsReducer(state = initialState, action: AppAction): ComboState {
  switch (action.type) {
    case LOAD_COMBO_DETAILS:
      return { ...state, isLoading: true };
    case combo.LOAD_COMBO_DETAILS_SUCCESS:
      // What was chosen for another combo fills no place of this one.
      return { ...initialState, comboMenuItem: action.comboMenuItem };
    case combo.LOAD_COMBO_DETAILS_FAILURE:
      // The combo loaded earlier and its choices remain.
      return { ...state, isLoading: false, error: action.error };
    case combo.ADD_ITEM_TO_COMBO:
      return fill(state, action);
    case combo.SET_COMBO_SELECTED_CATEGORY:
      return { ...state, selectedComboCategory: action.selectedComboCategory };
    case combo.SET_DEFAULT_COMBO_SELECTION:
      // Replaces all choices made so far, so it belongs before the customer's own.
      return { ...state, comboSelection: action.comboSelection };
    case RESET:
      // Not every RESET ends the choice; isLedAway decides from the action whether the combo is
      // dropped.
      return isLedAway(action) ? initialState : state;
    case CLEAR_COMBO_DETAILS:
    case LOGOUT_SUCCESS:
      return initialState;
    default:
      return state;
  }
}
