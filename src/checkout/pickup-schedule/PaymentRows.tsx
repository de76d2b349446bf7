import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/common/buttons/IconButton';
import { WordLink } from '#/common/buttons/WordLink';
import { CardBrand } from '#/common/cards/CardBrand';
import { getInAppCardExpiry, getInAppCardName, getMaskedCardName } from '#/common/cards/cardTexts';
import { GiftCardPicture } from '#/common/cards/GiftCardPicture';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { PaymentType, PaymentTypeText } from '#/foundation/constants';
import { formatCurrency } from '#/foundation/formatters';
import { getDeviceWidth } from '#/foundation/layout';
import { touchSize } from '#/foundation/scale';
import { getBalanceDetailsAction } from '#/state/actions/giftCards/giftCard';
import {
  cardIsExpired,
  deleteCreditCardModalAction,
  removeInAppCreditCardAction,
} from '#/state/actions/pay/creditCard';
import type { GiftCardMethod, InAppCardMethod } from '#/state/actions/pay/paymentMethod';
import { trackLinkListOption, trackReloadGiftCard } from '#/state/analytics/payment';
import { PICKUP_SCHEDULE_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { PaymentRow } from './PaymentRow';
import { goToReloadGiftCard, isReloadable, mayTipExceedBalance, needsReload } from './payments';
import type { PaymentChoice } from './usePayment';

type Props = { choice: PaymentChoice };

const { GIFT_CARD, INAPP_CREDIT_CARD } = PaymentType;

function getBalanceText(card: GiftCardMethod, isLow: boolean) {
  // A balance that couldn't be read is kept as -1.
  if ((card.balance ?? -1) < 0) return 'Balance unknown';
  const label = isReloadable(card) ? (isLow ? 'Low Bal' : 'Bal') : 'Balance';
  return `${label}: ${formatCurrency(card.balance ?? 0)}`;
}

function GiftCardRow({ card, choice }: Props & { card: GiftCardMethod }) {
  const dispatch = useAppDispatch();
  const { order } = choice.means;
  const isLow = needsReload(card, order);
  const key = { paymentType: GIFT_CARD, cardId: card.giftCardID };

  function reload() {
    trackReloadGiftCard({
      checkout_reload_giftcard: 'checkout_reload_giftcard',
      app_screen_view: PICKUP_SCHEDULE_SCREEN,
    });
    dispatch(goToReloadGiftCard(card));
  }

  return (
    <PaymentRow
      picture={<GiftCardPicture imageUrl={card.imageUrl} />}
      name={getMaskedCardName(card.alias ?? '', card.giftCardNumber.slice(-4))}
      detail={getBalanceText(card, isLow)}
      warning={mayTipExceedBalance(card, order) ? 'Tip may exceed balance' : undefined}
      isOff={isLow}
      isChosen={choice.isChosen(key)}
      onPress={isLow ? reload : () => choice.toggle(key)}
      aside={
        isLow && (
          <View style={styles.aside}>
            <IconButton
              source="refresh"
              color={colors.heavyMetal}
              accessibilityLabel="Read the balance again"
              onPress={() => dispatch(getBalanceDetailsAction(card.giftCardID))}
              style={styles.refresh}
            />
            <WordLink containerStyle={styles.link} onPress={reload}>
              RELOAD
            </WordLink>
          </View>
        )
      }
    />
  );
}

function InAppCreditCardRow({ card, choice }: Props & { card: InAppCardMethod }) {
  const dispatch = useAppDispatch();
  const isExpired = cardIsExpired(card.expiryDate);
  const key = { paymentType: INAPP_CREDIT_CARD, cardId: card.userPaymentSourceId };

  function remove() {
    trackLinkListOption({
      app_screen_view: PICKUP_SCHEDULE_SCREEN,
      component_container_label: 'credit card',
      component_label: 'delete',
    });
    dispatch(deleteCreditCardModalAction(removeInAppCreditCardAction(card.userPaymentSourceId)));
  }

  return (
    <PaymentRow
      picture={<CardBrand type={card.cardType} />}
      name={getInAppCardName(card)}
      detail={getInAppCardExpiry(card.expiryDate, isExpired)}
      isOff={isExpired}
      isChosen={choice.isChosen(key)}
      onPress={isExpired ? undefined : () => choice.toggle(key)}
      aside={
        isExpired && (
          <WordLink containerStyle={styles.link} onPress={remove}>
            DELETE
          </WordLink>
        )
      }
    />
  );
}

export const WalletPicture = () => <Icon name="wallet" color={colors.heavyMetal} />;

function WalletRow({ choice }: Props) {
  const { paymentType } = choice.wallet;
  return (
    <PaymentRow
      picture={<WalletPicture />}
      name={paymentType === PaymentType.APPLE_PAY ? PaymentTypeText.APPLE_PAY : PaymentTypeText.GOOGLE_PAY}
      isChosen={choice.isChosen({ paymentType })}
      onPress={() => choice.toggle({ paymentType })}
    />
  );
}

/** An empty card that can't be filled up pays for nothing any more. */
const isOfUse = (card: GiftCardMethod) => isReloadable(card) || (card.balance ?? 0) > 0;

/** In the gateway's order of the kinds. */
export function listPaymentRows(choice: PaymentChoice) {
  const { methods, hasInAppCards } = choice.means;
  return Object.keys(methods).flatMap(kind => {
    switch (kind) {
      case 'giftCard':
        return (methods.giftCard ?? [])
          .filter(isOfUse)
          .map(card => <GiftCardRow key={`gift-${card.giftCardID}`} card={card} choice={choice} />);
      case 'creditCards':
        return (hasInAppCards ? (methods.creditCards ?? []) : []).map(card => (
          <InAppCreditCardRow key={`card-${card.userPaymentSourceId}`} card={card} choice={choice} />
        ));
      case choice.wallet.paymentType === PaymentType.APPLE_PAY ? 'applePay' : 'googlePay':
        return choice.wallet.isSetUp ? [<WalletRow key="wallet" choice={choice} />] : [];
      default:
        return [];
    }
  });
}

const styles = StyleSheet.create({
  // A small phone has no room for both beside the text.
  aside: { flexDirection: getDeviceWidth() < 360 ? 'column' : 'row', alignItems: 'center' },
  refresh: { width: touchSize, height: touchSize },
  link: { paddingRight: 16 },
});
