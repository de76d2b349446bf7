/*
 * Hands the module type of `./notifications` to `ActionsOf`; nothing is imported at runtime.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type MessagesActions = ActionsOf<typeof import('./notifications')>;
