/*
 * Fetches ads for Home, for places in the menu and for ad blocks, and reports taps and views of
 * banners. Requests for Home and the menu first settle where the phone is, then ask the service,
 * and pass the parsed reply on in a success action. Errors are caught inside each request, so the
 * epics go on listening after a failure. Newer fetches replace older ones, while reports run side
 * by side.
 */
import { catchError, groupBy, map, mergeMap, type Observable, of, switchMap } from 'rxjs';
import { validateErrorWrapper } from '#/foundation/errors';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import * as retailMedia from '#/state/actions/menu/retailMedia';
import {
  getRetailMediaAdReduxStoreKey,
  parseAdBlock,
  parseAdSearch,
  parseHomeAds,
} from '#/state/actions/menu/retailMediaRecord';
import { findPhone } from '#/state/epics/findPhone';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import type { getCurrentPosition } from '#/state/services/app/location';
import type * as services from '#/state/services/menu/retailMedia';

type GetPosition = typeof getCurrentPosition;

/**
 * Makes a handler for `catchError` that ignores the error and ends the request with the given
 * action. Without an argument that is `noAction()`, so the failure stays out of the state.
 */
const endWith =
  (action: AppAction = noAction()) =>
  (): Observable<AppAction> =>
    of(action);

export const createGetHomeRetailMediaAdsEpic =
  (getPosition: GetPosition, getAds: typeof services.getHomeRetailMediaAds): Epic =>
  (on, getState) =>
    on(retailMedia.GET_HOME_RETAIL_MEDIA_ADS).pipe(
      switchMap(() => {
        // Taken anew for each request, so a changed location setting or customer counts from the
        // next one on.
        const { deviceSettings, home } = getState();
        const epic = 'createGetHomeRetailMediaAdsEpic';
        // The outer `switchMap` covers the position too: a newer request also ends one that is
        // still looking for the phone.
        return findPhone(getPosition, !deviceSettings.isLocationServicesEnabled, epic).pipe(
          switchMap(place => getAds(place, home.digitalCustomerId)),
          map(reply => retailMedia.getHomeRetailMediaAdsSuccessAction(parseHomeAds(reply))),
          catchError((error): Observable<AppAction> => {
            // Of the epics here only this one reports its failure and hands the error on in the
            // action; the others drop it.
            reportFailure(error, `${epic}()`);
            return of(retailMedia.getHomeRetailMediaAdsFailureAction(validateErrorWrapper(error)));
          }),
        );
      }),
    );

/** Each place of the app has a search of its own: a newer one ends only that for the same place. */
export const createSearchForRetailMediaAdsEpic =
  (getPosition: GetPosition, search: typeof services.searchForRetailMediaAds): Epic =>
  (on, getState) =>
    on(retailMedia.SEARCH_FOR_RETAIL_MEDIA_ADS).pipe(
      groupBy(action => getRetailMediaAdReduxStoreKey(action.retailMediaAdPlacement, action.retailMediaAdCategory)),
      mergeMap(searches =>
        searches.pipe(
          switchMap(({ retailMediaAdPlacement: placement, retailMediaAdCategory: category, storeNumber }) => {
            // Runs inside the group of one store key, the same key under which ads are looked up.
            // After 'menu', 'menusubcategory' with a category and 'menu' again, the third request
            // ends the first and leaves the second alone.
            const { deviceSettings, home } = getState();
            // A store says where the customer orders.
            const isSkipped = Boolean(storeNumber) || !deviceSettings.isLocationServicesEnabled;
            // Skipping gives a search without a place: either the store number already says where,
            // or the phone may not be located. An empty store number counts as none.
            return findPhone(getPosition, isSkipped, 'createSearchForRetailMediaAdsEpic').pipe(
              switchMap(place =>
                search({ placement, category, storeNumber, digitalCustomerId: home.digitalCustomerId, place }),
              ),
              map(reply => retailMedia.searchForRetailMediaAdsSuccessAction(parseAdSearch(reply))),
              catchError(endWith(retailMedia.searchForRetailMediaAdsFailureAction())),
            );
          }),
        ),
      ),
    );

/**
 * One `switchMap` serves every block type, so a request for another block also ends the one under
 * way.
 */
export const createGetRetailMediaAdsBlockEpic =
  (getBlock: typeof services.getRetailMediaAdsBlock): Epic =>
  on =>
    on(retailMedia.GET_ADS_BLOCK).pipe(
      switchMap(({ adBlockType }) =>
        getBlock(adBlockType).pipe(
          map(reply => retailMedia.getAdsBlockSuccessAction(parseAdBlock(reply))),
          catchError(endWith()),
        ),
      ),
    );

// Reports: whether they arrive is nothing to the customer.

export const tapOnRetailMediaNetworkBannerEpic =
  (report: typeof services.tapOnRetailMediaBanner): Epic =>
  on =>
    on(retailMedia.TAP_ON_RETAIL_MEDIA_BANNER).pipe(
      mergeMap(tap => report(tap).pipe(map(noAction), catchError(endWith()))),
    );

/**
 * `mergeMap` keeps all reports going; with `switchMap`, banners seen shortly after each other
 * would cancel one another's reports. The customer id is that of the moment of the view.
 */
export const viewRetailMediaAdvertismentEpic =
  (report: typeof services.viewRetailMediaAdvertisment): Epic =>
  (on, getState) =>
    on(retailMedia.VIEW_RETAIL_MEDIA_BANNER).pipe(
      mergeMap(view => report(view, getState().home.digitalCustomerId).pipe(map(noAction), catchError(endWith()))),
    );
