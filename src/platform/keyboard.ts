import { Keyboard, type KeyboardEvent } from 'react-native';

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
