/*
 * Opens a real sandbox on port 0, where the system picks a free port, once for each audience, and
 * compares the addresses it is bound to and the words on the console with what was asked for.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { openSandbox } from './open';

afterEach(() => vi.restoreAllMocks());

it.each([
  ['this machine alone', false, /^(127\.0\.0\.1|::1)$/, 'for this machine alone'],
  ['the network when asked to', true, /^0\.0\.0\.0$/, 'to everybody in this network'],
])('opens to %s, and says so', async (_, isOpenToNetwork, address, words) => {
  const say = vi.spyOn(console, 'log').mockImplementation(() => {});
  const sandbox = await openSandbox({ build: import.meta.dirname }, 0, isOpenToNetwork);
  const addresses = sandbox.addresses();
  await sandbox.close();
  // Without an address the loop below would check nothing and still pass.
  expect(addresses).not.toEqual([]);
  for (const each of addresses) expect(each).toMatchObject({ address: expect.stringMatching(address) });
  expect(say.mock.calls.join()).toContain(words);
});
