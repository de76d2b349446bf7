/*
 * Builds the menu of actions for one gift card and hands it to MenuCard as a list of links. Some
 * links navigate to another route with the card's ID, others open a modal through the store, and
 * the actual change is left to the callback or action given to that modal. The name used for
 * renaming comes from the store's open renames first and from the card prop second.
 */
import { type CardLink, MenuCard } from '#/common/buttons/MenuLinkList';
import { getGiftCardName } from '#/common/cards/cardTexts';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';
import type { RouteParams, ScreenProps } from '#/router/types';
import type { GiftCardInfo } from '#/state/actions/giftCards/giftCard';
import {
  editCardNameModalOpenAction,
  modifyCardDetailsAction,
  primaryCardModalOpenAction,
} from '#/state/actions/giftCards/giftCardDetail';
import { removeCardModalOpenAction, removeCardsAction } from '#/state/actions/giftCards/removeGiftCard';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getOrigin } from './leaveFlow';

type Props = ScreenProps & { card: GiftCardInfo };

/** All that can be done with a card that is in the wallet. */
export function CardDeeds({ card, navigation }: Props) {
  const dispatch = useAppDispatch();
  const { giftCardID, giftCardNumber, autoReload, fdcGiftCardID, reloadRuleID } = card;
  // Several renames of one card can be open together, and findLast takes the newest. With Dinner
  // and then Lunch open for this card, the alias is Lunch whatever the card prop says.
  const openNames = useAppSelector(state => state.giftCards.openNames);
  // The customer may have renamed the card since, and the page not know it yet.
  const { alias } = openNames.findLast(open => open.giftCardID === giftCardID) ?? card;

  // Returns a handler instead of navigating, so it can stand directly as an onPress. The params
  // are spread last and would win over giftCardID and slideUp if they carried the same keys.
  const open = (routeName: RouteName, params?: RouteParams) => () =>
    navigation.navigate(to(routeName, { giftCardID, slideUp: true, ...params }));

  function rename() {
    // Uses || so that an empty or blank alias also gives way to the number-based name.
    const name = alias?.trim() || getGiftCardName({ giftCardNumber });
    // Runs when the modal confirms. The typed text is trimmed and sent only if it differs from
    // both the name shown and the stored alias. Clearing the field of a card called Lunch
    // therefore sends an empty alias, while clearing it for a card without one sends nothing.
    const save = (typed: string) => {
      const wanted = typed.trim();
      // A card without a name doesn't get its number for one.
      if (![name, alias ?? ''].includes(wanted)) dispatch(modifyCardDetailsAction({ giftCardID, alias: wanted }));
    };
    dispatch(editCardNameModalOpenAction(name, save));
  }

  function viewTransactions() {
    captureSentryBreadcrumb('GiftCard details: View Transactions', USER_ACTION_BUTTON_CLICK);
    // The second pair of parentheses runs the handler at once, since open alone would navigate
    // nowhere.
    open('GiftCardTransaction')();
  }

  function remove() {
    captureSentryBreadcrumb('GiftCard details: Remove card', USER_ACTION_BUTTON_CLICK);
    // The removal action is wrapped in the modal's action, not dispatched here, so this press by
    // itself removes nothing.
    dispatch(removeCardModalOpenAction(removeCardsAction(giftCardID, 'GiftCardDetail')));
  }

  // The rule ID is turned into a number for the route: "12" becomes 12, and a missing or empty one
  // becomes 0.
  const ids = { fdcGiftCardID, fdcReloadRuleID: Number(reloadRuleID || 0) };
  const reloads: CardLink[] = [
    { title: 'Modify Reload Alert', testID: 'reload_alert', onPress: open('ReloadAlert') },
    {
      title: 'Reload Card',
      testID: 'reload_card',
      onPress: open('ReloadGiftCard', { ...ids, from: getOrigin(navigation) }),
    },
    {
      title: autoReload ? 'Manage Auto Reload' : 'Set Up Auto Reload',
      testID: 'auto_reload',
      onPress: open('AutoReload', ids),
    },
  ];
  // The order here is the order on screen. The reload links are spread into the middle, and only
  // for a card that has an fdcGiftCardID.
  const deeds: CardLink[] = [
    { title: 'Edit Card Nickname', testID: 'edit_nickname', onPress: rename },
    {
      title: 'Set as Primary Card',
      testID: 'set_primary',
      onPress: () => dispatch(primaryCardModalOpenAction(giftCardID)),
    },
    ...(fdcGiftCardID ? reloads : []),
    { title: 'View Transactions', testID: 'view_transactions', onPress: viewTransactions },
    { title: 'Remove Card', testID: 'remove_card', onPress: remove },
  ];
  return <MenuCard links={deeds} />;
}
