import { useEffect } from 'react';
import { onHardwareBack } from '#/platform/hardwareBack';

/** While this is mounted the hardware back button does nothing. */
export const useBlockedBack = (isBlocked = true) =>
  useEffect(() => (isBlocked ? onHardwareBack(() => true).remove : undefined), [isBlocked]);
