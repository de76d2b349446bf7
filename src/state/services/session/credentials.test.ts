/*
 * Checks that credentials survive when one of their two copies is old, missing or refused, and
 * that the payment token is stored encrypted. Refresh tokens with a chosen number of rotations
 * show which copy was found.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { getSensitiveItem, setPlainItem, setSensitiveItem } from '#/foundation/localStorage';
import { getCrashReports } from '#/platform/crashReporter.web';
import { plainStorage } from '#/platform/plainStorage';
import { secureStorage } from '#/platform/secureStorage';
import { createCredentials, createRefreshToken, startStore } from '#/state/store.testing';
import { clearUserInfo, getCredentials, getPaymentToken, savePaymentToken, setUserInfo } from './credentials';

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  startStore();
});

const rotated = (rotations: number) => createCredentials({ refreshToken: createRefreshToken(rotations) });

it.each([
  ['the plain copy when it is newer', 5, 4, 5],
  ['the secure copy when both are equal', 5, 5, 5],
  ['the secure copy when it is newer', 4, 5, 5],
  ['the plain copy alone', 4, undefined, 4],
  ['the secure copy alone', undefined, 4, 4],
])('finds %s', async (_, plain, secure, found) => {
  // Saving writes both copies, so the secure one is replaced or emptied afterwards. For 5 and 4,
  // both first hold 5, then the secure one gets 4, and the plain one must win.
  if (plain) await setUserInfo(rotated(plain));
  else await setPlainItem('plainCredentials', null);
  await setSensitiveItem('credentials', secure ? rotated(secure) : null);
  expect(await getCredentials()).toMatchObject({ refreshToken: createRefreshToken(found) });
});

// The stranger's plain copy has 50 rotations, the new customer's secure copy 1. By rotations alone
// the stranger would win, so the customers have to be compared first.
it('finds nobody else, whose copy a full phone could not take away', async () => {
  await setUserInfo({ ...rotated(50), customerId: '100022' });
  vi.spyOn(plainStorage, 'setItem').mockRejectedValue(new Error('full'));
  await clearUserInfo();
  await setUserInfo(rotated(1));
  expect(await getCredentials()).toMatchObject({ customerId: '100021' });
});

it('finds nobody on a new phone', async () => expect(await getCredentials()).toBeUndefined());

it.each([
  ['plain', plainStorage, 'setPlainItem-exception'],
  ['secure', secureStorage, 'setSensitiveItem-exception'],
])('is content with one copy when the %s store refuses the other', async (_, storage, report) => {
  vi.spyOn(storage, 'setItem').mockRejectedValue(new Error('full'));
  await setUserInfo(rotated(1));
  expect(getCrashReports().at(-1)?.exception.value).toBe(report);
  expect(await getCredentials()).toMatchObject({ refreshToken: createRefreshToken(1) });
  // Where the secure store refused, it holds nothing and the plain copy served above; otherwise it
  // holds the credentials in full.
  expect(await getSensitiveItem('credentials')).toEqual(report.includes('Sensitive') ? undefined : rotated(1));
});

// Saving takes a JSON text, but reading gives back the parsed value.
it('keeps the payment token where nobody can read it', async () => {
  expect(await getPaymentToken()).toBeUndefined();
  await savePaymentToken('{"token":"step-up"}');
  expect(JSON.stringify({ ...localStorage })).not.toContain('step-up');
  expect(await getPaymentToken()).toEqual({ token: 'step-up' });
});
