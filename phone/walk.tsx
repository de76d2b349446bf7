// What a customer does on a phone. A feature's walk is a file of its own beside `order.test.tsx`: it signs in, taps from screen
// to screen and ends with what should be seen then. It runs on Android and on iOS:
//
//     npx jest --config phone/jest.config.cjs phone/order
import { readdirSync } from 'node:fs';
import { afterAll } from '@jest/globals';
import { act, cleanup, render, screen, waitFor } from '@testing-library/react-native/pure';
import { Platform } from 'react-native';
import { App } from '../src/App';
import { configureNotificationBackgroundHandlers } from '../src/state/services/messages/pushNotifications';
import { touch, viewOf } from './finger';
import { isAppInFront } from './native/appState';
import { hasFocus, hideKeyboard, isKeyboardUp } from './native/keyboard';

// A phone has the whole app at hand. Here a file is translated when it is first asked for, and on a new machine requests would
// run out of time meanwhile.
const LATER = /\b(featureEpics|screens)\.ts$/;
for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' }))
  if (LATER.test(file)) require(`../src/${file}`);

const WAIT = { onTimeout: tellWhatIsThere };

/** The library would print the whole tree. */
function tellWhatIsThere({ message }: Error) {
  const texts = screen.queryAllByText(/./).map(({ props }) => [props.children].flat().filter(Boolean).join(''));
  return new Error(`${message.split('\n')[0]}. What is there:\n${texts.join(' | ')}`);
}

const CONTROL = /^(button|checkbox|link|menuitem|radio|switch|tab)$/;

export const allControls = () => screen.queryAllByRole(CONTROL);

/** Presses a control by its name, once it is there and on. */
export async function tap(name: string | RegExp) {
  const options = { name, disabled: false };
  // Android's forms have their buttons beneath the keyboard.
  if (Platform.OS === 'android' && isKeyboardUp() && !screen.queryByRole(CONTROL, options))
    await act(async () => hideKeyboard());
  const press = async () => {
    if (!isAppInFront()) throw new Error('Something lies over the app');
    const view = viewOf(screen.getByRole(CONTROL, options));
    const taker = await touch(view);
    if (!taker && view.isGone) throw new Error(`${name} has gone beneath the finger`);
    return taker;
  };
  const taker = await waitFor(press, WAIT);
  if (!taker || taker.kind === 'RCTScrollView') throw new Error(`A tap on ${name} does nothing`);
}

/** Types into a field by its name, and leaves the keyboard open. */
export async function type(name: string | RegExp, text: string) {
  const view = viewOf(await screen.findByLabelText(name, {}, WAIT));
  const expectFocus = () => {
    if (!hasFocus(view) || !isKeyboardUp()) throw new Error(`Nobody can type into ${name}`);
  };
  await touch(view);
  await waitFor(expectFocus, WAIT);
  view.text = '';
  for (const key of text) {
    expectFocus();
    await act(async () => view.type(key));
  }
}

/** Types into a field by its name, and closes the keyboard. */
export async function fill(name: string | RegExp, text: string) {
  await type(name, text);
  await act(async () => hideKeyboard());
}

export const see = (words: string | RegExp) => screen.findByText(words, {}, WAIT);

/** Until it is gone, or covered by something else. */
export const seeNoMore = (words: string | RegExp) =>
  waitFor(() => {
    if (screen.queryByText(words)) throw new Error(`${words} is still there`);
  }, WAIT);

/** As `index.ts` does. */
export function openApp() {
  configureNotificationBackgroundHandlers();
  render(<App />);
}
afterAll(cleanup);

/** As Ann: the played log-in page knows nobody else. */
export async function signIn() {
  openApp();
  await tap('Sign In');
  // Why messages help; the phone itself allows everything.
  await tap('Next');
  await see('HOME');
}

/** Signs in and begins to buy a gift card. The card that pays is marked, and "Select" has yet to take it. */
export async function beginGiftCard() {
  await signIn();
  await tap('SCAN');
  await tap(/^Add a Gift Card/);
  await tap('Get a new one');
  await tap(/^Pay With/);
  await tap(/^Everyday xx4242/);
}
