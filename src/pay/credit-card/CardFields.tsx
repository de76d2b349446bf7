/*
 * Draws the number, expiry date and security code of a card, with the mark of its brand over the
 * number field. All values, flags and the brand are handed in, and edits go back through `onEdit`
 * as partial changes, those of `ExpiryFields` included, which gets the same callback. The one
 * thing done here directly is to open the explanation of the security code through the store.
 */
import { StyleSheet, View } from 'react-native';
import { CardBrand } from '#/common/cards/CardBrand';
import { FieldError } from '#/common/forms/FieldError';
import { FormField } from '#/common/forms/FormField';
import { HeaderControl } from '#/common/headers/HeaderControl';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { dismissKeyboard } from '#/platform/keyboard';
import { openCvvModalAction } from '#/state/actions/pay/creditCard';
import { useAppDispatch } from '#/state/hooks';
import { ExpiryFields } from './ExpiryFields';

/**
 * All four are strings, so leading zeros such as the one in month "07" or code "012" survive.
 */
export type CardNumbers = { cardNumber: string; expiryMonth: string; expiryYear: string; cvv: string };

/** What `validate…` said at the last "Save". */
type CardErrors = { cardNumber?: boolean; expiryDate?: boolean; cvv?: boolean };

/**
 * `longestNumber` limits characters, not digits: sixteen digits in four groups need 16 + 3 = 19,
 * and a limit of 16 would cut off the last digits.
 */
type Props = {
  card: CardNumbers;
  /**
   * Month and year share the flag `expiryDate`, so both fields are marked together and one message
   * serves for them. A wrong `cvv` only marks its field; no text is drawn for it here.
   */
  errors: CardErrors;
  /** As far as the typed digits tell. */
  brand: string;
  /** With the blanks between the groups of digits. */
  longestNumber: number;
  /**
   * Carries only the fields that changed; the owner keeps the rest.
   */
  onEdit: (change: Partial<CardNumbers>) => void;
};

/** What stands on the card itself. */
export function CardFields({ card, errors, brand, longestNumber, onEdit }: Props) {
  const dispatch = useAppDispatch();
  // The keyboard is dismissed before the modal is asked for, so that it isn't left open over the
  // explanation.
  const explainCode = () => {
    dismissKeyboard();
    dispatch(openCvvModalAction());
  };

  // An empty `brand` draws no mark. The mark lies on top of the number field, and
  // `pointerEvents="none"` lets touches through to the field beneath. Spreading `card` hands
  // `ExpiryFields` its month and year; it doesn't read the number or the code.
  return (
    <>
      <FormField
        kind="creditCard"
        label="Card Number"
        maxLength={longestNumber}
        value={card.cardNumber}
        error={errors.cardNumber && 'Please enter a valid credit card number.'}
        onEdit={cardNumber => onEdit({ cardNumber })}
        testID="add_cc_number"
      >
        {brand !== '' && (
          <View style={styles.brand} pointerEvents="none">
            <CardBrand type={brand} />
          </View>
        )}
      </FormField>
      <View style={styles.row}>
        <ExpiryFields {...card} hasError={errors.expiryDate} onEdit={onEdit} testID="add_cc" />
        <View style={styles.cvv}>
          <FormField
            kind="securityCode"
            label="CVV"
            accessibilityLabel="Security code, CVV"
            value={card.cvv}
            hasError={errors.cvv}
            onEdit={cvv => onEdit({ cvv })}
            testID="add_cc_cvv"
          />
        </View>
        <View style={styles.help}>
          <HeaderControl name="Where is the security code?" onPress={explainCode} testID="cvv_help_bttn">
            <Icon name="help" color={colors.boulder} />
          </HeaderControl>
        </View>
      </View>
      <FieldError text={errors.expiryDate && 'Please enter valid credit card Expiration date.'} />
    </>
  );
}

/**
 * `brand` is placed absolutely, so it takes no width from the number field. The row is aligned at
 * its bottom, which is why the help button and the slash between month and year are lifted by
 * bottom margins.
 */
const styles = StyleSheet.create({
  brand: { position: 'absolute', right: 0, bottom: 6 },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  cvv: { flex: 1, marginLeft: 28 },
  help: { height: 44, marginRight: -14, marginBottom: 4 },
});
