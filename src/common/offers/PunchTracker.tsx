/*
 * Turns two counts into rows of numbered circles, at most two rows of five. `getPunchRows` does
 * the arithmetic apart from the drawing, and `PunchTracker` maps its result to a check for an
 * earned punch or a number for an open one.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { pillRadius } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';

const PER_ROW = 5;
const MOST = 2 * PER_ROW;

/**
 * A missing or negative count becomes 0, and one that is too large stops at `most`.
 */
const clamp = (count: number | undefined, most: number) => Math.min(Math.max(count ?? 0, 0), most);

/** The rows of a card: for every punch its number, and whether it is earned. A long card shows its first ten. */
export function getPunchRows(total?: number, completed?: number) {
  const shown = clamp(total, MOST);
  // Bounded by `shown`, not by `total`: with 12 punches and 11 earned both end at 10, so ten
  // circles are drawn and all are checked.
  const earned = clamp(completed, shown);
  const punches = Array.from({ length: shown }, (_, index) => ({ number: index + 1, isCompleted: index < earned }));
  // Seven punches give slices of 5 and 2. With five or fewer the second slice is empty and is
  // dropped; with none, no row is left.
  return [punches.slice(0, PER_ROW), punches.slice(PER_ROW)].filter(row => row.length > 0);
}

type Props = {
  totalPunches?: number;
  completedPunches?: number;
  itemSize?: number;
  itemSpacing?: number;
  rowSpacing?: number;
  /** Of the open punches and their numbers. */
  color?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** How far a punch card is. */
export function PunchTracker(props: Props) {
  const { totalPunches, completedPunches, itemSize = 22, itemSpacing = 10, rowSpacing = 10, containerStyle } = props;
  const { color = colors.lightTurquoise } = props;
  const rows = getPunchRows(totalPunches, completedPunches);
  if (rows.length === 0) return null;
  const size = { width: itemSize, height: itemSize };
  // The label reads the counts as they were given, not as drawn: 11 of 12 is read out so, though
  // ten circles show.
  return (
    <View
      style={[{ gap: rowSpacing }, containerStyle]}
      accessibilityRole="image"
      accessibilityLabel={`${completedPunches ?? 0} of ${totalPunches} punches`}
    >
      {rows.map(row => (
        <View key={row[0]?.number} style={[styles.row, { gap: itemSpacing }]}>
          {row.map(({ number, isCompleted }) =>
            isCompleted ? (
              <View key={number} style={[styles.punch, size, styles.completed]}>
                <Icon name="check" size={itemSize * 0.64} color={colors.everydayTeal} strokeWidth={3.5} />
              </View>
            ) : (
              <View key={number} style={[styles.punch, size, { borderColor: color }]}>
                <Text style={[styles.number, { fontSize: itemSize * 0.54, lineHeight: itemSize * 0.7, color }]}>
                  {number}
                </Text>
              </View>
            ),
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  punch: { alignItems: 'center', justifyContent: 'center', borderRadius: pillRadius, borderWidth: 1.5 },
  completed: { borderColor: colors.everydayYellow, backgroundColor: colors.everydayYellow },
  number: font(Weights.Bold),
});
