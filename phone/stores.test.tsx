/*
 * Leaves the search for a place empty, closes the keyboard and expects that a store can still be
 * chosen.
 */
import { it } from '@jest/globals';
import { fill, signIn, tap } from './walk';

it('has the stores at hand again once the keyboard has gone before anything was typed', async () => {
  await signIn();
  await tap('ORDER');
  await tap(/^Store Pick-up/);
  await tap('Got It!');
  await fill('Search for a place', '');
  await tap(/940 Linden Street/);
  await tap('Confirm');
});
