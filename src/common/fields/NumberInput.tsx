import { type Ref, useId, useImperativeHandle, useRef, useState } from 'react';
import { hasOneMore } from '#/foundation/formattedEntry';
import { getDigits, readAmount } from '#/foundation/formatters';
import { TextInput, type TextInputHandle, type TextInputProps } from '#/foundation/TextInput';
import { phone } from '#/platform/phone';
import { KeyboardBar } from './KeyboardBar';

type NumberInputHandle = { clear: () => void; focus: () => void };

type Props = Omit<TextInputProps, 'value' | 'onFocus' | 'ref'> & {
  ref?: Ref<NumberInputHandle>;
  /** Taken once, when the field is first shown. */
  defaultValue?: string;
  /** Gets the digits that stand in the field; an empty text when there are none. */
  onChangeText?: (digits: string) => void;
};

const CENT_DIGITS = 2;

function readDollars(text: string) {
  const amount = readAmount(text);
  return amount === undefined ? '' : String(Math.trunc(amount));
}

/** An amount in whole dollars. Nothing else can be typed or pasted. */
export function NumberInput({ ref, defaultValue = '', maxLength = 9, onChangeText, ...props }: Props) {
  const field = useRef<TextInputHandle>(null);
  const barID = useId();
  const [value, setValue] = useState(defaultValue);
  // A phone's keyboard runs ahead of what is drawn: a key comes behind the text that was typed, or behind the one shown for it.
  const last = useRef({ typed: defaultValue, shown: defaultValue });
  // Who types "25.00" doesn't mean 2500, though the mark isn't shown.
  const centsToCome = useRef(0);

  function show(digits: string) {
    last.current.shown = digits;
    setValue(digits);
  }
  useImperativeHandle(ref, () => ({ clear: () => show(''), focus: () => field.current?.focus() }));

  function read(text: string) {
    const { typed, shown } = last.current;
    const before = [typed, shown].find(one => hasOneMore(text, one));
    const isAtEnd = before !== undefined && text.startsWith(before);
    const isCent = isAtEnd && shown !== '' && centsToCome.current > 0;
    if (/[.,]$/.test(text)) centsToCome.current = CENT_DIGITS;
    else centsToCome.current = isCent ? centsToCome.current - 1 : 0;
    if (isCent) return shown;
    // A pasted amount that is too long stands as it is, to be refused: shortened it would be another one.
    if (before === undefined) return readDollars(text);
    const digits = readDollars(getDigits(isAtEnd ? shown + text.slice(-1) : text));
    return digits.length > maxLength ? shown : digits;
  }

  function change(text: string) {
    const digits = read(text);
    last.current.typed = text;
    show(digits);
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
        onFocus={() => {
          centsToCome.current = 0;
        }}
        onChangeText={change}
      />
      <KeyboardBar nativeID={barID} />
    </>
  );
}
