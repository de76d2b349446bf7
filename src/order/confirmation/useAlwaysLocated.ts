import { useEffect, useState } from 'react';
import { useChange } from '#/common/hooks/useChange';
import { useStable } from '#/common/hooks/useStable';
import { RuvoAppState } from '#/foundation/constants';
import { checkPermission } from '#/platform/permissions';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { useAppSelector } from '#/state/hooks';

/** Whether the phone may say where it is while the app is closed. Asked again when the customer is back from the settings. */
export function useAlwaysLocated(navigation: Navigation) {
  const [isLocated, setIsLocated] = useState(false);
  const look = useStable(() => {
    checkPermission('backgroundLocation').then(
      answer => setIsLocated(answer === 'granted'),
      () => setIsLocated(false),
    );
  });
  useEffect(look, [look]);
  useNavigationEvent(navigation, 'didFocus', look);
  useChange(
    useAppSelector(state => state.session.ruvoAppState),
    now => {
      if (now === RuvoAppState.ACTIVE) look();
    },
  );
  return { isLocated, look };
}
