/*
 * Loads the recent and favourite menu items whenever they are asked for, keeps the reply in local
 * storage and hands the parsed lists to the store. A newer wish drops the answer to an earlier
 * one. Success and failure both hide the loading overlay first, and errors are caught inside the
 * inner stream, so the epic goes on listening after a failure.
 */
import { catchError, mergeMap, of, switchMap } from 'rxjs';
import { PlainLocalStorage } from '../../foundation/constants';
import { validateErrorWrapper } from '../../foundation/errors';
import { setDataLocallyEncrypted } from '../../foundation/localStorage';
import { hideLoadingAction } from '../actions/common';
import {
  LOAD_RECENT_AND_FAVORITE_MENU_ITEMS,
  loadRecentAndFavoriteMenuItemsFailureAction,
  loadRecentAndFavoriteMenuItemsSuccessAction,
} from '../actions/customerHome';
import { parseRecentsAndFavorites } from '../actions/customerHomeItems';
import type { getRecentAndFavoriteMenuItems } from '../services/customerHome';
import type { Epic } from './runner';

/** Also ends the wait for a changed favourite, whose overlay stays up until the lists are new. */
export const createGetRecentAndFavoriteItemsEpic =
  (getItems: typeof getRecentAndFavoriteMenuItems): Epic =>
  on =>
    on(LOAD_RECENT_AND_FAVORITE_MENU_ITEMS).pipe(
      switchMap(() =>
        getItems().pipe(
          mergeMap(reply => {
            // Parsed before it is stored: if parsing throws, catchError reports a failure and the
            // unreadable reply isn't kept.
            const items = parseRecentsAndFavorites(reply);
            // The raw reply is stored, not the parsed items, so whoever reads it back has to parse
            // it again. The actions below don't wait for this call.
            setDataLocallyEncrypted(PlainLocalStorage.LOCAL_SAVED_ITEMS, JSON.stringify(reply));
            return [hideLoadingAction(), loadRecentAndFavoriteMenuItemsSuccessAction(items)];
          }),
          catchError(error =>
            of(hideLoadingAction(), loadRecentAndFavoriteMenuItemsFailureAction(validateErrorWrapper(error))),
          ),
        ),
      ),
    );
