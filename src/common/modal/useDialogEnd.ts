import { useEffect, useEffectEvent } from 'react';
import { onHardwareBack } from '../../platform/hardwareBack';
import { closeModalAction, dismissModalAction } from '../../state/actions/modal';
import { useAppDispatch } from '../../state/hooks';

/** The two ways out of a dialog. */
export function useDialogEnd() {
  const dispatch = useAppDispatch();
  return { close: () => dispatch(closeModalAction()), dismiss: () => dispatch(dismissModalAction()) };
}

/** Takes the hardware back button for itself, before any screen beneath. */
export function useOwnBack(onBack: () => void) {
  const onPress = useEffectEvent(onBack);
  useEffect(
    () =>
      onHardwareBack(() => {
        onPress();
        return true;
      }).remove,
    [],
  );
}
