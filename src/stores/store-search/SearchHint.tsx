/*
 * Draws the centred grey line that tells the customer what can be typed into the store search.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { colors } from '../../foundation/colors';
import { font } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';

/**
 * The caller's style comes last, so it wins over the padding, size and colour set here.
 */
export const SearchHint = ({ style }: { style?: StyleProp<TextStyle> }) => (
  <Text style={[styles.hint, style]}>Type a street address, city, or ZIP Code.</Text>
);

const styles = StyleSheet.create({
  hint: { ...font(), padding: 24, fontSize: 16, lineHeight: 22, color: colors.gray, textAlign: 'center' },
});
