/*
 * Draws one card as a row: a picture with the name and further facts on the left, and the actions
 * on the right. What the row offers follows from the callbacks it gets: the card itself can be
 * pressed only with `onPress`, and EDIT and REMOVE each appear only with their own callback. The
 * row keeps no state, so what a press does is up to the parent.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { font, Weights } from '#/foundation/fonts';
import { textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  /** A `CardBrand` or a `GiftCardPicture`. */
  picture: ReactNode;
  /**
   * Also spoken as part of each action's label, so that EDIT on one row can be told from EDIT on
   * another.
   */
  name: string;
  /**
   * Left out when empty. `isWrong` turns only this text red, while `warning` is red in any case.
   */
  detail?: string;
  /** The customer should see to it. */
  isWrong?: boolean;
  /** What else is wrong, and what helps. */
  warning?: string;
  /** A tap on the card itself. */
  onPress?: () => void;
  onEdit?: () => void;
  onRemove?: () => void;
};

type ActionProps = { text: string; card: string; onPress: () => void };

/**
 * The visible text also makes the test id: 'EDIT' becomes 'edit_cc_bttn' before it goes to
 * `getTestID`. Rewording an action therefore changes the id that tests look for.
 */
const RowAction = ({ text, card, onPress }: ActionProps) => (
  <Pressable
    style={styles.action}
    accessibilityRole="button"
    accessibilityLabel={`${text} ${card}`}
    onPress={onPress}
    testID={getTestID(`${text.toLowerCase()}_cc_bttn`)}
  >
    <Text style={styles.actionText}>{text}</Text>
  </Pressable>
);

/** One card, and what can be done with it. */
export const CardRow = ({ picture, name, detail, isWrong = false, warning, onPress, onEdit, onRemove }: Props) => (
  <View style={styles.row}>
    <Pressable
      style={styles.main}
      accessibilityRole={onPress ? 'button' : undefined}
      disabled={!onPress}
      onPress={onPress}
    >
      {picture}
      <View style={styles.facts}>
        <Text style={styles.name}>{name}</Text>
        {detail && <Text style={[styles.detail, isWrong && styles.wrong]}>{detail}</Text>}
        {warning && <Text style={[styles.detail, styles.wrong]}>{warning}</Text>}
      </View>
    </Pressable>
    <View style={styles.actions}>
      {onEdit && <RowAction text="EDIT" card={name} onPress={onEdit} />}
      {onRemove && <RowAction text="REMOVE" card={name} onPress={onRemove} />}
    </View>
  </View>
);

/**
 * In a row 320 wide, the padding of 16 on both sides leaves 288, and the 176 for `main` leaves 112
 * for the actions. If they need more, they wrap to a second line, where the automatic left margin
 * still keeps them on the right.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 68,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
  // A long name needs this much; on small phones the actions then go below it.
  main: { flexGrow: 1, flexShrink: 1, flexBasis: 176, minHeight: 68, flexDirection: 'row', alignItems: 'center' },
  facts: { flex: 1, marginLeft: 12, marginRight: 4, paddingVertical: 10 },
  actions: { flexDirection: 'row', marginLeft: 'auto' },
  name: { ...textStyles.body, ...font(Weights.Medium) },
  detail: textStyles.small,
  wrong: { color: colors.redDark },
  action: {
    minWidth: touchSize,
    height: touchSize,
    paddingHorizontal: 6,
    alignItems: 'center',
    justifyContent: 'center',
  },
  actionText: { ...textStyles.caption, color: colors.red },
});
