import { catchError, defer, type Observable, of, tap } from 'rxjs';
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { NotificationPermission, PlainLocalStorage } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { unreadableReply } from '#/foundation/errors';
import { getEncryptedStoredData, getPlainItem } from '#/foundation/localStorage';
import { recallPhoneClock } from '#/foundation/phoneClock';
import type { SpotlightMessage } from '#/state/actions/app/spotlight';
import type { CustomerHomeReply } from '#/state/actions/home/customerHome';
import type { RecentsAndFavoritesReply } from '#/state/actions/home/customerHomeItems';
import type { RetailMediaAdSet } from '#/state/actions/menu/retailMediaRecord';
import type { RedeemedOffer, RewardsResponse } from '#/state/actions/rewards/rewards';
import type { AnonymousUserToken, AppPreferences, StartUpRecord } from '#/state/actions/session/session';
import { guestTokenRequest } from '#/state/services/api/guestToken';
import { getWithAuthentication, getWithAuthorization, post } from '#/state/services/apiClient';
import { PLATFORM_WORD } from '#/state/services/app/device';
import { recallRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import { noteArrival } from './arrivals';
import { reAuthorize } from './tokenRefresh';

export { LocationPermissionActionType, UserMobileVersionUpgrade } from '#/state/actions/session/session';
export {
  deviceLocationPermission,
  getDeviceId,
  getDeviceInformation,
  getDeviceInfoSettings,
  getDevicePaymentSettings,
  logUuidUnavailable,
  shouldSyncDeviceData,
  updateDeviceInformation,
} from '#/state/services/app/device';
export { OTP_INLINE_DEFAULT_ERROR_MESSAGE, requestOTP, verifyOtpCode } from '#/state/services/pay/passcode';
export { handleErrorStatus } from './refreshFailure';
export { getNewRefreshToken, reAuthorize, updateRefreshToken } from './tokenRefresh';

async function readStartUpRecord(): Promise<StartUpRecord> {
  const [notificationsPermission, redeemedOffers] = await Promise.all([
    getPlainItem<NotificationPermission>(PlainLocalStorage.NOTIFICATIONS_PERMISSION),
    recallRedeemedOffers(),
  ]);
  return { notificationsPermission, redeemedOffers, authorized: true };
}

const defaultInitializePayload: StartUpRecord = {
  authorized: false,
  redeemedOffers: [],
  notificationsPermission: NotificationPermission.UNKNOWN,
};

const noteFailure = (place: string, failure: unknown) =>
  captureSentryBreadcrumb(`${place}(): ${failure instanceof Error ? failure.stack : undefined}`, APPLICATION_ACTION);

export const defaultValues = (): Observable<StartUpRecord> =>
  defer(readStartUpRecord).pipe(
    catchError(failure => {
      noteFailure('defaultValues', failure);
      return of(defaultInitializePayload);
    }),
  );

/** Reads what start-up needs from the phone, a second time if the first fails, and never fails itself. */
export const doStartup = (): Observable<StartUpRecord> =>
  defer(readStartUpRecord).pipe(
    catchError(failure => {
      noteFailure('doStartup', failure);
      return defaultValues();
    }),
  );

export const initialize = doStartup;
export const reAuth = reAuthorize;

export function getAppPreference(isLoggedIn = false) {
  const request = { url: `${API_HOST_MG}/application/preferences` };
  const answer = isLoggedIn
    ? getWithAuthorization<AppPreferences>(request)
    : getWithAuthentication<AppPreferences>(request);
  // Whatever isn't named in them is switched off.
  return answer.pipe(
    tap(({ preferences }) => {
      if (!preferences) throw { ...unreadableReply, displayType: undefined };
    }),
  );
}

export const getStructuredMessages = () =>
  getWithAuthorization<{ messages?: readonly SpotlightMessage[] }>({
    url: `${API_HOST_MG}/application/customermessage?messageType=spotlight`,
    headers: { 'VRK-ruvoAppVersion': `${PLATFORM_WORD}.${APP_VERSION}` },
  });

export const getAnonymousUserToken = () =>
  post<AnonymousUserToken>(guestTokenRequest).pipe(tap(({ access_token }) => noteArrival(access_token)));

export type LocallyStoredData = {
  userLoggedIn: boolean;
  homeData?: CustomerHomeReply;
  savedItems?: RecentsAndFavoritesReply;
  homeAds?: readonly RetailMediaAdSet[] | null;
  preferences?: AppPreferences['preferences'] | null;
  redeemedOffers?: readonly RedeemedOffer[];
  rewardsData?: RewardsResponse;
};

function noteUnreadable(): undefined {
  captureSentryBreadcrumb('error loading data ', APPLICATION_ACTION);
}

/** One odd text must not cost the customer the rest, least of all the active rewards. */
const ifReadable = <Value>(reading: Promise<Value>) => reading.catch(noteUnreadable);

async function readLocallyStoredData(): Promise<LocallyStoredData> {
  const [userLoggedIn, homeData, savedItems, homeAds, preferences, redeemedOffers, rewardsData] = await Promise.all([
    getPlainItem<boolean>(PlainLocalStorage.IS_LOGGED_IN_USER),
    ifReadable(getEncryptedStoredData<CustomerHomeReply>(PlainLocalStorage.LOCAL_HOME_DATA)),
    ifReadable(getEncryptedStoredData<RecentsAndFavoritesReply>(PlainLocalStorage.LOCAL_SAVED_ITEMS)),
    ifReadable(getPlainItem<readonly RetailMediaAdSet[]>(PlainLocalStorage.LOCAL_HOME_ADS)),
    ifReadable(getPlainItem<AppPreferences['preferences']>(PlainLocalStorage.LOCAL_PREFERENCES)),
    recallRedeemedOffers(),
    ifReadable(getEncryptedStoredData<RewardsResponse>(PlainLocalStorage.LOCAL_REWARDS)),
    // What of it has ended goes by the right time.
    recallPhoneClock(),
  ]);
  return {
    userLoggedIn: userLoggedIn === true,
    homeData,
    savedItems,
    homeAds,
    preferences,
    redeemedOffers,
    rewardsData,
  };
}

/** What the customer saw last, to show before any request has answered. */
export const loadLocallyStoredData = (): Observable<LocallyStoredData> =>
  defer(readLocallyStoredData).pipe(
    catchError(() => {
      noteUnreadable();
      return of({ userLoggedIn: false, redeemedOffers: [] });
    }),
  );
