import { StyleSheet } from 'react-native';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';

export const SectionTitle = ({ children }: { children: string }) => (
  <Text style={styles.title} accessibilityRole="header">
    {children}
  </Text>
);

const styles = StyleSheet.create({
  title: {
    ...font(Weights.Bold),
    paddingTop: 26,
    paddingBottom: 10,
    fontSize: 18,
    lineHeight: 24,
    color: colors.heavyMetal,
    borderBottomWidth: 1,
    borderBottomColor: colors.separator,
  },
});
