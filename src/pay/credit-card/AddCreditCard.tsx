import { type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnimatedTextInput, type AnimatedTextInputHandle } from '../../common/AnimatedTextInput';
import { CloseButton } from '../../common/CloseButton';
import { ListPicker } from '../../common/ListPicker';
import { ToolbarTitle } from '../../common/ToolbarTitle';
import {
  getStatesList,
  isPhoneNumberValid,
  validateCardNumber,
  validateCVV,
  validateExpiryDate,
  validateMandatoryField,
  validateZip,
} from '../../foundation/cardValidationHelpers';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '../../foundation/crashReport';
import { getDigits } from '../../foundation/formatters';
import { dismissKeyboard } from '../../platform/keyboard';
import type { ScreenOptions, ScreenProps } from '../../router/types';
import { addCreditCardAction, addCreditCardResetAction } from '../../state/actions/creditCard';
import { ADD_CREDIT_CARD_SCREEN } from '../../state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '../../state/hooks';
import { Agreement } from './Agreement';
import { CardFields, type CardFieldsHandle } from './CardFields';
import { CardFormPage } from './CardFormPage';
import { FieldError } from './FieldError';
import { useCardForm } from './useCardForm';
import { ZipField } from './ZipField';

/** Sixteen digits in groups of four. */
const LONGEST_NUMBER = 19;
const LONGEST_LINE = 30;
/** "(785) 555-0142" */
const LONGEST_PHONE = 14;

const emptyForm = {
  cardNickName: '',
  cardNumber: '',
  expiryMonth: '',
  expiryYear: '',
  cvv: '',
  streetAddress: '',
  address2: '',
  city: '',
  state: '',
  zip: '',
  phone: '',
};
const states = getStatesList();
const next = { returnKeyType: 'next', submitBehavior: 'submit' } as const;

/** Adds a card that reloads gift cards, with its billing address. */
export function AddCreditCardScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(state => state.creditCard.isLoading);
  const firstName = useAppSelector(state => state.home.firstName);
  const lastName = useAppSelector(state => state.home.lastName);
  const card = useCardForm(emptyForm, ['cardNickName', 'address2']);
  const numbers = useRef<CardFieldsHandle>(null);
  const street = useRef<AnimatedTextInputHandle>(null);
  const address2 = useRef<AnimatedTextInputHandle>(null);
  const city = useRef<AnimatedTextInputHandle>(null);
  const { form, errors, edit } = card;

  useEffect(() => {
    captureSentryBreadcrumb('Add CreditCard: display', APPLICATION_ACTION);
    return () => void dispatch(addCreditCardResetAction());
  }, [dispatch]);

  function save() {
    dismissKeyboard();
    const isValid = card.passes({
      cardNumber: validateCardNumber(form.cardNumber),
      expiryDate: validateExpiryDate(form.expiryMonth, form.expiryYear),
      cvv: validateCVV(form.cardNumber, form.cvv),
      streetAddress: validateMandatoryField(form.streetAddress),
      city: validateMandatoryField(form.city),
      state: validateMandatoryField(form.state),
      zip: validateZip(form.zip),
      phone: !isPhoneNumberValid(form.phone),
    });
    if (!isValid) return;
    captureSentryBreadcrumb('Add CreditCard: CreditCard added', USER_ACTION_BUTTON_CLICK);
    dispatch(
      addCreditCardAction({
        ...form,
        cardNumber: getDigits(form.cardNumber),
        cardType: card.cardType,
        customerName: [firstName, lastName].filter(Boolean).join(' '),
        countryCode: 'US',
        cardStatus: 'ACTIVE',
        oneTimeCard: false,
      }),
    );
  }

  const focusOn = (field: RefObject<{ focus: () => void } | null>) => () => field.current?.focus();
  return (
    <CardFormPage
      trouble={card.isInvalid && 'Please check your entries and try again.'}
      isLoading={isLoading}
      whyOff={card.whyNotYet()}
      onSave={save}
    >
      <AnimatedTextInput
        {...next}
        label="Card Nickname"
        onEdit={(text = '') => edit({ cardNickName: text.trim() })}
        onSubmitEditing={focusOn(numbers)}
        testID="add_cc_nickname"
      />
      <CardFields
        ref={numbers}
        errors={errors}
        brand={card.cardType}
        longestNumber={LONGEST_NUMBER}
        onChange={edit}
        onDone={focusOn(street)}
      />
      <FieldError isShown={errors.cvv} text="Please enter a valid CVV number." />
      <AnimatedTextInput
        {...next}
        ref={street}
        label="Street Address"
        autoComplete="address-line1"
        maxLength={LONGEST_LINE}
        hasError={errors.streetAddress}
        onEdit={(text = '') => edit({ streetAddress: text.trim() })}
        onSubmitEditing={focusOn(address2)}
        testID="add_cc_address_street"
      />
      <FieldError isShown={errors.streetAddress} text="Please enter a valid address." />
      <AnimatedTextInput
        {...next}
        ref={address2}
        label="Address 2"
        autoComplete="address-line2"
        maxLength={LONGEST_LINE}
        onEdit={(text = '') => edit({ address2: text.trim() })}
        onSubmitEditing={focusOn(city)}
        testID="add_cc_address_2"
      />
      <AnimatedTextInput
        ref={city}
        label="City"
        hasError={errors.city}
        onEdit={(text = '') => edit({ city: text.trim() })}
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
          edit({ state: state ?? '' });
        }}
        testID="add_cc_address_state"
      />
      <FieldError isShown={errors.state} text="Please enter a valid state." />
      <View style={styles.row}>
        <ZipField containerStyle={styles.zip} hasError={errors.zip} onEdit={zip => edit({ zip })} />
        <AnimatedTextInput
          label="Phone"
          textType="phone"
          keyboardType="phone-pad"
          inputAccessoryViewID="Done"
          autoComplete="tel-national"
          returnKeyType="done"
          maxLength={LONGEST_PHONE}
          containerStyle={styles.phone}
          hasError={errors.phone}
          onEdit={text => edit({ phone: getDigits(text) })}
          testID="add_cc_phone"
        />
      </View>
      <FieldError isShown={errors.zip} text="Please enter a valid ZIP code." />
      <FieldError isShown={errors.phone} text="Please enter a valid Phone." />
      <Agreement navigation={navigation} isAgreed={card.isAgreed} onToggle={card.toggleAgreement} />
    </CardFormPage>
  );
}

AddCreditCardScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Add a Credit Card</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={ADD_CREDIT_CARD_SCREEN} />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 24 },
  zip: { width: 100 },
  phone: { flex: 1 },
});
