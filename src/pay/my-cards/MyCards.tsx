/*
 * Draws a carousel of scannable cards, each with its own heading and actions, above the tiles for
 * adding more. Everything hangs on whether details has come: before that the cards come from Home
 * and can only be scanned, and afterwards they can also be opened, pinned and managed. The pinned
 * gift card, if there is one, steers the rest, since it decides what the rewards card offers and
 * also keys the carousel. Pinning and adding go out as store actions, while the other ways on are
 * navigation.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AddGiftCardTile } from '#/common/cards/AddTiles';
import { GiftCardTile } from '#/common/cards/GiftCardTile';
import { ListCard } from '#/common/cells/ListCard';
import { FailedPart } from '#/common/faces/FailedPart';
import { useNavigationPress } from '#/common/hooks/debounce';
import { FadingView, QUICK_ANSWER_MS } from '#/common/pictures/FadingView';
import { Icon } from '#/common/pictures/Icon';
import { callRuvoSupportDeepLink } from '#/common/stores/phoneCalls';
import { colors } from '#/foundation/colors';
import { getTestID } from '#/foundation/commonUtils';
import { AddPhysicalGiftCardFlow } from '#/foundation/constants';
import type { ApiError } from '#/foundation/errors';
import { flex1 } from '#/foundation/layout';
import { gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { to } from '#/router/actions';
import type { ScreenProps } from '#/router/types';
import { addGiftCardFromAction } from '#/state/actions/giftCards/addGiftCard';
import type { GiftCardInfo } from '#/state/actions/giftCards/giftCard';
import { type CheckoutDetails, pinFrontToCardModalOpenAction } from '#/state/actions/pay/checkoutDetails';
import { trackLinkRewardsCard } from '#/state/analytics/rewardsCard';
import { PAY_MY_CARDS_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch } from '#/state/hooks';
import { AppleWalletButton } from './AppleWalletButton';
import { CardCarousel, type ShownCard } from './CardCarousel';
import { CardsToCome } from './CardsToCome';
import { GoogleWalletButton } from './GoogleWalletButton';
import { useHomeCards } from './useHomeCards';

const { MY_CARDS_SCREEN } = AddPhysicalGiftCardFlow;

type ActionProps = { text: string; onPress: () => void; testID: string };

const CardAction = ({ text, onPress, testID }: ActionProps) => (
  <Pressable style={styles.action} accessibilityRole="button" onPress={onPress} testID={getTestID(testID)}>
    <Text style={styles.actionText}>{text}</Text>
  </Pressable>
);

const PinnedMark = () => (
  <View style={styles.pinned}>
    <Icon name="pinned" size={16} color={colors.boulder} isFilled />
    <Text style={textStyles.caption}>PINNED TO FRONT</Text>
  </View>
);

type Props = ScreenProps & {
  /**
   * Null until the gateway has answered. It may stand beside an error, in which case the cards
   * stay and the failure is told at the bottom.
   */
  details: CheckoutDetails | null;
  error: ApiError | null;
  onRetry: () => void;
  isOnDisplay: boolean;
};

/**
 * The cards for the register's scanner, and the ways to more of them. Until the gateway answers, the cards that Home knows can be
 * scanned.
 */
export function MyCardsScreen({ navigation, details, error, onRetry, isOnDisplay }: Props) {
  const dispatch = useAppDispatch();
  const homeCards = useHomeCards();
  // Only a missing details falls back to Home. An answer with an empty list counts, and leaves the
  // rewards card alone in the carousel.
  const { giftCards } = details ?? homeCards;
  const customerRewardCardId = details?.customerRewardCardId;
  // Undefined means that no gift card is pinned, and then the rewards card counts as the one in
  // front.
  const pinned = giftCards.find(({ isPinned }) => isPinned);
  // Works in two steps: the call while drawing fixes the card and the direction, and the function
  // it returns dispatches on the press. So pin(7, true) asks to bring card 7 to the front, and
  // pin(7, false) asks to let it go.
  const pin = (giftCardID: number, shouldPin: boolean) => () =>
    dispatch(pinFrontToCardModalOpenAction(giftCardID, shouldPin));

  const manage = () => navigation.navigate(to('ManageCards', { from: 'ManageCards' }));
  // A locked card leads to the support line instead of its detail page. The carousel gets this
  // handler only once details is there.
  const open = useNavigationPress(({ giftCardID, isLocked }: GiftCardInfo) => {
    if (isLocked) return callRuvoSupportDeepLink();
    navigation.navigate(to('GiftCardDetail', { giftCardID, slideUp: true, from: 'PayTab' }));
  });
  const addGiftCard = () => {
    navigation.navigate(to('AddGiftCard', { slideUp: true }));
    dispatch(addGiftCardFromAction(MY_CARDS_SCREEN));
  };
  const linkRewardsCard = useNavigationPress(() => {
    trackLinkRewardsCard({ app_screen_view: PAY_MY_CARDS_SCREEN });
    navigation.navigate(to('LinkRewardsCard'));
  });

  /** The rewards card comes to the front when the pinned gift card leaves it. */
  function renderRewardsPin() {
    // Without gift cards nothing competes for the front, so neither the mark nor the button is
    // drawn.
    if (giftCards.length === 0) return null;
    if (!pinned) return <PinnedMark />;
    // The rewards card has no pin of its own to set. It comes forward by unpinning the gift card
    // that holds the place, hence that card's ID with false.
    return (
      <CardAction text="PIN TO FRONT" onPress={pin(pinned.giftCardID, false)} testID="pin_to_front_reward_card_bttn" />
    );
  }

  function renderActions(card: ShownCard) {
    // A shown card is either a string, the number of the rewards card, or an object, a gift card.
    // This test also narrows the type, so the code below it may read isPinned and giftCardID.
    if (typeof card === 'string') {
      return (
        <>
          <View style={styles.actions}>{renderRewardsPin()}</View>
          {customerRewardCardId && (
            <>
              <AppleWalletButton cardID={card} isRewardCard="YES" customerRewardCardId={customerRewardCardId} />
              <GoogleWalletButton isOnDisplay={isOnDisplay} />
            </>
          )}
        </>
      );
    }
    // Pinning and unpinning are not symmetric here: a pinned gift card shows only the mark, and is
    // released from the rewards card's page.
    return (
      <>
        <View style={styles.actions}>
          {card.isPinned ? (
            <PinnedMark />
          ) : (
            <CardAction text="PIN TO FRONT" onPress={pin(card.giftCardID, true)} testID="pin_to_front_gift_card_bttn" />
          )}
          <CardAction text="MANAGE" onPress={manage} testID="manage_gift_cards_bttn" />
        </View>
        <AppleWalletButton cardID={String(card.giftCardID)} />
      </>
    );
  }

  // The actions wait for details because useHomeCards fills in giftCardID 0 where Home has no ID,
  // and pinning needs a real one. The heading and the face don't depend on it, so scanning works
  // from the start.
  const renderAround = (card: ShownCard, face: ReactNode) => (
    <View style={styles.page}>
      <Text style={styles.heading}>
        {typeof card === 'string' ? 'Scan to earn Rewards' : 'Scan to pay and earn Rewards'}
      </Text>
      {face}
      {details && renderActions(card)}
    </View>
  );

  // The rewards number falls back with || rather than ??, so an empty number from the gateway also
  // gives way to Home's. A failure without details is handed to CardsToCome, and one with details
  // goes to FailedPart, so the two never show together.
  return (
    <FadingView isVisible delay={details ? 0 : QUICK_ANSWER_MS} style={flex1}>
      <ScrollView contentContainerStyle={styles.screen}>
        <CardCarousel
          // Starts at the first card again when the customer has pinned another one there.
          key={pinned?.giftCardID ?? 'rewards'}
          rewardsCardNumber={details?.rewardsCardNumber || homeCards.rewardsCardNumber}
          giftCards={giftCards}
          renderAround={renderAround}
          onOpen={details ? open : undefined}
        />
        {details ? (
          <ListCard style={styles.tiles}>
            <AddGiftCardTile onPress={addGiftCard} />
            <GiftCardTile
              picture={<Icon name="rewards" size={28} color={colors.red} isFilled />}
              title="Link a Rewards Card"
              subtitle="you received in-store"
              onPress={linkRewardsCard}
              testID="link_rewards_card_bttn"
            />
          </ListCard>
        ) : (
          <CardsToCome error={error} onRetry={onRetry} />
        )}
        {/* Below the rest, which must not move under a thumb. */}
        {details && error && (
          <FailedPart style={styles.failed} text="We couldn’t update your cards." onRetry={onRetry} />
        )}
      </ScrollView>
    </FadingView>
  );
}

/**
 * The actions row keeps the height of a touch even when renderRewardsPin gives null, so what
 * follows it stays at the same distance from the card.
 */
const styles = StyleSheet.create({
  screen: { flexGrow: 1, paddingTop: 20, paddingBottom: 24 },
  page: { alignItems: 'center' },
  heading: { ...textStyles.heading, marginBottom: gap },
  actions: { minHeight: touchSize, flexDirection: 'row', alignItems: 'center', gap, marginTop: 4 },
  action: { minHeight: touchSize, justifyContent: 'center', paddingHorizontal: 8 },
  actionText: { ...textStyles.caption, color: colors.red },
  pinned: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 8 },
  failed: { marginTop: 20 },
  tiles: { marginTop: 20, marginHorizontal: sideMargin },
});
