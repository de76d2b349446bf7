import { ignoreElements, tap } from 'rxjs';
import { LOGOUT_SUCCESS } from '#/state/actions/session/logout';
import type { Epic } from '#/state/epics/runner';
import { forgetOrderNews } from '#/state/services/messages/orderNews';

/** However somebody has left: by themselves, with their account, or because the server said so. */
export const createForgetOrderNewsEpic = (): Epic => on =>
  on(LOGOUT_SUCCESS).pipe(tap(forgetOrderNews), ignoreElements());
