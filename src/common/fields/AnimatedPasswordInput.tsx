/*
 * Lays an eye button over the right end of the shared text field. It keeps no state: a press calls
 * the owner, whose new `secureTextEntry` then changes the field, the picture and the button's
 * label together.
 */
import { Pressable, StyleSheet } from 'react-native';
import { textStyles } from '#/foundation/scale';
import { FloatingIcon } from '../pictures/FloatingIcon';
import type { PictureSource } from '../pictures/Picture';
import { AnimatedTextInput, type AnimatedTextInputProps } from './AnimatedTextInput';

type Props = AnimatedTextInputProps & {
  /** The owner turns `secureTextEntry` over. */
  onTogglePress: () => void;
  showHideSource?: { show: PictureSource; hide: PictureSource };
};

/** A password field with an eye that shows what was typed. */
export function AnimatedPasswordInput({ onTogglePress, showHideSource, children, ...props }: Props) {
  const { show, hide } = showHideSource ?? { show: 'show', hide: 'hide' };
  // The picture shows how things are now, while the label says what a press will do.
  const isHidden = props.secureTextEntry;
  // The right padding matches the button's width, and a caller may change it; the text type comes
  // after the props, so it stays a password.
  return (
    <AnimatedTextInput style={styles.text} padRight={44} {...props} textType="password">
      <Pressable
        style={styles.toggle}
        accessibilityRole="button"
        accessibilityLabel={isHidden ? 'Show password' : 'Hide password'}
        onPress={onTogglePress}
      >
        <FloatingIcon source={isHidden ? hide : show} />
      </Pressable>
      {children}
    </AnimatedTextInput>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: textStyles.small.fontSize },
  toggle: { position: 'absolute', right: 0, top: 0, width: 44, height: 55 },
});
