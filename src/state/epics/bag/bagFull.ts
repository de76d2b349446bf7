import { type Observable, throwError } from 'rxjs';
import { dialogError } from '#/foundation/errors';
import { openModalAction } from '#/state/actions/app/modal';
import { trackBagIssue } from '#/state/analytics/bag';
import { isBagFull } from '#/state/reducers/menu/menuSelectors';
import type { RootState } from '#/state/storeRef';

const TITLE = 'Item Limit Reached';
const TEXT = 'Please remove items or submit the current order.';

/** The bag is full. */
export function showTooManyItemsConfirmationAction(screen: string) {
  trackBagIssue({ app_screen_view: screen, bag_issue: 'item_limit_reached', continue: 'no' });
  return openModalAction('CONFIRMATION_MODAL', {
    title: TITLE,
    content: TEXT,
    isConfirmationModal: false,
  });
}

/** The bag had room when the customer asked, and may have filled while the wish waited for its turn. */
export const addIfRoom = <Reply>(getState: () => RootState, add: () => Observable<Reply>): Observable<Reply> =>
  isBagFull(getState()) ? throwError(() => dialogError(TITLE, TEXT)) : add();
