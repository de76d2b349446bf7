/*
 * Draws a white rounded card around its children, evenly spaced by the shared gap. The title is
 * optional, and when given it is announced as a header to screen readers.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { cardRadius, gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

export const SettingsCard = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    {title && (
      <Text style={textStyles.heading} accessibilityRole="header">
        {title}
      </Text>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { gap, padding: 16, borderRadius: cardRadius, backgroundColor: colors.white },
});
