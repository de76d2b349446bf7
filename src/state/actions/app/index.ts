/*
 * Joins the actions of the app's modules into one union. The two openers of the modal module are
 * generic, so they are left out of what is inferred, and their declared return types are named
 * instead.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';
import type { OpenModalAction, OpenSheetAction } from './modal';

export type AppActions =
  | ActionsOf<typeof import('./analyticsData')>
  | ActionsOf<typeof import('./appMaintenance')>
  | ActionsOf<typeof import('./botDefence')>
  | ActionsOf<typeof import('./common')>
  | ActionsOf<typeof import('./confetti')>
  | ActionsOf<Omit<typeof import('./modal'), 'openModalAction' | 'OpenActionSheetModalAction'>>
  | OpenModalAction
  | OpenSheetAction
  | ActionsOf<typeof import('./navigation')>
  | ActionsOf<typeof import('./network')>
  | ActionsOf<typeof import('./screenMessages')>
  | ActionsOf<typeof import('./startUpAnimation')>
  | ActionsOf<typeof import('./tabBar')>;
