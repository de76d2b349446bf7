/*
 * Fills a pill with the colour that `buttonHoc` moves, and centres a label in it. Both parts get
 * the same props and pick their own: `style` is for the pill, `containerStyle` and `contentStyle`
 * are for what stands inside the pressable. The label has a colour of its own, so a press changes
 * the ground and not the text.
 */
import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { type ButtonColor, buttonHoc, inStyle } from './buttonHoc';

type Look = {
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<TextStyle>;
  /** Whether the children are a label, or elements that are placed as they are. */
  hasTextContent?: boolean;
  /**
   * Marks the label's test id too: `save` becomes `save_disabled` there, while the pressable
   * around it keeps `save`.
   */
  disabled?: boolean;
  testID?: string;
};

/**
 * Has to be an `Animated.View`, as `inStyle` gives a moving value unless the colour is a plain
 * string. A `backgroundColor` in `style` comes later and would hold still.
 */
function Pill({ style, color, children }: Look & { color: ButtonColor; children: ReactNode }) {
  return <Animated.View style={[styles.pill, { backgroundColor: inStyle(color) }, style]}>{children}</Animated.View>;
}
Pill.displayName = 'PanelButton';

function Label({
  containerStyle,
  contentStyle,
  hasTextContent = true,
  disabled,
  testID,
  children,
}: Look & { children?: ReactNode }) {
  return (
    <View
      style={[styles.content, containerStyle]}
      testID={getTestID(disabled && testID ? `${testID}_disabled` : testID)}
    >
      {hasTextContent ? <Text style={[styles.label, contentStyle]}>{children}</Text> : children}
    </View>
  );
}

/** The app's main action button. */
export const PanelButton = buttonHoc<Look>(Pill, Label);

const styles = StyleSheet.create({
  pill: { height: 44, borderRadius: pillRadius },
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginHorizontal: 14 },
  label: { ...textStyles.heading, color: colors.white, textAlign: 'center' },
});
