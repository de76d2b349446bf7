/**
 * Names and creates the action that asks for the ordering summary.
 */
export const LOAD_ORDERING_SUMMARY = 'LOAD_ORDERING_SUMMARY';

export const loadOrderingSummaryAction = () => ({ type: LOAD_ORDERING_SUMMARY }) as const;
