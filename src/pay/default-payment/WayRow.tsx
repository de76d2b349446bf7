/*
 * Draws one way to pay as a row that acts as a checkbox, with a picture, a name, an optional
 * detail and a tick. The row keeps no choice itself: isChosen comes from the parent and drives the
 * tick, the note and the state told to screen readers, while a tap only calls onPress. The parent
 * also says which row is last, since a row can't know that.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CardBrand } from '#/common/cards/CardBrand';
import { GiftCardPicture } from '#/common/cards/GiftCardPicture';
import { CheckIcon } from '#/common/pictures/CheckIcon';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { WayToPay } from './waysToPay';

function Look({ look }: Pick<WayToPay, 'look'>) {
  // The string has to be dealt with first: the in operator throws a TypeError on a primitive, so
  // 'wallet' must not reach the check below.
  if (look === 'wallet') {
    return (
      <View style={styles.wallet}>
        <Icon name="wallet" color={colors.heavyMetal} />
      </View>
    );
  }
  // What is left is an object with either brand or giftCard, so without a brand it must be a gift
  // card.
  return 'brand' in look ? <CardBrand type={look.brand} /> : <GiftCardPicture imageUrl={look.giftCard} />;
}

type Props = { way: WayToPay; isChosen: boolean; isLast: boolean; onPress: () => void };

/** A way to pay that can be ticked, and unticked. */
export const WayRow = ({ way, isChosen, isLast, onPress }: Props) => (
  <Pressable
    style={({ pressed }) => [styles.row, isLast && styles.last, pressed && styles.pressed]}
    accessibilityRole="checkbox"
    accessibilityLabel={[way.name, way.detail].filter(Boolean).join(', ')}
    aria-checked={isChosen}
    onPress={onPress}
  >
    <Look look={way.look} />
    <View style={styles.texts}>
      <Text style={styles.name}>{way.name}</Text>
      {way.detail && <Text style={textStyles.small}>{way.detail}</Text>}
      {isChosen && (
        <Text style={styles.note}>This will be your default payment method when fueling up or mobile ordering.</Text>
      )}
    </View>
    <CheckIcon isSelected={isChosen} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  last: { borderBottomWidth: 0 },
  pressed: { backgroundColor: colors.lightGrey },
  wallet: { width: 46, alignItems: 'center' },
  texts: { flex: 1 },
  name: { ...textStyles.body, ...font(Weights.Medium) },
  note: { ...textStyles.small, marginTop: 6 },
});
