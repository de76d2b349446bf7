export const CLEAR_ORDER_HOME = 'CLEAR_ORDER_HOME';

/** The customer has left the Order tab. */
export const clearOrderHomeAction = () => ({ type: CLEAR_ORDER_HOME }) as const;
