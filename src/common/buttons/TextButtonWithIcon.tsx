/*
 * Puts a picture beside the text of a `TextButton` by filling one of its two slots. The slot's
 * tint comes from `altColor`, so the icon moves with the press but keeps its colour when the
 * button is selected.
 */
import type { ComponentProps } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, View } from 'react-native';
import { textStyles } from '#/foundation/scale';
import { Picture, type PictureSource } from '../pictures/Picture';
import type { ButtonColor } from './buttonHoc';
import { TextButton } from './TextButton';

type Props = ComponentProps<typeof TextButton> & {
  source: PictureSource;
  iconPosition?: 'left' | 'right';
  iconStyle?: StyleProp<ImageStyle>;
};

/** A text to press, with an icon beside it. */
export function TextButtonWithIcon({ source, iconPosition = 'right', iconStyle, testID, ...props }: Props) {
  const drawIcon = (tint: ButtonColor) => (
    <View style={iconPosition === 'left' ? styles.before : styles.after}>
      <Picture source={source} size={16} style={iconStyle} tint={tint} testID={testID} />
    </View>
  );
  // The caller's props are spread after this, so a `render` of their own replaces an icon on the
  // right, and stands across from one on the left.
  const place = iconPosition === 'left' ? { renderBefore: drawIcon } : { render: drawIcon };
  return (
    <TextButton
      {...place}
      {...props}
      testID={testID}
      containerStyle={[textButtonRow.row, props.containerStyle]}
      contentStyle={[textButtonRow.label, props.contentStyle]}
    />
  );
}
TextButtonWithIcon.displayName = 'TextButtonWithIcon';

/**
 * Shared with `TextButtonWithSwitch`, so a change here moves both. It can stand below its use
 * because it is read at drawing, when the module has loaded.
 */
export const textButtonRow = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-start' },
  label: textStyles.caption,
});

const styles = StyleSheet.create({ before: { marginRight: 4 }, after: { marginLeft: 6 } });
