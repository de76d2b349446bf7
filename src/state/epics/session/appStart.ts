/*
 * Answers the session's start-up requests by calling the services and turning their results into
 * actions. A successful INITIALIZE leads to requests for the preferences, Home and the rewards;
 * the preferences may lead on to structured messages, and those to the Spotlight page.
 * LOAD_LOCALLY_STORED_DATA separately fills the store from the phone, stepping back where the
 * server has answered first. Errors are caught inside each inner stream, so an epic goes on
 * listening after a failed run.
 */
import { catchError, concat, EMPTY, map, mergeMap, of, switchMap } from 'rxjs';
import { isRewardsFuelBurnEnabled, isSpotlightEnabled } from '#/foundation/commonUtils';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { ErrorMapping, validateErrorWrapper } from '#/foundation/errors';
import { backAction, navigateAction, to } from '#/router/actions';
import type { AppAction } from '#/state/actions';
import { noAction } from '#/state/actions/app/common';
import { asKept } from '#/state/actions/app/kept';
import { setAppTimeoutAction } from '#/state/actions/app/network';
import { hideStartUpAnimationAction } from '#/state/actions/app/startUpAnimation';
import {
  loadCustomerHomeAction,
  loadCustomerHomeSuccessAction,
  loadRecentAndFavoriteMenuItemsAction,
  loadRecentAndFavoriteMenuItemsSuccessAction,
} from '#/state/actions/home/customerHome';
import { parseRecentsAndFavorites } from '#/state/actions/home/customerHomeItems';
import { getAdsBlockSuccessAction } from '#/state/actions/menu/retailMedia';
import {
  getRewardsSuccessAction,
  loadRedeemedOffersAction,
  offlineRewardsSyncAction,
  type RedeemedOffer,
  reloadRewards,
} from '#/state/actions/rewards/rewards';
import {
  GET_APP_PREFERENCE,
  GET_STRUCTURED_MESSAGES,
  getAppPreferenceAction,
  getAppPreferenceFailureAction,
  getAppPreferenceSuccessAction,
  getStructuredMessagesAction,
  getStructuredMessagesFailureAction,
  getStructuredMessagesSuccessAction,
  INITIALIZE,
  initializeFailureAction,
  initializeSuccessAction,
  LOAD_LOCALLY_STORED_DATA,
  REAUTHORIZE,
  reAuthorizeFailureAction,
  reAuthorizeSuccessAction,
  type StartUpRecord,
} from '#/state/actions/session/session';
import { epicFailureActionErrorHandler } from '#/state/epics/failure';
import { endQuietly } from '#/state/epics/report';
import type { Epic } from '#/state/epics/runner';
import {
  getActiveRedeemedOffers,
  getUnreportedOffers,
  removeExpiredSyncedScannedRewards,
} from '#/state/reducers/rewards/redeemedOffers';
import { getAllRedeemedOffers } from '#/state/reducers/rewards/redeemedRewards';
import { parseSpotlights, readSeenSpotlights, updateSpotlightStore } from '#/state/services/app/spotlight';
import type * as startUp from '#/state/services/session/startUp';
import type { RootState } from '#/state/storeRef';

/** How often the connection is checked once the app has started, in milliseconds. */
const APP_NETWORK_TIMEOUT = 5000;

type Offers = readonly RedeemedOffer[];

/** Offers that were activated offline are reported first; the rewards are loaded after that. */
function loadRewards(kept: Offers = [], known: Offers): AppAction[] {
  // The store's list wins as soon as it holds one offer. With none known and two kept, both kept
  // offers are put in the store and then searched for unreported ones; with one known and two
  // kept, only the known one counts and nothing is loaded.
  const offers = known.length ? known : kept;
  return [
    // The kept offers couldn't be read earlier in the start, so the store doesn't have them yet.
    ...(kept.length && !known.length ? [loadRedeemedOffersAction(kept)] : []),
    getUnreportedOffers(offers).length > 0 ? offlineRewardsSyncAction() : reloadRewards,
  ];
}

/** Everything that the signed-in app needs first. */
export const getInitActions = (initialized: StartUpRecord, redeemedOffers: Offers): AppAction[] => [
  hideStartUpAnimationAction(),
  initializeSuccessAction(initialized),
  getAppPreferenceAction(true, true),
  loadCustomerHomeAction(false),
  loadRecentAndFavoriteMenuItemsAction(),
  ...loadRewards(initialized.redeemedOffers, redeemedOffers),
  setAppTimeoutAction(APP_NETWORK_TIMEOUT),
];

/**
 * The initial actions go out one by one in array order. If initialize() fails, none of them is
 * sent and the failure handler's actions take their place.
 */
export const createInitializerEpic =
  (initialize: typeof startUp.initialize): Epic =>
  (on, getState) =>
    on(INITIALIZE).pipe(
      switchMap(() => {
        // Read as INITIALIZE arrives, before initialize() is called, so loadRewards compares the
        // kept offers with what the store held at that moment.
        const redeemedOffers = getAllRedeemedOffers(getState().redeemedRewards);
        return initialize().pipe(
          mergeMap(initialized => getInitActions(initialized, redeemedOffers)),
          catchError(error => epicFailureActionErrorHandler(error, initializeFailureAction)),
        );
      }),
    );

/**
 * concat sends the back action before it subscribes to reAuth(), so closing doesn't wait for the
 * tokens. A null form leaves nothing to close, and EMPTY lets the call start at once. The failure
 * action carries no error.
 */
export const createReAuthorizationAndNavigateBackEpic =
  (reAuth: typeof startUp.reAuth): Epic =>
  on =>
    on(REAUTHORIZE).pipe(
      // The form closes whatever becomes of the tokens: what it sent has arrived, and must not be sent again.
      switchMap(({ form }) =>
        concat(
          form === null ? EMPTY : of(backAction(form)),
          reAuth().pipe(
            map(reAuthorizeSuccessAction),
            catchError(() => of(reAuthorizeFailureAction())),
          ),
        ),
      ),
    );

/**
 * SE403 is reported under a different title for signed-in and signed-out customers; any other
 * code, undefined included, goes under PREFERENCE_ERROR with the code as extra data.
 */
function reportPreferences(errorCode: string | undefined, isLoggedIn: boolean) {
  captureSentryBreadcrumb('getAppPreference-epic : error', APPLICATION_ACTION);
  if (errorCode === ErrorMapping.STATUS_CODE_SE403) {
    captureException(new Error(isLoggedIn ? 'PREFERENCE_LOGGEDIN_SE403' : 'PREFERENCE_SE403'), {});
    return;
  }
  captureException(new Error('PREFERENCE_ERROR'), { extra: { errorCode, caughtIn: 'createGetAppPreferenceEpic' } });
}

/**
 * Structured messages are asked for only if the customer is signed in, the request belongs to the
 * start, and the response just received enables Spotlight. getInitActions passes true for both
 * flags, so there the response alone decides. The success action goes first, so the preferences
 * are handed over before the messages are requested.
 */
export const createGetAppPreferenceEpic =
  (getAppPreference: typeof startUp.getAppPreference): Epic =>
  on =>
    on(GET_APP_PREFERENCE).pipe(
      switchMap(({ isLoggedIn, isAppStartup }) =>
        getAppPreference(isLoggedIn).pipe(
          mergeMap(response => [
            getAppPreferenceSuccessAction(response),
            ...(isLoggedIn && isAppStartup && isSpotlightEnabled(response.preferences)
              ? [getStructuredMessagesAction()]
              : []),
          ]),
          catchError(error => {
            // The rejected value may be null or undefined. Without the optional access the handler
            // itself would throw, and no failure action would follow.
            reportPreferences(error?.error, isLoggedIn);
            return of(getAppPreferenceFailureAction(validateErrorWrapper(error)));
          }),
        ),
      ),
    );

const openSpotlight = () => navigateAction(to('Spotlight', { slideUp: true }));

export const createGetStructuredMessagesEpic =
  (getStructuredMessages: typeof startUp.getStructuredMessages): Epic =>
  on =>
    on(GET_STRUCTURED_MESSAGES).pipe(
      switchMap(() =>
        getStructuredMessages().pipe(
          switchMap(async ({ messages = [] }) => {
            captureSentryBreadcrumb('async_action_createGetStructuredMessagesEpic', APPLICATION_ACTION);
            // What has been seen must be read before the count, and parseSpotlights needs the
            // count. If a step in this async function throws, the rejection reaches the catchError
            // below and ends in the same failure action as a failed request.
            const counted = updateSpotlightStore(messages, await readSeenSpotlights());
            return parseSpotlights(messages, counted);
          }),
          mergeMap(messages => [
            getStructuredMessagesSuccessAction({ messages }),
            messages.length ? openSpotlight() : noAction(),
          ]),
          catchError(() => of(getStructuredMessagesFailureAction())),
        ),
      ),
    );

type Kept = Pick<startUp.LocallyStoredData, 'homeData' | 'savedItems' | 'homeAds' | 'preferences'>;

/** Home as it was last time. The server may have answered already what the phone is slow to read. */
const showKeptHome = (
  { homeData, savedItems, homeAds, preferences }: Kept,
  { home, session }: RootState,
): AppAction[] => [
  ...(home.altCustomerId === null ? [loadCustomerHomeSuccessAction(homeData)] : []),
  ...(preferences && !session.preferences?.length ? [getAppPreferenceSuccessAction({ preferences })] : []),
  ...(savedItems && !home.recentMenuItems
    ? [loadRecentAndFavoriteMenuItemsSuccessAction(parseRecentsAndFavorites(savedItems))]
    : []),
  ...(homeAds ?? []).map(getAdsBlockSuccessAction),
];

export const loadLocallySavedDataEpic =
  (loadLocallyStoredData: typeof startUp.loadLocallyStoredData): Epic =>
  (on, getState) =>
    on(LOAD_LOCALLY_STORED_DATA).pipe(
      switchMap(() =>
        loadLocallyStoredData().pipe(
          mergeMap(({ userLoggedIn, redeemedOffers, rewardsData, ...kept }): AppAction[] => {
            if (!userLoggedIn) return [noAction()];
            // Read after the phone has delivered its data, not when the action came in. Server
            // answers that arrived during the read are then noticed, and older data doesn't
            // replace them.
            const state = getState();
            const rewards = getRewardsSuccessAction(
              rewardsData,
              getActiveRedeemedOffers(redeemedOffers ?? []),
              removeExpiredSyncedScannedRewards(redeemedOffers ?? []),
              isRewardsFuelBurnEnabled(state.session.preferences ?? kept.preferences),
              true,
            );
            // asKept wraps Home and the rewards, but not the redeemed offers. An empty offers list
            // is still truthy and is loaded; only a missing one is left out.
            return [
              ...showKeptHome(kept, state).map(asKept),
              ...(redeemedOffers ? [loadRedeemedOffersAction(redeemedOffers)] : []),
              ...(state.rewards.answer ? [] : [asKept(rewards)]),
            ];
          }),
          catchError(endQuietly('loadLocallySavedDataEpic')),
        ),
      ),
    );
