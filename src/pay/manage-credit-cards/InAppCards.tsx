/*
 * Lists the in-app cards from the store in a section, with ways to add one and to remove one. What
 * a retry does is up to the parent.
 */
import { CardBrand } from '#/common/cards/CardBrand';
import { getInAppCardExpiry, getInAppCardName } from '#/common/cards/cardTexts';
import * as card from '#/state/actions/pay/creditCard';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { CardRow } from './CardRow';
import { CardSection } from './CardSection';
import { addCard, trackCardTap } from './cardTaps';

/**
 * Analytics get this text as it stands, and the section heading adds a colon, so a new wording
 * changes both.
 */
const TITLE = 'Fuel & Mobile Order Payment';

/** The cards that pay for orders and fuel. */
export function InAppCards({ onRetry }: { onRetry: () => void }) {
  const dispatch = useAppDispatch();
  const { inAppCardsAre, inAppCreditCards } = useAppSelector(state => state.creditCard);

  function remove({ userPaymentSourceId }: card.InAppCreditCard) {
    trackCardTap(TITLE, 'remove');
    // The removal is not dispatched on its own here: it travels inside the modal action.
    dispatch(card.deleteCreditCardModalAction(card.removeInAppCreditCardAction(userPaymentSourceId)));
  }

  return (
    <CardSection
      title={`${TITLE}:`}
      list={inAppCardsAre}
      onRetry={onRetry}
      onAdd={() => addCard(true)}
      addID="add_inapp_cc_bttn"
    >
      {inAppCreditCards.map(one => {
        // Worked out once per card, so the expiry text and the error marking agree.
        const isExpired = card.cardIsExpired(one.expiryDate);
        return (
          <CardRow
            key={one.userPaymentSourceId}
            picture={<CardBrand type={one.cardType} />}
            name={getInAppCardName(one)}
            detail={getInAppCardExpiry(one.expiryDate, isExpired)}
            isWrong={isExpired}
            onRemove={() => remove(one)}
          />
        );
      })}
    </CardSection>
  );
}
