/*
 * Checks encryptForKey against Node's own RSA. Fresh key pairs are made for the tests, the public
 * half goes in as base64 of its whole PEM text, and the private half reads the result back.
 * Damaged or unsuitable keys must throw instead.
 */
import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';
import { expect, it } from 'vitest';
import { encryptForKey } from './publicKey';

const NUMBER = '4111111111111111';

function createKey(type: 'spki' | 'pkcs1', modulusLength: number) {
  const { publicKey, privateKey } = generateKeyPairSync('rsa', { modulusLength });
  const base64 = btoa(publicKey.export({ type, format: 'pem' }).toString());
  const read = (encrypted: string) =>
    privateDecrypt(
      { key: privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha1' },
      Buffer.from(encrypted, 'base64'),
    ).toString();
  return { base64, read };
}

// A modulus of 1025 bits has 257 hex digits and so needs 129 bytes, which tests the rounding up of
// the length.
it.each([
  ['spki', 2048],
  ['pkcs1', 2048],
  ['spki', 1025],
] as const)('is read by the holder of the private key: %s of %i bits', (type, bits) => {
  const { base64, read } = createKey(type, bits);
  const encrypted = Array.from({ length: 20 }, () => encryptForKey(NUMBER, base64));
  // A fresh random seed makes all twenty results differ, though each hides the same number.
  expect(new Set(encrypted).size).toBe(encrypted.length);
  expect(new Set(encrypted.map(read))).toEqual(new Set([NUMBER]));
});

const { publicKey: curve } = generateKeyPairSync('ed25519');

it.each([
  ['nothing', ''],
  ['no base64', '{"publicKey":'],
  ['no key', btoa('Welcome to the hotspot')],
  ['half a key', btoa(atob(createKey('spki', 2048).base64).replace(/\n[^-]+/, '\nMIIBIjANBgkqhkiG9w0BAQ\n'))],
  ['a key of another kind', btoa(curve.export({ type: 'spki', format: 'pem' }).toString())],
])('throws when the key is %s', (_, key) => expect(() => encryptForKey(NUMBER, key)).toThrow());
