/*
 * Draws a pressable label for each tab it is given and reports a press by its position. It keeps
 * no state: the caller says which tab is focused.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '#/foundation/Text';
import { type TabBarProps, tabLabel } from './tabBar';

/** Labels in a row, the shown one underlined. */
export function TopTabBar({ tabs, jumpToIndex, tabBarOptions = {} }: TabBarProps) {
  const { activeTintColor, inactiveTintColor, style, tabStyle, labelStyle, indicatorStyle } = tabBarOptions;
  return (
    <View accessibilityRole="tablist" style={[styles.bar, style]}>
      {tabs.map((tab, index) => {
        const { route, options, focused } = tab;
        // Stays undefined when no tint is given; a colour in `labelStyle` comes later and wins.
        const color = focused ? activeTintColor : inactiveTintColor;
        const label = tabLabel(tab);
        // A tab's own `tabBarOnPress` replaces the jump altogether. A label that isn't a string is
        // drawn as it is, without tint.
        return (
          <Pressable
            key={route.key}
            accessibilityRole="tab"
            aria-selected={focused}
            style={[styles.tab, tabStyle]}
            onPress={options.tabBarOnPress ?? (() => jumpToIndex(index))}
          >
            {typeof label === 'string' ? <Text style={[{ color }, labelStyle]}>{label}</Text> : label}
            {focused && <View style={[styles.indicator, indicatorStyle]} />}
          </Pressable>
        );
      })}
    </View>
  );
}

/**
 * The indicator lies outside the layout, so it never shifts a label; its size and colour come from
 * `indicatorStyle`.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  tab: { alignItems: 'center', justifyContent: 'center' },
  indicator: { position: 'absolute', bottom: 0, left: 0 },
});
