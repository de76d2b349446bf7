import type { ActionsOf } from '#/state/actions/actionsOf';

export type PayActions =
  | ActionsOf<typeof import('./addGiftCard')>
  | ActionsOf<typeof import('./checkoutDetails')>
  | ActionsOf<typeof import('./creditCard')>
  | ActionsOf<typeof import('./defaultPayment')>
  | ActionsOf<typeof import('./fuelPayment')>
  | ActionsOf<typeof import('./giftCard')>
  | ActionsOf<typeof import('./paymentMethod')>
  | ActionsOf<typeof import('./rewardCard')>
  | ActionsOf<typeof import('./virtualGiftCard')>;
