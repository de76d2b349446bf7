import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '../foundation/colors';
import { font, Weights } from '../foundation/fonts';
import { scaledSize } from '../foundation/layout';
import { Text } from '../foundation/Text';

export const ToolbarTitle = ({ children }: { children: ReactNode }) => (
  <View style={styles.area}>
    <Text style={styles.title} accessibilityRole="header">
      {children}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
  title: {
    ...font(Weights.SemiBold),
    width: '100%',
    fontSize: scaledSize(20),
    lineHeight: scaledSize(24),
    color: colors.heavyMetal,
    textAlign: 'center',
  },
});
