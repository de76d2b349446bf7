export const NO_ACTION = 'NO_ACTION';
export const SHOW_LOADING = 'SHOW_LOADING';
export const HIDE_LOADING = 'HIDE_LOADING';

/** What an epic's run emits when it ends without a result. */
export const noAction = () => ({ type: NO_ACTION }) as const;
export const showLoadingAction = () => ({ type: SHOW_LOADING }) as const;
export const hideLoadingAction = () => ({ type: HIDE_LOADING }) as const;
