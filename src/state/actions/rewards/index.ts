import type { ActionsOf } from '#/state/actions/actionsOf';

export type RewardsActions =
  | ActionsOf<typeof import('./fuelOffer')>
  | ActionsOf<typeof import('./orderRewards')>
  | ActionsOf<typeof import('./rewards')>;
