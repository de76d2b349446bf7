/*
 * Collects an amount and a credit card for a single reload of the gift card named in the route
 * params. `FundsPage` hands both back through two callbacks: one opens the list of payment
 * methods, the other opens the loading modal and dispatches the reload. A failure comes back
 * through the `reloadRule` state, which is reset once per visit. Both header buttons share
 * `close`, whose way out depends on the `from` param.
 */
import { BackButton } from '#/common/buttons/BackButton';
import { CloseButton } from '#/common/buttons/CloseButton';
import { PageFace } from '#/common/faces/PageFace';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useOnce } from '#/common/hooks/useOnce';
import { ScreenName } from '#/foundation/constants';
import { to } from '#/router/actions';
import type { Navigation, ScreenOptions, ScreenProps } from '#/router/types';
import {
  type ReloadCard,
  resetReloadRuleAction,
  submitReloadGiftCardAction,
  toSentDollars,
} from '#/state/actions/giftCards/reloadRule';
import { loadingModalOpenAction } from '#/state/actions/giftCards/virtualGiftCard';
import { RELOAD_GIFTCARD_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { FundsPage } from './FundsPage';
import { getOrigin, leaveFlow } from './leaveFlow';
import { readReloadIds } from './reloadIds';

/** Puts money on a gift card, once. */
export function ReloadGiftCardScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const error = useAppSelector(state => state.reloadRule.error);
  const from = getOrigin(navigation);
  const { giftCardID, fdcGiftCardID } = readReloadIds(navigation);

  useOnce(() => dispatch(resetReloadRuleAction()));

  // Without a card yet, -1 is sent, which `SelectPaymentScreen` also uses for no choice. That
  // screen preselects the sent card only for origins in its `KEEPS_CHOICE`, so the fallback
  // 'ReloadGiftCard' keeps the choice, while an origin outside that list starts with none.
  const chooseCard = (amount: number, card: ReloadCard | null) =>
    navigation.navigate(
      to('ReloadGiftCardPaymentMethod', {
        amount,
        creditCardID: card?.creditCardID ?? -1,
        from: from || 'ReloadGiftCard',
      }),
    );

  function reload(amount: number, { creditCardID }: ReloadCard) {
    // With `autoReload` false this is one payment and no standing rule. Amounts travel as text
    // with two decimals, so 25 is sent as '25.00'.
    const reloadRule = {
      creditCardID,
      autoReload: false,
      reloadAmount: toSentDollars(amount),
      reloadThreshold: toSentDollars(0),
    };
    dispatch(loadingModalOpenAction(true));
    dispatch(submitReloadGiftCardAction({ fdcGiftCardID, giftCardID, reloadRule }, from));
  }

  // Stands below the hooks, because React needs the same hooks called in the same order on each
  // render.
  if (!fdcGiftCardID) return <PageFace picture="gift" title="This card can not be reloaded." />;
  return <FundsPage main="Reload Card" error={error} onChooseCard={chooseCard} onPay={reload} />;
}

function close(navigation: Navigation) {
  const from = getOrigin(navigation);
  if (from === ScreenName.CHECKOUT) return leaveFlow(navigation, from);
  return from === ScreenName.FUEL ? navigation.goBack() : navigation.popToTop();
}

ReloadGiftCardScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerLeft: <BackButton onPress={() => close(navigation)} />,
  headerTitle: <ToolbarTitle>Reload Card</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={RELOAD_GIFTCARD_SCREEN} onPress={() => close(navigation)} />,
});
