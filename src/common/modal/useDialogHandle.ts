import { type Ref, useImperativeHandle } from 'react';
import { useDispatch } from 'react-redux';
import type { AppAction } from '../../state/actions';
import type { DialogHandle } from './dialogLayer';

/** An action to dispatch, or a function to call. */
export type Deed = AppAction | (() => void) | null;

/** Tells the display what the dialog does once it has gone. */
export const useDialogHandle = (ref: Ref<DialogHandle> | undefined, handle: DialogHandle) =>
  useImperativeHandle(ref, () => handle);

/** Does what an opener asked for. */
export function useDeed() {
  const dispatch = useDispatch();
  return (deed?: Deed) => {
    if (typeof deed === 'function') deed();
    else if (deed) dispatch(deed);
  };
}
