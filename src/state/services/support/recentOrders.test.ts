/*
 * Checks that a reply without content is not mistaken for a customer without orders. Only status
 * 204 may say that there is nothing.
 */
import { firstValueFrom } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import { serve, signIn } from '#/state/store.testing';
import { getOrderSupportList, getRecentOrders } from './recentOrders';

afterEach(() => vi.unstubAllGlobals());

it.each([
  ['recent orders', getRecentOrders],
  ['deliveries to ask about', getOrderSupportList],
])('takes no silence for an empty list of %s', async (_, load) => {
  signIn();
  // Served in this order, one for each load: an empty object, no body at all, and a true 204.
  const answers = [{ body: {} }, {}, { status: 204 }];
  serve(() => answers.shift() ?? {});
  for (const _emptiness of [1, 2])
    await expect(firstValueFrom(load())).rejects.toMatchObject({ description: 'Unreadable reply' });
  // Succeeds without any list, so whoever reads the result must cope with its absence.
  await expect(firstValueFrom(load())).resolves.toEqual({ httpStatus: 204 });
});
