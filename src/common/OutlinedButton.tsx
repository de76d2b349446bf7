import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../foundation/colors';
import { PanelButton } from './PanelButton';

/** For the action that isn't the main one. */
export const OutlinedButton = ({ style, contentStyle, ...props }: ComponentProps<typeof PanelButton>) => (
  <PanelButton
    color={colors.white}
    pressedColor={colors.whiteTwo}
    containerStyle={styles.content}
    {...props}
    style={[styles.outline, style]}
    contentStyle={[styles.label, contentStyle]}
  />
);

const styles = StyleSheet.create({
  outline: { borderWidth: 2, borderColor: colors.red },
  content: { marginHorizontal: 8 },
  label: { color: colors.red },
});
