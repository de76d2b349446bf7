import { ScrollView, StyleSheet } from 'react-native';
import { colors } from '../../foundation/colors';
import { ButtonPair } from './ButtonPair';
import { DIALOG_NAME_ID, DialogBody, DialogText } from './dialogParts';
import { useDialogEnd, useOwnBack } from './useDialogEnd';

/** The fine print of an offer. */
export function OfferDisclaimerModal({ disclaimer }: { disclaimer?: string }) {
  const { dismiss } = useDialogEnd();
  useOwnBack(dismiss);
  return (
    <DialogBody hasOwnScroll style={styles.panel}>
      <ScrollView style={styles.scroll} showsVerticalScrollIndicator={false}>
        <DialogText id={DIALOG_NAME_ID} style={styles.text}>
          {disclaimer}
        </DialogText>
      </ScrollView>
      <ButtonPair main={{ text: 'OK', onPress: dismiss }} />
    </DialogBody>
  );
}

const styles = StyleSheet.create({
  panel: { maxHeight: 500 },
  scroll: { flexGrow: 0, flexShrink: 1, alignSelf: 'stretch', maxHeight: 400 },
  text: { marginTop: 0, fontSize: 13, lineHeight: 18, color: colors.gray },
});
