/*
 * Draws the rewards card for a register to scan: logo and title at the top, the barcode and its
 * readable number at the bottom. `CardFace` and `FaceBarcode` work out their widths from the same
 * window width, so the bars fit the face without a size being passed here.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';
import { Logo } from '../pictures/Logo';
import { CardFace, FaceBarcode } from './CardFace';
import { formatCardNumber } from './formatCardNumber';

/**
 * The barcode gets the number as it is, and only the printed line is grouped: "123456789" reads
 * "1234 5678 9". The face spreads its children apart, so the two inner views end up at its top and
 * bottom edges.
 */
export const RewardsCard = ({ cardNumber }: { cardNumber: string }) => (
  <CardFace color={colors.red} testID={getTestID(`rewards_card_front_${cardNumber}`)}>
    <View style={styles.top}>
      <View style={styles.names}>
        <Logo height={28} color={colors.white} />
        <Text style={styles.name}>Rewards Card</Text>
      </View>
      <Icon name="rewards" size={34} color={colors.white} isFilled />
    </View>
    <View>
      <View style={styles.barcode}>
        <FaceBarcode text={cardNumber} height={56} />
      </View>
      <Text style={styles.number}>{formatCardNumber(cardNumber)}</Text>
    </View>
  </CardFace>
);

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between' },
  names: { alignItems: 'flex-start' },
  name: { ...textStyles.small, ...font(Weights.SemiBold), color: colors.white },
  // A scanner needs blank ground on all sides.
  barcode: { paddingVertical: 6, borderRadius: innerRadius, overflow: 'hidden', backgroundColor: colors.white },
  number: {
    ...textStyles.small,
    ...font(Weights.Medium),
    marginTop: 6,
    letterSpacing: 1.5,
    color: colors.white,
    textAlign: 'center',
  },
});
