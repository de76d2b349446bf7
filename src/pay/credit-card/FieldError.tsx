/*
 * Draws its text small and red, with the role of an alert, while `isShown` is true; when that is
 * false or left out, nothing is drawn.
 */
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** What is wrong with the field above. */
export const FieldError = ({ isShown = false, text }: { isShown?: boolean; text: string }) =>
  isShown && (
    <Text style={styles.text} accessibilityRole="alert">
      {text}
    </Text>
  );

const styles = StyleSheet.create({ text: { ...textStyles.small, marginTop: 2, color: colors.red } });
