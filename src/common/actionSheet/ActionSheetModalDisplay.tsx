import type { ReactNode } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';
import { getTestID } from '../../foundation/commonUtils';
import { DEFAULT_MODAL_BORDER_RADIUS } from '../../foundation/constants';
import { useFocusTrap } from '../../platform/focusTrap';
import { dismissActionSheetModalAction } from '../../state/actions/modal';
import { useAppDispatch } from '../../state/hooks';
import type { RootState } from '../../state/storeRef';
import { Backdrop, isBlurred } from '../modal/Backdrop';
import { Covered } from '../modal/Covered';
import { DismissButton } from '../modal/DismissButton';
import type { DialogTable, LayerState } from '../modal/dialogLayer';
import { SHEET_NAME_ID } from '../modal/dialogParts';
import { useDialogLayer } from '../modal/useDialogLayer';

const RISE_MS = 200;

const readSheet = ({ actionSheetModal: sheet }: Pick<RootState, 'actionSheetModal'>): LayerState => ({
  isActive: sheet.isActive,
  wasAnswered: sheet.wasAnswered,
  wasDismissed: sheet.lastActionSheetModalWasDismissed,
  name: sheet.actionSheetModalName,
  props: sheet.actionSheetModalProps,
  config: sheet.actionSheetModalConfig,
});

type Props = { sheets: DialogTable; children: ReactNode };

/** The one place where bottom sheets appear, around all that a sheet covers. */
export function ActionSheetModalDisplay({ sheets, children }: Props) {
  const dispatch = useAppDispatch();
  const { content, config, isInUse, appearance } = useDialogLayer(sheets, readSheet, RISE_MS);
  const card = useFocusTrap(isInUse);
  const dismiss = () => dispatch(dismissActionSheetModalAction());
  return (
    <>
      <Covered isCovered={isInUse}>{children}</Covered>
      {content && (
        <View style={StyleSheet.absoluteFill} pointerEvents={isInUse ? 'auto' : 'none'}>
          <Animated.View {...appearance.fade}>
            <Backdrop config={config} />
            {config.closeWithModalTouch && !isBlurred(config) && (
              // Only for fingers: keys and screen readers have the sheet's own way out.
              <Pressable
                style={StyleSheet.absoluteFill}
                focusable={false}
                aria-hidden
                onPress={dismiss}
                testID={getTestID('outside_close_offerDetails_modal')}
              />
            )}
            <Animated.View {...appearance.rise} pointerEvents="box-none">
              <View style={styles.bottom} pointerEvents="box-none">
                <View
                  ref={card}
                  style={styles.card}
                  role="dialog"
                  aria-labelledby={SHEET_NAME_ID}
                  aria-modal
                  accessibilityViewIsModal
                >
                  {content}
                  {config.hasDismissButton && <DismissButton onPress={dismiss} />}
                </View>
              </View>
            </Animated.View>
          </Animated.View>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  bottom: { flex: 1, justifyContent: 'flex-end' },
  card: {
    width: '100%',
    maxHeight: '100%',
    borderTopLeftRadius: DEFAULT_MODAL_BORDER_RADIUS,
    borderTopRightRadius: DEFAULT_MODAL_BORDER_RADIUS,
    overflow: 'hidden',
  },
});
