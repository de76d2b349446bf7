/*
 * Checks when the keyboard stays, goes and comes back, and when a page scrolls for the field in
 * use. The keyboard is the played one of `native/keyboard`, whose state the tests read. Scrolling
 * is seen by a spy on `NativeView.prototype.obey`, which gets the commands for native views; a
 * test that sets the spy restores it at its end, so the next one counts afresh.
 */
import { afterEach, expect, it, jest } from '@jest/globals';
import { act, cleanup, render, screen, waitFor } from '@testing-library/react-native/pure';
import { Dimensions } from 'react-native';
import { CustomKeyboardAwareScrollView } from '../src/common/fields/CustomKeyboardAwareScrollView';
import { TextInput } from '../src/foundation/TextInput';
import { AddressField } from '../src/in-app-delivery/AddressField';
import { Layer } from '../src/router/Layer';
import { viewOf } from './finger';
import { hasFocus, hideKeyboard, isKeyboardUp } from './native/keyboard';
import { NativeView } from './native/views';
import { fill, tap, type } from './walk';

afterEach(cleanup);

const isInUse = (name: string) => hasFocus(viewOf(screen.getByLabelText(name)));

it('goes with the page that is covered, and stays with a field beside it', async () => {
  const draw = (isPageInUse: boolean) => (
    <>
      <TextInput accessibilityLabel="Beside" />
      <Layer isInUse={isPageInUse} isSeen>
        <TextInput accessibilityLabel="Within" />
      </Layer>
    </>
  );
  render(draw(true));
  await type('Within', 'a');
  await act(async () => screen.rerender(draw(false)));
  await waitFor(() => expect(isKeyboardUp()).toBe(false));

  // The page is in use again first, so that covering it is a change once more, this time with the
  // focus outside the layer.
  await act(async () => screen.rerender(draw(true)));
  await type('Beside', 'b');
  await act(async () => screen.rerender(draw(false)));
  expect(isInUse('Beside')).toBe(true);
});

it('moves a page back only for a field of its own', async () => {
  const obey = jest.spyOn(NativeView.prototype, 'obey');
  // The pattern takes the second argument of a command as `y`. A `scrollTo` to 0 counts as a
  // return, one to 120 doesn't.
  const countReturns = () => obey.mock.calls.filter(([command, [, y]]) => command === 'scrollTo' && y === 0).length;
  render(
    <>
      <CustomKeyboardAwareScrollView>
        <TextInput accessibilityLabel="Of the page" />
      </CustomKeyboardAwareScrollView>
      <TextInput accessibilityLabel="Of a sheet" />
    </>,
  );
  // The keyboard stays up from one field to the other.
  await type('Of a sheet', 'b');
  await fill('Of the page', 'a');
  // Shows that a return can be counted at all; without this the zero at the end would prove
  // nothing.
  await waitFor(() => expect(countReturns()).toBeGreaterThan(0));
  // Forgets the returns for the page's own field, so that what is left to count comes from the
  // sheet's.
  obey.mockClear();
  await fill('Of a sheet', 'b');
  // `waitFor` would be content with zero at once. A scroll that comes late gets 300 ms to show
  // itself.
  await new Promise(done => setTimeout(done, 300));
  expect(countReturns()).toBe(0);
  obey.mockRestore();
});

it('keeps in sight a text that grows while it is typed', async () => {
  const obey = jest.spyOn(NativeView.prototype, 'obey');
  const scrolls = () => obey.mock.calls.filter(([command]) => command === 'scrollTo');
  const draw = (height: number) => (
    <CustomKeyboardAwareScrollView>
      <TextInput accessibilityLabel="Wishes" style={{ height }} multiline />
    </CustomKeyboardAwareScrollView>
  );
  render(draw(60));
  await type('Wishes', 'a');
  await new Promise(done => setTimeout(done, 300));
  // At a height of 60 the field fits, so typing alone mustn't move the page.
  expect(scrolls()).toHaveLength(0);
  const { height } = Dimensions.get('window');
  // Now the field is as high as the whole window, and can't fit above the keyboard any more.
  screen.rerender(draw(height));
  const content = viewOf(screen.getByLabelText('Wishes')).parentElement;
  // The view around the field is told its new height by hand, as a phone would tell it once the
  // text has grown.
  content?.send('onLayout', { layout: { x: 0, y: 0, width: 390, height } });
  await waitFor(() => expect(scrolls()).toHaveLength(1));
  obey.mockRestore();
});

it('comes back when an address is cleared, also after Back has taken it away', async () => {
  render(<AddressField text="Linden" onType={() => {}} onFocus={() => {}} />);
  await type('Delivery address', 'Linden');
  // Back on Android hides the keyboard but leaves the field its focus, so asking for the focus
  // again may not be enough to bring it up.
  await act(async () => hideKeyboard());
  await waitFor(() => expect(isKeyboardUp()).toBe(false));
  await tap('Clear the address');
  await waitFor(() => expect(isKeyboardUp()).toBe(true));
});
