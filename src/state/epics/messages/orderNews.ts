import { ignoreElements, tap } from 'rxjs';
import { entriesOf } from '#/foundation/sent';
import { LOAD_CUSTOMER_HOME_SUCCESS } from '#/state/actions/home/customerHome';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { Epic } from '#/state/epics/runner';
import { forgetOrderNews, tidyOrderNews } from '#/state/services/messages/orderNews';

/** Home has just come from the gateway, and names every order that still stands. */
export const tidyOrderNewsEpic: Epic = on =>
  on(LOAD_CUSTOMER_HOME_SUCCESS).pipe(
    tap(({ response }) => tidyOrderNews(entriesOf(response?.orders).flatMap(({ orderId }) => orderId ?? []))),
    ignoreElements(),
  );

/** However somebody has left: by themselves, with their account, or because the server said so. */
export const forgetOrderNewsEpic: Epic = on => on(LOGOUT_SUCCESS).pipe(tap(forgetOrderNews), ignoreElements());
