import { expect, it } from '@jest/globals';
import { screen } from '@testing-library/react-native/pure';
import { touch, viewOf } from './finger';
import { beginGiftCard, fill, see, tap } from './walk';

const SPOT = { x: 200, y: 800 };

/** Whether it is pressed, and not what lies around it. */
async function tapThere(name: string) {
  const button = await screen.findByRole('button', { name, disabled: false });
  return (await touch(button, SPOT)) === viewOf(button);
}

it('lets nobody buy a gift card by a second tap on the card that pays', async () => {
  await beginGiftCard();
  expect(await tapThere('Select')).toBe(true);
  expect(await tapThere('Continue')).toBe(false);
  await fill('Amount, in dollars', '20');
  await tap('Continue');
  await see('Your funds have been added to your card.');
});
