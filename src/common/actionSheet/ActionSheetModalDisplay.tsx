import { useMemo } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { getTestID } from '../../foundation/commonUtils';
import { DEFAULT_MODAL_BORDER_RADIUS } from '../../foundation/constants';
import { getDeviceHeight } from '../../foundation/layout';
import { useFocusTrap } from '../../platform/focusTrap';
import { dismissActionSheetModalAction } from '../../state/actions/modal';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import type { RootState } from '../../state/storeRef';
import { Backdrop } from '../modal/Backdrop';
import { DismissButton } from '../modal/DismissButton';
import type { DialogTable, LayerState } from '../modal/dialogLayer';
import { useDialogLayer } from '../modal/useDialogLayer';

const RISE_MS = 200;

const readSheet = ({ actionSheetModal: sheet }: Pick<RootState, 'actionSheetModal'>): LayerState => ({
  isActive: sheet.isActive,
  wasDismissed: sheet.lastActionSheetModalWasDismissed,
  name: sheet.actionSheetModalName,
  props: sheet.actionSheetModalProps,
  config: sheet.actionSheetModalConfig,
});

/** The one place where bottom sheets appear, below the dialogs. */
export function ActionSheetModalDisplay({ sheets }: { sheets: DialogTable }) {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(state => state.actionSheetModal.isActive);
  const { shown, appearValue, handle } = useDialogLayer(readSheet, RISE_MS);
  const entry = shown?.name ? sheets[shown.name] : undefined;
  const isInUse = isActive && Boolean(entry);
  const card = useFocusTrap(isInUse);
  const content = useMemo(() => entry?.draw({ ...shown?.props, ref: handle }), [entry, handle, shown]);
  if (!entry) return null;

  const dismiss = () => dispatch(dismissActionSheetModalAction());
  const { closeWithModalTouch = false, hasDismissButton = false } = shown?.config ?? {};
  const translateY = appearValue.interpolate({ inputRange: [0, 1], outputRange: [getDeviceHeight(), 0] });
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents={isInUse ? 'auto' : 'none'}>
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: appearValue }]}>
        <Backdrop config={shown?.config ?? null} />
        <Pressable
          style={StyleSheet.absoluteFill}
          accessibilityRole="button"
          accessibilityLabel="Close"
          disabled={!closeWithModalTouch}
          onPress={dismiss}
          testID={getTestID('outside_close_offerDetails_modal')}
        />
      </Animated.View>
      <Animated.View
        style={[StyleSheet.absoluteFill, styles.bottom, { transform: [{ translateY }] }]}
        pointerEvents="box-none"
      >
        <View ref={card} style={styles.card} role="dialog" aria-modal accessibilityViewIsModal>
          {content}
          {hasDismissButton && <DismissButton onPress={dismiss} />}
        </View>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  bottom: { justifyContent: 'flex-end' },
  card: {
    width: '100%',
    borderRadius: DEFAULT_MODAL_BORDER_RADIUS,
    overflow: 'hidden',
    backgroundColor: colors.transparent,
  },
});
