// Every action of the app, as one type. Each feature lists its modules of creators in its own table.

import type { AccountActions } from './account';
import type { ActionsOf } from './actionsOf';
import type { AppActions } from './app';
import type { BagActions } from './bag';
import type { CheckoutActions } from './checkout';
import type { DeliveryActions } from './delivery';
import type { FuelActions } from './fuel';
import type { GiftCardsActions } from './giftCards';
import type { HomeActions } from './home';
import type { ItemsActions } from './items';
import type { MenuActions } from './menu';
import type { MessagesActions } from './messages';
import type { PayActions } from './pay';
import type { RewardsActions } from './rewards';
import type { SessionActions } from './session';
import type { StoresActions } from './stores';
import type { SupportActions } from './support';
import type { TobaccoActions } from './tobacco';
import type { TrackingActions } from './tracking';

export type AppAction =
  | ActionsOf<typeof import('#/router/actions')>
  | AppActions
  | TobaccoActions
  | MessagesActions
  | FuelActions
  | GiftCardsActions
  | AccountActions
  | BagActions
  | CheckoutActions
  | DeliveryActions
  | HomeActions
  | ItemsActions
  | MenuActions
  | PayActions
  | RewardsActions
  | SessionActions
  | StoresActions
  | SupportActions
  | TrackingActions;

export type ActionType = AppAction['type'];
export type ActionOf<Type extends ActionType> = Extract<AppAction, { type: Type }>;
export type Dispatch = (action: AppAction) => AppAction;

declare module '#/state/storeRef' {
  interface StoreFace {
    dispatch: Dispatch;
  }
}
