import type { ReactNode } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { colors } from '../../foundation/colors';
import { DEFAULT_MODAL_BORDER_RADIUS } from '../../foundation/constants';
import { scaledSize } from '../../foundation/layout';
import { useFocusTrap } from '../../platform/focusTrap';
import { dismissModalAction } from '../../state/actions/modal';
import { useAppDispatch } from '../../state/hooks';
import type { RootState } from '../../state/storeRef';
import { KeyboardSpacer } from '../KeyboardSpacer';
import { Backdrop } from './Backdrop';
import { Covered } from './Covered';
import { DismissButton } from './DismissButton';
import type { DialogTable, LayerState } from './dialogLayer';
import { DIALOG_NAME_ID } from './dialogParts';
import { useDialogLayer } from './useDialogLayer';

const RISE_MS = 300;

const readModal = ({ modal }: Pick<RootState, 'modal'>): LayerState => ({
  isActive: modal.isActive,
  wasAnswered: modal.wasAnswered,
  wasDismissed: modal.lastModalWasDismissed,
  name: modal.modalName,
  props: modal.modalProps,
  config: modal.modalConfig,
});

type Props = { dialogs: DialogTable; children: ReactNode };

/** The one place where dialogs appear. Each root of the app has it around all that a dialog covers. */
export function ModalDisplay({ dialogs, children }: Props) {
  const dispatch = useAppDispatch();
  const { content, config, isInUse, appearance } = useDialogLayer(dialogs, readModal, RISE_MS);
  const card = useFocusTrap(isInUse);
  return (
    <>
      <Covered isCovered={isInUse}>{children}</Covered>
      {content && (
        <View style={StyleSheet.absoluteFill} pointerEvents={isInUse ? 'auto' : 'none'}>
          <Animated.View {...appearance.fade}>
            <Backdrop config={config} />
            <Animated.View {...appearance.rise}>
              <View style={styles.middle}>
                <View
                  ref={card}
                  style={styles.card}
                  role="dialog"
                  aria-labelledby={DIALOG_NAME_ID}
                  aria-modal
                  accessibilityViewIsModal
                >
                  {content}
                  {config.hasDismissButton && <DismissButton onPress={() => dispatch(dismissModalAction())} />}
                </View>
              </View>
              <KeyboardSpacer />
            </Animated.View>
          </Animated.View>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: scaledSize(305),
    maxHeight: '90%',
    borderRadius: DEFAULT_MODAL_BORDER_RADIUS,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
});
