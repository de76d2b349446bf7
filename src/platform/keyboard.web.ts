import type { TextInput } from 'react-native';
import type { KeyboardListener, KeyboardMoveListener } from './keyboard';
import { createListeners } from './listeners';

const shows = createListeners<[number]>();
const hides = createListeners();

const NO_TEXT = ['button', 'checkbox', 'color', 'file', 'image', 'radio', 'range', 'reset', 'submit'];

const takesText = (target: EventTarget | null) =>
  target instanceof HTMLTextAreaElement || (target instanceof HTMLInputElement && !NO_TEXT.includes(target.type));

/** A real phone's browser shrinks what is visible; a laptop shows no keyboard, so nothing is covered. */
const coveredHeight = () =>
  Math.max(0, Math.round(window.innerHeight - (window.visualViewport?.height ?? window.innerHeight)));

document.addEventListener('focusin', ({ target, relatedTarget }) => {
  if (takesText(target) && !takesText(relatedTarget)) shows.call(coveredHeight());
});
document.addEventListener('focusout', ({ target, relatedTarget }) => {
  if (takesText(target) && !takesText(relatedTarget)) hides.call();
});

// A phone's keyboard comes up after the field has the focus.
window.visualViewport?.addEventListener('resize', () => {
  if (takesText(document.activeElement) && coveredHeight() > 0) shows.call(coveredHeight());
});

export function dismissKeyboard() {
  const focused = document.activeElement;
  if (focused instanceof HTMLElement && takesText(focused)) focused.blur();
}

/** A browser takes the focus from what is out of reach by itself. */
export const coverFields = () => {};

export const getKeyboardCover = () => (takesText(document.activeElement) ? coveredHeight() : undefined);
export const openKeyboard = (field: TextInput | null) => field?.focus();

export const isAppBeneathKeyboard = true;
export const onKeyboardShow = (listener: KeyboardListener) => shows.add(listener);
export const onKeyboardHide = (listener: () => void) => hides.add(listener);

export function onKeyboardMove(listener: KeyboardMoveListener) {
  const subscriptions = [shows.add(height => listener(height, () => {})), hides.add(() => listener(0, () => {}))];
  return {
    remove() {
      for (const subscription of subscriptions) subscription.remove();
    },
  };
}
