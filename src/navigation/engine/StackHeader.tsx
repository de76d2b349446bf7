import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Text } from '../../foundation/Text';
import type { HeaderOptions } from './types';

/** The bar above a screen. Both sides get the same room, so that the title stays in the middle. */
export function StackHeader({ options }: { options: HeaderOptions }) {
  const paddingTop = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const { title, headerTitle = title, headerLeft, headerRight, headerStyle, headerTitleStyle } = options;
  const { backgroundColor } = StyleSheet.flatten(headerStyle) ?? {};
  const isText = typeof headerTitle === 'string';

  return (
    <View style={{ backgroundColor, paddingTop }}>
      <View style={[headerStyle, styles.bar]}>
        <View style={[styles.side, styles.left]}>{headerLeft}</View>
        {isText ? (
          <Text accessibilityRole="header" style={[headerTitleStyle, styles.title]}>
            {headerTitle}
          </Text>
        ) : (
          headerTitle
        )}
        <View style={[styles.side, styles.right]}>{headerRight}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center' },
  title: { flexShrink: 1 },
  side: { flexGrow: 1, flexBasis: 0 },
  left: { alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
});
