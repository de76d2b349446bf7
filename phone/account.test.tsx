/*
 * Changes the first name alone and looks for the full one, so the last name has to outlive the
 * save.
 */
import { it } from '@jest/globals';
import { fill, see, signIn, tap } from './walk';

it('puts the customer’s name right', async () => {
  await signIn();
  await tap('Menu');
  await tap('Personal Info');
  await fill('First Name', 'Anna');
  await tap('Save');
  await see('Anna Hartley');
});
