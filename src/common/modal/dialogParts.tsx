import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { scaledSize } from '../../foundation/layout';
import { Text } from '../../foundation/Text';
import { OutlinedButton } from '../OutlinedButton';
import { PanelButton } from '../PanelButton';

type BodyProps = {
  style?: StyleProp<ViewStyle>;
  /** Only a part of the dialog scrolls, and its owner sees to that. */
  hasOwnScroll?: boolean;
  children: ReactNode;
};

/** Scrolls where a small phone has no room for all of it. */
export const DialogBody = ({ style, hasOwnScroll = false, children }: BodyProps) =>
  hasOwnScroll ? (
    <View style={[styles.shrinking, styles.body, style]}>{children}</View>
  ) : (
    <ScrollView
      style={styles.shrinking}
      contentContainerStyle={[styles.body, style]}
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
    >
      {children}
    </ScrollView>
  );

/** What screen readers call a dialog and a sheet: the text with this id in it. */
export const DIALOG_NAME_ID = 'dialog_name';
export const SHEET_NAME_ID = 'sheet_name';

type TextProps = { id?: string; style?: StyleProp<TextStyle>; children: ReactNode };

export const DialogTitle = ({ id = DIALOG_NAME_ID, style, children }: TextProps) => (
  <Text id={id} style={[styles.title, style]} accessibilityRole="header">
    {children}
  </Text>
);

export const DialogText = ({ id, style, children }: TextProps) => (
  <Text id={id} style={[styles.text, style]}>
    {children}
  </Text>
);

type ButtonProps = {
  children: ReactNode;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<TextStyle>;
};

/** The way forward. */
export const MainAnswer = ({ contentStyle, ...props }: ButtonProps) => (
  <PanelButton {...props} containerStyle={styles.content} contentStyle={[styles.label, contentStyle]} />
);

/** The way out. */
export const OtherAnswer = ({ contentStyle, ...props }: ButtonProps) => (
  <OutlinedButton {...props} containerStyle={styles.content} contentStyle={[styles.label, contentStyle]} />
);

const styles = StyleSheet.create({
  shrinking: { flexGrow: 0, flexShrink: 1 },
  body: { alignItems: 'center', paddingHorizontal: 20, paddingTop: 28, paddingBottom: 20 },
  title: { ...font(Weights.SemiBold), fontSize: 22, lineHeight: 28, color: colors.heavyMetal, textAlign: 'center' },
  text: { ...font(), marginTop: 12, fontSize: 16, lineHeight: 23, color: colors.charcoal, textAlign: 'center' },
  // Long answers stay on one line on small phones too.
  content: { marginHorizontal: 8 },
  label: { fontSize: scaledSize(17) },
});
