import { cbc } from '@noble/ciphers/aes.js';
import { bytesToHex, bytesToUtf8, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { pbkdf2 } from '@noble/hashes/pbkdf2.js';
import { sha512 } from '@noble/hashes/sha2.js';
import { fromBase64Url, toBase64Url } from '#/platform/base64Url';
import { phone } from '#/platform/phone';
import { randomBytes } from '#/platform/secureRandom';
import { secureStorage } from '#/platform/secureStorage';
import { getStoreState } from '#/state/storeRef';
import { safeGet } from './commonUtils/values';
import { ENCRYPTION_KEY_FILLER, ENCRYPTION_SALT } from './config';
import type { CryptoIteration } from './constants';
import {
  APPLICATION_ACTION,
  captureException,
  captureSentryBreadcrumb,
  DEVICE_UUID_IS_NULL_OR_UNDEFINED,
  TOKEN_UPDATE_ACTION,
} from './crashReport';
import { ErrorMapping } from './errors';

const KEY_MATERIAL_LENGTH = 16;
const KEY_LENGTH = 32;
const IV_LENGTH = 16;
const SEPARATOR = '||';

/** The phone's id as this module asked for it, until the store knows it. */
let askedDeviceId = '';

const getDeviceId = () => safeGet(() => getStoreState()?.deviceSettings.deviceUniqueId) || askedDeviceId;

/**
 * Everything here is encrypted with the phone's id. Whoever encrypts or decrypts waits for this first: at start-up data is
 * read before the store knows the id, and what is written without it can't be read back.
 */
export async function deviceIdKnown(): Promise<void> {
  if (getDeviceId()) return;
  askedDeviceId = await phone.getUniqueId().catch(() => '');
}

/** What the keys are derived from: the beginning of the phone's id. */
export function getSecretKey() {
  const material = getDeviceId().slice(0, KEY_MATERIAL_LENGTH);
  if (!material) {
    captureException(new Error(DEVICE_UUID_IS_NULL_OR_UNDEFINED), {
      extra: { caughtIn: 'crypto', errorCode: ErrorMapping.DEVICE_INFO },
    });
  }
  if (material.length < KEY_MATERIAL_LENGTH) {
    captureSentryBreadcrumb(`Crypto key length is: ${material.length}`, APPLICATION_ACTION);
  }
  return material.padEnd(KEY_MATERIAL_LENGTH, ENCRYPTION_KEY_FILLER);
}

const keys = new Map<CryptoIteration, Uint8Array>();

/** If the phone refuses to give the key, it is derived at each start. */
function recallKey(place: string, origin: string) {
  const [from, key] = safeGet(() => secureStorage.getItemNow(place))?.split(SEPARATOR) ?? [];
  return from === origin && key ? hexToBytes(key) : undefined;
}

/** Deriving a key can take a cheap phone seconds, so each is derived once an installation. */
function getKey(iterations: CryptoIteration) {
  const known = keys.get(iterations);
  if (known) return known;
  const secret = getSecretKey();
  const place = `ruvoDerivedKey${iterations}`;
  // Keys of an earlier phone or build may have come along.
  const origin = toBase64Url(sha512(utf8ToBytes(secret + ENCRYPTION_SALT)));
  const kept = recallKey(place, origin);
  const key = kept ?? pbkdf2(sha1, secret, ENCRYPTION_SALT, { c: iterations, dkLen: KEY_LENGTH });
  // A key without the phone's id must not outlive this call: the next one may know the id.
  if (!getDeviceId()) return key;
  keys.set(iterations, key);
  if (!kept) safeGet(() => secureStorage.setItemNow(place, origin + SEPARATOR + bytesToHex(key)));
  return key;
}

/** One byte a character, which holds for codes up to 255. The rewards are long, and a callback for each takes many times as long. */
function toBytes(text: string) {
  const bytes = new Uint8Array(text.length);
  for (let index = 0; index < text.length; index++) bytes[index] = text.charCodeAt(index);
  return bytes;
}

/** An engine takes only so many arguments at once. */
const PIECE = 4096;

function toText(bytes: Uint8Array) {
  let text = '';
  for (let start = 0; start < bytes.length; start += PIECE) {
    text += String.fromCharCode(...bytes.subarray(start, start + PIECE));
  }
  return text;
}

/** Writes what has no single byte the way JSON may write it, so that a JSON text keeps its meaning. */
const escapeWide = (text: string) =>
  text.replace(/[^\0-\xff]/g, character => `\\u${character.charCodeAt(0).toString(16).padStart(4, '0')}`);

function guarded<Result>(place: string, run: () => Result): Result {
  try {
    return run();
  } catch (failure) {
    captureSentryBreadcrumb(`Crypto ${place} : sKey is not null`, APPLICATION_ACTION);
    throw new Error(failure instanceof Error ? failure.message : String(failure));
  }
}

/**
 * Encrypts a JSON text into base64 IV, "||", hexadecimal cipher text. The IV is written as the UTF-8 form of its bytes taken
 * as characters: phones hold data in this form.
 */
export const encryptValue = (json: string, iterations: CryptoIteration): string =>
  guarded('encryptValue', () => {
    const iv = randomBytes(IV_LENGTH);
    const cipherText = cbc(getKey(iterations), iv).encrypt(toBytes(escapeWide(json)));
    return btoa(toText(utf8ToBytes(toText(iv)))) + SEPARATOR + bytesToHex(cipherText);
  });

export const decryptValue = (value: string, iterations: CryptoIteration): string =>
  guarded('decryptValue', () => {
    const [ivText = '', cipherText = ''] = value.replaceAll('"', '').split(SEPARATOR);
    const iv = toBytes(bytesToUtf8(toBytes(atob(ivText))));
    return toText(cbc(getKey(iterations), iv).decrypt(hexToBytes(cipherText)));
  });

function reported<Result>(caughtIn: string, run: () => Result): Result | undefined {
  try {
    return run();
  } catch {
    captureException(new Error(TOKEN_UPDATE_ACTION), { extra: { caughtIn } });
  }
}

/** A digest that stands for a text where the text itself must not go. */
export const hashStringValue = (text: string) =>
  reported('crypto-hashStringValue', () => btoa(toText(sha512(toBytes(escapeWide(text))))));

/** A refresh token ends with 64 bytes, of which the first 16 name its family; what stands before them counts its rotations. */
export function decodeRefreshToken(token: string) {
  const [version, payload = ''] = typeof token === 'string' ? token.split('.') : [];
  if (version !== 'v1') {
    captureException(new Error(TOKEN_UPDATE_ACTION), { extra: { caughtIn: 'crypto' } });
    return undefined;
  }
  return reported('crypto-decodeRefreshToken', () => {
    const bytes = fromBase64Url(payload);
    const familyStart = Math.max(0, bytes.length - 64);
    const counter = Number.parseInt(bytesToUtf8(bytes.subarray(0, familyStart)), 10);
    return {
      counter: Number.isFinite(counter) ? counter : -1,
      familyId: toBase64Url(bytes.subarray(familyStart, Math.max(0, bytes.length - 48))),
    };
  });
}
