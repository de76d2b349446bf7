import { type Ref, useImperativeHandle } from 'react';
import { useDispatch } from 'react-redux';
import type { Action, Dispatch } from 'redux';
import type { Deed } from '#/state/actions/app/modal';
import type { DialogHandle } from './dialogLayer';

/** Tells the display what the dialog does once it has gone. */
export const useDialogHandle = (ref: Ref<DialogHandle> | undefined, handle: DialogHandle) =>
  useImperativeHandle(ref, () => handle);

/** Does what an opener asked for. */
export function useDeed() {
  const dispatch = useDispatch<Dispatch<Action>>();
  return (deed?: Deed) => {
    if (typeof deed === 'function') deed();
    else if (deed) dispatch(deed);
  };
}
