import { catchError, map, of, switchMap } from 'rxjs';
import {
  GET_SCREEN_MESSAGES,
  getScreenMessagesFailureAction,
  getScreenMessagesSuccessAction,
} from '#/state/actions/app/screenMessages';
import type { Epic } from '#/state/epics/runner';
import type { getScreenMessages } from '#/state/services/app/screenMessages';

export const createScreenMessagesEpic =
  (getMessages: typeof getScreenMessages): Epic =>
  on =>
    on(GET_SCREEN_MESSAGES).pipe(
      switchMap(() =>
        getMessages().pipe(
          map(getScreenMessagesSuccessAction),
          catchError(error => of(getScreenMessagesFailureAction(error))),
        ),
      ),
    );
