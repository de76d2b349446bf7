import { useEffect, useState } from 'react';
import { shouldUseSafeScreen } from '#/common/faces/SafeScreenWrapper';
import { configureStatusBar } from '#/foundation/config';
import { DelayValue } from '#/foundation/constants';
import { getAppState, onAppStateChange } from '#/platform/appState';
import { phone } from '#/platform/phone';
import { hideSplash } from '#/platform/splash';
import { startOutsideServices } from './outsideServices';

type Activation = { isActive: boolean; needsSafeScreen: boolean };

/** Waits until the phone shows the app; only then do reports leave and screens exist. There is no way back. */
export function useActivation(): Activation {
  const [activation, setActivation] = useState<Activation>({ isActive: false, needsSafeScreen: false });

  useEffect(() => {
    const activate = (needsSafeScreen = false) => {
      startOutsideServices();
      setActivation(known => (known.isActive ? known : { isActive: true, needsSafeScreen }));
    };

    configureStatusBar();
    if (phone.os === 'android') {
      shouldUseSafeScreen().then(activate);
      return;
    }

    // iOS may launch the app in the background, where nothing of it may show.
    hideSplash();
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

  return activation;
}
