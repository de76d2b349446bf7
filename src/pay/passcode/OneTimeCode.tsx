import { useId, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardBar } from '#/common/fields/KeyboardBar';
import { colors } from '#/foundation/colors';
import { getDigits } from '#/foundation/formatters';
import { innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { TextInput, type TextInputHandle } from '#/foundation/TextInput';
import { narrowText } from '#/platform/caret';

type Props = {
  length: number;
  value: string;
  hasError: boolean;
  onChange: (digits: string) => void;
  onDone: () => void;
};

/** A box for each digit. One unseen field lies over them all, so that a code can be pasted, or taken from a message. */
export function OneTimeCode({ length, value, hasError, onChange, onDone }: Props) {
  const field = useRef<TextInputHandle>(null);
  const barID = useId();
  const [isActive, setIsActive] = useState(false);
  const next = Math.min(value.length, length - 1);
  return (
    <View style={styles.row}>
      {Array.from({ length }, (_, place) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a box is nothing but its place
          key={place}
          style={[styles.box, hasError && styles.wrong, isActive && place === next && styles.active]}
          aria-hidden
        >
          <Text style={styles.digit}>{value[place]}</Text>
        </View>
      ))}
      <TextInput
        ref={field}
        style={styles.field}
        value={value}
        accessibilityLabel={`Code with ${length} digits`}
        aria-invalid={hasError}
        keyboardType="number-pad"
        returnKeyType="done"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        inputAccessoryViewID={barID}
        caretHidden
        onFocus={() => setIsActive(true)}
        onBlur={() => setIsActive(false)}
        onChangeText={text => onChange(getDigits(text).slice(0, length))}
        onSubmitEditing={onDone}
        testID="otp_field"
      />
      <KeyboardBar nativeID={barID} onDone={onDone} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 8 },
  box: {
    flex: 1,
    maxWidth: 48,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: innerRadius,
    borderColor: colors.grayLight,
    backgroundColor: colors.white,
  },
  active: { borderWidth: 2, borderColor: colors.heavyMetal },
  wrong: { borderColor: colors.red },
  digit: textStyles.title,
  // Takes all touches, which an iPhone keeps from a view without opacity. What is typed is read in the boxes.
  field: { ...StyleSheet.absoluteFill, backgroundColor: 'transparent', color: 'transparent', ...narrowText },
});
