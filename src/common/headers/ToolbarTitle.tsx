/*
 * Draws a screen's title as a heading of the first level, in the middle of the header's free
 * height. Its text style is exported separately, because the stack configuration uses it for plain
 * titles too.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { scaledSize } from '#/foundation/layout';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

export const ToolbarTitle = ({ children }: { children: ReactNode }) => (
  <View style={styles.area}>
    <Text style={styles.title} accessibilityRole="header" aria-level={1}>
      {children}
    </Text>
  </View>
);

/** Long names of screens keep to one line on small phones too. */
export const headerTitle = {
  ...textStyles.title,
  fontSize: scaledSize(20),
  lineHeight: scaledSize(24),
  textAlign: 'center',
} as const;

/**
 * Reads `headerTitle` while the module loads, so that has to be declared above.
 */
const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center', backgroundColor: colors.white },
  title: { ...headerTitle, width: '100%' },
});
