import type { ActionsOf } from '#/state/actions/actionsOf';

export type GiftCardsActions =
  | ActionsOf<typeof import('./addGiftCard')>
  | ActionsOf<typeof import('./giftCard')>
  | ActionsOf<typeof import('./virtualGiftCard')>;
