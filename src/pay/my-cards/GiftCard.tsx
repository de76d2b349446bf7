import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BarcodeView } from '../../common/BarcodeView';
import { Logo } from '../../common/Logo';
import { colors } from '../../foundation/colors';
import { getTestID } from '../../foundation/commonUtils';
import { font, Weights } from '../../foundation/fonts';
import { formatCurrency } from '../../foundation/formatters';
import { innerRadius, textStyles } from '../../foundation/scale';
import { Text } from '../../foundation/Text';
import type { GiftCardInfo } from '../../state/actions/giftCard';
import { barcodeWidth, CardFace } from './CardFace';
import { formatCardNumber } from './formatCardNumber';

export function GiftCard({ cardInfo }: { cardInfo: GiftCardInfo }) {
  const { alias, balance, customThreshold, giftCardNumber } = cardInfo;
  const [showBarcode, setShowBarcode] = useState(true);
  const number = giftCardNumber ?? '';
  const isLow = (balance ?? 0) < customThreshold;
  return (
    <CardFace color={colors.yellowMedium}>
      <View style={styles.row}>
        <Logo height={28} />
        <Text style={styles.alias} numberOfLines={1}>
          {alias}
        </Text>
      </View>
      <Pressable
        style={styles.code}
        accessibilityRole="button"
        accessibilityLabel={showBarcode ? 'Show the card number' : 'Show the barcode'}
        onPress={() => setShowBarcode(!showBarcode)}
        testID={getTestID(showBarcode ? 'barcode_view' : number)}
      >
        {showBarcode ? (
          <BarcodeView text={number} width={barcodeWidth} height={56} />
        ) : (
          <Text style={styles.number}>{formatCardNumber(number)}</Text>
        )}
      </Pressable>
      <View style={styles.row}>
        <Text style={styles.text}>{`Ending in ${number.slice(-4)}`}</Text>
        <Text style={styles.text}>
          Balance: <Text style={isLow && styles.low}>{formatCurrency(balance ?? 0)}</Text>
        </Text>
      </View>
    </CardFace>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  alias: { ...textStyles.body, ...font(Weights.SemiBold), flexShrink: 1 },
  code: {
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: innerRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  number: { ...textStyles.title, ...font(Weights.Regular) },
  text: { ...textStyles.small, ...font(Weights.Medium), color: colors.heavyMetal },
  low: { color: colors.red },
});
