/**
 * Builds the pair of actions that show and hide the start-up animation; neither has a payload.
 */
export const SHOW_START_UP_ANIMATION = 'SHOW_START_UP_ANIMATION';
export const HIDE_START_UP_ANIMATION = 'HIDE_START_UP_ANIMATION';

export const showStartUpAnimationAction = () => ({ type: SHOW_START_UP_ANIMATION }) as const;
export const hideStartUpAnimationAction = () => ({ type: HIDE_START_UP_ANIMATION }) as const;
