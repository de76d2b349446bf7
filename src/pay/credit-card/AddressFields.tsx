/*
 * Draws the billing address part of a card form and keeps no state of its own. Values and error
 * flags come in through the props, and each edit goes out through `onEdit` as an object with just
 * the changed field, so the owner has to merge it into the address it holds. The error flags
 * become messages here. Those for ZIP and phone stand below the row the two fields share, since
 * each field is only marked by `hasError`.
 */
import { StyleSheet, View } from 'react-native';
import { ListPicker } from '#/common/fields/ListPicker';
import { FieldError } from '#/common/forms/FieldError';
import { FormField } from '#/common/forms/FormField';
import { fieldKinds } from '#/common/forms/fieldKinds';
import { LengthNote } from '#/common/forms/LengthNote';
import { getStatesList } from '#/foundation/cardValidationHelpers';
import { dismissKeyboard } from '#/platform/keyboard';
import { ZipField } from './ZipField';

/**
 * Built once when the module loads, so the picker gets the same array at each drawing.
 */
const states = getStatesList();

type Address = { streetAddress: string; address2: string; city: string; state: string; zip: string; phone: string };

type Props = {
  address: Address;
  /**
   * A missing flag counts as no error. A flag for `address2` would show nowhere, as that field is
   * given neither `error` nor `hasError`.
   */
  errors: Partial<Record<keyof Address, boolean>>;
  /**
   * Typing a city calls this with `{ city }` alone; replacing the whole address with it would lose
   * the other five fields.
   */
  onEdit: (change: Partial<Address>) => void;
};

/** Where the card's bills go. */
export const AddressFields = ({ address, errors, onEdit }: Props) => (
  <>
    <FormField
      kind="street"
      label="Street Address"
      value={address.streetAddress}
      error={errors.streetAddress && 'Please enter a valid address.'}
      onEdit={streetAddress => onEdit({ streetAddress })}
      testID="add_cc_address_street"
    />
    <LengthNote text={address.streetAddress} longest={fieldKinds.street.maxLength} />
    <FormField
      kind="street2"
      label="Address 2"
      value={address.address2}
      onEdit={address2 => onEdit({ address2 })}
      testID="add_cc_address_2"
    />
    <LengthNote text={address.address2} longest={fieldKinds.street2.maxLength} />
    <FormField
      kind="city"
      label="City"
      value={address.city}
      error={errors.city && 'Please enter a valid city.'}
      onEdit={city => onEdit({ city })}
      testID="add_cc_address_city"
    />
    <ListPicker
      label="State"
      items={states}
      hasDoneBar
      hasError={errors.state}
      onValueChange={state => {
        dismissKeyboard();
        // The picker may report no value; the `??` turns null or undefined into an empty string,
        // so `state` stays the string that `Address` asks for.
        onEdit({ state: state ?? '' });
      }}
      testID="add_cc_address_state"
    />
    <FieldError text={errors.state && 'Please enter a valid state.'} />
    <View style={styles.row}>
      <ZipField containerStyle={styles.zip} value={address.zip} hasError={errors.zip} onEdit={zip => onEdit({ zip })} />
      <View style={styles.phone}>
        <FormField
          kind="phone"
          isLast
          label="Phone"
          value={address.phone}
          hasError={errors.phone}
          onEdit={phone => onEdit({ phone })}
          testID="add_cc_phone"
        />
      </View>
    </View>
    <FieldError text={errors.zip && 'Please enter a valid ZIP code.'} />
    <FieldError text={errors.phone && 'Please enter a valid Phone.'} />
  </>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24 },
  zip: { width: 100 },
  phone: { flex: 1 },
});
