export const NO_ACTION = 'NO_ACTION';
export const SHOW_LOADING = 'SHOW_LOADING';
export const HIDE_LOADING = 'HIDE_LOADING';

/** What an epic's run emits when it ends without a result. */
export const noAction = () => ({ type: NO_ACTION }) as const;
/** `isTryingAgain`: the customer looks for a lost network, and sees that the app does. */
export const showLoadingAction = (wish?: { isTryingAgain: true }) => ({ type: SHOW_LOADING, ...wish }) as const;
export const hideLoadingAction = () => ({ type: HIDE_LOADING }) as const;

/** What the app loads by itself covers no screen: only who has asked for something waits for it. */
export const unseen = <Load extends { type: string }>(load: Load) => ({ ...load, isUnseen: true });
