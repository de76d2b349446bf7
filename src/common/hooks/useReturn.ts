import { useRef } from 'react';
import { RuvoAppState } from '#/foundation/constants';
import { useAppSelector } from '#/state/hooks';
import { useChange } from './useChange';

/**
 * Tells when the customer comes back to the app, after so many milliseconds by the phone's clock: any other stands still while
 * Android sleeps.
 */
export function useReturn(tell: (awayMs: number) => void) {
  const leftAt = useRef(Number.NaN);
  useChange(
    useAppSelector(state => state.session.ruvoAppState),
    (now, before) => {
      if (now === RuvoAppState.BACKGROUND) leftAt.current = Date.now();
      if (now === RuvoAppState.ACTIVE && before === RuvoAppState.BACKGROUND) tell(Date.now() - leftAt.current);
    },
  );
}
