import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** What is wrong with the field above. */
export const FieldError = ({ text }: { text?: string | false }) =>
  text ? (
    <Text style={styles.text} accessibilityRole="alert">
      {text}
    </Text>
  ) : null;

const styles = StyleSheet.create({ text: { ...textStyles.small, marginTop: 2, marginBottom: 8, color: colors.red } });
