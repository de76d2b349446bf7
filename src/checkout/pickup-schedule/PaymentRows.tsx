/*
 * Turns the customer's ways to pay into rows for a list. listPaymentRows takes the groups from
 * listPayWays, drops gift cards that are of no use and picks a row component for each way that is
 * left. The rows keep no state: the choice passed in tells what is selected and changes it, while
 * reloading and deleting go through dispatched actions.
 */
import { StyleSheet, View } from 'react-native';
import { IconButton } from '#/common/buttons/IconButton';
import { WordLink } from '#/common/buttons/WordLink';
import { PayWayRow } from '#/common/cards/PayWayRow';
import { getBalanceText, getWayKey, listPayWays, type OwnPayWay } from '#/common/cards/payWays';
import { callRuvoSupportDeepLink } from '#/common/stores/phoneCalls';
import { colors } from '#/foundation/colors';
import { getDeviceWidth } from '#/foundation/layout';
import { touchSize } from '#/foundation/scale';
import { getBalanceDetailsAction } from '#/state/actions/giftCards/giftCard';
import { deleteCreditCardModalAction, removeInAppCreditCardAction } from '#/state/actions/pay/creditCard';
import type { GiftCardMethod } from '#/state/actions/pay/paymentMethod';
import { trackLinkListOption, trackReloadGiftCard } from '#/state/analytics/payment';
import { PICKUP_SCHEDULE_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { askToReload, isReloadable, mayTipExceedBalance, needsReload } from './payments';
import type { PaymentChoice } from './usePayment';

type Props = { way: OwnPayWay; choice: PaymentChoice };

/**
 * A card that can't be reloaded reads "Balance" even when isLow is true, as reloading is tested
 * first.
 */
const getLabel = (card: GiftCardMethod, isLow: boolean) =>
  isReloadable(card) ? (isLow ? 'Low Bal' : 'Bal') : 'Balance';

function GiftCardRow({ way, card, choice }: Props & { card: GiftCardMethod }) {
  const dispatch = useAppDispatch();
  const { order } = choice.means;
  // Decides the whole row: the label, isOff, the buttons at the side and the tap. A low card can't
  // be toggled; a tap on it asks to reload, just as the word RELOAD does.
  const isLow = needsReload(card, order);

  function reload() {
    trackReloadGiftCard({
      checkout_reload_giftcard: 'checkout_reload_giftcard',
      app_screen_view: PICKUP_SCHEDULE_SCREEN,
    });
    dispatch(askToReload(card));
  }

  return (
    <PayWayRow
      way={{ ...way, detail: getBalanceText(card.balance, getLabel(card, isLow)) }}
      warning={mayTipExceedBalance(card, order) ? 'Tip may exceed balance' : undefined}
      isOff={isLow}
      isChosen={choice.isChosen(way)}
      onPress={isLow ? reload : () => choice.toggle(way)}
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

/**
 * Gets neither isChosen nor onPress: a locked way can't be selected here, and the call is the one
 * thing on offer.
 */
const LockedCardRow = ({ way }: Pick<Props, 'way'>) => (
  <PayWayRow
    way={way}
    aside={
      <WordLink containerStyle={styles.link} onPress={callRuvoSupportDeepLink}>
        CALL SUPPORT
      </WordLink>
    }
  />
);

/** A credit card, or the phone's wallet. */
function CardRow({ way, choice }: Props) {
  const dispatch = useAppDispatch();

  // Offered for an expired card alone, whose row has no onPress and so can't be toggled. The
  // removal isn't dispatched by itself but handed to the modal's action.
  function remove() {
    trackLinkListOption({
      app_screen_view: PICKUP_SCHEDULE_SCREEN,
      component_container_label: 'credit card',
      component_label: 'delete',
    });
    dispatch(deleteCreditCardModalAction(removeInAppCreditCardAction(Number(way.cardId))));
  }

  return (
    <PayWayRow
      way={way}
      isChosen={choice.isChosen(way)}
      onPress={way.isExpired ? undefined : () => choice.toggle(way)}
      aside={
        way.isExpired && (
          <WordLink containerStyle={styles.link} onPress={remove}>
            DELETE
          </WordLink>
        )
      }
    />
  );
}

/** An empty card that can't be filled up pays for nothing any more. */
const isOfUse = ({ giftCard }: OwnPayWay) => !giftCard || isReloadable(giftCard) || giftCard.balance !== 0;

/** In the gateway's order of the kinds. */
export function listPaymentRows(choice: PaymentChoice) {
  const { methods, hasInAppCards } = choice.means;
  // The wallet is listed only once it is set up. Filtering inside each group and then flattening
  // keeps the order within the groups as well as between them.
  return listPayWays(methods, { hasInAppCards, hasWallet: choice.wallet.isSetUp })
    .flatMap(({ ways }) => ways.filter(isOfUse))
    .map(way => {
      const key = getWayKey(way);
      // The lock is tested before the kind, so a locked gift card gets the call to support and not
      // a reload.
      if (way.isLocked) return <LockedCardRow key={key} way={way} />;
      return way.giftCard ? (
        <GiftCardRow key={key} way={way} card={way.giftCard} choice={choice} />
      ) : (
        <CardRow key={key} way={way} choice={choice} />
      );
    });
}

const styles = StyleSheet.create({
  // A small phone has no room for both beside the text.
  aside: { flexDirection: getDeviceWidth() < 360 ? 'column' : 'row', alignItems: 'center' },
  refresh: { width: touchSize, height: touchSize },
  link: { paddingRight: 16 },
});
