import { filter, map, merge, type Observable, startWith, take } from 'rxjs';
import { BACK, backAction, NAVIGATE, POP, POP_TO_TOP, RESET } from '#/router/actions';
import { isOpen } from '#/router/routeRecords';
import type { AppAction } from '#/state/actions';
import type { RootState } from '#/state/storeRef';
import type { On } from './runner';

/** Whether the page with this key has been open ever since: who has left it may have opened it anew, under the same. */
export const watchVisit = (on: On, getState: () => RootState, page: string): Observable<boolean> =>
  merge(on(BACK), on(NAVIGATE), on(POP), on(POP_TO_TOP), on(RESET)).pipe(
    filter(() => !isOpen(getState().nav, page)),
    take(1),
    map(() => false),
    startWith(true),
  );

/** What closes a page for the answer to what it has sent. That closes this visit alone: at the next one the customer is typing. */
export const closeVisit = (on: On, getState: () => RootState, page: string): Observable<readonly AppAction[]> =>
  watchVisit(on, getState, page).pipe(map(isSameVisit => (isSameVisit ? [backAction(page)] : [])));
