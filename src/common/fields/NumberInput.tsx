import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { TextInput, type TextInputHandle, type TextInputProps } from '#/foundation/TextInput';
import { phone } from '#/platform/phone';
import { KeyboardBar } from './KeyboardBar';

type NumberInputHandle = { clear: () => void; focus: () => void };

type Props = Omit<TextInputProps, 'value' | 'ref'> & {
  ref?: Ref<NumberInputHandle>;
  /** Taken once, when the field is first shown. */
  defaultValue?: string;
  /** Gets the digits that stand in the field; an empty text when there are none. */
  onChangeText?: (digits: string) => void;
};

/** "12a34" and "12.5" are 12. */
const readDigits = (text: string) => /\d+/.exec(text)?.[0] ?? '';

/** A whole number. Nothing else can be typed or pasted. */
export function NumberInput({ ref, defaultValue = '', onChangeText, ...props }: Props) {
  const field = useRef<TextInputHandle>(null);
  const [value, setValue] = useState(defaultValue);
  useImperativeHandle(ref, () => ({ clear: () => setValue(''), focus: () => field.current?.focus() }));

  function change(text: string) {
    const digits = readDigits(text);
    setValue(digits);
    onChangeText?.(digits);
  }

  const isIPhone = phone.os === 'ios';
  return (
    <>
      <TextInput
        keyboardType={isIPhone ? 'number-pad' : 'numeric'}
        inputAccessoryViewID="Done"
        returnKeyType="done"
        underlineColorAndroid="transparent"
        {...props}
        ref={field}
        value={value}
        onChangeText={change}
      />
      {isIPhone && <KeyboardBar />}
    </>
  );
}
