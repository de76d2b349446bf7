import { useEffect, useState } from 'react';
import { configureStatusBar } from '#/foundation/config';
import { DelayValue } from '#/foundation/constants';
import { getAppState, onAppStateChange } from '#/platform/appState';
import { phone } from '#/platform/phone';
import { startOutsideServices } from './outsideServices';

/** Waits until the phone shows the app; only then do reports leave and screens exist. There is no way back. */
export function useAppActivation() {
  const [isActive, setIsActive] = useState(false);

  useEffect(() => {
    const activate = () => {
      startOutsideServices();
      setIsActive(true);
    };

    configureStatusBar();
    if (phone.os === 'android') {
      activate();
      return;
    }

    // iOS may launch the app in the background, where nothing of it may show.
    const activateWhenShown = () => {
      if (getAppState() === 'active') activate();
    };
    activateWhenShown();
    const changes = onAppStateChange(activateWhenShown);
    const check = setTimeout(activateWhenShown, DelayValue.THREE_SECONDS);
    return () => {
      changes.remove();
      clearTimeout(check);
    };
  }, []);

  return isActive;
}
