/*
 * Holds the height, the visibility and the selected index of the tab bar, each set by its own
 * action and copied over unchecked. The canHide flag doesn't guard isHidden here, and height stays
 * undefined until it is first set.
 */
import type { AppAction } from '#/state/actions';
import {
  SET_SELECTED_TAB_INDEX,
  SET_TAB_BAR_CAN_HIDE,
  SET_TAB_BAR_HEIGHT,
  SET_TAB_BAR_IS_HIDDEN,
} from '#/state/actions/app/tabBar';

type TabBarState = { canHide: boolean; isHidden: boolean; height?: number; index: number };

const initialState: TabBarState = { canHide: false, isHidden: false, index: 0 };

export function tabBarReducer(state = initialState, action: AppAction): TabBarState {
  switch (action.type) {
    case SET_TAB_BAR_HEIGHT:
      return { ...state, height: action.height };
    case SET_TAB_BAR_CAN_HIDE:
      return { ...state, canHide: action.canHide };
    case SET_TAB_BAR_IS_HIDDEN:
      return { ...state, isHidden: action.isHidden };
    case SET_SELECTED_TAB_INDEX:
      return { ...state, index: action.index };
    default:
      return state;
  }
}
