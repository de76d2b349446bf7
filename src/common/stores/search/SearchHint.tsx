/*
 * Draws one centred line telling the customer what can be typed into the search; the caller's
 * style comes last, so it overrides the built-in look.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

export const SearchHint = ({ style }: { style?: StyleProp<TextStyle> }) => (
  <Text style={[styles.hint, style]}>Type a street address, city, or ZIP Code.</Text>
);

const styles = StyleSheet.create({
  hint: { ...textStyles.body, padding: 24, color: colors.gray, textAlign: 'center' },
});
