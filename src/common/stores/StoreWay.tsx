/*
 * Draws one line with the distance to a store and a hint for finding it, separated by a pin icon
 * that appears only when both are there.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { font, Weights } from '#/foundation/fonts';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { Icon } from '../pictures/Icon';
import { formatMiles } from './storeTexts';

type Props = {
  /** In miles. */
  distance?: number;
  hint?: string | null;
};

/** How far a store is, and how to find it; nothing as long as neither is known. */
export function StoreWay({ distance, hint }: Props) {
  // The distance is compared with undefined, so a store 0 miles away still shows it, while an
  // empty hint counts as none.
  if (distance === undefined && !hint) return null;
  return (
    <View style={styles.way}>
      {distance !== undefined && <Text style={styles.distance}>{formatMiles(distance)}</Text>}
      {distance !== undefined && hint ? <Icon name="pin" size={14} color={colors.boulder} /> : null}
      {hint ? (
        <Text style={styles.hint} numberOfLines={3}>
          {hint}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * Only the hint may shrink: a long one wraps beside the distance, up to three lines, without
 * squeezing it.
 */
const styles = StyleSheet.create({
  way: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 6 },
  distance: { ...textStyles.body, ...font(Weights.SemiBold), flexShrink: 0 },
  hint: { ...textStyles.note, flexShrink: 1 },
});
