/*
 * Buys a new gift card for an amount and a credit card, both of which come from FundsPage. This
 * screen supplies what happens around that page: it clears the reload rule when the visit begins,
 * opens the loading modal and dispatches the purchase on payment, and resets the purchase state at
 * the end. The origin of the flow is read from the navigation and passed along, to the card choice
 * and to the purchase alike.
 */
import { BackButton } from '#/common/buttons/BackButton';
import { CloseButton } from '#/common/buttons/CloseButton';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { APPLICATION_ACTION, captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { type ReloadCard, resetReloadRuleAction } from '#/state/actions/giftCards/reloadRule';
import {
  loadingModalOpenAction,
  virtualGiftCardAction,
  virtualGiftCardResetAction,
} from '#/state/actions/giftCards/virtualGiftCard';
import { trackAddGiftCardCancel } from '#/state/analytics/payment';
import { VIRTUAL_GIFTCARD_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { FundsPage } from './FundsPage';
import { getOrigin, leaveFlow } from './leaveFlow';

const screen = { app_screen_view: VIRTUAL_GIFTCARD_SCREEN } as const;

/** "Add Funds": buys a gift card that lives in the app. */
export function AddVirtualGiftCardScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const error = useAppSelector(state => state.virtualGiftCard.error);
  const from = getOrigin(navigation);

  useVisit(navigation, {
    begin() {
      captureSentryBreadcrumb('Add VGC: display', APPLICATION_ACTION);
      // Starts without a rule that another screen may have left in the shared state.
      dispatch(resetReloadRuleAction());
    },
    end: () => dispatch(virtualGiftCardResetAction()),
  });

  // Takes the amount along, so that the next screen knows it. Without an origin, 'AddVGC' is given
  // as the place it was opened from.
  const chooseCard = (amount: number) =>
    navigation.navigate(to('SelectCheckoutPayment', { amount, creditCardID: -1, from: from || 'AddVGC' }));

  function buy(reloadAmount: number, { creditCardID }: ReloadCard) {
    captureSentryBreadcrumb('Add VGC: Amount provided, buying new VGC', USER_ACTION_BUTTON_CLICK);
    // Opened before the purchase is dispatched, so that the modal is already asked for when the
    // request starts.
    dispatch(loadingModalOpenAction(true));
    // A single purchase: automatic reload is off, so the threshold is just 0.
    const purchase = { creditCardId: creditCardID, reloadAmount, autoReload: false, reloadThreshold: 0 };
    // An empty origin is passed as undefined, as if there were none.
    dispatch(virtualGiftCardAction(purchase, from || undefined));
  }

  return (
    <FundsPage
      main="Continue"
      error={error}
      whyOff={error !== null && 'Choose your card once more to try again.'}
      onChooseCard={chooseCard}
      onInvalid={() => trackAddGiftCardCancel({ ...screen, error: 'invalid_amount' })}
      onPay={buy}
    />
  );
}

AddVirtualGiftCardScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerLeft: (
    <BackButton
      onPress={() => {
        // Back returns by one screen and is tracked as a cancel. The close button hands the origin
        // to leaveFlow instead.
        trackAddGiftCardCancel({ ...screen, cancel_from: 'back_button' });
        navigation.goBack();
      }}
    />
  ),
  headerTitle: <ToolbarTitle>Add Funds</ToolbarTitle>,
  headerRight: (
    <CloseButton appScreenName={VIRTUAL_GIFTCARD_SCREEN} onPress={() => leaveFlow(navigation, getOrigin(navigation))} />
  ),
});
