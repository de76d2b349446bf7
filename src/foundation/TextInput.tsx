import type { Ref } from 'react';
import { TextInput as FrameworkTextInput, StyleSheet, type TextInputProps } from 'react-native';

export type TextInputHandle = FrameworkTextInput;

export type { TextInputProps };

type Props = TextInputProps & { ref?: Ref<TextInputHandle> };

/** The app's text input: it keeps its size whatever the system's font-size setting. */
export function TextInput({ style, ...props }: Props) {
  return (
    <FrameworkTextInput
      {...props}
      style={[styles.unframed, style]}
      allowFontScaling={false}
      maxFontSizeMultiplier={1}
    />
  );
}

/** A browser draws a frame around the field in use; the app's own fields show it by their line. */
const styles = StyleSheet.create({ unframed: { outlineWidth: 0 } });
