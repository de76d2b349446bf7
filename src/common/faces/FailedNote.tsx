import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

/** The word beside a control that has gone back, where no dialog has told why. */
export const FailedNote = ({ children = 'That didn’t work. Please try again.' }: { children?: string }) => (
  <Text style={styles.note} accessibilityRole="alert">
    {children}
  </Text>
);

const styles = StyleSheet.create({ note: { ...textStyles.small, color: colors.red } });
