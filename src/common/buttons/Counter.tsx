import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  count: number;
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/** A number in a small circle, which grows with it. */
export const Counter = ({ count, size = 18, color = colors.red, style, textStyle }: Props) => (
  <View
    style={[styles.circle, { minWidth: size, height: size, borderRadius: pillRadius, backgroundColor: color }, style]}
  >
    <Text style={[styles.count, textStyle]}>{count}</Text>
  </View>
);

const styles = StyleSheet.create({
  circle: { paddingHorizontal: 2, alignItems: 'center', justifyContent: 'center' },
  count: { ...textStyles.caption, color: colors.white, textAlign: 'center' },
});
