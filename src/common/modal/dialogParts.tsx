import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { Text } from '../../foundation/Text';
import { PanelButton } from '../PanelButton';

export const DialogBody = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.body, style]}>{children}</View>
);

export const DialogTitle = ({ style, children }: { style?: StyleProp<TextStyle>; children: ReactNode }) => (
  <Text style={[styles.title, style]} accessibilityRole="header">
    {children}
  </Text>
);

export const DialogText = ({ style, children }: { style?: StyleProp<TextStyle>; children: ReactNode }) => (
  <Text style={[styles.text, style]}>{children}</Text>
);

type ButtonProps = {
  children: ReactNode;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<TextStyle>;
};

/** The way forward. */
export const FilledButton = (props: ButtonProps) => <PanelButton {...props} />;

/** The way out: white, with a red edge. */
export const OutlinedButton = ({ style, contentStyle, ...props }: ButtonProps) => (
  <PanelButton
    {...props}
    color={colors.white}
    pressedColor={colors.whiteTwo}
    style={[styles.outlined, style]}
    contentStyle={[styles.outlinedLabel, contentStyle]}
  />
);

const styles = StyleSheet.create({
  body: { alignItems: 'center', paddingHorizontal: 20, paddingTop: 28, paddingBottom: 20 },
  title: { ...font(Weights.SemiBold), fontSize: 22, lineHeight: 28, color: colors.heavyMetal, textAlign: 'center' },
  text: { ...font(), marginTop: 12, fontSize: 16, lineHeight: 23, color: colors.charcoal, textAlign: 'center' },
  outlined: { borderWidth: 2, borderColor: colors.red },
  outlinedLabel: { color: colors.red },
});
