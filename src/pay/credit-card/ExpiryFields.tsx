import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { AnimatedTextInput, type AnimatedTextInputHandle } from '#/common/fields/AnimatedTextInput';
import { colors } from '#/foundation/colors';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

export const numericField = {
  keyboardType: 'numeric',
  inputAccessoryViewID: 'Done',
  returnKeyType: 'next',
} as const;

type FieldProps = { ref?: Ref<AnimatedTextInputHandle>; defaultValue?: string; onEdit: (text?: string) => void };
type Props = { month: FieldProps; year: FieldProps; hasError?: boolean; testID: string };

/** Until when a card is good, as it stands on the card. */
export const ExpiryFields = ({ month, year, hasError, testID }: Props) => (
  <>
    <AnimatedTextInput
      {...numericField}
      {...month}
      label="MM"
      accessibilityLabel="Expiration month, MM"
      maxLength={2}
      autoComplete="cc-exp-month"
      containerStyle={styles.month}
      hasError={hasError}
      testID={`${testID}_month`}
    />
    <Text style={styles.slash}>/</Text>
    <AnimatedTextInput
      {...numericField}
      {...year}
      label="YYYY"
      accessibilityLabel="Expiration year, YYYY"
      maxLength={4}
      autoComplete="cc-exp-year"
      containerStyle={styles.year}
      hasError={hasError}
      testID={`${testID}_year`}
    />
  </>
);

const styles = StyleSheet.create({
  month: { width: 44 },
  slash: { ...textStyles.title, marginHorizontal: 8, marginBottom: 10, color: colors.boulder },
  year: { width: 60 },
});
