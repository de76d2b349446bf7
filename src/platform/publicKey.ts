// Encrypts what only the holder of a private key may read: RSA-OAEP with SHA-1, as PKCS #1 describes it. Phones have no such
// facility, and browsers offer theirs on https pages alone.

import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, concatBytes, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { fromBase64, toBase64 } from './base64Url';
import { randomBytes } from './secureRandom';

const INTEGER = 0x02;
const BIT_STRING = 0x03;
const SEQUENCE = 0x30;
/** How a key says that it is one of RSA. */
const RSA = '06092a864886f70d010101';
const HASH_LENGTH = 20;

type PublicKey = { modulus: bigint; exponent: bigint; length: number };

const toNumber = (bytes: Uint8Array) => BigInt(`0x${bytesToHex(bytes) || '0'}`);
const toBytes = (number: bigint, length: number) => hexToBytes(number.toString(16).padStart(length * 2, '0'));

/** The element at the start of the bytes, which must be of this kind, and what comes behind it. */
function take(bytes: Uint8Array, kind: number) {
  const [found, size = 0] = bytes;
  const sizeBytes = size < 0x80 ? 0 : size - 0x80;
  const start = 2 + sizeBytes;
  const end = start + (sizeBytes ? Number(toNumber(bytes.subarray(2, start))) : size);
  if (found !== kind || end > bytes.length) throw new Error('The public key can’t be read');
  return { content: bytes.subarray(start, end), rest: bytes.subarray(end) };
}

function readNumbers(bytes: Uint8Array): PublicKey {
  const modulus = take(bytes, INTEGER);
  const exponent = take(modulus.rest, INTEGER);
  const number = toNumber(modulus.content);
  return { modulus: number, exponent: toNumber(exponent.content), length: Math.ceil(number.toString(16).length / 2) };
}

/** The key stands alone or, as a rule, in an envelope that names its kind. */
function readKey(pem: string): PublicKey {
  const body = pem.match(/-----BEGIN (?:RSA )?PUBLIC KEY-----([^-]+)-----END/)?.[1];
  if (!body) throw new Error('There is no public key');
  const { content } = take(fromBase64(body.replace(/\s/g, '')), SEQUENCE);
  if (content[0] === INTEGER) return readNumbers(content);

  const kind = take(content, SEQUENCE);
  if (!bytesToHex(kind.content).startsWith(RSA)) throw new Error('The public key is of another kind');
  const [, ...key] = take(kind.rest, BIT_STRING).content;
  return readNumbers(take(Uint8Array.from(key), SEQUENCE).content);
}

function powerOf(base: bigint, exponent: bigint, modulus: bigint) {
  let power = 1n;
  for (const bit of exponent.toString(2)) {
    power = (power * power) % modulus;
    if (bit === '1') power = (power * base) % modulus;
  }
  return power;
}

/** The bytes, hidden behind a mask that grows from the seed. */
function mask(bytes: Uint8Array, seed: Uint8Array) {
  const blocks = Array.from({ length: Math.ceil(bytes.length / HASH_LENGTH) }, (_, count) =>
    sha1(concatBytes(seed, toBytes(BigInt(count), 4))),
  );
  const cover = concatBytes(...blocks);
  return bytes.map((byte, place) => byte ^ (cover[place] ?? 0));
}

function pad(message: Uint8Array, length: number) {
  const filling = length - message.length - 2 * HASH_LENGTH - 2;
  if (filling < 0) throw new Error('The text is too long for the public key');
  const seed = randomBytes(HASH_LENGTH);
  const data = concatBytes(sha1(new Uint8Array()), new Uint8Array(filling), Uint8Array.of(1), message);
  const hiddenData = mask(data, seed);
  return concatBytes(Uint8Array.of(0), mask(seed, hiddenData), hiddenData);
}

/** In base64, as are the letters of the key. Never twice the same; throws when the key is none. */
export function encryptForKey(text: string, base64Key: string): string {
  const { modulus, exponent, length } = readKey(atob(base64Key));
  const padded = toNumber(pad(utf8ToBytes(text), length));
  return toBase64(toBytes(powerOf(padded, exponent, modulus), length));
}
