/*
 * Checks that the phone's id and both stores still work, from the page's memory, when the browser
 * throws as soon as its storage is touched.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

const blocked = () => {
  throw new DOMException('The operation is insecure.', 'SecurityError');
};

beforeEach(() => {
  // Modules run once and are then kept, so they must be loaded anew, by the imports inside the
  // test, after the getters have begun to throw.
  vi.resetModules();
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(blocked);
  vi.spyOn(window, 'sessionStorage', 'get').mockImplementation(blocked);
});
afterEach(() => vi.restoreAllMocks());

it('starts and remembers for as long as the page stands where the browser blocks its storage', async () => {
  const { phone } = await import('./phone.web');
  expect(await phone.getUniqueId()).toBe(phone.deviceId);

  const { plainStorage } = await import('./plainStorage.web');
  const { secureStorage } = await import('./secureStorage.web');
  for (const storage of [plainStorage, secureStorage]) {
    expect(await storage.getItem('key')).toBeNull();
    await storage.setItem('key', 'text');
    expect(await storage.getItem('key')).toBe('text');
  }
  await secureStorage.removeItem('key');
  expect(await secureStorage.getItem('key')).toBeNull();
});
