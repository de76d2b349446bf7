import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Text } from '../../foundation/Text';
import type { HeaderOptions } from './types';

/** The bar above a screen. Both sides get the same room, so that the title stays in the middle. */
export function StackHeader({ options }: { options: HeaderOptions }) {
  const inset = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const { title, headerTitle = title, headerLeft, headerRight, headerStyle, headerTitleStyle } = options;
  return (
    <View style={[headerStyle, styles.header, { paddingTop: inset }]}>
      <View style={[headerStyle, styles.bar]}>
        <View style={[styles.side, styles.left]}>{headerLeft}</View>
        <View style={styles.middle}>
          {typeof headerTitle === 'string' ? (
            <Text accessibilityRole="header" numberOfLines={1} style={headerTitleStyle}>
              {headerTitle}
            </Text>
          ) : (
            headerTitle
          )}
        </View>
        <View style={[styles.side, styles.right]}>{headerRight}</View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: 'auto' },
});
