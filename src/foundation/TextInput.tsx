import type { Ref } from 'react';
import { TextInput as FrameworkTextInput, type TextInputProps } from 'react-native';

export type TextInputHandle = FrameworkTextInput;

export type { TextInputProps };

type Props = TextInputProps & { ref?: Ref<TextInputHandle> };

/** The app's text input: it keeps its size whatever the system's font-size setting. */
export function TextInput(props: Props) {
  return <FrameworkTextInput {...props} allowFontScaling={false} maxFontSizeMultiplier={1} />;
}
