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

/** A number in a small circle. */
export const Counter = ({ count, size = 18, color = colors.red, style, textStyle }: Props) => (
  <View style={[styles.circle, { width: size, height: size, borderRadius: pillRadius, backgroundColor: color }, style]}>
    <Text style={[styles.count, textStyle]}>{count}</Text>
  </View>
);

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  count: { ...textStyles.caption, color: colors.white, textAlign: 'center' },
});
