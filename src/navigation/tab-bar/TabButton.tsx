import { Pressable, StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { phone } from '#/platform/phone';
import { type Tab, tabLabel } from '#/router/tabBar';

type Props = { tab: Tab; isDisabled: boolean; onPress: () => void };

export function TabButton({ tab, isDisabled, onPress }: Props) {
  const { focused, options, route } = tab;
  const label = tabLabel(tab);
  return (
    <Pressable
      style={({ pressed }) => [styles.tab, pressed && styles.pressed]}
      accessibilityRole="tab"
      // A tab that is off answers a press with the reason, so it isn't disabled for screen readers.
      accessibilityLabel={isDisabled ? `${route.routeName}, unavailable` : undefined}
      aria-selected={focused}
      onPress={onPress}
    >
      <View style={[styles.content, isDisabled && styles.disabled]}>
        {typeof label === 'string' ? (
          <Text style={[styles.label, focused && styles.focused]} numberOfLines={1}>
            {label.toUpperCase()}
          </Text>
        ) : (
          label
        )}
        <View style={styles.icon}>{options.tabBarIcon?.({ focused })}</View>
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1, height: phone.os === 'android' ? 54 : 69, paddingTop: 7 },
  pressed: { backgroundColor: colors.grayHighlightColor },
  // The name is read first, then what a badge adds to it.
  content: { flexDirection: 'column-reverse', alignItems: 'center' },
  disabled: { opacity: 0.5 },
  icon: { height: 28, justifyContent: 'center' },
  label: { ...textStyles.caption, marginTop: 1 },
  focused: { color: colors.red },
});
