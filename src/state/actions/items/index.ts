import type { ActionsOf } from '#/state/actions/actionsOf';

export type ItemsActions =
  | ActionsOf<typeof import('./comboDetails')>
  | ActionsOf<typeof import('./itemDetails')>
  | ActionsOf<typeof import('./itemLoading')>
  | ActionsOf<typeof import('./productGroupDetails')>;
