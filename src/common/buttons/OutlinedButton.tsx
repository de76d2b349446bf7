import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { pillRadius } from '#/foundation/scale';
import { PanelButton } from './PanelButton';

/** For the action that isn't the main one. */
export const OutlinedButton = ({ containerStyle, contentStyle, ...props }: ComponentProps<typeof PanelButton>) => (
  <PanelButton
    color={colors.white}
    pressedColor={colors.whiteTwo}
    {...props}
    containerStyle={[containerStyle, styles.outline]}
    contentStyle={[styles.label, contentStyle]}
  />
);

const styles = StyleSheet.create({
  // Lies within what takes the touches, which would else be smaller by it.
  outline: {
    marginHorizontal: 0,
    paddingHorizontal: 6,
    borderWidth: 2,
    borderRadius: pillRadius,
    borderColor: colors.red,
  },
  label: { color: colors.red },
});
