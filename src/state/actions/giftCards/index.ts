/*
 * Joins the action types of the ten gift card modules into one union; the `typeof import(...)`
 * references are types, so they load no module at run time.
 */
import type { ActionsOf } from '#/state/actions/actionsOf';

export type GiftCardsActions =
  | ActionsOf<typeof import('./addGiftCard')>
  | ActionsOf<typeof import('./charge')>
  | ActionsOf<typeof import('./giftCard')>
  | ActionsOf<typeof import('./giftCardDetail')>
  | ActionsOf<typeof import('./giftCardList')>
  | ActionsOf<typeof import('./giftCardTransaction')>
  | ActionsOf<typeof import('./reloadAlert')>
  | ActionsOf<typeof import('./reloadRule')>
  | ActionsOf<typeof import('./removeGiftCard')>
  | ActionsOf<typeof import('./virtualGiftCard')>;
