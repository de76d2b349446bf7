/*
 * Sends checkout's request through the real service with `serve` giving the replies, and checks
 * that a missing body is an error while an empty object becomes empty lists.
 */
import { firstValueFrom } from 'rxjs';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setUserInfo } from '#/state/services/session/credentials';
import { serve, signIn } from '#/state/store.testing';
import { getCheckoutDetails } from './checkoutDetails';

beforeEach(async () => setUserInfo(signIn().credentials));
afterEach(() => vi.unstubAllGlobals());

it('takes an answer for the customer’s cards also when it names none, but not the lack of an answer', async () => {
  // Taken from the front, one a request: `undefined` answers the first and `{}` the second, so the
  // two expectations can't change places.
  const answers = [undefined, {}];
  serve(() => ({ body: answers.shift() }));
  await expect(firstValueFrom(getCheckoutDetails())).rejects.toMatchObject({ description: 'Unreadable reply' });
  await expect(firstValueFrom(getCheckoutDetails())).resolves.toMatchObject({ giftCards: [], orders: [] });
});
