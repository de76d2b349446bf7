/*
 * Takes a card for payments in the app, checks it and hands it to `provisionCard`. On focus the
 * screen asks for the supported card types, which the store keeps beside the public key that goes
 * along with the card. Save first compares the cards held with the limit, then checks the type and
 * the entries, and goes no further once one of these steps fails. The limit and the type have
 * their own state here, the other errors live in `useCardForm`, and both reach the customer
 * through the form's single line of trouble.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { FormPage } from '#/common/forms/FormPage';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { usePhonePlace } from '#/common/hooks/usePhonePlace';
import {
  findCardType,
  updateVisaCardConfiguration,
  validateCardNumber,
  validateCVV,
  validateExpiryDate,
  validateZip,
} from '#/foundation/cardValidationHelpers';
import { getAllowedNumberOfCreditCards, getInAppCreditCardNoteText } from '#/foundation/commonUtils';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { getSupportedInAppCreditCardsAction, parseCardType } from '#/state/actions/pay/creditCard';
import { trackInAppAddCreditCardError, trackSaveCreditCard } from '#/state/analytics/payment';
import { ADD_INAPP_CREDIT_CARD_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { Agreement } from './Agreement';
import { CardFields } from './CardFields';
import { provisionCard } from './provisionCard';
import { readOpener } from './readOpener';
import { useCardForm } from './useCardForm';
import { ZipField } from './ZipField';

const WRONG_ENTRIES = 'Please check your entries and try again.';
const UNSUPPORTED_TYPE = 'The type of card is not supported. Please try another type of card.';
const LIMIT_REACHED =
  'Your card could not be added. You have reached the maximum number of cards in your account. Visit your Profile to remove cards.';

/** Nineteen digits in groups of four. */
const LONGEST_NUMBER = 23;

const emptyForm = { cardNumber: '', expiryMonth: '', expiryYear: '', cvv: '', zip: '' };

/**
 * Shared by the events for errors and for saving, so that both name the same screen.
 */
const screen = { app_screen_view: ADD_INAPP_CREDIT_CARD_SCREEN };
const tellError = (text: string) => trackInAppAddCreditCardError({ ...screen, component_label: text });

/** Adds a card that pays for orders and fuel. */
export function AddInAppCreditCardScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const preferences = useAppSelector(state => state.session.preferences);
  const { publicKey, supportedInAppCreditCardTypes: supported } = useAppSelector(state => state.inAppCreditCard);
  // The cards held are in another slice than the key and the supported types, and they arrive
  // separately.
  const heldCards = useAppSelector(state => state.creditCard.inAppCreditCards.length);
  // The form counts as loading while either slice is busy.
  const isLoading = useAppSelector(state => state.inAppCreditCard.isLoading || state.paymentMethods.isLoading);
  // The gateway compares where the phone is with where the card is used.
  const phonePlace = usePhonePlace(ADD_INAPP_CREDIT_CARD_SCREEN, { isFresh: true });
  // No field is named as an exception here: the checks in `isValid` cover all five, with month and
  // year judged as one date.
  const entry = useCardForm(emptyForm);
  const [isUnsupported, setIsUnsupported] = useState(false);
  const [isLimitReached, setIsLimitReached] = useState(false);
  const { form, card, errors, edit } = entry;

  // Asked at each focus and not just at mounting, so a customer who comes back to the screen gets
  // the current types.
  useNavigationEvent(navigation, 'didFocus', () => dispatch(getSupportedInAppCreditCardsAction()));
  useEffect(() => {
    captureSentryBreadcrumb('Provision CreditCard: display', APPLICATION_ACTION);
    updateVisaCardConfiguration();
  }, []);

  // Answers whether the limit is reached and also stores it, in both cases, so that the message of
  // an earlier press goes away once there is room. With a limit of '2' and two cards held, 2 >= 2
  // stops the save. A text that is no number becomes NaN, and since a comparison with NaN is
  // false, no limit applies then.
  function findLimit() {
    const limit = Number.parseInt(getAllowedNumberOfCreditCards(preferences), 10);
    const isReached = heldCards >= limit;
    if (isReached) tellError(LIMIT_REACHED);
    setIsLimitReached(isReached);
    return isReached;
  }

  // More than a question: it also sets the errors that the fields show, and it tracks a type that
  // isn't supported. It belongs in the press of Save and not in a render.
  function isValid() {
    // Without a key nothing is known of the gateway, and nothing can be sent.
    const isOther =
      !!publicKey && !!supported && !parseCardType(supported).includes(findCardType(card.cardNumber, true));
    if (isOther) tellError(UNSUPPORTED_TYPE);
    // The answer is used twice: this state picks the text, while `type` below makes the form as a
    // whole invalid.
    setIsUnsupported(isOther);
    // The CVV is checked together with the number, because its length depends on the brand: '1234'
    // is refused with a Visa number.
    return entry.passes({
      cardNumber: validateCardNumber(card.cardNumber),
      expiryDate: validateExpiryDate(card.expiryMonth, card.expiryYear),
      cvv: validateCVV(card.cardNumber, card.cvv),
      zip: validateZip(card.zip),
      type: isOther,
    });
  }

  function save() {
    dismissKeyboard();
    // The order counts: at the limit the entries aren't checked at all, as no correction of them
    // would help.
    if (findLimit() || !isValid()) return;
    captureSentryBreadcrumb('Provision CreditCard: CreditCard added', USER_ACTION_BUTTON_CLICK);
    trackSaveCreditCard(screen);
    const from = readOpener(navigation);
    // `card` is sent and not `form`, because it holds the entries in the shape the gateway reads,
    // such as '07' for a month typed as '7'.
    dispatch(provisionCard(card, { publicKey, phonePlace, termsAccepted: entry.isAgreed, from }));
  }

  // An unsupported type makes the form invalid too, so its more precise text is chosen before the
  // general one. Below, the limit outranks both. If nothing is wrong the value is false and there
  // is no trouble to show.
  const invalid = entry.isInvalid && (isUnsupported ? UNSUPPORTED_TYPE : WRONG_ENTRIES);
  return (
    <FormPage
      trouble={isLimitReached ? LIMIT_REACHED : invalid}
      isLoading={isLoading}
      whyOff={entry.whyNotYet()}
      main={{ text: 'Save', onPress: save, testID: 'save_bttn' }}
    >
      <CardFields card={form} errors={errors} brand={entry.cardType} longestNumber={LONGEST_NUMBER} onEdit={edit} />
      <ZipField
        isLast
        containerStyle={styles.zip}
        value={form.zip}
        error={errors.zip && 'Please enter a valid ZIP code.'}
        onEdit={zip => edit({ zip })}
      />
      <Agreement navigation={navigation} isAgreed={entry.isAgreed} onToggle={entry.toggleAgreement} />
      <Text style={styles.note}>Note:</Text>
      <Text style={styles.noteText}>{getInAppCreditCardNoteText(preferences)}</Text>
    </FormPage>
  );
}

// The close button is given the same screen name that the tracking above sends.
AddInAppCreditCardScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Add a Credit Card</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={ADD_INAPP_CREDIT_CARD_SCREEN} />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  zip: { width: '50%' },
  note: { ...textStyles.caption, marginTop: 16 },
  noteText: { ...textStyles.small, marginTop: 2 },
});
