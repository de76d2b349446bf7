// Every action of the app, as one type. Each feature lists its modules of creators in its own table.

import type { ActionsOf } from './actionsOf';
import type { AppActions } from './tables/app';
import type { BagActions } from './tables/bag';
import type { CheckoutActions } from './tables/checkout';
import type { DeliveryActions } from './tables/delivery';
import type { HomeActions } from './tables/home';
import type { ItemsActions } from './tables/items';
import type { MenuActions } from './tables/menu';
import type { PayActions } from './tables/pay';
import type { RewardsActions } from './tables/rewards';
import type { SessionActions } from './tables/session';
import type { StoresActions } from './tables/stores';
import type { SupportActions } from './tables/support';
import type { TrackingActions } from './tables/tracking';

export type AppAction =
  | ActionsOf<typeof import('../../router/actions')>
  | AppActions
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

declare module '../storeRef' {
  interface StoreFace {
    dispatch: Dispatch;
  }
}
