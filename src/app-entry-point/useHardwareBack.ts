import { useLayoutEffect } from 'react';
import { onHardwareBack } from '#/platform/hardwareBack';
import { backAction } from '#/router/actions';
import { dismissModalAction } from '#/state/actions/app/modal';
import { getDispatch, getStoreState } from '#/state/storeRef';

/** Answers whether the press was of use; if not, the phone leaves the app. */
function onBackPress() {
  const before = getStoreState();
  if (before?.modal.isActive) {
    // A dialog that wants an answer swallows the press.
    if (before.modal.modalConfig?.closeWithBackButton) getDispatch()(dismissModalAction());
    return true;
  }
  getDispatch()(backAction());
  return getStoreState()?.nav !== before?.nav;
}

/**
 * Serves the whole app. Screens that must not be left register a handler of their own, which is asked first: even one that is drawn
 * together with the app registers after this.
 */
export function useHardwareBack() {
  useLayoutEffect(() => onHardwareBack(onBackPress).remove, []);
}
