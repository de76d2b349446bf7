/*
 * Makes a small fixed-size button around one picture, by handing a frame and a content to
 * `buttonHoc`, which adds the pressing and the colours. The colour that comes back goes to the
 * picture as its tint, so the picture itself turns under the finger.
 */
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture, type PictureSource } from '../pictures/Picture';
import { type ButtonColor, buttonHoc } from './buttonHoc';

type Look = {
  source: PictureSource;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ImageStyle>;
  testID?: string;
};

/**
 * Is handed `color` as well and leaves it, so the ground stays as `style` has it.
 */
const Box = ({ style, children }: Look & { children: ReactNode }) => (
  <View style={[styles.box, style]}>{children}</View>
);
// `buttonHoc` reads this while it wraps, so it is set before that call.
Box.displayName = 'IconButton';

const Content = ({ source, containerStyle, contentStyle, color, testID }: Look & { color: ButtonColor }) => (
  <View style={[styles.content, containerStyle]}>
    <Picture source={source} style={contentStyle} tint={color} testID={testID} />
  </View>
);

/** A small picture to press. Give it room or a `hitSlop` of its own where fingers are to find it. */
export const IconButton = buttonHoc<Look>(Box, Content);

const styles = StyleSheet.create({
  box: { width: 22, height: 22 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
