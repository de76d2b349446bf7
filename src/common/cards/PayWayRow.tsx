/*
 * Shows one `PayWay` as a row: picture, name, detail and up to two more texts, then a selection
 * mark or whatever the caller puts in its place. It keeps no state of its own; the caller says
 * which way is chosen and what a tap does.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';
import { SelectedCellView } from '../pictures/SelectionPicture';
import { CardBrand } from './CardBrand';
import { GiftCardPicture } from './GiftCardPicture';
import type { PayWay } from './payWays';

export const WalletPicture = () => <Icon name="wallet" color={colors.heavyMetal} />;

function Picture({ picture }: Pick<PayWay, 'picture'>) {
  // The string has to be ruled out first, because `in` throws on a primitive.
  if (picture === 'wallet') return <WalletPicture />;
  // The key decides, not its value: `{ brand: undefined }` still goes to `CardBrand`, which draws
  // a plain card for it.
  return 'brand' in picture ? <CardBrand type={picture.brand} /> : <GiftCardPicture imageUrl={picture.giftCard} />;
}

type Props = {
  way: PayWay;
  /**
   * Has no effect beside an `aside`: the row is then a button, with neither mark nor checked
   * state.
   */
  isChosen?: boolean;
  /** The customer has to set something right before it can pay. */
  isOff?: boolean;
  /** What the customer should know before choosing it. */
  warning?: string;
  note?: string;
  /** Stands in place of the tick. */
  aside?: ReactNode;
  /** Without it a tap does nothing. */
  onPress?: () => void;
};

/** One of the customer's own ways to pay, in a `ListCard`. Those to choose from form a radio group. */
export function PayWayRow({
  way,
  isChosen = false,
  isOff = way.isExpired || way.isLocked,
  warning,
  note,
  aside,
  onPress,
}: Props) {
  // `isOff` falls back to the way's own flags only when it is left out, so passing false keeps the
  // detail of an expired way from turning red. It changes the colour alone; what stops a tap is a
  // missing `onPress`. `aside` stands outside the `Pressable`, so a control in it gets its own
  // taps.
  return (
    <View style={styles.row}>
      <Pressable
        style={({ pressed }) => [styles.main, pressed && styles.pressed]}
        accessibilityRole={aside ? 'button' : 'radio'}
        aria-checked={aside ? undefined : isChosen}
        disabled={!onPress}
        onPress={onPress}
      >
        <View style={styles.picture}>
          <Picture picture={way.picture} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.name}>{way.name}</Text>
          {way.detail && <Text style={[textStyles.small, isOff && styles.off]}>{way.detail}</Text>}
          {warning && <Text style={styles.warning}>{warning}</Text>}
          {note && <Text style={styles.note}>{note}</Text>}
        </View>
        {!aside && <SelectedCellView isSelected={isChosen} />}
      </Pressable>
      {aside}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderBottomColor: colors.separator },
  main: { flex: 1, minHeight: 68, flexDirection: 'row', alignItems: 'center', gap, padding: 16 },
  pressed: { backgroundColor: colors.lightGrey },
  picture: { width: 46, alignItems: 'center' },
  texts: { flex: 1 },
  name: { ...textStyles.body, ...font(Weights.Medium) },
  off: { color: colors.red },
  warning: { ...textStyles.note, color: colors.red },
  note: { ...textStyles.small, marginTop: 6 },
});
