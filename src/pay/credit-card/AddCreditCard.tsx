import { useEffect, useRef } from 'react';
import { CloseButton } from '#/common/buttons/CloseButton';
import { AnimatedTextInput } from '#/common/fields/AnimatedTextInput';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import {
  isPhoneNumberValid,
  validateCardNumber,
  validateCVV,
  validateExpiryDate,
  validateMandatoryField,
  validateZip,
} from '#/foundation/cardValidationHelpers';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { getDigits } from '#/foundation/formatters';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { addCreditCardAction, addCreditCardResetAction } from '#/state/actions/pay/creditCard';
import { ADD_CREDIT_CARD_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { AddressFields, type AddressFieldsHandle } from './AddressFields';
import { Agreement } from './Agreement';
import { CardFields, type CardFieldsHandle } from './CardFields';
import { CardFormPage } from './CardFormPage';
import { FieldError } from './FieldError';
import { useCardForm } from './useCardForm';

/** Sixteen digits in groups of four. */
const LONGEST_NUMBER = 19;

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

/** Adds a card that reloads gift cards, with its billing address. */
export function AddCreditCardScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isLoading = useAppSelector(state => state.creditCard.isLoading);
  const firstName = useAppSelector(state => state.home.firstName);
  const lastName = useAppSelector(state => state.home.lastName);
  const card = useCardForm(emptyForm, ['cardNickName', 'address2']);
  const numbers = useRef<CardFieldsHandle>(null);
  const address = useRef<AddressFieldsHandle>(null);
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

  return (
    <CardFormPage
      trouble={card.isInvalid && 'Please check your entries and try again.'}
      isLoading={isLoading}
      whyOff={card.whyNotYet()}
      onSave={save}
    >
      <AnimatedTextInput
        returnKeyType="next"
        submitBehavior="submit"
        label="Card Nickname"
        onEdit={(text = '') => edit({ cardNickName: text.trim() })}
        onSubmitEditing={() => numbers.current?.focus()}
        testID="add_cc_nickname"
      />
      <CardFields
        ref={numbers}
        errors={errors}
        brand={card.cardType}
        longestNumber={LONGEST_NUMBER}
        onChange={edit}
        onDone={() => address.current?.focus()}
      />
      <FieldError isShown={errors.cvv} text="Please enter a valid CVV number." />
      <AddressFields ref={address} errors={errors} onChange={edit} />
      <Agreement navigation={navigation} isAgreed={card.isAgreed} onToggle={card.toggleAgreement} />
    </CardFormPage>
  );
}

AddCreditCardScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Add a Credit Card</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={ADD_CREDIT_CARD_SCREEN} />,
} satisfies ScreenOptions;
