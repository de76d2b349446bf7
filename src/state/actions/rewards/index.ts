import type { ActionsOf } from '../actionsOf';

export type RewardsActions =
  | ActionsOf<typeof import('./fuelOffer')>
  | ActionsOf<typeof import('./orderRewards')>
  | ActionsOf<typeof import('./rewards')>;
