import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto';

type Pair = { publicKey: string; privateKey: string };
let pair: Pair | undefined;

/** Made when the first card comes, and new with every start. */
function getPair() {
  pair ??= generateKeyPairSync('rsa', {
    modulusLength: 2048,
    publicKeyEncoding: { type: 'spki', format: 'pem' },
    privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
  });
  return pair;
}

export const getPublicKey = () => Buffer.from(getPair().publicKey).toString('base64');

/** The text that the app has encrypted; nothing when it was done with another key, or not at all. */
export function decrypt(encrypted: string): string | undefined {
  const key = { key: getPair().privateKey, padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha1' };
  try {
    return privateDecrypt(key, Buffer.from(decodeURIComponent(encrypted), 'base64')).toString();
  } catch {
    return undefined;
  }
}
