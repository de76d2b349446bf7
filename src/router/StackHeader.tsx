import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Text } from '#/foundation/Text';
import type { HeaderOptions } from './types';

/** The bar above a screen. The title lies in the middle of it, whatever stands on both sides. */
export function StackHeader({ options }: { options: HeaderOptions }) {
  const paddingTop = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const { title, headerTitle = title, headerLeft, headerRight, headerStyle, headerTitleStyle } = options;
  const { backgroundColor } = StyleSheet.flatten(headerStyle) ?? {};
  const isText = typeof headerTitle === 'string';

  return (
    <View style={{ backgroundColor, paddingTop }}>
      <View style={[headerStyle, styles.bar]}>
        <View style={[StyleSheet.absoluteFill, styles.title]} pointerEvents="box-none">
          {isText ? (
            <Text accessibilityRole="header" aria-level={1} style={headerTitleStyle} numberOfLines={2}>
              {headerTitle}
            </Text>
          ) : (
            headerTitle
          )}
        </View>
        <View style={styles.side}>{headerLeft}</View>
        <View style={styles.side}>{headerRight}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between' },
  // One control fits beside it on each side.
  title: { paddingHorizontal: 56, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  side: { flexDirection: 'row', alignItems: 'center' },
});
