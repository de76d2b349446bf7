import { phone } from '#/platform/phone';
import { secureStorage } from '#/platform/secureStorage';
import { logoutAction } from '#/state/actions/session/logout';
import type { Credentials } from '#/state/actions/session/session';
import { getDispatch, getStoreState } from '#/state/storeRef';
import { safeGet } from './commonUtils/values';
import { CryptoIteration, PlatFormType, SecureLocalStorage, SensitiveStorageLocations } from './constants';
import {
  API_CALL_CATEGORY,
  APPLICATION_ACTION,
  captureException,
  captureSentryBreadcrumb,
  INTERACTION_NOT_ALLOWED,
} from './crashReport';
import { decryptValue, deviceIdKnown, encryptValue } from './encryption';
import { parseStored } from './plainItems';

const isIos = phone.os === PlatFormType.IOS;

let isInForeground = false;

/** Only in the foreground may an unreadable record sign the customer out of an iPhone. */
export function changeAppState(isForeground: boolean) {
  isInForeground = isForeground;
  return isForeground;
}

const CREDENTIAL_FIELDS = ['customerId', 'deviceId', 'accessToken', 'refreshToken', 'tokenType'] as const;

export const credentialsHasNullValues = (credentials?: Credentials | null) =>
  !credentials || CREDENTIAL_FIELDS.some(field => !credentials[field]);

/** The session's own copy, the freshest, as long as it is complete. Undefined before the store exists. */
export function getMemoryValueForKey(key: string): Credentials | '' | undefined {
  const credentials = safeGet(() => getStoreState()?.session.credentials);
  if (!credentials) return undefined;
  return key === SecureLocalStorage.CREDENTIALS && !credentialsHasNullValues(credentials) ? credentials : '';
}

export const logRecallSource = (key: string, source: SensitiveStorageLocations) =>
  captureSentryBreadcrumb(`getSensitiveItem::recalledFrom:${source}`, key);

/** On Android the store holds what is encrypted already. */
async function encrypted(value: unknown) {
  captureSentryBreadcrumb('async_action_setSensitiveItem_encryption', APPLICATION_ACTION);
  await deviceIdKnown();
  return encryptValue(JSON.stringify(value ?? null), CryptoIteration.strong);
}

function stringified(key: string, value: unknown) {
  captureSentryBreadcrumb(`setSensitiveItem attempt : ${key}`, APPLICATION_ACTION);
  const text: string | undefined = JSON.stringify(value);
  captureSentryBreadcrumb('after-secure-stringify', API_CALL_CATEGORY);
  if (text !== undefined) return text;
  captureException(new Error('setSensitiveItem-null'), { extra: { caughtIn: 'isNullOrUndefined-attempt' } });
  return null;
}

async function prepare(key: string, value: unknown) {
  try {
    return isIos ? stringified(key, value) : await encrypted(value);
  } catch (failure) {
    captureSentryBreadcrumb('setSensitiveItem catch', INTERACTION_NOT_ALLOWED);
    const stackTrace = (failure instanceof Error && failure.stack) || 'not available';
    captureException(new Error('setSensitiveItem-Exception'), {
      extra: { keyToStore: key, caughtIn: 'setSensitiveItem()', stackTrace },
    });
    return null;
  }
}

/** Gives null when the value can't be stored; a write that the phone refuses fails. */
export async function setSensitiveItem(key: SecureLocalStorage, value: unknown): Promise<undefined | null> {
  captureSentryBreadcrumb(`setSensitiveItem::${key}`, key);
  const text = await prepare(key, value);
  if (text === null) return null;
  await secureStorage.setItem(key, text);
}

export async function clearSensitiveData(keep: readonly string[] = []): Promise<void> {
  captureSentryBreadcrumb('clear-data', APPLICATION_ACTION);
  const leaving = Object.values(SecureLocalStorage).filter(key => !keep.includes(key));
  await Promise.all(leaving.map(key => secureStorage.removeItem(key)));
}

async function readOnIos(key: string) {
  captureSentryBreadcrumb('getSensitiveItem[iOS]::keyToRetrieve:', key);
  const text = await secureStorage.getItem(key);
  const value = text === null ? null : parseStored<Credentials>(text);
  logRecallSource(key, SensitiveStorageLocations.STORAGE);
  return value;
}

async function readOnAndroid(key: string) {
  captureSentryBreadcrumb('async_action_getSensitiveItem_readStorage', APPLICATION_ACTION);
  const text = await secureStorage.getItem(key);
  if (text === null) {
    logRecallSource(key, SensitiveStorageLocations.DEFAULT);
    return null;
  }
  captureSentryBreadcrumb('async_action_getSensitiveItem_decryptValue', APPLICATION_ACTION);
  await deviceIdKnown();
  const value = parseStored<Credentials>(decryptValue(text, CryptoIteration.strong));
  logRecallSource(key, SensitiveStorageLocations.STORAGE);
  return value;
}

/** Credentials that can't be read are worth nothing: they go, and the customer signs in again. */
async function signOutUnreadable(key: string, failure: unknown) {
  const { name, message } = failure instanceof Error ? failure : { name: undefined, message: undefined };
  const extra = { keyToRetrieve: key, name, message, caughtIn: `getImportantSensitiveItemLogout-${key}` };
  try {
    // An iPhone refuses a read now and then, as while it is locked. Only what an earlier installation left is lost for good.
    if (isIos && !(isInForeground && (await secureStorage.isLeftover()))) return;
    if (!isIos) captureSentryBreadcrumb('Android logout - keyToRetrieve', APPLICATION_ACTION);
    captureException(new Error(`logout-storage-${phone.os}-getSensitiveItem`), { extra }, true);
    await clearSensitiveData();
    getDispatch()(logoutAction());
  } catch {
    captureSentryBreadcrumb(
      'Possible attempted logout attempted with key: unable to establish bridge or key retrieval issue',
      APPLICATION_ACTION,
    );
    captureException(new Error('logout-storage-clear-data-error'), { extra });
  }
}

/** Never fails: what is missing or can't be read gives the default. */
export async function getSensitiveItem<Default = undefined>(
  key: SecureLocalStorage,
  defaultValue?: Default,
  logoutOnError = true,
  skipMemory = false,
): Promise<Credentials | Default | undefined> {
  const remembered = skipMemory ? undefined : getMemoryValueForKey(key);
  if (remembered) {
    logRecallSource(key, SensitiveStorageLocations.MEMORY);
    return remembered;
  }
  try {
    return (await (isIos ? readOnIos(key) : readOnAndroid(key))) ?? defaultValue;
  } catch (failure) {
    if (logoutOnError && key === SecureLocalStorage.CREDENTIALS) await signOutUnreadable(key, failure);
    return defaultValue;
  }
}

export async function getSensitiveItems(
  keys: readonly SecureLocalStorage[],
  logoutOnError = true,
): Promise<Partial<Record<SecureLocalStorage, Credentials | null>>> {
  const read = async (key: SecureLocalStorage) =>
    [key, (await getSensitiveItem(key, null, logoutOnError)) ?? null] as const;
  return Object.fromEntries(await Promise.all(keys.map(read)));
}
