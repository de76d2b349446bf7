import { View } from 'react-native';
import { isAppBeneathKeyboard } from '#/platform/keyboard';
import { useKeyboardCover } from '../hooks/useKeyboardCover';

/** Ends a list or a page, so that its last part can be scrolled above the keyboard. */
export function KeyboardRoom() {
  const height = useKeyboardCover();
  return isAppBeneathKeyboard && <View style={{ height }} />;
}
