/*
 * Shows an offer's disclaimer with a single OK button. The button and the back action share one
 * ending, dismiss, and no handler is registered, so nothing further happens here. With no title,
 * the text itself carries DIALOG_NAME_ID.
 */
import { StyleSheet, View } from 'react-native';
import { ButtonPair } from '#/common/modal/ButtonPair';
import { DIALOG_NAME_ID, DialogBody, DialogText } from '#/common/modal/dialogParts';
import { useDialogEnd, useOwnBack } from '#/common/modal/useDialogEnd';
import { textStyles } from '#/foundation/scale';

/** The fine print of an offer. */
export function OfferDisclaimerModal({ disclaimer }: { disclaimer?: string }) {
  const { dismiss } = useDialogEnd();
  useOwnBack(dismiss);
  return (
    <View style={styles.panel}>
      <DialogBody>
        <DialogText id={DIALOG_NAME_ID} style={styles.text}>
          {disclaimer}
        </DialogText>
      </DialogBody>
      <ButtonPair main={{ text: 'OK', onPress: dismiss }} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexShrink: 1, maxHeight: 500 },
  text: { ...textStyles.small, marginTop: 0 },
});
