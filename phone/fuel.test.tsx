/*
 * Walks from the sign-in to a running pump, giving its number before the amount, and looks for the
 * same number in the confirmation.
 */
import { it } from '@jest/globals';
import { fill, see, signIn, tap } from './walk';

it('switches on a pump', async () => {
  await signIn();
  await tap('FUEL');
  await tap('Activate Pump in App');
  await fill('Pump Number', '7');
  await tap('Select Pump');
  await tap('Select fuel amount $20');
  await tap('Activate Pump');
  await see('Pump 7 is Activated!');
});
