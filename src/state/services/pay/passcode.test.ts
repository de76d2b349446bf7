/*
 * Stubs `fetch` to check the words in which the two passcode calls fail, for a screen may show
 * them. Asking for a letter fails with the provider's status and text, while verifying gives the
 * provider's own words for a refusal and `SORRY` for other trouble. The time limit can be passed
 * in, which keeps the tests of it short.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { requestOTP, verifyOtpCode } from './passcode';

afterEach(() => vi.unstubAllGlobals());

const start = (timeoutMs?: number) => requestOTP('ann@example.com', timeoutMs);
const verify = (timeoutMs?: number) => verifyOtpCode({ email: 'ann@example.com', otp: '123456' }, timeoutMs);
const SORRY = 'Something went wrong. Please try again soon.';
const spent = { error: 'invalid_grant', error_description: 'You’ve reached the maximum number of attempts.' };

// For a refused passcode the description wins over the bare code. From status 500 on neither is
// shown: `SE500` is readable, yet the customer gets `SORRY`. A page of HTML fails even with status
// 200.
it.each([
  ['start', start, 400, 'no such client', 'Auth0 error (400): no such client'],
  ['verification', verify, 403, JSON.stringify(spent), spent.error_description],
  ['verification', verify, 403, JSON.stringify({ error: 'invalid_grant' }), 'invalid_grant'],
  ['start', start, 200, '<html>', 'Auth0 error'],
  ['verification', verify, 500, JSON.stringify({ error: 'SE500' }), SORRY],
  ['verification', verify, 502, '<html>', SORRY],
  ['verification', verify, 200, '<html>', SORRY],
])('a %s (%#) fails in words that a customer can be shown', async (_, ask, status, text, message) => {
  vi.stubGlobal('fetch', async () => new Response(text, { status }));
  await expect(ask()).rejects.toThrow(new Error(message));
});

// Here '' and 'OK' aren't JSON and come back as `null`, which still counts as sent; only a text
// that starts like a page is turned down.
it.each(['', '{}', 'OK'])('has a letter sent where the provider answers “%s”', async text => {
  vi.stubGlobal('fetch', async () => new Response(text));
  await expect(start()).resolves.toBeDefined();
});

it('doesn’t trouble a customer with the words of a broken connection', async () => {
  vi.stubGlobal('fetch', () => Promise.reject(new TypeError('Failed to fetch')));
  await expect(verify()).rejects.toThrow(new Error(SORRY));
});

it.each([
  [start, 'Request timed out. Please try again.'],
  [verify, SORRY],
])('gives up after its time', async (ask, message) => {
  // Settles only when the signal aborts, so it is the limit of 5 ms that ends the call.
  const hang = (_: string, { signal }: { signal: AbortSignal }) =>
    new Promise((__, reject) => signal.addEventListener('abort', () => reject(new Error('aborted'))));
  vi.stubGlobal('fetch', hang);
  await expect(ask(5)).rejects.toThrow(new Error(message));
});
