// The signed-in customer's credentials on the phone. They are kept twice, in the secure store and encrypted in the plain
// one, since either write can fail: the copy whose refresh token was rotated last is the good one.
import { CryptoIteration, PlainLocalStorage, SecureLocalStorage } from '#/foundation/constants';
import {
  API_CALL_CATEGORY,
  APPLICATION_DATA,
  captureException,
  captureSentryBreadcrumb,
} from '#/foundation/crashReport';
import { decodeRefreshToken, decryptValue, deviceIdKnown, encryptValue } from '#/foundation/encryption';
import {
  getPlainItem,
  getSensitiveItem,
  logoutClearUserData,
  parseStored,
  setPlainItem,
  setSensitiveItem,
} from '#/foundation/localStorage';
import { reportCrash } from '#/platform/crashReporter';
import type { Credentials } from '#/state/actions/session/session';
import { trackEvent } from '#/state/analytics/analytics';
import { SAVE_TOKEN_EVENT } from '#/state/analytics/vocabulary';
import { getStoreState } from '#/state/storeRef';
import { keepArrival, recallArrival } from './arrivals';

export * from './tokens';

const report = (message: string, caughtIn: string) => reportCrash(new Error(message), { caughtIn });

async function encrypt(json: string) {
  await deviceIdKnown();
  return encryptValue(json, CryptoIteration.strong);
}

async function decrypt<Value>(encrypted: string): Promise<Value> {
  await deviceIdKnown();
  return parseStored<Value>(decryptValue(encrypted, CryptoIteration.strong));
}

async function readPlainCopy(): Promise<Credentials | undefined> {
  const encrypted = await getPlainItem<string>(PlainLocalStorage.PLAIN_CREDENTIALS);
  if (!encrypted) return undefined;
  const { customerId, deviceId, accessToken, refreshToken, tokenType } = await decrypt<Credentials>(encrypted);
  return { customerId, deviceId, accessToken, refreshToken, tokenType };
}

export async function getPlainCredentials(): Promise<Credentials | undefined> {
  try {
    const credentials = await readPlainCopy();
    captureSentryBreadcrumb(credentials ? 'application-data-local ' : 'application-data-undefined ', APPLICATION_DATA);
    return credentials;
  } catch {
    captureSentryBreadcrumb('application-data--decryptedValue-undefined ', APPLICATION_DATA);
    return undefined;
  }
}

/** A token whose rotations can't be read is no newer than any other. */
function isNewer(refreshToken: string, other: string) {
  const [rotations, others] = [decodeRefreshToken(refreshToken), decodeRefreshToken(other)];
  return rotations !== undefined && others !== undefined && rotations.counter > others.counter;
}

async function findFreshest(): Promise<Credentials | undefined> {
  const secure = await getSensitiveItem(SecureLocalStorage.CREDENTIALS);
  const plain = await getPlainCredentials();
  if (!secure?.refreshToken) return plain;
  if (!plain?.refreshToken) return secure;
  const isSameCustomer = plain.customerId === secure.customerId;
  if (!isSameCustomer || !isNewer(plain.refreshToken, secure.refreshToken)) return secure;
  captureException(new Error('saved-token-mismatch'), { extra: { caughtIn: 'getCredentials' } });
  return plain;
}

/** The freshest copy, or nothing when nobody is signed in. */
export async function getCredentials() {
  const credentials = await findFreshest();
  await recallArrival(credentials?.accessToken);
  return credentials;
}

/** A write that answers null had nothing to write. */
async function attempt(what: string, write: () => Promise<unknown>, fault: string) {
  captureSentryBreadcrumb(`before-${what}`, API_CALL_CATEGORY);
  try {
    if ((await write()) !== null) captureSentryBreadcrumb(`after-${what}`, API_CALL_CATEGORY);
  } catch {
    report(fault, 'setUserInfo');
  }
}

async function savePlainCopy(credentials: Credentials) {
  captureSentryBreadcrumb('before-local-encryptValue', API_CALL_CATEGORY);
  const encrypted = await encrypt(JSON.stringify(credentials)).catch(() => undefined);
  if (!encrypted) {
    report('encryptValue-setUserInfo', 'setUserInfo');
    report('encryptValue-error', 'setUserInfo');
    return;
  }
  captureSentryBreadcrumb('after-local-encryptValue', API_CALL_CATEGORY);
  const write = () => setPlainItem(PlainLocalStorage.PLAIN_CREDENTIALS, encrypted);
  await attempt('local-data-save', write, 'setPlainItem-exception');
}

const noteSignedIn = () =>
  attempt('local-user-status', () => setPlainItem(PlainLocalStorage.IS_LOGGED_IN_USER, true), 'setPlainItem-exception');

const saveSecureCopy = (credentials: Credentials) =>
  attempt(
    'secure-data-save',
    () => setSensitiveItem(SecureLocalStorage.CREDENTIALS, credentials),
    'setSensitiveItem-exception',
  );

let isOnTheWayOut = false;
/** Whoever has left stays in the store until the gateway knows. */
export const hasLeft = () => isOnTheWayOut;

let lastWrite: Promise<unknown> = Promise.resolve();

/** One write after the other: who signs out during a save must not find its second half on the phone afterwards. */
function inTurn(write: () => Promise<void>) {
  const written = lastWrite.then(write);
  lastWrite = written.catch(() => {});
  return written;
}

/** A copy that can't be written is reported; the other one serves, or the session's own until the app is closed. */
async function save(credentials: Credentials, isSignIn: boolean) {
  captureSentryBreadcrumb('start-setUserInfo', API_CALL_CATEGORY);
  await savePlainCopy(credentials);
  if (isSignIn) await noteSignedIn();
  await saveSecureCopy(credentials);
  await keepArrival(credentials.accessToken);
}

/** Saves what came from a sign-in. */
export function setUserInfo(credentials: Credentials) {
  isOnTheWayOut = false;
  return inTurn(() => save(credentials, true));
}

/** Saves renewed tokens. Their customer may be on the way out, and stays noted as such. */
export const updateUserInfo = (credentials: Credentials) => inTurn(() => save(credentials, false));

/** Whoever closes the app now finds the way in, and not a session that has ended. */
export function noteSignedOut() {
  isOnTheWayOut = true;
  return inTurn(() => setPlainItem(PlainLocalStorage.IS_LOGGED_IN_USER, false)).catch(() => {});
}

/** Never fails: whatever the phone keeps back, the customer is out. */
export const clearUserInfo = () => inTurn(logoutClearUserData).catch(() => {});

/** Tells analytics whether both copies took. */
export async function verifySavedCredentials({ refreshToken }: Credentials) {
  const secure = await getSensitiveItem(SecureLocalStorage.CREDENTIALS, undefined, true, true);
  const plain = await readPlainCopy().catch(() => undefined);
  const verdict = (isSame: boolean) => (isSame ? 'valid' : 'invalid');
  trackEvent(SAVE_TOKEN_EVENT, {
    valid_secured_token: verdict(refreshToken === secure?.refreshToken),
    valid_plain_token: verdict(plain !== undefined && refreshToken === plain.refreshToken),
    sentry_user_id: getStoreState()?.deviceSettings.deviceUniqueId ?? '',
  });
}

/** Keeps a JSON text. */
export async function savePaymentToken(json: string) {
  const encrypted = await encrypt(json).catch(() => undefined);
  if (!encrypted) {
    report('encryptValue-savePaymentToken', 'savePaymentToken');
    report('savePaymentToken-encryptValue-error', 'savePaymentToken');
    return;
  }
  captureSentryBreadcrumb('before-savePaymentToken', API_CALL_CATEGORY);
  await setPlainItem(PlainLocalStorage.PAYMENT_TOKEN, encrypted).then(
    () => captureSentryBreadcrumb('after-savePaymentTokensave', API_CALL_CATEGORY),
    () => report('savePaymentToken-setPlainItem-exception', 'savePaymentToken'),
  );
}

export async function getPaymentToken<Value>(): Promise<Value | undefined> {
  try {
    const encrypted = await getPlainItem<string>(PlainLocalStorage.PAYMENT_TOKEN);
    const value = encrypted ? await decrypt<Value>(encrypted) : undefined;
    captureSentryBreadcrumb(encrypted ? 'paymentToken ' : 'paymentToken-undefined ', APPLICATION_DATA);
    return value;
  } catch {
    captureSentryBreadcrumb('application-data--decryptedValue-undefined ', APPLICATION_DATA);
    return undefined;
  }
}
