/*
 * Joins the actions of the app-wide modules into one union, from modals to the tab bar. A new
 * module's actions belong to it only once a line is added here.
 */
import type { ActionsOf } from '../actionsOf';

export type AppActions =
  | ActionsOf<typeof import('../analyticsData')>
  | ActionsOf<typeof import('../appMaintenance')>
  | ActionsOf<typeof import('../botDefence')>
  | ActionsOf<typeof import('../common')>
  | ActionsOf<typeof import('../confetti')>
  | ActionsOf<typeof import('../modal')>
  | ActionsOf<typeof import('../navigation')>
  | ActionsOf<typeof import('../network')>
  | ActionsOf<typeof import('../notifications')>
  | ActionsOf<typeof import('../screenMessages')>
  | ActionsOf<typeof import('../startUpAnimation')>
  | ActionsOf<typeof import('../tabBar')>;
