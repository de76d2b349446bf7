import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TextButton } from '../../common/TextButton';
import { colors } from '../../foundation/colors';
import { font, Weights } from '../../foundation/fonts';
import { textStyles, touchSize } from '../../foundation/scale';
import { Text } from '../../foundation/Text';

type EditProps = { what: string; onPress: () => void; text?: string; testID?: string };

/** Leads to where a choice can be changed. */
export const EditLink = ({ what, onPress, text = 'EDIT', testID }: EditProps) => (
  <TextButton
    style={styles.edit}
    containerStyle={styles.editContent}
    contentStyle={styles.editText}
    accessibilityLabel={`${text} ${what}`}
    onPress={onPress}
    testID={testID}
  >
    {text}
  </TextButton>
);

type Props = {
  title: string;
  /** In the corner across from the title. */
  edit?: ReactNode;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Parts a section from the one above it in its card. */
export const nextSection = { borderTopWidth: 1, borderTopColor: colors.separator } as const;

/** One matter of the order: what it is called, what was chosen, and the way to change that. */
export const Section = ({ title, edit, style, children }: Props) => (
  <View style={[styles.section, style]}>
    <View style={styles.head}>
      <Text style={styles.title} accessibilityRole="header">
        {title}
      </Text>
      {edit}
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { paddingVertical: 14 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { ...textStyles.heading, flex: 1 },
  // As tall as a finger needs, and no taller in the page than its line.
  edit: { height: touchSize, marginVertical: -10, marginRight: -8 },
  editContent: { flex: 1, minWidth: touchSize, justifyContent: 'center', paddingHorizontal: 8 },
  editText: { ...textStyles.small, ...font(Weights.Bold) },
});
