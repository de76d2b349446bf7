/*
 * Loads the offers of a store, the stores around a place, and the details of the selected store.
 * Each epic takes its services as arguments and keeps to the latest request, dropping the reply to
 * the one before. Errors are caught inside the inner stream; caught further out, the first failure
 * would end the epic.
 */
import { catchError, EMPTY, from, map, mergeMap, switchMap } from 'rxjs';
import { unknownPlace } from '#/foundation/errors';
import { getDeviceCoordinatesSuccessAction } from '#/state/actions/app/deviceSettings';
import { SET_TOBACCO_LOYALTY_FOUNDATION } from '#/state/actions/tobacco/foundation';
import {
  GET_TOBACCO_REWARD_STORES,
  GET_TOBACCO_REWARDS,
  getSelectedTobaccoRewardStoreDetailsSuccessAction,
  getTobaccoRewardStoresFailureAction,
  getTobaccoRewardStoresSuccessAction,
  getTobaccoRewardsFailureAction,
  getTobaccoRewardsSuccessAction,
  parseTobaccoRewards,
} from '#/state/actions/tobacco/tobacco';
import { parseTobaccoLoyaltyRewardStore, parseTobaccoRewardStoresResponse } from '#/state/actions/tobacco/tobaccoStore';
import { failOnPage } from '#/state/epics/failure';
import { reportFailure } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import type { findPhonePlace } from '#/state/services/app/location';
import type { getStoreDetail } from '#/state/services/stores/storeDetails';
import type { getStores } from '#/state/services/stores/stores';
import type { getUserTobaccoRewards } from '#/state/services/tobacco/tobaccoRewards';

type FindPlace = typeof findPhonePlace;

/**
 * The store number travels with the reply, so that the state can tell whose offers these are when
 * another store has been chosen meanwhile.
 */
export const createGetTobaccoRewardsEpic =
  (getRewards: typeof getUserTobaccoRewards): Epic =>
  on =>
    on(GET_TOBACCO_REWARDS).pipe(
      switchMap(({ storeNumber }) =>
        getRewards(storeNumber).pipe(
          map(reply => getTobaccoRewardsSuccessAction(storeNumber, parseTobaccoRewards(reply))),
          catchError(error => failOnPage(error, getTobaccoRewardsFailureAction)),
        ),
      ),
    );

/**
 * Coordinates in the action are used as they are; without them the phone is asked. Only then does
 * `getDeviceCoordinatesSuccessAction` follow, so that a place handed in isn't kept as the phone's.
 */
export const createGetTobaccoRewardStoresEpic =
  (findPlace: FindPlace, getStoresAround: typeof getStores): Epic =>
  on =>
    on(GET_TOBACCO_REWARD_STORES).pipe(
      switchMap(({ coordinates }) =>
        from(coordinates ? Promise.resolve(coordinates) : findPlace('createGetTobaccoRewardStoresEpic')).pipe(
          switchMap(place => {
            // The search can end without a place. Throwing leads to the same `catchError` as a
            // failed request.
            if (!place) throw unknownPlace;
            return getStoresAround(place).pipe(
              mergeMap(({ nearestStores }) => [
                getTobaccoRewardStoresSuccessAction(parseTobaccoRewardStoresResponse(nearestStores, place)),
                ...(coordinates ? [] : [getDeviceCoordinatesSuccessAction(place)]),
              ]),
            );
          }),
          catchError(error => failOnPage(error, getTobaccoRewardStoresFailureAction)),
        ),
      ),
    );

/** The gateway names the store around the phone by its number alone. Nobody has asked for the rest: a failure stays unseen. */
export const createGetSelectedTobaccoRewardStoreDetailsEpic =
  (findPlace: FindPlace, getDetail: typeof getStoreDetail): Epic =>
  (on, getState) =>
    on(SET_TOBACCO_LOYALTY_FOUNDATION).pipe(
      switchMap(() => {
        // The store is read from the state and not from the action, so the reducer must have
        // handled the foundation first.
        const store = getState().tobaccoLoyalty.selectedTobaccoLoyaltyStore;
        // An address means that the details are known, so a foundation that is set again costs no
        // further request.
        if (!store || store.address) return EMPTY;
        // A missing place is no failure here: it is passed on to the parser, and the details are
        // loaded all the same.
        return from(findPlace('createGetSelectedTobaccoRewardStoreDetailsEpic')).pipe(
          switchMap(place =>
            getDetail(store.storeNumber, true).pipe(
              map(sent =>
                getSelectedTobaccoRewardStoreDetailsSuccessAction(parseTobaccoLoyaltyRewardStore(sent, place)),
              ),
            ),
          ),
          catchError(error => {
            reportFailure(error, 'createGetSelectedTobaccoRewardStoreDetailsEpic');
            return EMPTY;
          }),
        );
      }),
    );
