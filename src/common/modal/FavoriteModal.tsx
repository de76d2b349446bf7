/*
 * Asks a yes-or-no question whose title and text come from the opener. Yes calls close and No
 * calls dismiss, and of the opener's two callbacks only onClose is registered, so its work hangs
 * on Yes alone.
 */
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { MODAL_DISPLAY_MODE } from '#/foundation/constants';
import { Icon } from '../pictures/Icon';
import { ButtonPair } from './ButtonPair';
import type { DialogHandle } from './dialogLayer';
import { DialogBody, DialogText, DialogTitle } from './dialogParts';
import { useDialogEnd } from './useDialogEnd';
import { useDialogHandle } from './useDialogHandle';

type Props = {
  ref?: Ref<DialogHandle>;
  title?: string;
  content?: string;
  isFavoriteIcon?: boolean;
  /**
   * The buttons stand in a row for HORIZONTAL only; with another value, or none, isRow is false.
   */
  displayMode?: string;
  onClose?: () => void;
  /** Openers hand one over, but a "No" leaves all as it was. */
  onDismiss?: () => void;
};

/** Asks before a favourite is taken away. */
export function FavoriteModal({ ref, title, content, isFavoriteIcon = false, displayMode, onClose }: Props) {
  const { close, dismiss } = useDialogEnd();
  // Registering onDismiss here as well would bring to life callbacks that openers pass today
  // without effect.
  useDialogHandle(ref, { onClose });
  return (
    <>
      <DialogBody>
        {isFavoriteIcon && <Icon name="heart" size={40} color={colors.red} isFilled />}
        <DialogTitle style={styles.title}>{title}</DialogTitle>
        {content ? <DialogText>{content}</DialogText> : null}
      </DialogBody>
      <ButtonPair
        isRow={displayMode === MODAL_DISPLAY_MODE.HORIZONTAL}
        main={{ text: 'Yes', onPress: close }}
        other={{ text: 'No', onPress: dismiss }}
      />
    </>
  );
}

const styles = StyleSheet.create({ title: { marginTop: 8 } });
