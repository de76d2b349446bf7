import { useRef } from 'react';
import { AccessibilityInfo, type Text, TextInput, type View } from 'react-native';

/** A screen reader on the phone keeps to what is marked as a dialog by itself, once it is there. */
export const useFocusTrap = (_isActive: boolean) => useRef<View>(null);

/** Leads it to what names the dialog. A field of the dialog that has the keyboard is read already. */
export function readFrom(name: Text | null) {
  if (name && !TextInput.State.currentlyFocusedInput()) AccessibilityInfo.sendAccessibilityEvent(name, 'focus');
}
