import type { Ref } from 'react';
import { type TextInputProps as FrameworkProps, TextInput as FrameworkTextInput, StyleSheet } from 'react-native';
import { keepCaret } from '#/platform/caret';
import { fixedSize } from '#/platform/fixedSize';

export type TextInputHandle = FrameworkTextInput;

export type TextInputProps = FrameworkProps & {
  /** What is left of a text that was typed or pasted. `maxLength` counts that: a blank or a sign must not cost a digit. */
  clean?: (text: string) => string;
};

type Props = TextInputProps & { ref?: Ref<TextInputHandle> };

/** The app's text input: it keeps its size whatever the system's font-size setting. */
export function TextInput({ style, clean, maxLength, onChangeText, ...props }: Props) {
  function change(text: string) {
    const kept = clean ? clean(text).slice(0, maxLength) : text;
    if (kept !== text) keepCaret(text);
    onChangeText?.(kept);
  }

  return (
    <FrameworkTextInput
      {...props}
      maxLength={clean ? undefined : maxLength}
      onChangeText={change}
      style={[styles.unframed, style]}
      {...fixedSize}
    />
  );
}

/** A browser draws a frame around the field in use; the app's own fields show it by their line. */
const styles = StyleSheet.create({ unframed: { outlineWidth: 0 } });
