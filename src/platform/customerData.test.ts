/*
 * Checks over a mocked sender that the customer's id goes out after `identify` and no longer after
 * `reset`.
 */
import { expect, it, vi } from 'vitest';
import { customerData, startCustomerData } from './customerData';
import { sendCustomerData } from './customerDataSender';

vi.mock('./customerDataSender', () => ({ sendCustomerData: vi.fn() }));

it('names nobody once the customer has signed out', async () => {
  startCustomerData('key');
  const readOwner = async () => {
    // `reset` sends nothing itself, so a further event has to show which id is in force.
    await customerData.track('tap');
    return vi.mocked(sendCustomerData).mock.lastCall?.[0].userId;
  };
  await customerData.identify('100021');
  expect(await readOwner()).toBe('100021');
  await customerData.reset();
  expect(await readOwner()).toBeUndefined();
});
