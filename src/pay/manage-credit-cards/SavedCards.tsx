/*
 * Lists the saved cards from the store in a section, with ways to edit or remove one and, unless
 * the store forbids it, to add another. Editing opens a screen of its own, which gets the card's
 * values as navigation params, while removing goes through a modal action. What a retry does is up
 * to the parent.
 */
import { CardBrand } from '#/common/cards/CardBrand';
import { getSavedCardExpiry, getSavedCardName } from '#/common/cards/cardTexts';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { to } from '#/router/actions';
import type { Navigation } from '#/router/types';
import * as card from '#/state/actions/pay/creditCard';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { CardRow } from './CardRow';
import { CardSection } from './CardSection';
import { addCard, trackCardTap } from './cardTaps';

/** What analytics call this section. */
const LABEL = 'ruvo gift card reload';

type Props = { navigation: Navigation; onRetry: () => void };

/** The cards that reload gift cards. */
export function SavedCards({ navigation, onRetry }: Props) {
  const dispatch = useAppDispatch();
  // Only an explicit false withholds the add handler; undefined does not.
  const { savedCardsAre, creditCards, addCreditCard: canAdd } = useAppSelector(state => state.creditCard);

  function remove({ id }: card.SavedCreditCard) {
    trackCardTap(LABEL, 'remove');
    captureSentryBreadcrumb('ProfileScreen: Remove CC', USER_ACTION_BUTTON_CLICK);
    // The removal is an argument of the modal action instead of being dispatched at once.
    dispatch(card.deleteCreditCardModalAction(card.removeCreditCardAction(id)));
  }

  function edit({ id: creditCardId, description, expirationDate, type, lastFour }: card.SavedCreditCard) {
    trackCardTap(LABEL, 'edit');
    // EditCreditCardScreen reads these params by name and falls back to '' or 0, so a name changed
    // here alone goes unnoticed there.
    navigation.navigate(to('EditCreditCard', { creditCardId, description, expirationDate, type, lastFour }));
  }

  return (
    <CardSection
      title="Ruvo Gift Card Reload:"
      note="Note: These credit cards can only be used for reloading gift cards in the app."
      list={savedCardsAre}
      onRetry={onRetry}
      onAdd={canAdd === false ? undefined : () => addCard(false)}
      addID="add_saved_cc_bttn"
    >
      {creditCards.map(one => (
        <CardRow
          key={one.id}
          picture={<CardBrand type={one.type} />}
          name={getSavedCardName(one.description, one.lastFour)}
          detail={getSavedCardExpiry(one)}
          isWrong={one.isExpired}
          onEdit={() => edit(one)}
          onRemove={() => remove(one)}
        />
      ))}
    </CardSection>
  );
}
