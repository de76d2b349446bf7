import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text style={styles.title} accessibilityRole="header">
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: {
    ...textStyles.heading,
    paddingTop: 26,
    paddingBottom: 10,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
});
