import { useMemo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { DEFAULT_MODAL_BORDER_RADIUS } from '../../foundation/constants';
import { getDeviceHeight, scaledSize } from '../../foundation/layout';
import { useFocusTrap } from '../../platform/focusTrap';
import { dismissModalAction } from '../../state/actions/modal';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import type { RootState } from '../../state/storeRef';
import { Backdrop } from './Backdrop';
import { DismissButton } from './DismissButton';
import type { DialogTable, LayerState } from './dialogLayer';
import { useDialogLayer } from './useDialogLayer';

const RISE_MS = 300;

const readModal = ({ modal }: Pick<RootState, 'modal'>): LayerState => ({
  isActive: modal.isActive,
  wasDismissed: modal.lastModalWasDismissed,
  name: modal.modalName,
  props: modal.modalProps,
  config: modal.modalConfig,
});

/** The one place where dialogs appear. Each root of the app has it above its navigator. */
export function ModalDisplay({ dialogs }: { dialogs: DialogTable }) {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(state => state.modal.isActive);
  const { shown, appearValue, handle } = useDialogLayer(readModal, RISE_MS);
  const entry = shown?.name ? dialogs[shown.name] : undefined;
  const isInUse = isActive && Boolean(entry);
  const card = useFocusTrap(isInUse);
  // Its movement must not draw the dialog anew.
  const content = useMemo(() => entry?.draw({ ...shown?.props, ref: handle }), [entry, handle, shown]);
  if (!entry) return null;

  const translateY = appearValue.interpolate({ inputRange: [0, 1], outputRange: [getDeviceHeight(), 0] });
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents={isInUse ? 'auto' : 'none'}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: appearValue }]}>
        <Backdrop config={shown?.config ?? null} />
        <Animated.View style={[StyleSheet.absoluteFill, styles.middle, { transform: [{ translateY }] }]}>
          <View ref={card} style={styles.card} role="dialog" aria-modal accessibilityViewIsModal>
            {content}
            {shown?.config?.hasDismissButton && <DismissButton onPress={() => dispatch(dismissModalAction())} />}
          </View>
        </Animated.View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  middle: { alignItems: 'center', justifyContent: 'center' },
  card: {
    width: scaledSize(305),
    maxHeight: '90%',
    borderRadius: DEFAULT_MODAL_BORDER_RADIUS,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
});
