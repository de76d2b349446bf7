import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedTextInput, type AnimatedTextInputHandle } from '#/common/fields/AnimatedTextInput';
import { ListPicker } from '#/common/fields/ListPicker';
import { getStatesList } from '#/foundation/cardValidationHelpers';
import { LONGEST_PHONE_NUMBER } from '#/foundation/constants';
import { getDigits } from '#/foundation/formatters';
import { dismissKeyboard } from '#/platform/keyboard';
import { FieldError } from './FieldError';
import { ZipField } from './ZipField';

const LONGEST_LINE = 30;

const states = getStatesList();
const next = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

type Address = { streetAddress: string; address2: string; city: string; state: string; zip: string; phone: string };

export type AddressFieldsHandle = { focus: () => void };

type Props = {
  ref?: Ref<AddressFieldsHandle>;
  errors: Partial<Record<keyof Address, boolean>>;
  onChange: (change: Partial<Address>) => void;
};

/** Where the card's bills go. */
export function AddressFields({ ref, errors, onChange }: Props) {
  const street = useRef<AnimatedTextInputHandle>(null);
  const address2 = useRef<AnimatedTextInputHandle>(null);
  const city = useRef<AnimatedTextInputHandle>(null);
  useImperativeHandle(ref, () => ({ focus: () => street.current?.focus() }));

  return (
    <>
      <AnimatedTextInput
        {...next}
        ref={street}
        label="Street Address"
        autoComplete="address-line1"
        maxLength={LONGEST_LINE}
        hasError={errors.streetAddress}
        onEdit={(text = '') => onChange({ streetAddress: text.trim() })}
        onSubmitEditing={() => address2.current?.focus()}
        testID="add_cc_address_street"
      />
      <FieldError isShown={errors.streetAddress} text="Please enter a valid address." />
      <AnimatedTextInput
        {...next}
        ref={address2}
        label="Address 2"
        autoComplete="address-line2"
        maxLength={LONGEST_LINE}
        onEdit={(text = '') => onChange({ address2: text.trim() })}
        onSubmitEditing={() => city.current?.focus()}
        testID="add_cc_address_2"
      />
      <AnimatedTextInput
        ref={city}
        label="City"
        hasError={errors.city}
        onEdit={(text = '') => onChange({ city: text.trim() })}
        testID="add_cc_address_city"
      />
      <FieldError isShown={errors.city} text="Please enter a valid city." />
      <ListPicker
        label="State"
        items={states}
        hasDoneBar
        hasError={errors.state}
        onValueChange={state => {
          dismissKeyboard();
          onChange({ state: state ?? '' });
        }}
        testID="add_cc_address_state"
      />
      <FieldError isShown={errors.state} text="Please enter a valid state." />
      <View style={styles.row}>
        <ZipField containerStyle={styles.zip} hasError={errors.zip} onEdit={zip => onChange({ zip })} />
        <AnimatedTextInput
          label="Phone"
          textType="phone"
          keyboardType="phone-pad"
          inputAccessoryViewID="Done"
          autoComplete="tel-national"
          returnKeyType="done"
          maxLength={LONGEST_PHONE_NUMBER}
          containerStyle={styles.phone}
          hasError={errors.phone}
          onEdit={text => onChange({ phone: getDigits(text) })}
          testID="add_cc_phone"
        />
      </View>
      <FieldError isShown={errors.zip} text="Please enter a valid ZIP code." />
      <FieldError isShown={errors.phone} text="Please enter a valid Phone." />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24 },
  zip: { width: 100 },
  phone: { flex: 1 },
});
