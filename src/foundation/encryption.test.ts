import { createCipheriv, pbkdf2Sync } from 'node:crypto';
import { beforeEach, expect, it, vi } from 'vitest';
import { getCrashReports } from '#/platform/crashReporter.web';
import { ENCRYPTION_SALT } from './config';
import { decodeRefreshToken, decryptValue, encryptValue, getSecretKey, hashStringValue } from './encryption';

const store = vi.hoisted(() => ({ deviceUniqueId: '' }));

vi.mock('@noble/hashes/pbkdf2.js', async importActual => {
  const { pbkdf2 } = await importActual<typeof import('@noble/hashes/pbkdf2.js')>();
  return { pbkdf2: vi.fn(pbkdf2) };
});
vi.mock('#/state/storeRef', () => ({ getStoreState: () => ({ deviceSettings: store }) }));

beforeEach(() => {
  store.deviceUniqueId = '0123456789abcdef-and-more-of-the-id';
});

const json = '{"greeting":"Café, 100 %"}';

it('reads what another implementation of the stored form has written', () => {
  const iv = Uint8Array.from({ length: 16 }, (_, index) => index * 17);
  const key = pbkdf2Sync('0123456789abcdef', ENCRYPTION_SALT, 1500, 32, 'sha1');
  const cipher = createCipheriv('aes-256-cbc', key, iv);
  const cipherText = cipher.update(json, 'latin1', 'hex') + cipher.final('hex');
  const ivText = Buffer.from(String.fromCharCode(...iv), 'utf8').toString('base64');
  expect(decryptValue(`"${ivText}||${cipherText}"`, 1500)).toBe(json);
});

it('writes a new IV each time and whole blocks', () => {
  const [first, second] = [encryptValue(json, 1500), encryptValue(json, 1500)];
  expect(first).not.toBe(second);
  expect(first).toMatch(/^[\w+/]{22,}={0,2}\|\|([\da-f]{32}){2}$/);
  expect(encryptValue('', 1500).split('||')[1]).toHaveLength(32);
});

it('gives a long text back whole', () => {
  const long = json.repeat(1000);
  expect(decryptValue(encryptValue(long, 1500), 1500)).toBe(long);
});

it('does not give the text back with other rounds, nor from half a value', () => {
  const read = (value: string) => {
    try {
      return decryptValue(value, 1500);
    } catch {
      return undefined;
    }
  };
  expect(read(encryptValue(json, 5000))).not.toBe(json);
  expect(() => decryptValue('no value at all', 1500)).toThrow();
});

it('never keeps a key that was made without the id of the phone', async () => {
  vi.resetModules();
  const early = await import('./encryption');
  const { getCrashReports: getEarlyReports } = await import('#/platform/crashReporter.web');
  const id = store.deviceUniqueId;
  store.deviceUniqueId = '';
  early.encryptValue(json, 1500);
  expect(getEarlyReports().at(-1)?.tags.errorCode).toBe('ME4005');
  store.deviceUniqueId = id;
  expect(decryptValue(early.encryptValue(json, 1500), 1500)).toBe(json);
});

it('derives a key once an installation, and anew for another phone', async () => {
  const start = async () => {
    vi.resetModules();
    const { pbkdf2 } = await import('@noble/hashes/pbkdf2.js');
    return { ...(await import('./encryption')), pbkdf2: vi.mocked(pbkdf2).mockClear() };
  };
  sessionStorage.clear();
  const first = await start();
  const kept = first.encryptValue(json, 5000);
  expect(first.pbkdf2).toHaveBeenCalledOnce();

  const second = await start();
  expect(second.decryptValue(kept, 5000)).toBe(json);
  expect(second.pbkdf2).not.toHaveBeenCalled();

  store.deviceUniqueId = 'another-phone-with-its-own-id';
  const other = await start();
  expect(other.decryptValue(other.encryptValue(json, 5000), 5000)).toBe(json);
  expect(other.pbkdf2).toHaveBeenCalledOnce();
});

it('goes on with a phone that refuses to keep the key', async () => {
  sessionStorage.clear();
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  vi.resetModules();
  const { decryptValue: read, encryptValue: write } = await import('./encryption');
  expect(read(write(json, 5000), 5000)).toBe(json);
});

it.each([
  ['a long id', 'abcdefghijklmnopqrstuvwxyz', 'abcdefghijklmnop'],
  ['a short id', 'abcdefghij', 'abcdefghij000000'],
])('makes the key of %s', (_, id, material) => {
  store.deviceUniqueId = id;
  expect(getSecretKey()).toBe(material);
});

const bytesAfterCounter = Buffer.from(Array.from({ length: 64 }, (_, index) => 255 - index));
const refreshToken = (counter: string) =>
  `v1.${Buffer.concat([Buffer.from(counter), bytesAfterCounter]).toString('base64url')}`;

it.each([
  ['42', 42],
  ['x', -1],
])('reads the family and the counter of a refresh token that begins with %s', (written, counter) =>
  expect(decodeRefreshToken(refreshToken(written))).toEqual({
    counter,
    familyId: bytesAfterCounter.subarray(0, 16).toString('base64url'),
  }),
);

it.each([
  ['of another version', 'v2.abc', 'crypto'],
  ['that is no base64', 'v1.!!!', 'crypto-decodeRefreshToken'],
])('reports a refresh token %s without a piece of it', (_, token, caughtIn) => {
  expect(decodeRefreshToken(token)).toBeUndefined();
  expect(getCrashReports().at(-1)).toMatchObject({
    exception: { value: 'token_update_action' },
    contexts: { message: { extra: { caughtIn } } },
  });
  expect(JSON.stringify(getCrashReports())).not.toContain(token);
});

it('digests any text', () => {
  expect(hashStringValue('ann@example.com')).toMatch(/^[\w+/]{86}==$/);
  expect(hashStringValue('O’Hara')).not.toBe(hashStringValue('O‘Hara'));
});
