/*
 * Redeems an offer until the time left to scan shows, then closes it and reads the notice behind
 * SCAN.
 */
import { it } from '@jest/globals';
import { see, signIn, tap } from './walk';

it('holds an offer up to the register, from Home in three taps', async () => {
  await signIn();
  await tap(/^Free refill/);
  await tap('Redeem In-Store');
  await tap('Yes');
  await see(/left to scan$/);
  await tap('Close');
  await tap('SCAN');
  await see('Each barcode can only be scanned once.');
});
