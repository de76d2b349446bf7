import { useContext, useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '#/platform/hardwareBack';
import { closeModalAction, dismissModalAction } from '#/state/actions/app/modal';
import { useAppDispatch } from '#/state/hooks';
import { CoveredContext, InUseContext } from './useDialogLayer';

/** The two ways out of a dialog. */
export function useDialogEnd() {
  const dispatch = useAppDispatch();
  return { close: () => dispatch(closeModalAction()), dismiss: () => dispatch(dismissModalAction()) };
}

/** Takes the hardware back button for itself, before any screen beneath. A second press has nothing left to end. */
export function useOwnBack(onBack: () => void) {
  const isInUse = useContext(InUseContext);
  const isCovered = useContext(CoveredContext);
  const onPress = useEffectEvent(() => {
    if (isCovered) return false;
    if (isInUse) onBack();
    return true;
  });
  useEffect(() => onHardwareBack(() => onPress()).remove, []);
}
