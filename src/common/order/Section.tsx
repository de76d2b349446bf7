import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { gap, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { WordLink } from '../buttons/WordLink';

type EditProps = { what: string; onPress: () => void; text?: string; testID?: string };

/** Leads to where a choice can be changed. */
export const EditLink = ({ what, onPress, text = 'EDIT', testID }: EditProps) => (
  <WordLink
    style={styles.edit}
    containerStyle={styles.editContent}
    accessibilityLabel={`${text} ${what}`}
    onPress={onPress}
    testID={testID}
  >
    {text}
  </WordLink>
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
  // What is pressed in it reaches beyond its line.
  head: { zIndex: 1, flexDirection: 'row', alignItems: 'center', gap },
  title: { ...textStyles.heading, flex: 1 },
  // No taller in the page than its line.
  edit: { marginVertical: -10, marginRight: -8 },
  editContent: { minWidth: touchSize, paddingHorizontal: 8 },
});
