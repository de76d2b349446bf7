/*
 * Loads the recent orders and the order support list through one shared recipe: a wish starts a
 * load, whose reply or error becomes an action. Logging out ends a load under way.
 */
import { catchError, map, type Observable, switchMap, takeUntil } from 'rxjs';
import type { ApiError } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import {
  LOAD_ORDER_SUPPORT_LIST,
  loadOrderSupportListFailureAction,
  loadOrderSupportListSuccessAction,
} from '#/state/actions/support/orderSupport';
import {
  LOAD_RECENT_ORDERS,
  loadRecentOrdersFailureAction,
  loadRecentOrdersSuccessAction,
} from '#/state/actions/support/recentOrders';
import { watchFailure } from '#/state/epics/pageFailure';
import type { Epic } from '#/state/epics/runner';
import type * as services from '#/state/services/support/recentOrders';

/**
 * Both catchError and takeUntil sit inside switchMap, so a failure or a logout ends just the
 * current load and the next wish is still heard. A second wish of the same type drops the load
 * before it, so a late reply can't overwrite a newer one.
 */
const createLoadEpic =
  <Reply>(
    type: typeof LOAD_RECENT_ORDERS | typeof LOAD_ORDER_SUPPORT_LIST,
    load: () => Observable<Reply>,
    succeed: (reply: Reply) => AppAction,
    fail: (error: ApiError) => AppAction,
  ): Epic =>
  (on, getState) =>
    on(type).pipe(
      switchMap(wish => {
        // Made before the load begins, so it has the wish and the state at hand from the moment of
        // asking.
        const tell = watchFailure(getState, wish);
        return load().pipe(
          map(succeed),
          catchError(error => tell(error, fail)),
          takeUntil(on(LOGOUT_SUCCESS)),
        );
      }),
    );

export const CreateLoadRecentOrdersEpic = (getRecentOrders: typeof services.getRecentOrders) =>
  createLoadEpic(LOAD_RECENT_ORDERS, getRecentOrders, loadRecentOrdersSuccessAction, loadRecentOrdersFailureAction);

export const createLoadOrderSupportEpic = (getOrderSupportList: typeof services.getOrderSupportList) =>
  createLoadEpic(
    LOAD_ORDER_SUPPORT_LIST,
    getOrderSupportList,
    loadOrderSupportListSuccessAction,
    loadOrderSupportListFailureAction,
  );
