import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { colors } from '#/foundation/colors';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  text: string;
  icon: ReactNode;
  backgroundColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Stands above every offline screen and says why the app is offline. */
export function OfflineBanner({ text, icon, backgroundColor = colors.white, style, children }: Props) {
  const paddingTop = useContext(SafeAreaInsetsContext)?.top ?? 0;
  return (
    <View style={[{ backgroundColor, paddingTop }, style]}>
      <View style={styles.bar}>
        {icon}
        <Text style={styles.text} numberOfLines={3} accessibilityRole="alert">
          {text}
        </Text>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    height: 64,
    paddingHorizontal: sideMargin,
    flexDirection: 'row',
    alignItems: 'center',
    gap,
    backgroundColor: colors.boulder,
  },
  text: { ...textStyles.caption, flex: 1, color: colors.white },
});
