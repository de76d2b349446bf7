import { StyleSheet, View } from 'react-native';
import { MenuLink } from '#/common/buttons/MenuLink';
import { getMaskedCardName } from '#/common/cards/cardTexts';
import { colors } from '#/foundation/colors';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { cardRadius } from '#/foundation/scale';
import type { RouteName } from '#/router/routeNames';
import type { RouteParams, ScreenProps } from '#/router/types';
import type { GiftCardInfo } from '#/state/actions/giftCards/giftCard';
import {
  editCardNameModalOpenAction,
  modifyCardDetailsAction,
  primaryCardModalOpenAction,
} from '#/state/actions/giftCards/giftCardDetail';
import { removeCardModalOpenAction, removeCardsAction } from '#/state/actions/giftCards/removeGiftCard';
import { useAppDispatch } from '#/state/hooks';
import { getOrigin } from './leaveFlow';

type Props = ScreenProps & { card: GiftCardInfo };
type Deed = { title: string; testID: string; onPress: () => void };

/** All that can be done with a card that is in the wallet. */
export function CardDeeds({ card, navigation }: Props) {
  const dispatch = useAppDispatch();
  const { giftCardID, alias, giftCardNumber, autoReload, fdcGiftCardID, reloadRuleID } = card;

  const open = (routeName: RouteName, params?: RouteParams) => () =>
    navigation.navigate({ routeName, key: routeName, params: { giftCardID, slideUp: true, ...params } });

  function rename() {
    const name = alias || getMaskedCardName('', (giftCardNumber ?? '').slice(-4));
    const save = (typed: string) => {
      // A card without a name doesn't get its number for one.
      if (typed !== name) dispatch(modifyCardDetailsAction({ giftCardID, alias: typed }));
    };
    dispatch(editCardNameModalOpenAction(name, save));
  }

  function viewTransactions() {
    captureSentryBreadcrumb('GiftCard details: View Transactions', USER_ACTION_BUTTON_CLICK);
    open('GiftCardTransaction')();
  }

  function remove() {
    captureSentryBreadcrumb('GiftCard details: Remove card', USER_ACTION_BUTTON_CLICK);
    dispatch(removeCardModalOpenAction(removeCardsAction(giftCardID, 'GiftCardDetail')));
  }

  const ids = { fdcGiftCardID, fdcReloadRuleID: Number(reloadRuleID || 0) };
  const reloads: Deed[] = [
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
  const deeds: Deed[] = [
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
  return (
    <View style={styles.card}>
      {deeds.map(deed => (
        <MenuLink key={deed.testID} {...deed} cellMarginStyle={styles.row} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: cardRadius, overflow: 'hidden', backgroundColor: colors.white },
  // The line of the last row lies outside the card.
  row: { height: 56, marginBottom: -1, paddingHorizontal: 16 },
});
