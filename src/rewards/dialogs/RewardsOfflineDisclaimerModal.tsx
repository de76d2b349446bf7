/*
 * Shows a message, with an optional second one below it, and a single OK button. Pressing OK
 * closes the dialog, and the close handler then runs the caller's dismissAction if there is one.
 */
import type { Ref } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { ButtonPair } from '#/common/modal/ButtonPair';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { DialogBody, DialogTitle } from '#/common/modal/dialogParts';
import { useDialogEnd } from '#/common/modal/useDialogEnd';
import { useDialogHandle } from '#/common/modal/useDialogHandle';
import { gap } from '#/foundation/scale';

type Props = {
  ref?: Ref<DialogHandle>;
  content?: string;
  /**
   * Null, undefined and an empty string all leave the second message out.
   */
  extraContent?: string | null;
  /**
   * Applies to the main message only; the extra one has its own fixed style.
   */
  style?: StyleProp<TextStyle>;
  dismissAction?: () => void;
};

/** What rewards can't do without a connection. */
export function RewardsOfflineDisclaimerModal({ ref, content, extraContent, style, dismissAction }: Props) {
  const { close } = useDialogEnd();
  useDialogHandle(ref, { onClose: dismissAction });
  return (
    <>
      <DialogBody>
        <DialogTitle style={style}>{content}</DialogTitle>
        {extraContent ? (
          <DialogTitle id="dialog_extra" style={styles.extra}>
            {extraContent}
          </DialogTitle>
        ) : null}
      </DialogBody>
      <ButtonPair main={{ text: 'OK', onPress: close }} />
    </>
  );
}

const styles = StyleSheet.create({ extra: { marginTop: gap } });
