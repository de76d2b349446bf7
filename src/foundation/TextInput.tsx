import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  type TextInputProps as FrameworkProps,
  TextInput as FrameworkTextInput,
  StyleSheet,
  type TextInputChangeEvent,
} from 'react-native';
import { findCaret, isDeletedBehind, putCaret } from '#/platform/caret';
import { fixedSize } from '#/platform/fixedSize';
import { catchUp, readEntry } from './formattedEntry';

export type TextInputHandle = FrameworkTextInput;

export type TextInputProps = Omit<FrameworkProps, 'onChange'> & {
  /** What is left of a text that was typed or pasted. `maxLength` counts that: a blank or a sign must not cost a digit. */
  clean?: (text: string) => string;
};

type Props = TextInputProps & { ref?: Ref<TextInputHandle> };

/** The app's text input: it keeps its size whatever the system's font-size setting. */
export function TextInput({ ref, style, clean, maxLength, onChangeText, ...props }: Props) {
  const field = useRef<TextInputHandle>(null);
  useImperativeHandle(ref, () => field.current as TextInputHandle, []);
  const [moved, setMoved] = useState<{ caret: number }>();
  const last = useRef({ typed: '', shown: { text: '', caret: 0 } });
  useLayoutEffect(() => {
    if (moved) putCaret(field.current, moved.caret);
  }, [moved]);

  function change(event: TextInputChangeEvent) {
    const { text } = event.nativeEvent;
    if (!clean) return onChangeText?.(text);
    const before = props.value ?? '';
    const caret = findCaret(event, before);
    const limited = (entry: string) => clean(entry).slice(0, maxLength);
    const entry = catchUp({ text, caret }, last.current.typed, last.current.shown);
    const kept = readEntry({ ...entry, before, clean: limited, isBackspace: !isDeletedBehind(event) });
    last.current = { typed: text, shown: kept };
    // Of two keys that came before anything was drawn, the last one tells.
    setMoved(kept.text !== text && caret < text.length ? kept : undefined);
    onChangeText?.(kept.text);
  }

  return (
    <FrameworkTextInput
      {...props}
      ref={field}
      maxLength={clean ? undefined : maxLength}
      onChange={change}
      style={[styles.unframed, style]}
      {...fixedSize}
    />
  );
}

/** A browser draws a frame around the field in use; the app's own fields show it by their line. */
const styles = StyleSheet.create({ unframed: { outlineWidth: 0 } });
