/**
 * Switches the confetti on or off by one action with a flag.
 */
export const SET_CONFETTI = 'SET_CONFETTI';
export const setConfettiAction = (isActive: boolean) => ({ type: SET_CONFETTI, isActive }) as const;
