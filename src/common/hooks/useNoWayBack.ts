import { useEffect } from 'react';
import { onHardwareBack } from '#/platform/hardwareBack';
import type { Whereabouts } from '#/router/types';

/** There is nothing behind this screen; from the screens above it, back leads here. */
export const useNoWayBack = ({ isFocused }: Whereabouts) =>
  useEffect(() => onHardwareBack(isFocused).remove, [isFocused]);
