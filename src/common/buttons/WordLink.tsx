import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { font, Weights } from '#/foundation/fonts';
import { textStyles, touchSize } from '#/foundation/scale';
import { TextButton } from './TextButton';

type Props = Omit<ComponentProps<typeof TextButton>, 'contentStyle'>;

/** A small way on in a word or two, as tall as a finger needs. */
export const WordLink = ({ style, containerStyle, ...props }: Props) => (
  <TextButton
    {...props}
    style={[styles.touch, style]}
    containerStyle={[styles.content, containerStyle]}
    contentStyle={styles.text}
  />
);

const styles = StyleSheet.create({
  touch: { height: touchSize, minWidth: touchSize },
  content: { flex: 1, justifyContent: 'center' },
  text: { ...textStyles.small, ...font(Weights.Bold) },
});
