/*
 * Lists the saved credit cards as radio rows and hands the chosen one to the page beneath through
 * the store, not through route params. The cards are requested whenever the screen is about to get
 * the focus, and again on a retry. Choosing a row changes local state only; `select` then
 * publishes the card and goes back. When the screen goes away, it clears the loaded cards and
 * resets the virtual gift card state.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BackButton } from '#/common/buttons/BackButton';
import { CloseButton } from '#/common/buttons/CloseButton';
import { AddCreditCardTile } from '#/common/cards/AddTiles';
import { PayWayRow } from '#/common/cards/PayWayRow';
import { getWayKey, savedCardWay } from '#/common/cards/payWays';
import { ListCard } from '#/common/cells/ListCard';
import { FailedFace } from '#/common/faces/FailedFace';
import { PageArea } from '#/common/faces/PageArea';
import { PageFooter } from '#/common/faces/PageFooter';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { openCardForm } from '#/common/modal/firstCreditCard';
import { ScreenName } from '#/foundation/constants';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { flex1 } from '#/foundation/layout';
import { sideMargin } from '#/foundation/scale';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { changeReloadUsingCardAction } from '#/state/actions/giftCards/reloadRule';
import { virtualGiftCardResetAction } from '#/state/actions/giftCards/virtualGiftCard';
import { clearCreditCardsAction, getCreditCardsAction } from '#/state/actions/pay/creditCard';
import { SELECT_PAYMENT_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getOrigin, leaveFlow } from './leaveFlow';
import { toReloadCard } from './ruleUpdate';

/** These come with the card that pays until now. */
const KEEPS_CHOICE = ['AutoReload', 'ReloadGiftCard'];

/** The saved credit card that pays for a gift card, once or from now on. */
export function SelectPaymentScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { creditCards, savedCardsAre, error } = useAppSelector(state => state.creditCard);
  // The initializer runs once, on the first render. For origins outside `KEEPS_CHOICE` a
  // `creditCardID` in the params is ignored, and -1 stands for no choice.
  const [chosenId, setChosenId] = useState(() =>
    KEEPS_CHOICE.includes(getOrigin(navigation)) ? navigation.getParam('creditCardID', -1) : -1,
  );
  // Looked up anew on each render, so a chosen id that isn't in the list, such as that of a card
  // removed meanwhile, counts as no choice and keeps `select` from doing anything.
  const chosen = creditCards.find(({ id }) => id === chosenId);

  const load = () => dispatch(getCreditCardsAction());
  // A card may have been added meanwhile.
  useNavigationEvent(navigation, 'willFocus', load);
  // Only `dispatch` is a dependency, so the breadcrumb and the cleanup belong to one visit of the
  // screen. The cleanup doesn't run when another screen merely covers this one.
  useEffect(() => {
    captureSentryBreadcrumb('Select Payment Screen: Display', APPLICATION_ACTION);
    return () => {
      dispatch(clearCreditCardsAction());
      // What a card refused to pay may be paid by another, or by the same one now.
      dispatch(virtualGiftCardResetAction());
    };
  }, [dispatch]);

  // The order matters: the old result is reset and the new card published before going back, so
  // the page beneath is already up to date when it shows. The reset in the cleanup comes too late
  // for that.
  function select() {
    if (!chosen) return;
    captureSentryBreadcrumb('Select Payment Screen: Submit go to Autoreload', USER_ACTION_BUTTON_CLICK);
    // The page beneath is seen before this one has gone.
    dispatch(virtualGiftCardResetAction());
    // Only the id, the description and the last four digits are handed on, in the shape that a
    // reload rule uses.
    dispatch(changeReloadUsingCardAction(toReloadCard(chosen)));
    navigation.goBack();
  }

  // Leaves the choice as it is: an added card appears in the list but has to be tapped to be
  // chosen.
  function add() {
    captureSentryBreadcrumb('Select Payment Screen: Add Card', USER_ACTION_BUTTON_CLICK);
    openCardForm(false);
  }

  return (
    <View style={flex1}>
      <PageArea
        isLoading={savedCardsAre === 'awaited'}
        loadingMessage="Loading credit cards..."
        face={
          savedCardsAre === 'missing' && <FailedFace title="We couldn’t load your cards" error={error} onRetry={load} />
        }
      >
        <ScrollView contentContainerStyle={styles.page}>
          <ListCard role="radiogroup" accessibilityLabel="Payment Method">
            {creditCards.map(card => {
              // The row's key comes from the way to pay, whereas the choice is compared by the
              // card's own id.
              const way = savedCardWay(card);
              return (
                <PayWayRow
                  key={getWayKey(way)}
                  way={way}
                  isChosen={card.id === chosenId}
                  onPress={() => setChosenId(card.id)}
                />
              );
            })}
            <AddCreditCardTile onPress={add} />
          </ListCard>
        </ScrollView>
        <PageFooter
          main={{ text: 'Select', onPress: select, testID: 'select_bttn' }}
          whyOff={!chosen && (creditCards.length > 0 ? 'Choose the card that pays.' : 'Add a card that pays.')}
        />
      </PageArea>
    </View>
  );
}

/**
 * Origins in `leads` end the whole flow: the payment method screen leads to `ManageCards`,
 * checkout to `PickupSchedule`, and 'PayTab' takes the default of `leaveFlow`. Any other origin,
 * such as 'AutoReload', goes back a single page, so the reload form stays open with its entries.
 */
function close(navigation: Navigation) {
  const from = getOrigin(navigation);
  const leads: readonly string[] = [ScreenName.PAYMENT_METHOD, ScreenName.CHECKOUT, 'PayTab'];
  return leads.includes(from) ? leaveFlow(navigation, from) : navigation.goBack();
}

// Back takes one step wherever the customer came from; only the close button looks at the origin.
SelectPaymentScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerLeft: <BackButton onPress={() => navigation.goBack()} />,
  headerTitle: <ToolbarTitle>Select Payment Method</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={SELECT_PAYMENT_SCREEN} onPress={() => close(navigation)} />,
});

const styles = StyleSheet.create({
  page: { paddingHorizontal: sideMargin, paddingVertical: 20 },
});
