import { useEffect } from 'react';
import { onHardwareBack } from '../platform/hardwareBack';
import type { Navigation } from '../router/types';
import { useStable } from './useStable';

/** Takes the hardware back button for a screen while nothing lies above it. */
export function useScreenBack({ isFocused }: Navigation, onBack: () => void) {
  const press = useStable(() => {
    if (!isFocused()) return false;
    onBack();
    return true;
  });
  useEffect(() => onHardwareBack(press).remove, [press]);
}
