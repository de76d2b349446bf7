// The value is what the other parts of the app match; it carries the height, not a hiding flag.
export const SET_TAB_BAR_HEIGHT = 'SET_TAB_BAR_HIDE';
export const SET_TAB_BAR_CAN_HIDE = 'SET_TAB_BAR_CAN_HIDE';
export const SET_TAB_BAR_IS_HIDDEN = 'SET_TAB_BAR_IS_HIDDEN';
export const SET_SELECTED_TAB_INDEX = 'SET_SELECTED_TAB_INDEX';

export const setTabBarHeightAction = (height: number) => ({ type: SET_TAB_BAR_HEIGHT, height }) as const;
export const setTabBarCanHideAction = (canHide: boolean) => ({ type: SET_TAB_BAR_CAN_HIDE, canHide }) as const;
export const setTabBarIsHiddenAction = (isHidden: boolean) => ({ type: SET_TAB_BAR_IS_HIDDEN, isHidden }) as const;
export const setSelectedTabAction = (index: number) => ({ type: SET_SELECTED_TAB_INDEX, index }) as const;
