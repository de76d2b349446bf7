import { type Ref, useId, useImperativeHandle, useRef, useState } from 'react';
import { getDigits, readAmount } from '#/foundation/formatters';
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

function readDollars(text: string) {
  const amount = readAmount(text);
  return amount === undefined ? '' : String(Math.trunc(amount));
}

/** Whether a single sign has come, wherever in the text. */
const hasOneMore = (text: string, before: string) =>
  [...text].some((_, place) => text.slice(0, place) + text.slice(place + 1) === before);

/** An amount in whole dollars. Nothing else can be typed or pasted. */
export function NumberInput({ ref, defaultValue = '', maxLength = 9, onChangeText, ...props }: Props) {
  const field = useRef<TextInputHandle>(null);
  const barID = useId();
  const [value, setValue] = useState(defaultValue);
  // Who types "25.00" doesn't mean 2500, though the mark isn't shown.
  const isInCents = useRef(false);
  useImperativeHandle(ref, () => ({ clear: () => setValue(''), focus: () => field.current?.focus() }));

  function read(text: string) {
    const isTyped = hasOneMore(text, value);
    isInCents.current = isTyped && text.startsWith(value) && (isInCents.current || /[.,]$/.test(text));
    // A pasted amount that is too long stands as it is, to be refused: shortened it would be another one.
    if (!isTyped) return readDollars(text);
    const digits = readDollars(getDigits(text));
    return isInCents.current || digits.length > maxLength ? value : digits;
  }

  function change(text: string) {
    const digits = read(text);
    setValue(digits);
    onChangeText?.(digits);
  }

  return (
    <>
      <TextInput
        keyboardType={phone.os === 'ios' ? 'number-pad' : 'numeric'}
        inputAccessoryViewID={barID}
        returnKeyType="done"
        underlineColorAndroid="transparent"
        {...props}
        ref={field}
        value={value}
        onChangeText={change}
      />
      <KeyboardBar nativeID={barID} />
    </>
  );
}
