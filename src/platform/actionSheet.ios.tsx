/*
 * Hands the choices to the system's own sheet through the same `show` handle, and draws nothing
 * itself.
 */
import { type Ref, useImperativeHandle } from 'react';
import { ActionSheetIOS } from 'react-native';
import type { ActionSheetHandle } from './actionSheet';

/** The phone's own; Android has none. */
export function ActionSheet({ ref }: { ref: Ref<ActionSheetHandle> }) {
  // Options keep the order of `choices`, so the index that comes back finds the pressed one: with
  // Save and Cancel, 1 is Cancel.
  useImperativeHandle(ref, () => ({
    show: (choices, title) =>
      ActionSheetIOS.showActionSheetWithOptions(
        {
          title,
          options: choices.map(({ text }) => text),
          cancelButtonIndex: choices.findIndex(({ style }) => style === 'cancel'),
          destructiveButtonIndex: choices.findIndex(({ style }) => style === 'destructive'),
        },
        index => choices[index]?.onPress?.(),
      ),
  }));
  return null;
}
