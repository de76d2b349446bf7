import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '#/foundation/colors';
import { Text } from '#/foundation/Text';

/** A way on in the middle of a sentence. */
export const InlineLink = (props: Omit<ComponentProps<typeof Text>, 'style'>) => (
  <Text accessibilityRole="link" {...props} style={styles.link} />
);

const styles = StyleSheet.create({ link: { color: colors.red, textDecorationLine: 'underline' } });
