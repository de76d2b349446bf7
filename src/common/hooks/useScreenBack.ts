import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { onHardwareBack } from '#/platform/hardwareBack';
import type { Whereabouts } from '#/router/types';
import type { RootState } from '#/state/storeRef';
import { useStable } from './useStable';

/** Takes the hardware back button for a screen while nothing lies above it: an open dialog goes first. */
export function useScreenBack({ isFocused }: Whereabouts, onBack: () => void) {
  const { getState } = useStore<RootState>();
  const press = useStable(() => {
    if (!isFocused() || getState().modal.isActive) return false;
    onBack();
    return true;
  });
  useEffect(() => onHardwareBack(press).remove, [press]);
}
