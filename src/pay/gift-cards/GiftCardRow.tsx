/*
 * Draws one gift card as a row in a list, in one of two forms. An unlocked card opens its detail
 * page and can be removed after a confirmation, while a locked one is faded and leads to a support
 * call. Both forms share the same name, balance text and low-balance mark. The route the customer
 * came from is passed on to the detail page, and it also decides which removal action is
 * dispatched.
 */
import { StyleSheet, View } from 'react-native';
import { getGiftCardName } from '#/common/cards/cardTexts';
import { GiftCardPicture } from '#/common/cards/GiftCardPicture';
import { getBalanceText } from '#/common/cards/payWays';
import { useNavigationPress } from '#/common/hooks/debounce';
import { callRuvoSupportDeepLink } from '#/common/stores/phoneCalls';
import { RUVO_SUPPORT_LINE, ScreenName } from '#/foundation/constants';
import { captureSentryBreadcrumb, USER_ACTION_BUTTON_CLICK } from '#/foundation/crashReport';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import type { GiftCardInfo } from '#/state/actions/giftCards/giftCard';
import {
  removeCardModalOpenAction,
  removeCardsAction,
  removeProfileGiftCardAction,
} from '#/state/actions/giftCards/removeGiftCard';
import { useAppDispatch } from '#/state/hooks';
import { CardRow } from '../manage-credit-cards/CardRow';
import { getOrigin } from './leaveFlow';

type Props = ScreenProps & { card: GiftCardInfo };

/** One of the customer's gift cards, and the way to all that can be done with it. */
export function GiftCardRow({ card, navigation }: Props) {
  const dispatch = useAppDispatch();
  const { giftCardID, autoReload, balance, customThreshold, imageUrl, isLocked } = card;
  const from = getOrigin(navigation);
  const picture = <GiftCardPicture imageUrl={imageUrl} />;
  // An unknown balance is never marked as low. A balance equal to the threshold is: with a
  // threshold of 10, both 10 and 9.99 are marked, but 10.01 isn't.
  const facts = {
    name: getGiftCardName(card),
    detail: getBalanceText(balance) + (autoReload === 'true' ? ' | Auto Reload' : ''),
    isWrong: balance !== undefined && balance <= customThreshold,
  };

  // This hook has to stay above the early return for locked cards, because React needs the same
  // hooks in the same order on each render, even if a card becomes locked meanwhile.
  const open = useNavigationPress(() => {
    navigation.navigate(to('GiftCardDetail', { giftCardID, from, slideUp: true }));
  });

  // Handed to the modal as its callback, so the breadcrumb records a confirmed removal and not the
  // mere press on the row.
  function remove() {
    captureSentryBreadcrumb('Manage GC: Remove Card', USER_ACTION_BUTTON_CLICK);
    const isProfile = from === ScreenName.PAYMENT_METHOD;
    dispatch(isProfile ? removeProfileGiftCardAction(giftCardID) : removeCardsAction(giftCardID, 'ManageCards'));
  }

  // Without onEdit and onRemove the row offers neither for a locked card, and a press on it calls
  // support instead of opening the details.
  if (isLocked) {
    const warning = `CALL SUPPORT AT ${RUVO_SUPPORT_LINE}`;
    const faint = <View style={styles.locked}>{picture}</View>;
    return <CardRow {...facts} picture={faint} warning={warning} onPress={callRuvoSupportDeepLink} />;
  }
  // Pressing the row and editing it both lead to the detail page. Removing just opens the modal,
  // which gets the function itself and not its result.
  return (
    <CardRow
      {...facts}
      picture={picture}
      onPress={open}
      onEdit={open}
      onRemove={() => dispatch(removeCardModalOpenAction(remove))}
    />
  );
}

const styles = StyleSheet.create({ locked: { opacity: 0.5 } });
