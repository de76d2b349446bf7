/*
 * Lets the customer choose between buying a new gift card and entering one already held. useRoom
 * derives from the checkout details how many cards are held and whether a limit is reached, and
 * the screen turns off the tiles accordingly. The details are fetched on a visit only if the store
 * has none yet. Either tile reports the start of the setup and then navigates on.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { CloseButton } from '#/common/buttons/CloseButton';
import { GiftCardPicture } from '#/common/cards/GiftCardPicture';
import { GiftCardTile } from '#/common/cards/GiftCardTile';
import { ListCard } from '#/common/cells/ListCard';
import { ToolbarTitle } from '#/common/headers/ToolbarTitle';
import { useNavigationPress } from '#/common/hooks/debounce';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenOptions, ScreenProps } from '#/router/types';
import { useVisit } from '#/router/useVisit';
import { resetGiftStateAction } from '#/state/actions/giftCards/addGiftCard';
import { getCheckoutDetailsAction } from '#/state/actions/pay/checkoutDetails';
import { trackUserPaymentSetupAction } from '#/state/analytics/payment';
import { ADD_GIFT_CARD_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getOrigin } from './leaveFlow';
import { WalletFull } from './WalletFull';

/**
 * Stands in for either limit while the details are not loaded or don't name one.
 */
const MOST = 5;

/** How many cards there may be, and are. */
function useRoom() {
  // Until the details arrive this is null. The count is then 0 and the limit 5, so nothing is full
  // and both tiles can be pressed.
  const details = useAppSelector(state => state.checkout.details);
  const held = details?.giftCards ?? [];
  const most = details?.autoReloadProperties?.maxGiftCards ?? MOST;
  const mostVirtual = details?.autoReloadProperties?.maxVirtualGiftCards ?? MOST;
  // A card too many still counts as full, hence >= and not an equality. With a limit of 5, four
  // cards give false and five or six give true. A limit of 0 is kept by ?? and makes even an empty
  // wallet full.
  return {
    isKnown: details !== null,
    count: held.length,
    most,
    isFull: held.length >= most,
    isFullOfVirtual: held.filter(({ isVirtual }) => isVirtual).length >= mostVirtual,
  };
}

/** A new gift card, or one from a drawer. */
export function AddGiftCardScreen({ navigation }: ScreenProps) {
  const dispatch = useAppDispatch();
  const { isKnown, count, most, isFull, isFullOfVirtual } = useRoom();

  // Serves as both begin and resume of the visit, so details that are still missing when the
  // customer comes back are asked for again.
  const prepare = () => {
    captureSentryBreadcrumb('Add GiftCard Screen: display', APPLICATION_ACTION);
    if (!isKnown) dispatch(getCheckoutDetailsAction());
  };
  // Where this flow began is nothing to the next one.
  useVisit(navigation, { begin: prepare, resume: prepare, end: () => dispatch(resetGiftStateAction()) });

  // Shared by both tiles. gift_card_setup tells whether there was a card before this one, so it is
  // false with a count of 0.
  const noteStart = () =>
    trackUserPaymentSetupAction({
      app_screen_view: ADD_GIFT_CARD_SCREEN,
      payment_method_setup: 'gift card',
      gift_card_setup: count > 0,
      action: 'start',
    });
  const buy = useNavigationPress(() => {
    noteStart();
    // Hands on where the flow began, because the next screen reads its origin from its own
    // navigation.
    navigation.navigate(to('AddVirtualCheckoutGiftCard', { from: getOrigin(navigation) }));
  });
  const enter = useNavigationPress(() => {
    noteStart();
    navigation.navigate(to('AddNewGiftCard'));
  });

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={textStyles.title} accessibilityRole="header">
        Want to add a Ruvo Gift Card?
      </Text>
      <ListCard>
        <GiftCardTile
          picture={<Icon name="more" color={colors.red} />}
          title="Get a new one"
          disabled={isFullOfVirtual}
          onPress={buy}
          testID="new_gift_card_bttn"
        />
        <GiftCardTile
          picture={<GiftCardPicture />}
          title="Add one I already have"
          disabled={isFull}
          onPress={enter}
          testID="existing_gift_card_bttn"
        />
      </ListCard>
      {isFull && <WalletFull most={most} />}
    </ScrollView>
  );
}

AddGiftCardScreen.navigationOptions = ({ navigation }: ScreenProps): ScreenOptions => ({
  headerTitle: <ToolbarTitle>Add a Gift Card</ToolbarTitle>,
  headerRight: <CloseButton appScreenName={ADD_GIFT_CARD_SCREEN} onPress={() => navigation.goBack()} />,
});

const styles = StyleSheet.create({
  page: { gap: 20, paddingHorizontal: sideMargin, paddingVertical: 24 },
});
