/*
 * Collects a credit card and its billing address, checks them and dispatches them to the store.
 * `useCardForm` holds the entries, the errors and the agreement: `form` fills the fields, while
 * `card` is what gets checked and sent. Saving closes the keyboard, runs the checks together, and
 * sends a tidied copy only if they pass. From the request itself the screen reads no more than
 * `isLoading`.
 */
import { useEffect } from 'react';
import { CloseButton } from '#/common/buttons/CloseButton';
import { LONGEST_NICKNAME } from '#/common/cards/cardTexts';
import { FieldError } from '#/common/forms/FieldError';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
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
import { AddressFields } from './AddressFields';
import { Agreement } from './Agreement';
import { CardFields } from './CardFields';
import { useCardForm } from './useCardForm';

/** Sixteen digits in groups of four. */
const LONGEST_NUMBER = 19;

/**
 * Month and year are strings too: an empty string keeps an input controlled, and a leading zero
 * isn't lost.
 */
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
  // The two fields named here have no check in `save`, so an empty nickname or second address line
  // doesn't stop the card.
  const entry = useCardForm(emptyForm, ['cardNickName', 'address2']);
  const { form, card, errors, edit } = entry;

  // Redux keeps `dispatch` the same between renders, so the breadcrumb is left once at mounting
  // and the reset follows once, when the screen is unmounted.
  useEffect(() => {
    captureSentryBreadcrumb('Add CreditCard: display', APPLICATION_ACTION);
    return () => void dispatch(addCreditCardResetAction());
  }, [dispatch]);

  function save() {
    dismissKeyboard();
    // True stands for a mistake, which is why the phone check is negated: `isPhoneNumberValid`
    // answers the other way round. The arguments are worked out before `passes` is called, so one
    // wrong field doesn't hide another. Month and year share the key `expiryDate`, as they can
    // only be judged together.
    const isValid = entry.passes({
      cardNumber: validateCardNumber(card.cardNumber),
      expiryDate: validateExpiryDate(card.expiryMonth, card.expiryYear),
      cvv: validateCVV(card.cardNumber, card.cvv),
      streetAddress: validateMandatoryField(card.streetAddress.trim()),
      city: validateMandatoryField(card.city.trim()),
      state: validateMandatoryField(card.state),
      zip: validateZip(card.zip),
      phone: !isPhoneNumberValid(card.phone),
    });
    if (!isValid) return;
    captureSentryBreadcrumb('Add CreditCard: CreditCard added', USER_ACTION_BUTTON_CLICK);
    // The spread has to come first, so that the tidied values below replace the raw ones: '4111
    // 1111 1111 1111' goes out as sixteen digits without spaces. `filter(Boolean)` drops a name
    // that is missing, so a last name alone gets no space before it.
    dispatch(
      addCreditCardAction({
        ...card,
        cardNickName: card.cardNickName.trim(),
        cardNumber: getDigits(card.cardNumber),
        streetAddress: card.streetAddress.trim(),
        address2: card.address2.trim(),
        city: card.city.trim(),
        phone: getDigits(card.phone),
        cardType: entry.cardType,
        customerName: [firstName, lastName].filter(Boolean).join(' '),
        countryCode: 'US',
        cardStatus: 'ACTIVE',
        oneTimeCard: false,
      }),
    );
  }

  // `whyOff` is asked anew at each render, so Save follows the entries as they are typed, while
  // `trouble` speaks of the last check.
  return (
    <FormPage
      trouble={entry.isInvalid && 'Please check your entries and try again.'}
      isLoading={isLoading}
      whyOff={entry.whyNotYet()}
      main={{ text: 'Save', onPress: save, testID: 'save_bttn' }}
    >
      <FormField
        label="Card Nickname"
        maxLength={LONGEST_NICKNAME}
        value={form.cardNickName}
        onEdit={cardNickName => edit({ cardNickName })}
        testID="add_cc_nickname"
      />
      <CardFields card={form} errors={errors} brand={entry.cardType} longestNumber={LONGEST_NUMBER} onEdit={edit} />
      <FieldError text={errors.cvv && 'Please enter a valid CVV number.'} />
      <AddressFields address={form} errors={errors} onEdit={edit} />
      <Agreement navigation={navigation} isAgreed={entry.isAgreed} onToggle={entry.toggleAgreement} />
    </FormPage>
  );
}

// `satisfies` checks the options against their type and still keeps the narrower type of the
// object.
AddCreditCardScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Add a Credit Card</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={ADD_CREDIT_CARD_SCREEN} />,
} satisfies ScreenOptions;
