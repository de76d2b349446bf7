import { useEffect } from 'react';
import { keepScreenBright } from '#/foundation/brightnessUtils';
import { RuvoAppState } from '#/foundation/constants';
import { useAppSelector } from '#/state/hooks';

/** As bright as can be while a register has something to read, for as long as the app is in front. */
export function useBrightScreen(isOn: boolean) {
  const isInBackground = useAppSelector(state => state.session.ruvoAppState === RuvoAppState.BACKGROUND);
  const isBright = isOn && !isInBackground;
  useEffect(() => {
    if (isBright) return keepScreenBright();
  }, [isBright]);
}
