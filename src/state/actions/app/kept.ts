import type { AppAction } from '#/state/actions';

/**
 * Marks an answer of an earlier day, as the phone has kept it: it fills the view until a new one comes. No epic hears it,
 * since nobody has asked for it, and no reducer goes by it.
 */
export const asKept = <Answer extends AppAction>(answer: Answer) => ({ ...answer, isKept: true }) as const;

export const isKept = (action: object) => 'isKept' in action;
