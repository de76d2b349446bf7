import { Platform, StatusBar } from 'react-native';

export type StatusBarLook = {
  content?: 'dark-content' | 'light-content';
  /** Android only. */
  background?: string;
  /** Android only: the app draws beneath the bar. */
  isTranslucent?: boolean;
  isHidden?: boolean;
};

/** Changes what is named and leaves the rest. */
export function setStatusBar({ content, background, isTranslucent, isHidden }: StatusBarLook) {
  if (content !== undefined) StatusBar.setBarStyle(content);
  if (isHidden !== undefined) StatusBar.setHidden(isHidden);
  if (Platform.OS !== 'android') return;
  if (isTranslucent !== undefined) StatusBar.setTranslucent(isTranslucent);
  if (background !== undefined) StatusBar.setBackgroundColor(background);
}
