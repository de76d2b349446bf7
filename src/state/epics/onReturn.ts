import { filter, map, type Observable, pairwise, timestamp } from 'rxjs';
import { RuvoAppState } from '#/foundation/constants';
import { APP_STATE_UPDATE } from '#/state/actions/session/session';
import type { On } from './runner';

/** The customer comes back to the app, after so many milliseconds by the phone's clock: any other stands still while Android sleeps. */
export const onReturn = (on: On): Observable<number> =>
  on(APP_STATE_UPDATE).pipe(
    timestamp(),
    pairwise(),
    filter(
      ([left, back]) =>
        left.value.ruvoAppState === RuvoAppState.BACKGROUND && back.value.ruvoAppState === RuvoAppState.ACTIVE,
    ),
    map(([left, back]) => back.timestamp - left.timestamp),
  );
