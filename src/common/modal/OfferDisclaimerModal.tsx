/*
 * Shows a text with an OK button. Both the button and the handler given to useOwnBack dismiss.
 * With no title present, the text itself carries DIALOG_NAME_ID.
 */
import { StyleSheet, View } from 'react-native';
import { textStyles } from '#/foundation/scale';
import { ButtonPair } from './ButtonPair';
import { DIALOG_NAME_ID, DialogBody, DialogText } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';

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

/**
 * The panel grows with the text up to 500 and may shrink further when its container has less room.
 */
const styles = StyleSheet.create({
  panel: { flexShrink: 1, maxHeight: 500 },
  text: { ...textStyles.small, marginTop: 0 },
});
