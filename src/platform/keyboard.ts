import type { RefObject } from 'react';
import { Dimensions, Keyboard, type KeyboardEvent, type TextInput, type View } from 'react-native';
import { hasFocusWithin } from './focusedField';
import { phone } from './phone';

/** How much of the window the keyboard covers, from below. */
export type KeyboardListener = (height: number) => void;

export const dismissKeyboard = () => Keyboard.dismiss();

/** For what covers fields: a phone's keyboard would stay above it. A field beside the view that is covered keeps its own. */
export function coverFields(covered?: RefObject<View | null>) {
  if (!covered || hasFocusWithin(covered.current)) dismissKeyboard();
}

/**
 * Some phones tell of no place at all, such as an iPhone that fades its keyboard away. Android's height leaves out the
 * navigation bar, so a keyboard that floats has none there, though its place is that of the bar.
 */
const coveredBy = ({ endCoordinates: { screenY, height } }: Pick<KeyboardEvent, 'endCoordinates'>) =>
  screenY === 0 || height <= 0 ? 0 : Dimensions.get('window').height - screenY;

/** What the open keyboard covers now; undefined while none is open. */
export const getKeyboardCover = () => {
  const endCoordinates = Keyboard.metrics();
  return endCoordinates && coveredBy({ endCoordinates });
};

/** Brings the keyboard back to a field, also to one that kept the focus when Android's Back took the keyboard alone. */
export function openKeyboard(field: TextInput | null) {
  if (!Keyboard.isVisible()) field?.blur();
  field?.focus();
}

export function onKeyboardShow(listener: KeyboardListener) {
  const subscription = Keyboard.addListener('keyboardDidShow', event => listener(coveredBy(event)));
  return { remove: () => subscription.remove() };
}

export function onKeyboardHide(listener: () => void) {
  const subscription = Keyboard.addListener('keyboardDidHide', () => listener());
  return { remove: () => subscription.remove() };
}

/** An iPhone's app goes on beneath the keyboard. Android's ends above it: see `safeScreen.tsx`. */
export const isAppBeneathKeyboard = phone.os === 'ios';

const MOVES =
  phone.os === 'ios' ? (['keyboardWillChangeFrame'] as const) : (['keyboardDidShow', 'keyboardDidHide'] as const);

/** Hears of an iPhone's keyboard before it moves; `goAlong` makes the next change of the layout move with it. */
export type KeyboardMoveListener = (height: number, goAlong: () => void) => void;

export function onKeyboardMove(listener: KeyboardMoveListener) {
  const tell = (event: KeyboardEvent) => listener(coveredBy(event), () => Keyboard.scheduleLayoutAnimation(event));
  const subscriptions = MOVES.map(move => Keyboard.addListener(move, tell));
  return {
    remove() {
      for (const subscription of subscriptions) subscription.remove();
    },
  };
}
