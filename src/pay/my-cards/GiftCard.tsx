/*
 * Draws a gift card's face: logo, alias and picture on top, the barcode or a locked notice in the
 * middle, the last four digits and the balance below. Two kinds of tap share the face. One on the
 * code swaps barcode and number, a choice kept as state inside that part; one elsewhere goes to a
 * layer that fills the card and exists just when the parent passes onPress.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { CardFace, FaceBarcode } from '#/common/cards/CardFace';
import { formatCardNumber } from '#/common/cards/formatCardNumber';
import { GiftCardPicture } from '#/common/cards/GiftCardPicture';
import { Logo } from '#/common/pictures/Logo';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { formatCurrency } from '#/foundation/formatters';
import { gap, innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { GiftCardInfo } from '#/state/actions/giftCards/giftCard';
import { LockedCard } from './LockedCard';

/** A balance that couldn't be read is no balance of nothing. */
function Balance({ balance, customThreshold }: Pick<GiftCardInfo, 'balance' | 'customThreshold'>) {
  if (balance === undefined) return null;
  // Below the threshold the amount turns bold and red: with a threshold of 10, 9.99 does and 10
  // doesn't. A balance of 0 is drawn like other amounts.
  return (
    <Text style={styles.text}>
      Balance: <Text style={balance < customThreshold && styles.low}>{formatCurrency(balance)}</Text>
    </Text>
  );
}

/** The barcode; a tap shows the number in its place, for a register whose scanner fails. */
function Code({ number }: { number: string }) {
  // Lost when the component unmounts, so a card drawn anew starts with its barcode.
  const [showBarcode, setShowBarcode] = useState(true);
  // The accessibility label names what the next tap brings, not what is on show.
  return (
    <Pressable
      style={styles.code}
      accessibilityRole="button"
      accessibilityLabel={showBarcode ? 'Show the card number' : 'Show the barcode'}
      onPress={() => setShowBarcode(!showBarcode)}
      testID={getTestID(showBarcode ? 'barcode_view' : number)}
    >
      {showBarcode ? (
        <FaceBarcode text={number} height={52} />
      ) : (
        <Text style={styles.number}>{formatCardNumber(number)}</Text>
      )}
    </Pressable>
  );
}

type Props = {
  cardInfo: GiftCardInfo;
  /** A tap beside the barcode, which has one of its own. */
  onPress?: () => void;
  testID: string;
};

export function GiftCard({ cardInfo, onPress, testID }: Props) {
  const { alias, giftCardNumber, imageUrl, balance, customThreshold } = cardInfo;
  // Gives slice and Code a string to work on. '6011000000000017' ends up as 'Ending in 0017'.
  const number = giftCardNumber ?? '';
  // The filling layer has to come first, because later siblings lie above it: Code can then catch
  // its own taps, while the rows let theirs through with pointerEvents none. A locked card gets
  // LockedCard in place of Code, so neither barcode nor full number is drawn here, and the layer's
  // label says 'call support' instead of 'details'.
  return (
    <CardFace color={colors.yellowMedium} testID={getTestID(testID)}>
      {onPress && (
        <Pressable
          style={StyleSheet.absoluteFill}
          accessibilityRole="button"
          accessibilityLabel={`${alias || 'Gift card'}, ${cardInfo.isLocked ? 'call support' : 'details'}`}
          onPress={onPress}
        />
      )}
      <View style={styles.row} pointerEvents="none">
        <Logo height={26} />
        <Text style={styles.alias} numberOfLines={1}>
          {alias}
        </Text>
        <GiftCardPicture imageUrl={imageUrl} />
      </View>
      {cardInfo.isLocked ? <LockedCard /> : <Code number={number} />}
      <View style={styles.row} pointerEvents="none">
        <Text style={styles.text}>{`Ending in ${number.slice(-4)}`}</Text>
        <Balance balance={balance} customThreshold={customThreshold} />
      </View>
    </CardFace>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap },
  alias: { ...textStyles.body, ...font(Weights.SemiBold), flex: 1, color: colors.heavyMetal, textAlign: 'right' },
  code: {
    height: 64,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: innerRadius,
    overflow: 'hidden',
    backgroundColor: colors.white,
  },
  // On small phones it takes two lines.
  number: { ...textStyles.title, ...font(Weights.Regular), textAlign: 'center' },
  text: { ...textStyles.small, ...font(Weights.Medium), color: colors.heavyMetal },
  low: { ...font(Weights.Bold), color: colors.red },
});
