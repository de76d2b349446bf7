import { plainStorage } from '#/platform/plainStorage';
import { CryptoIteration, NotificationPermission, PlainLocalStorage } from './constants';
import { captureException } from './crashReport';
import { decryptValue, deviceIdKnown, encryptValue } from './encryption';

/** Fails without a word of the text: the parser's own message quotes it, and it may hold a token. */
export function parseStored<Value>(text: string): Value {
  try {
    return JSON.parse(text);
  } catch {
    throw new SyntaxError('The stored text is not JSON');
  }
}

/** What was written under the key, or null. */
export async function getPlainItem<Value>(key: string): Promise<Value | null> {
  const text = await plainStorage.getItem(key);
  return text === null ? null : parseStored<Value>(text);
}

export const setPlainItem = (key: string, value: unknown): Promise<void> =>
  plainStorage.setItem(key, JSON.stringify(value ?? null));

const nameAndMessage = (failure: unknown) => {
  const { name, message } = failure instanceof Error ? failure : { name: '', message: '' };
  return { errorName: name || 'not available', errorMessage: message || 'not available' };
};

async function encryptLocally(key: string, json: string) {
  try {
    await deviceIdKnown();
    return encryptValue(json, CryptoIteration.mild);
  } catch (failure) {
    captureException(new Error('encryptValue-saveDataLocally'), {
      extra: { caughtIn: 'saveDataLocally', key, ...nameAndMessage(failure) },
    });
  }
}

/** Keeps a JSON text encrypted, and tells whether. A failure is reported and leaves the former value as it was. */
export async function setDataLocallyEncrypted(key: string, json: string): Promise<boolean> {
  const caughtIn = 'setDataLocallyEncrypted';
  const encrypted = await encryptLocally(key, json);
  if (!encrypted) {
    captureException(new Error('setDataLocallyEncrypted-encryptValue-error'), { extra: { caughtIn } });
    return false;
  }
  try {
    await setPlainItem(key, encrypted);
    return true;
  } catch (failure) {
    captureException(new Error('setDataLocallyEncrypted-setPlainItem-exception'), {
      extra: { caughtIn, ...nameAndMessage(failure) },
    });
    return false;
  }
}

export async function getEncryptedStoredData<Value>(key: string): Promise<Value | undefined> {
  const encrypted = await getPlainItem<string>(key);
  if (encrypted === null) return undefined;
  try {
    await deviceIdKnown();
    return parseStored<Value>(decryptValue(encrypted, CryptoIteration.mild));
  } catch (failure) {
    captureException(new Error('getEncryptedStoredData-exception'), {
      extra: { error: failure, keyToRetrieve: key, caughtIn: 'getEncryptedStoredData', ...nameAndMessage(failure) },
    });
    return undefined;
  }
}

/** The customer's registration for push messages ends; a refusal stays what it is. */
async function deregisterNotifications() {
  const permission = await getPlainItem<NotificationPermission>(PlainLocalStorage.NOTIFICATIONS_PERMISSION);
  const isRegistered = permission === NotificationPermission.ITERABLE_REGISTERED;
  await setPlainItem(
    PlainLocalStorage.NOTIFICATIONS_PERMISSION,
    isRegistered ? NotificationPermission.ITERABLE_DEREGISTERED : permission,
  );
}

const { LOCAL_REWARDS, LOCAL_HOME_DATA, LOCAL_SAVED_ITEMS, LOCAL_HOME_ADS, LOCAL_PREFERENCES } = PlainLocalStorage;

const forget = (keys: readonly PlainLocalStorage[]) => Promise.all(keys.map(key => setPlainItem(key, null)));

/** Answers that are kept for the next start's first view. */
const KEPT_FOR_CUSTOMER = [LOCAL_REWARDS, LOCAL_HOME_DATA, LOCAL_SAVED_ITEMS, LOCAL_HOME_ADS];

/** The server gives them again. */
export const forgetKeptAnswers = () => forget([...KEPT_FOR_CUSTOMER, LOCAL_PREFERENCES]);

/** Forgets what belongs to the customer; what belongs to the phone, such as what it was shown already, stays. */
export async function clearLocalPlainItems(): Promise<void> {
  await Promise.all([
    setPlainItem(PlainLocalStorage.IS_LOGGED_IN_USER, false),
    forget(KEPT_FOR_CUSTOMER),
    setPlainItem(PlainLocalStorage.PLAIN_CREDENTIALS, null),
    setPlainItem(PlainLocalStorage.REDEEMED_OFFERS, null),
    setPlainItem(PlainLocalStorage.DEVICE_DATA, null),
    setPlainItem(PlainLocalStorage.LAST_SELECTED_STORE_TIMESTAMP, null),
    deregisterNotifications(),
  ]);
}
