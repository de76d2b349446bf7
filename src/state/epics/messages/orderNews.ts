import { ignoreElements, tap } from 'rxjs';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import { APP_SESSION_START } from '#/state/actions/session/session';
import type { Epic } from '#/state/epics/runner';
import { forgetOrderNews, tidyOrderNews } from '#/state/services/messages/orderNews';

/** Home has just come from the gateway, and not from the phone: it knows every order. */
export const tidyOrderNewsEpic: Epic = (on, getState) =>
  on(APP_SESSION_START).pipe(
    tap(() => {
      const { pendingOrders, completedOrders } = getState().home;
      const orders = pendingOrders && completedOrders && [...pendingOrders, ...completedOrders];
      tidyOrderNews(orders?.map(({ orderId }) => String(orderId)));
    }),
    ignoreElements(),
  );

/** However somebody has left: by themselves, with their account, or because the server said so. */
export const forgetOrderNewsEpic: Epic = on => on(LOGOUT_SUCCESS).pipe(tap(forgetOrderNews), ignoreElements());
