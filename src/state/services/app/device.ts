/*
 * Tells the gateway about this phone and reads what the phone has to say of itself: payment,
 * location permission and address. The calls to the gateway let failures through to the
 * subscriber, while the reads run through settled, which swaps a failure for a breadcrumb and a
 * fallback. A successful update stores a description of the device, and shouldSyncDeviceData later
 * compares it with a fresh one, so both sides have to build that text in the same way. The flag
 * isAsking is shared between a location request and any check that runs meanwhile.
 */
import { catchError, defer, type Observable, of, switchMap, tap } from 'rxjs';
import { API_HOST_MG, APP_VERSION, DEVICE_BRAND, DEVICE_MODEL } from '#/foundation/config';
import { CONTENT_TYPE, LocationGrant, PlainLocalStorage, PlatFormType } from '#/foundation/constants';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { getPlainItem, setPlainItem } from '#/foundation/localStorage';
import { checkPermission, requestPermission } from '#/platform/permissions';
import { phone } from '#/platform/phone';
import { wallets } from '#/platform/wallets';
import { LocationPermissionActionType } from '#/state/actions/session/session';
import { postWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';
import { getGooglePayEnv, MobilePayCardNetworks } from '#/state/services/checkout/mobilePay';
import { getStoreState } from '#/state/storeRef';

const isIos = phone.os === PlatFormType.IOS;

/** How the gateways call the phone's system. */
export const PLATFORM_WORD = isIos ? 'iOS' : 'Android';

const USER_AGENT_LENGTH = 119;

/**
 * Keeps at most the first 119 characters. The gateway and the stored description both get this cut
 * text; comparing a full user agent with a cut one would make the device look changed each time.
 */
const getUserString = async () => (await phone.getUserAgent()).slice(0, USER_AGENT_LENGTH);

export async function getDeviceInformation() {
  return { deviceManufacturer: phone.manufacturer, deviceUserAgent: await phone.getUserAgent() };
}

/**
 * Part of the stored description, so a different value here makes the gateway hear of the phone
 * again.
 */
const hardwareType = [DEVICE_BRAND, phone.manufacturer, DEVICE_MODEL].join(';');

/** This app on this phone, in one text: the gateway is told when it changes. */
const describeDevice = (userString: string) => [APP_VERSION, PLATFORM_WORD, userString, hardwareType].join(';');

/**
 * Only reports: a missing id doesn't stop the request that follows. An empty string counts as an
 * id here, since just the type is checked.
 */
export function logUuidUnavailable(uniqueDeviceIdentifier: unknown, where: string) {
  if (typeof uniqueDeviceIdentifier === 'string') return;
  captureException(new Error(`device-uuid-null-undefined ${where}`));
}

/** Runs when subscribed to, and never fails. */
const settled = <Value>(read: () => Promise<Value>, fallback: Value, breadcrumb: string): Observable<Value> =>
  defer(read).pipe(
    catchError(() => {
      captureSentryBreadcrumb(breadcrumb, APPLICATION_ACTION);
      return of(fallback);
    }),
  );

/**
 * The user agent is read anew for each subscription. Failures of that read or of the request reach
 * the subscriber.
 */
export const getDeviceId = (uniqueDeviceIdentifier?: string) =>
  defer(getUserString).pipe(
    tap(() => logUuidUnavailable(uniqueDeviceIdentifier, 'post-device')),
    switchMap(user_string =>
      postWithAuthorization<{ deviceID?: string }>({
        url: `${API_HOST_MG}/device`,
        headers: { 'Content-Type': CONTENT_TYPE },
        body: { user_string, deviceType: PLATFORM_WORD, uniqueDeviceIdentifier },
      }),
    ),
  );

/** Remembered once the gateway has it, and not for a customer who has left meanwhile. */
function rememberDevice(userString: string, customerID?: string) {
  // The customer may have changed while the request was under way. Storing the description then
  // would let the next customer's phone pass as already reported.
  if (getStoreState()?.session.credentials.customerId !== customerID) return;
  // A failed write is ignored. The old description stays, so the next comparison still finds a
  // difference and the update is due again.
  setPlainItem(PlainLocalStorage.DEVICE_DATA, describeDevice(userString)).catch(() => {});
}

/**
 * The description is remembered only after the gateway has answered, so a failed request leaves
 * the sync due. An empty or absent push token is left out of the body altogether.
 */
export const updateDeviceInformation = (deviceID?: string, customerID?: string, pushToken?: string) =>
  defer(getUserString).pipe(
    switchMap(user_string =>
      putWithAuthorization({
        url: `${API_HOST_MG}/device`,
        headers: { 'Content-Type': CONTENT_TYPE },
        body: {
          deviceID,
          customerID,
          appVersion: APP_VERSION,
          deviceType: PLATFORM_WORD,
          user_string,
          hardwareType,
          ...(pushToken && { pushToken }),
        },
      }).pipe(tap(() => rememberDevice(user_string, customerID))),
    ),
  );

/** Whether the gateway should hear of this phone again. */
export const shouldSyncDeviceData = () =>
  settled(
    async () => {
      const [known, userString] = await Promise.all([
        getPlainItem<string>(PlainLocalStorage.DEVICE_DATA),
        getUserString(),
      ]);
      // With nothing stored yet this is true, so a new installation is reported. A failed read
      // gives false instead, and no update is asked for.
      return known !== describeDevice(userString);
    },
    false,
    'error loading device   data ',
  );

async function askApplePay() {
  const [isCardConfigured, canMakePayment] = await Promise.all([
    wallets.applePay.isCardConfigured(),
    wallets.applePay.canMakePayment(),
  ]);
  // A phone that can pay but has no card set up gives false for making a payment and true for
  // supporting it.
  return { deviceCanMakeMobilePayment: isCardConfigured && canMakePayment, deviceSupportMobilePay: canMakePayment };
}

async function askGooglePay() {
  const isSetUp = await wallets.googlePay.isGooglePaySetup(getGooglePayEnv(), MobilePayCardNetworks);
  // One answer serves for both fields here, so unlike with Apple Pay they can't differ.
  return { deviceCanMakeMobilePayment: isSetUp, deviceSupportMobilePay: isSetUp };
}

export const getDevicePaymentSettings = () =>
  settled(
    isIos ? askApplePay : askGooglePay,
    { deviceCanMakeMobilePayment: false, deviceSupportMobilePay: false },
    isIos ? 'error loading ios apple pay info ' : 'error loading android google pay info ',
  );

type LocationPermission = {
  didRequestLocationPermission: boolean;
  isLocationServicesEnabled: boolean;
  locationPermissionResult: LocationGrant;
};

/** Android's question sends the app away and back, where it may look for the permission before it is told the answer. */
let isAsking = false;

async function askForLocation() {
  isAsking = true;
  try {
    return await requestPermission('location');
  } finally {
    // Cleared after a failure too; otherwise later checks would go on counting as asked.
    isAsking = false;
  }
}

/**
 * A request puts the question to the customer, and any other action type only looks up the current
 * grant. If either fails, the result is UNKNOWN with location off, but still marked as requested.
 */
export function deviceLocationPermission(permissionType: LocationPermissionActionType): Observable<LocationPermission> {
  const isRequest = permissionType === LocationPermissionActionType.REQUEST_PERMISSION;
  return settled<LocationPermission>(
    async () => {
      // Read before the await, because the question may be answered while the check is running. A
      // check that finds DENIED during an open question thus says the permission was requested;
      // without an open question it says it wasn't.
      const isAsked = isRequest || isAsking;
      const result = await (isRequest ? askForLocation() : checkPermission('location'));
      return {
        didRequestLocationPermission: isAsked || result !== LocationGrant.DENIED,
        isLocationServicesEnabled: result === LocationGrant.GRANTED,
        locationPermissionResult: result,
      };
    },
    {
      didRequestLocationPermission: true,
      isLocationServicesEnabled: false,
      locationPermissionResult: LocationGrant.UNKNOWN,
    },
    'error reading location permission ',
  );
}

export const getDeviceInfoSettings = () =>
  settled(
    async () => {
      // Both reads have to succeed: if the address can't be had, the user agent comes back empty
      // as well.
      const [userAgent, deviceIpAddress] = await Promise.all([getUserString(), phone.getIpAddress()]);
      return { userAgent, deviceIpAddress };
    },
    { userAgent: '', deviceIpAddress: '' },
    isIos ? 'error loading device   info ' : 'error loading device  info ',
  );
