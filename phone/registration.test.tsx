/*
 * Signs a new customer up as far as the third step, going from field to field by the return key.
 * `field` looks a view up anew on each call, and `pressReturn` plays both the key and what the
 * phone then does with the focus.
 */
import { expect, it } from '@jest/globals';
import { act, screen, waitFor } from '@testing-library/react-native/pure';
import { viewOf } from './finger';
import { dropFocus, hasFocus } from './native/keyboard';
import { fill, openApp, see, tap, type } from './walk';

const field = (name: string) => viewOf(screen.getByLabelText(name));

/** The key that ends a line. What follows is told ahead: the phone itself leaves the field, or doesn't. */
async function pressReturn(name: string) {
  const view = field(name);
  await act(async () => {
    view.hear('onSubmitEditing', { text: view.text });
    // If the app has already moved the focus on, `dropFocus` finds another field focused and does
    // nothing.
    if (view.props.submitBehavior !== 'submit') dropFocus(view);
  });
}

it('makes a customer, from key to key', async () => {
  openApp();
  await tap('Create Account');
  await type('First Name', 'Dora');
  await pressReturn('First Name');
  await waitFor(() => expect(hasFocus(field('Last Name'))).toBe(true));
  await type('Last Name', 'Lind');
  await pressReturn('Last Name');

  // No button is tapped before this: the return key in the last field has to lead on by itself.
  await see(/^Hi Dora!/);
  await fill('Phone Number (Optional)', '7855550100');
  expect(field('Phone Number (Optional)').text).toBe('(785) 555-0100');
  await tap('Next');
  await see('Step 3 of 3');
});
