/*
 * Sets a bullet beside its content. A string is wrapped in a text that fills the row; anything
 * else is rendered as given, and `textStyle` does not reach it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

type Props = {
  /** A text, or a control that has a look of its own. */
  children: ReactNode;
  viewStyle?: StyleProp<ViewStyle>;
  bulletStyle?: StyleProp<TextStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const BulletInfoItem = ({ children, viewStyle, bulletStyle, textStyle }: Props) => (
  <View style={[styles.row, viewStyle]}>
    <Text style={[styles.text, styles.bullet, bulletStyle]} aria-hidden>
      •
    </Text>
    {typeof children === 'string' ? <Text style={[styles.text, styles.fill, textStyle]}>{children}</Text> : children}
  </View>
);

/**
 * The bullet's fixed width keeps wrapped lines under the first word, not under the dot.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', marginTop: 8 },
  text: textStyles.body,
  bullet: { width: 16 },
  fill: { flex: 1 },
});
