/*
 * Draws a pressable row with a label on the left and, on the right, the paying card's name or an
 * invitation to choose one. It keeps no state: the parent passes the card in and reacts to the
 * press.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { CardName } from '#/common/cards/CardName';
import { getSavedCardName } from '#/common/cards/cardTexts';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { ReloadCard } from '#/state/actions/giftCards/reloadRule';

type Props = {
  label: string;
  /**
   * Null and undefined mean the same here: no card is chosen yet.
   */
  card?: ReloadCard | null;
  /** Stands there until a card is chosen. */
  invitation: string;
  /**
   * Blocks the press and greys the texts, while the card's name stays readable.
   */
  isOff?: boolean;
  onPress: () => void;
};

/** The credit card that pays, and the way to another one. */
export function PayerRow({ label, card, invitation, isOff = false, onPress }: Props) {
  // Only the last four digits go into the name, so the full number isn't drawn. A number of four
  // digits or fewer would be passed on whole.
  const name = card ? getSavedCardName(card.creditCardDesc, card.creditCardNumber.slice(-4)) : invitation;
  // In a style array the later entry wins. An invitation is red and bolder, but when the row is
  // off its grey comes last and replaces the red, leaving the weight as it is.
  return (
    <Pressable
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
      accessibilityRole="button"
      disabled={isOff}
      onPress={onPress}
      testID={getTestID('pay_with_bttn')}
    >
      <Text style={[styles.label, isOff && styles.off]}>{label}</Text>
      <View style={styles.choice}>
        <CardName name={name} style={[styles.name, !card && styles.open, isOff && styles.off]} />
        <Icon name="next" size={20} color={colors.boulder} />
      </View>
    </Pressable>
  );
}

/**
 * flexShrink lets a long card name give way to the arrow instead of pushing it out of the row.
 */
const styles = StyleSheet.create({
  row: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap, paddingHorizontal: 16 },
  pressed: { backgroundColor: colors.lightGrey },
  label: { ...textStyles.body, ...font(Weights.Medium) },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  name: { ...textStyles.body, flexShrink: 1 },
  open: { ...font(Weights.SemiBold), color: colors.red },
  off: { color: colors.boulder },
});
