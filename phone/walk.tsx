// What a customer does on a phone. A feature's walk is a file of its own beside `order.test.tsx`: it signs in, taps from screen
// to screen and ends with what should be seen then. It runs on Android and on iOS:
//
//     npx jest --config phone/jest.config.cjs phone/order
import { readdirSync } from 'node:fs';
import { afterAll } from '@jest/globals';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react-native/pure';
import { DeviceEventEmitter, Dimensions } from 'react-native';
import { App } from '../src/App';
import { TapShield } from '../src/platform/tapShield';
import { configureNotificationBackgroundHandlers } from '../src/state/services/messages/pushNotifications';

// A phone has the whole app at hand. Here a file is translated when it is first asked for, and on a new machine requests would
// run out of time meanwhile.
const LATER = /\b(featureEpics|screens)\.ts$/;
for (const file of readdirSync('src', { recursive: true, encoding: 'utf8' }))
  if (LATER.test(file)) require(`../src/${file}`);

/** Enough for a busy machine; while all is well nobody waits for it. */
const PATIENCE = { timeout: 45_000, onTimeout: tellWhatIsThere };

/** The library would print the whole tree. */
function tellWhatIsThere({ message }: Error) {
  const texts = screen.queryAllByText(/./).map(({ props }) => [props.children].flat().filter(Boolean).join(''));
  return new Error(`${message.split('\n')[0]}. What is there:\n${texts.join(' | ')}`);
}

const CONTROL = /^(button|checkbox|link|menuitem|radio|switch|tab)$/;

type Control = ReturnType<typeof screen.getByRole>;

export const allControls = () => screen.queryAllByRole(CONTROL);

export const press = (control: Control) => act(async () => void fireEvent.press(control));

/** What keeps fingers from whatever has only just come. */
export const findShields = () =>
  screen
    .UNSAFE_queryAllByType(TapShield)
    .flatMap(shield => shield.findAll(({ type }: { type: unknown }) => typeof type === 'string'));

function expectNoShield() {
  if (findShields().length > 0) throw new Error('Something is always just coming');
}

/** Presses a control by its name, once it is there and on. */
export async function tap(name: string | RegExp) {
  const find = () => screen.findByRole(CONTROL, { name, disabled: false }, PATIENCE);
  await find();
  await waitFor(expectNoShield, PATIENCE);
  await press(await find());
}

/** The phone's own keyboard comes up from below, or goes. `top`: where it ends above the lower edge, if that isn't its height. */
export function moveKeyboard(isOpen: boolean, height = isOpen ? 300 : 0, top = height) {
  const window = Dimensions.get('window');
  const endCoordinates = { screenX: 0, screenY: window.height - top, width: window.width, height };
  const event = { duration: 0, easing: 'keyboard', endCoordinates };
  const moves = ['keyboardWillChangeFrame', isOpen ? 'keyboardDidShow' : 'keyboardDidHide'];
  for (const move of moves) DeviceEventEmitter.emit(move, event);
}

/** Types into a field by its name. */
export async function fill(name: string | RegExp, text: string) {
  const field = await screen.findByLabelText(name, {}, PATIENCE);
  await act(async () => moveKeyboard(true));
  await act(async () => void fireEvent.changeText(field, text));
  await act(async () => moveKeyboard(false));
}

export const see = (words: string | RegExp) => screen.findByText(words, {}, PATIENCE);

/** Until it is gone, or covered by something else. */
export const seeNoMore = (words: string | RegExp) =>
  waitFor(() => {
    if (screen.queryByText(words)) throw new Error(`${words} is still there`);
  }, PATIENCE);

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
