import { type ReactNode, useContext } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { scaledSize } from '#/foundation/layout';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { PageHeading } from '#/platform/pageHeading';
import { useNews } from '#/platform/secondTap';
import { OutlinedButton } from '../buttons/OutlinedButton';
import { PanelButton } from '../buttons/PanelButton';

type BodyProps = {
  style?: StyleProp<ViewStyle>;
  /** Only a part of the dialog scrolls, and its owner sees to that. */
  hasOwnScroll?: boolean;
  children: ReactNode;
};

/** Scrolls where a small phone has no room for all of it. The answers stand below, and stay in sight. */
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

type AnswersProps = { isRow?: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** What ends the dialog, one below the other or side by side. In a sheet they can take the place of others. */
export function DialogAnswers({ isRow = false, style, children }: AnswersProps) {
  useNews();
  return <View style={[styles.answers, isRow && styles.row, style]}>{children}</View>;
}

/** What screen readers call a dialog and a sheet: the text with this id in it. */
export const DIALOG_NAME_ID = 'dialog_name';
export const SHEET_NAME_ID = 'sheet_name';

/** What makes a text the dialog's name, which a screen reader is led to. Any other id is left as it is. */
export function useNameProps(id?: string) {
  const ref = useContext(PageHeading);
  return { id, ref: id === DIALOG_NAME_ID || id === SHEET_NAME_ID ? ref : undefined };
}

type TextProps = { id?: string; style?: StyleProp<TextStyle>; children: ReactNode };

export const DialogTitle = ({ id = DIALOG_NAME_ID, style, children }: TextProps) => (
  <Text {...useNameProps(id)} style={[styles.title, style]} accessibilityRole="header">
    {children}
  </Text>
);

export const DialogText = ({ id, style, children }: TextProps) => (
  <Text {...useNameProps(id)} style={[styles.text, style]}>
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
export const MainAnswer = ({ testID = 'main_answer_bttn', contentStyle, ...props }: ButtonProps) => (
  <PanelButton {...props} testID={testID} containerStyle={styles.content} contentStyle={[styles.label, contentStyle]} />
);

/** The way out. */
export const OtherAnswer = ({ testID = 'other_answer_bttn', contentStyle, ...props }: ButtonProps) => (
  <OutlinedButton
    {...props}
    testID={testID}
    containerStyle={styles.content}
    contentStyle={[styles.label, contentStyle]}
  />
);

const styles = StyleSheet.create({
  shrinking: { flexGrow: 0, flexShrink: 1 },
  body: { alignItems: 'center', paddingHorizontal: sideMargin, paddingTop: 28, paddingBottom: 12 },
  // A word that is longer than the dialog is broken.
  title: { ...textStyles.title, maxWidth: '100%', textAlign: 'center' },
  text: { ...textStyles.body, maxWidth: '100%', marginTop: 12, textAlign: 'center' },
  answers: { alignSelf: 'stretch', gap, marginTop: 12, marginBottom: 20, marginHorizontal: sideMargin },
  row: { flexDirection: 'row' },
  // Long answers stay on one line on small phones too.
  content: { marginHorizontal: 8 },
  label: { fontSize: scaledSize(textStyles.heading.fontSize) },
});
