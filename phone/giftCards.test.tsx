/*
 * Buys a gift card for $20, then adds one that the customer already has, by number and PIN. The
 * second is known by its last four digits: 6006491260310108 shows as “Ending in 0108”.
 */
import { it } from '@jest/globals';
import { beginGiftCard, fill, see, tap } from './walk';

it('buys a gift card and adds another one from a drawer', async () => {
  await beginGiftCard();
  await tap('Select');
  await fill('Amount, in dollars', '20');
  await tap('Continue');
  await see('Your funds have been added to your card.');
  await tap('OK');
  await tap(/^Add a Gift Card/);
  await tap('Add one I already have');
  await fill('Enter Gift Card Number', '6006491260310108');
  await fill('Enter PIN', '20262026');
  await tap('Submit');
  await see('Ending in 0108');
});
