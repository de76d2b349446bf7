import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardBrand } from '#/common/cards/CardBrand';
import { AnimatedTextInput, type AnimatedTextInputHandle } from '#/common/fields/AnimatedTextInput';
import { HeaderControl } from '#/common/headers/HeaderControl';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { dismissKeyboard } from '#/platform/keyboard';
import { openCvvModalAction } from '#/state/actions/pay/creditCard';
import { useAppDispatch } from '#/state/hooks';
import { ExpiryFields, numericField } from './ExpiryFields';
import { FieldError } from './FieldError';

export type CardNumbers = { cardNumber: string; expiryMonth: string; expiryYear: string; cvv: string };

/** What `validate…` said at the last "Save". */
type CardErrors = { cardNumber?: boolean; expiryDate?: boolean; cvv?: boolean };

/** One digit is a month of its own: "7" is July. */
const toMonth = (text: string) => (text.trim().length < 2 ? `0${text.trim()}` : text.trim());

export type CardFieldsHandle = { focus: () => void };

type Props = {
  ref?: Ref<CardFieldsHandle>;
  errors: CardErrors;
  /** As far as the typed digits tell. */
  brand: string;
  /** With the blanks between the groups of digits. */
  longestNumber: number;
  onChange: (numbers: Partial<CardNumbers>) => void;
  /** Moves on from the security code. */
  onDone: () => void;
};

/** What stands on the card itself. Each field hands over to the next one. */
export function CardFields({ ref, errors, brand, longestNumber, onChange, onDone }: Props) {
  const dispatch = useAppDispatch();
  const number = useRef<AnimatedTextInputHandle>(null);
  const month = useRef<AnimatedTextInputHandle>(null);
  const year = useRef<AnimatedTextInputHandle>(null);
  const cvv = useRef<AnimatedTextInputHandle>(null);
  useImperativeHandle(ref, () => ({ focus: () => number.current?.focus() }));

  const editMonth = (text = '') => {
    onChange({ expiryMonth: toMonth(text) });
    if (text.length === 2) year.current?.focus();
  };
  const editYear = (text = '') => {
    onChange({ expiryYear: text.trim() });
    if (text.length === 4) cvv.current?.focus();
  };
  const explainCode = () => {
    dismissKeyboard();
    dispatch(openCvvModalAction());
  };

  return (
    <>
      <AnimatedTextInput
        {...numericField}
        ref={number}
        label="Card Number"
        textType="creditCard"
        maxLength={longestNumber}
        autoComplete="cc-number"
        hasError={errors.cardNumber}
        onEdit={(text = '') => onChange({ cardNumber: text.trim() })}
        submitBehavior="submit"
        onSubmitEditing={() => month.current?.focus()}
        testID="add_cc_number"
      >
        {brand !== '' && (
          <View style={styles.brand} pointerEvents="none">
            <CardBrand type={brand} />
          </View>
        )}
      </AnimatedTextInput>
      <FieldError isShown={errors.cardNumber} text="Please enter a valid credit card number." />
      <View style={styles.row}>
        <ExpiryFields
          month={{ ref: month, onEdit: editMonth }}
          year={{ ref: year, onEdit: editYear }}
          hasError={errors.expiryDate}
          testID="add_cc"
        />
        <AnimatedTextInput
          {...numericField}
          ref={cvv}
          label="CVV"
          accessibilityLabel="Security code, CVV"
          maxLength={4}
          autoComplete="cc-csc"
          containerStyle={styles.cvv}
          hasError={errors.cvv}
          onEdit={(text = '') => onChange({ cvv: text.trim() })}
          submitBehavior="submit"
          onSubmitEditing={onDone}
          testID="add_cc_cvv"
        />
        <View style={styles.help}>
          <HeaderControl name="Where is the security code?" onPress={explainCode} testID="cvv_help_bttn">
            <Icon name="help" color={colors.boulder} />
          </HeaderControl>
        </View>
      </View>
      <FieldError isShown={errors.expiryDate} text="Please enter valid credit card Expiration date." />
    </>
  );
}

const styles = StyleSheet.create({
  brand: { position: 'absolute', right: 0, bottom: 6 },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  cvv: { flex: 1, marginLeft: 28 },
  help: { height: 44, marginRight: -14, marginBottom: 4 },
});
