import { Dimensions, Keyboard, type KeyboardEvent } from 'react-native';
import { phone } from './phone';

/** How much of the window the keyboard covers, from below. */
export type KeyboardListener = (height: number) => void;

export const dismissKeyboard = () => Keyboard.dismiss();

export function onKeyboardShow(listener: KeyboardListener) {
  const subscription = Keyboard.addListener('keyboardDidShow', (event: KeyboardEvent) =>
    listener(event.endCoordinates.height),
  );
  return { remove: () => subscription.remove() };
}

export function onKeyboardHide(listener: () => void) {
  const subscription = Keyboard.addListener('keyboardDidHide', () => listener());
  return { remove: () => subscription.remove() };
}

const MOVES =
  phone.os === 'ios' ? (['keyboardWillChangeFrame'] as const) : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Hears of an iPhone's keyboard before it moves; `goAlong` makes the next change of the layout move with it. */
export type KeyboardMoveListener = (height: number, goAlong: () => void) => void;

export function onKeyboardMove(listener: KeyboardMoveListener) {
  const tell = (event: KeyboardEvent) =>
    listener(Dimensions.get('window').height - event.endCoordinates.screenY, () =>
      Keyboard.scheduleLayoutAnimation(event),
    );
  const subscriptions = MOVES.map(move => Keyboard.addListener(move, tell));
  return {
    remove() {
      for (const subscription of subscriptions) subscription.remove();
    },
  };
}
