import { StyleSheet, View, type ViewProps } from 'react-native';
import { colors } from '#/foundation/colors';
import { cardRadius } from '#/foundation/scale';

/** Rows on a white card. Each of them ends with a line, and that of the last one lies outside. */
export const ListCard = ({ style, children, ...props }: ViewProps) => (
  <View {...props} style={[styles.card, style]}>
    <View style={styles.rows}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.white },
  rows: { marginBottom: -1 },
});
