/*
 * Draws a form for a saved card's nickname and expiration date, filled from the navigation params.
 * One copy of those values stays as it was on opening and another follows the typing; comparing
 * the two tells whether there is anything to save. Saving first checks the date and stops if it is
 * wrong, or else dispatches the edit. The store's isLoading flag then feeds the reason handed to
 * the form page, and leaving the screen dispatches a reset.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { CardBrand } from '#/common/cards/CardBrand';
import { getSavedCardName, LONGEST_NICKNAME } from '#/common/cards/cardTexts';
import { FieldError } from '#/common/forms/FieldError';
import { FormField } from '#/common/forms/FormField';
import { FormPage } from '#/common/forms/FormPage';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { validateExpiryDate } from '#/foundation/cardValidationHelpers';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { dismissKeyboard } from '#/platform/keyboard';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import { type CardMonth, editCreditCardAction, editCreditCardResetAction } from '#/state/actions/pay/creditCard';
import { EDIT_CREDIT_CARD_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { ExpiryFields } from '../credit-card/ExpiryFields';

/** What can be changed, as it stood when the screen opened. */
function readCard({ getParam }: Navigation) {
  // Without a date both parts become '', so the fields, the comparison with the opening values and
  // padStart all have strings to work on.
  const expiry = getParam<CardMonth | undefined>('expirationDate', undefined);
  return {
    cardNickName: getParam('description', ''),
    expiryMonth: expiry?.month ?? '',
    expiryYear: expiry?.year ?? '',
  };
}

/** Gives a saved card another name, or the date of its successor. */
export function EditCreditCardScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const isSaving = useAppSelector(state => state.editCreditCard.isLoading);
  // The initializer runs on the first render alone, so neither later params nor typing shift what
  // the card is compared with.
  const [before] = useState(() => readCard(navigation));
  const [card, setCard] = useState(before);
  const [isExpiryWrong, setIsExpiryWrong] = useState(false);
  // Nothing is sent on mount: the inner function is the cleanup, which dispatches the reset when
  // the screen goes away.
  useEffect(() => () => void dispatch(editCreditCardResetAction()), [dispatch]);

  const { cardNickName, expiryMonth, expiryYear } = card;
  const isUnchanged =
    cardNickName === before.cardNickName && expiryMonth === before.expiryMonth && expiryYear === before.expiryYear;

  // A phone can fill in several fields at once.
  const edit = (change: Partial<typeof card>) => setCard(current => ({ ...current, ...change }));
  // Touching the date withdraws the complaint about it, and it isn't judged again before the next
  // save. A new nickname leaves the complaint standing.
  function editExpiry(change: Partial<typeof card>) {
    edit(change);
    setIsExpiryWrong(false);
  }

  function save() {
    dismissKeyboard();
    const isWrong = validateExpiryDate(expiryMonth, expiryYear);
    setIsExpiryWrong(isWrong);
    if (isWrong) return;
    const creditCardId = navigation.getParam('creditCardId', 0);
    // The month is padded here and not while typing: '7' goes out as '07', '11' as it is. The
    // nickname loses its outer spaces.
    dispatch(
      editCreditCardAction({
        creditCardId,
        cardNickName: cardNickName.trim(),
        expiryMonth: expiryMonth.padStart(2, '0'),
        expiryYear,
      }),
    );
  }

  // The first reason that holds wins: a save under way, then a wrong date, then no change. When
  // none does, the result is false.
  function whyOff() {
    if (isSaving) return 'Saving your changes…';
    if (isExpiryWrong) return 'Please correct the expiration date.';
    return isUnchanged && 'Nothing has changed yet.';
  }

  return (
    <FormPage main={{ text: 'Save', onPress: save, testID: 'save_bttn' }} whyOff={whyOff()}>
      <View style={styles.heading}>
        <CardBrand type={navigation.getParam('type', '')} />
        <Text style={styles.name}>{getSavedCardName(cardNickName, navigation.getParam('lastFour', ''))}</Text>
      </View>
      <FormField
        label="Card Nickname"
        maxLength={LONGEST_NICKNAME}
        value={cardNickName}
        onEdit={text => edit({ cardNickName: text })}
        testID="edit_cc_nickname"
      />
      <View style={styles.expiry}>
        <ExpiryFields
          expiryMonth={expiryMonth}
          expiryYear={expiryYear}
          hasError={isExpiryWrong}
          onEdit={editExpiry}
          testID="edit_cc"
        />
      </View>
      <FieldError text={isExpiryWrong && 'Please enter valid credit card expiry details.'} />
    </FormPage>
  );
}

EditCreditCardScreen.navigationOptions = {
  headerTitle: <ToolbarTitle>Edit Credit Card</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={EDIT_CREDIT_CARD_SCREEN} />,
} satisfies ScreenOptions;

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap, marginVertical: 12 },
  name: { ...textStyles.heading, flexShrink: 1 },
  expiry: { flexDirection: 'row', alignItems: 'flex-end' },
});
