import { catchError, mergeMap, of, switchMap } from 'rxjs';
import { PlainLocalStorage } from '#/foundation/constants';
import { validateErrorWrapper } from '#/foundation/errors';
import { setDataLocallyEncrypted } from '#/foundation/localStorage';
import { hideLoadingAction } from '#/state/actions/app/common';
import {
  LOAD_RECENT_AND_FAVORITE_MENU_ITEMS,
  loadRecentAndFavoriteMenuItemsFailureAction,
  loadRecentAndFavoriteMenuItemsSuccessAction,
} from '#/state/actions/home/customerHome';
import { parseRecentsAndFavorites } from '#/state/actions/home/customerHomeItems';
import type { Epic } from '#/state/epics/runner';
import type { getRecentAndFavoriteMenuItems } from '#/state/services/home/customerHome';

/**
 * Also ends the wait for a changed favourite, whose overlay stays up until the lists are new. What else the customer
 * may wait for, such as an item that is opened, an unseen load leaves alone.
 */
export const createGetRecentAndFavoriteItemsEpic =
  (getItems: typeof getRecentAndFavoriteMenuItems): Epic =>
  on => {
    let isAwaited = false;
    const endWait = () => {
      const ends = isAwaited ? [hideLoadingAction()] : [];
      isAwaited = false;
      return ends;
    };
    return on(LOAD_RECENT_AND_FAVORITE_MENU_ITEMS).pipe(
      switchMap(load => {
        // An unseen load that takes the place of an awaited one has to end its wait.
        isAwaited ||= !('isUnseen' in load);
        return getItems().pipe(
          mergeMap(reply => {
            const items = parseRecentsAndFavorites(reply);
            setDataLocallyEncrypted(PlainLocalStorage.LOCAL_SAVED_ITEMS, JSON.stringify(reply));
            return [...endWait(), loadRecentAndFavoriteMenuItemsSuccessAction(items)];
          }),
          catchError(error =>
            of(...endWait(), loadRecentAndFavoriteMenuItemsFailureAction(validateErrorWrapper(error))),
          ),
        );
      }),
    );
  };
