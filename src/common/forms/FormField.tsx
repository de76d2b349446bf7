import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { colors } from '#/foundation/colors';
import {
  AnimatedTextInput,
  type AnimatedTextInputHandle,
  type AnimatedTextInputProps,
} from '../fields/AnimatedTextInput';
import { FloatingIcon } from '../pictures/FloatingIcon';
import { FieldError } from './FieldError';
import { type FieldKind, fieldKinds } from './fieldKinds';
import { useNextField } from './fieldOrder';

type Props = Omit<AnimatedTextInputProps, 'onEdit' | 'defaultValue'> & {
  ref?: Ref<AnimatedTextInputHandle>;
  kind?: FieldKind;
  value: string;
  onEdit: (text: string) => void;
  /** What is wrong with it. Where the words stand elsewhere, `hasError` marks it alone. */
  error?: string | false;
  /** The keyboard goes, where it otherwise moves on to the next field. */
  isLast?: boolean;
  /** The keyboard moves on by itself after the last character that fits. */
  movesOnWhenFull?: boolean;
  /** The keyboard's own key does what the main button does. */
  onGo?: () => void;
};

/** A text field of a form: label, what is wrong, autofill, format while typing, and the keyboard's way on. */
export function FormField(props: Props) {
  const {
    ref,
    kind = 'text',
    value,
    onEdit,
    error,
    hasError = !!error,
    isLast,
    movesOnWhenFull,
    onGo,
    ...input
  } = props;
  const field = useRef<AnimatedTextInputHandle>(null);
  const shown = useRef(value);
  const focusNext = useNextField(field);
  useImperativeHandle(ref, () => field.current as AnimatedTextInputHandle);

  // The text can come from elsewhere too: an account that has been loaded anew.
  useEffect(() => {
    if (value === shown.current) return;
    shown.current = value;
    field.current?.setInputValue(value);
  }, [value]);

  const settings: Partial<AnimatedTextInputProps> = { ...fieldKinds[kind], ...input };
  const edit = (text = '') => {
    shown.current = text;
    onEdit(text);
    if (movesOnWhenFull && text.length === settings.maxLength) focusNext();
  };
  const endsHere = isLast || onGo !== undefined;
  const sign = error && !input.children && <FloatingIcon source="alert" tint={colors.red} />;
  return (
    <View>
      <AnimatedTextInput
        returnKeyType={(onGo && 'go') || (isLast ? 'done' : 'next')}
        submitBehavior={endsHere ? 'blurAndSubmit' : 'submit'}
        padRight={sign ? 32 : 0}
        {...settings}
        ref={field}
        defaultValue={value}
        hasError={hasError}
        onEdit={edit}
        onSubmitEditing={endsHere ? onGo : focusNext}
      >
        {sign || input.children}
      </AnimatedTextInput>
      <FieldError text={error} />
    </View>
  );
}
