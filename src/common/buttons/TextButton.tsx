/*
 * Makes a button of bare text whose letters change colour, with a slot on either side of them. Of
 * the two colours from `buttonHoc`, `color` goes to the text and `altColor` to the slots, so the
 * two can differ.
 */
import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { font } from '#/foundation/fonts';
import { Text } from '#/foundation/Text';
import { type ButtonColor, buttonHoc, inStyle } from './buttonHoc';

type Look = {
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<TextStyle>;
  /** What stands before and after the label, in the decoration's colour. */
  renderBefore?: (color: ButtonColor) => ReactNode;
  /**
   * Gets the colour as it is, a string or a moving one, so a plain style needs `inStyle` around
   * it.
   */
  render?: (color: ButtonColor) => ReactNode;
};

/**
 * The plain `Text` can't follow a moving colour.
 */
const AnimatedText = Animated.createAnimatedComponent(Text);

const Body = ({ style, children }: Look & { children: ReactNode }) => <View style={style}>{children}</View>;
Body.displayName = 'TextButton';

type ContentProps = Look & { color: ButtonColor; altColor: ButtonColor; children?: ReactNode };

/**
 * The colour stands last in the text's style, so one set in `contentStyle` has no effect.
 */
const Content = ({ containerStyle, contentStyle, renderBefore, render, color, altColor, children }: ContentProps) => (
  <View style={containerStyle}>
    {renderBefore?.(altColor)}
    <AnimatedText style={[styles.label, contentStyle, { color: inStyle(color) }]}>{children}</AnimatedText>
    {render?.(altColor)}
  </View>
);

export const TextButton = buttonHoc<Look>(Body, Content);

const styles = StyleSheet.create({ label: { ...font(), textAlign: 'center' } });
