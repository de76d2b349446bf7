/*
 * Stores Home's ads and the app preferences on the device as they arrive. It only writes:
 * ignoreElements lets no action out.
 */
import { ignoreElements, merge, tap } from 'rxjs';
import { PlainLocalStorage, RetailMediaAdPlacementSpot } from '#/foundation/constants';
import { setPlainItem } from '#/foundation/localStorage';
import { GET_ADS_BLOCK_SUCCESS, GET_HOME_RETAIL_MEDIA_ADS_SUCCESS } from '#/state/actions/menu/retailMedia';
import { GET_APP_PREFERENCE_SUCCESS } from '#/state/actions/session/session';
import type { Epic } from '#/state/epics/runner';

const { HOME_SCREEN, HOME_AD_BLOCK } = RetailMediaAdPlacementSpot;

/** At the next start Home shows them until new ones have come. */
export const keepHomeEpic: Epic = (on, getState) =>
  merge(
    merge(on(GET_HOME_RETAIL_MEDIA_ADS_SUCCESS), on(GET_ADS_BLOCK_SUCCESS)).pipe(
      tap(() => {
        // Taken from the state, not from the action, so either success stores both spots. The
        // state must therefore hold the new ads before this runs.
        const ads = getState().retailMediaAds.retailMediaAdsMap;
        // A spot without ads is left out: if only HOME_SCREEN has some, one entry is kept.
        const kept = [ads[HOME_SCREEN], ads[HOME_AD_BLOCK]].filter(Boolean);
        setPlainItem(PlainLocalStorage.LOCAL_HOME_ADS, kept).catch(() => {});
      }),
    ),
    on(GET_APP_PREFERENCE_SUCCESS).pipe(
      tap(({ response }) => {
        setPlainItem(PlainLocalStorage.LOCAL_PREFERENCES, response.preferences).catch(() => {});
      }),
    ),
  ).pipe(ignoreElements());
