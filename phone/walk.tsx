import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native/pure';
import { App } from '../src/App';

/** Enough for a busy machine; while all is well nobody waits for it. */
const PATIENCE = { timeout: 45_000, onTimeout: tellWhatIsThere };

const CONTROL = /^(button|checkbox|link|menuitem|radio|switch|tab)$/;

/** The library would print the whole tree. */
function tellWhatIsThere({ message }: Error) {
  const texts = screen.queryAllByText(/./).map(({ props }) => [props.children].flat().filter(Boolean).join(''));
  return new Error(`${message.split('\n')[0]}. What is there:\n${texts.join(' | ')}`);
}

/** What the customer sees, or is told of it. */
export const see = (words: string | RegExp) => screen.findByText(words, {}, PATIENCE);

/** Until it is gone, or covered by something else. */
export const seeNoMore = (words: string | RegExp) =>
  waitFor(() => {
    if (screen.queryByText(words)) throw new Error(`${words} is still there`);
  }, PATIENCE);

type Control = ReturnType<typeof screen.getByRole>;

export const allControls = () => screen.queryAllByRole(CONTROL);

export const press = (control: Control) => act(async () => void fireEvent.press(control));

/** Presses a control by its name, once it is there and on. */
export const tap = async (name: string | RegExp) =>
  press(await screen.findByRole(CONTROL, { name, disabled: false }, PATIENCE));

/** Opens the app and signs Ann in. */
export async function signIn() {
  render(<App />);
  await tap('Sign In');
}
