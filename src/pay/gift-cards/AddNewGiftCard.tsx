/*
 * Adds a gift card by its number and PIN. The form holds what is typed and findWrong judges both
 * fields together; submit sends the card only if nothing is wrong and no request is running.
 * Loading and errors come back through the addNewGiftCard state, which is reset when the screen
 * goes away.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { useForm } from '#/common/forms/useForm';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useStable } from '#/common/hooks/useStable';
import { getDigits } from '#/foundation/formatters';
import { dismissKeyboard } from '#/platform/keyboard';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { addGiftCardAction, resetGiftStateAction } from '#/state/actions/giftCards/addGiftCard';
import { trackAddGiftCardCancel, trackUserPaymentMethodActivity } from '#/state/analytics/payment';
import { PAYMENT_METHOD } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/** Each kind of card has a PIN of its own length. */
const PIN_LENGTHS: Readonly<Record<number, number>> = { 16: 8, 19: 4 };
/** With the blanks between its groups. */
const LONGEST_NUMBER = 23;
/**
 * The longer of the two PIN lengths, since the field can't know yet which card is meant. findWrong
 * does the exact check.
 */
const LONGEST_PIN = 8;

/**
 * Returns a message for one field at most, and an empty object if both are right. The number comes
 * first because the right PIN length depends on it.
 */
function findWrong({ number, pin }: { number: string; pin: string }) {
  // Blanks don't count: 16 digits in groups of four are 19 characters, yet the lookup uses 16 and
  // finds 8. A number of 18 digits has no entry and gives undefined.
  const pinLength = PIN_LENGTHS[getDigits(number).length];
  if (pinLength === undefined) return { number: 'A gift card number has 16 or 19 digits.' };
  return pin.length === pinLength ? {} : { pin: `The PIN of this card has ${pinLength} digits.` };
}

/** Adds a card from a drawer, by what is printed on it. */
export function AddNewGiftCardScreen(_props: ScreenProps) {
  const dispatch = useAppDispatch();
  const { isLoading, error, giftCardAddedFrom } = useAppSelector(state => state.addNewGiftCard);
  const form = useForm({ number: '', pin: '' }, findWrong);
  // The effect below depends on this function, so it has to remain the same one between renders. A
  // new one would run the cleanup early and reset the state while the screen is still open.
  const forget = useStable(() => dispatch(resetGiftStateAction(giftCardAddedFrom)));
  useEffect(() => () => void forget(), [forget]);

  function submit() {
    // Guards against a second request for the same card while the first is on its way.
    if (isLoading || form.wrong) return;
    dismissKeyboard();
    // The number goes out without its blanks, in the form in which it was checked.
    dispatch(addGiftCardAction({ giftCardNumber: getDigits(form.values.number), pin: form.values.pin }));
    trackUserPaymentMethodActivity('payment_method_setup', {
      payment_method_setup: 'gift card',
      app_screen_view: PAYMENT_METHOD,
      action: 'complete',
    });
  }

  return (
    <FormPage
      trouble={error}
      isLoading={isLoading}
      whyOff={form.values.number ? form.wrong : 'Enter the number and the PIN on your card.'}
      main={{ text: 'Submit', onPress: submit, testID: 'submit_bttn' }}
    >
      <FormField
        {...form.field('number')}
        kind="creditCard"
        autoComplete="off"
        label="Enter Gift Card Number"
        maxLength={LONGEST_NUMBER}
        testID="gift_card_number"
      />
      <FormField
        {...form.field('pin')}
        kind="number"
        label="Enter PIN"
        maxLength={LONGEST_PIN}
        containerStyle={styles.pin}
        isLast
        testID="gift_card_pin"
      />
    </FormPage>
  );
}

AddNewGiftCardScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerLeft: (
    <BackButton
      onPress={() => {
        trackAddGiftCardCancel({ app_screen_view: PAYMENT_METHOD, cancel_from: 'back_button' });
        navigation.goBack();
      }}
    />
  ),
  headerTitle: <ToolbarTitle>Add a Ruvo Gift Card</ToolbarTitle>,
});

const styles = StyleSheet.create({ pin: { width: '50%' } });
