/*
 * Shows where the security code is printed, with one drawn card for each of two layouts: three
 * digits on the back, and four on the front for American Express. The sketches are built from
 * plain views, so there is no image to load. The one control is the dismiss button, as there is no
 * question to answer.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { cardRadius, innerRadius, pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { DismissButton } from './DismissButton';
import { DIALOG_NAME_ID, DialogBody, useNameProps } from './dialogParts';
import { useDialogEnd } from './useDialogEnd';

/** A card with the place of its security code marked. */
const CardSketch = ({ isAmex = false }: { isAmex?: boolean }) => (
  <View
    style={styles.card}
    accessibilityRole="image"
    accessibilityLabel={isAmex ? 'Front of the card' : 'Back of the card'}
  >
    <View style={isAmex ? styles.chip : styles.stripe} />
    <View style={[styles.code, isAmex ? styles.codeInFront : styles.codeOnBack]}>
      <Text style={styles.digits}>{isAmex ? '1234' : '123'}</Text>
    </View>
  </View>
);

export function CvvHelpModal() {
  const { dismiss } = useDialogEnd();
  // There is no DialogTitle here, so the first heading takes DIALOG_NAME_ID itself. The second
  // heading must go without it, or two elements would share one id.
  return (
    <DialogBody style={styles.body}>
      <Text {...useNameProps(DIALOG_NAME_ID)} style={styles.heading}>
        Visa, Mastercard and Discover CID Location
      </Text>
      <CardSketch />
      <Text style={styles.heading}>American Express CID Location</Text>
      <CardSketch isAmex />
      <DismissButton onPress={dismiss} />
    </DialogBody>
  );
}

/**
 * The code box is placed against the card's edges. On the back it spans 71 to 101 of the 135 in
 * height (135 - 34 - 30 = 71), clear of the stripe, which ends at 16 + 26 = 42. In front it starts
 * 138 from the left (214 - 18 - 58), well past the chip, which ends at 18 + 34 = 52.
 */
const styles = StyleSheet.create({
  body: { paddingTop: 56, gap: 16 },
  heading: { ...textStyles.heading, textAlign: 'center' },
  card: { width: 214, height: 135, marginBottom: 12, borderRadius: cardRadius, backgroundColor: colors.blizzardBlue },
  stripe: { height: 26, marginTop: 16, backgroundColor: colors.heavyMetal },
  chip: {
    width: 34,
    height: 26,
    marginTop: 52,
    marginLeft: 18,
    borderRadius: innerRadius,
    backgroundColor: colors.sunglow,
  },
  code: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: colors.red,
    backgroundColor: colors.white,
  },
  codeOnBack: { right: 18, bottom: 34, width: 50, height: 30, borderRadius: pillRadius },
  codeInFront: { right: 18, top: 30, width: 58, height: 30, borderRadius: pillRadius },
  digits: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.heavyMetal },
});
