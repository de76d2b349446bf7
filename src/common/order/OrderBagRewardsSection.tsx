/*
 * Shows the rewards of the current order, the links to add more, and the page for an empty bag.
 * The offers and counts come from the store, while removing and moving to other pages are left to
 * the callbacks of the parent. The callbacks also decide what is drawn: without `onAddRewardPress`
 * there is no link to add, and without `onStartOrderPress` no empty page. Presses are reported to
 * analytics here, so the parent needn't do it.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { ReviewType } from '#/foundation/constants';
import { cardRadius, innerRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { InBagOffer } from '#/state/actions/bag/inBagOffer';
import { trackComponentTap } from '#/state/analytics/interactions';
import {
  trackAddMoreRewardsPress,
  trackRemoveRewardsPress,
  trackSeeYourRewardsPress,
} from '#/state/analytics/rewardsInBag';
import { BONUS_REWARDS, EARNED_REWARDS, EventHeaderTags, ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';
import { useAppSelector } from '#/state/hooks';
import {
  bonusOffersAndEnoughRewardPointIsNotAvailable,
  rewardPointIsAvailable,
} from '#/state/reducers/bag/rewardsInBag';
import { WordLink } from '../buttons/WordLink';
import { PageFace } from '../faces/PageFace';
import { OrderBagRewardsListTile } from './OrderBagRewardsListTile';

type Props = {
  /** The bag, a placed order, or else the review of one that isn't placed yet. */
  flow: ReviewType;
  /**
   * Called after the press has been reported; the removal itself is the parent's task.
   */
  onRemovePress: (offer: InBagOffer) => void;
  /** Only for the bag: where rewards are chosen, and where items are. */
  onAddRewardPress?: () => void;
  onStartOrderPress?: () => void;
};

const AddLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <WordLink style={styles.link} containerStyle={styles.linkContent} onPress={onPress}>
    {text}
  </WordLink>
);

/**
 * The page for a bag without items. A reward already in the bag decides both title and text, and
 * only without one does it matter whether anything is on offer.
 */
function EmptyBag({
  hasReward,
  isNothingOffered,
  onStartOrderPress,
}: {
  hasReward: boolean;
  isNothingOffered: boolean;
  onStartOrderPress: () => void;
}) {
  const text = hasReward
    ? 'Now just add the matching product to your order.'
    : isNothingOffered
      ? 'Feeling hungry? \n Order now!'
      : 'Check out your\navailable rewards or\nstart a new order.';
  return (
    <PageFace
      namesPage
      picture="bag"
      title={hasReward ? 'You have a reward in your Bag.' : 'Your bag is empty!'}
      text={text}
      button={{ text: 'Start Order', onPress: onStartOrderPress, testID: 'start_order_bttn' }}
    />
  );
}

/** The rewards that go with an order. */
export function OrderBagRewardsSection({ flow, onRemovePress, onAddRewardPress, onStartOrderPress }: Props) {
  const inBagOffers = useAppSelector(state => state.currentOrder.inBagOffers);
  // This counts items, not rewards. A bag that holds only a reward is therefore empty, and the
  // panel and the empty page can appear together.
  const isBagEmpty = useAppSelector(state => state.currentOrder.currentOrder.totalItemCount === 0);
  const isRewardsAvailable = useAppSelector(state => state.session.isRewardsAvailable);
  const altCustomerId = useAppSelector(state => state.customer.altCustomerId ?? '');
  // Gets the same offers that are drawn below, so the answer fits the list on the screen.
  const isNothingOffered = useAppSelector(state => bonusOffersAndEnoughRewardPointIsNotAvailable(state, inBagOffers));
  const hasMore = useAppSelector(rewardPointIsAvailable);
  const hasReward = inBagOffers.length > 0;
  const isBag = flow === ReviewType.BAG;

  // The reward's kind picks the label for analytics; a null description is passed on as undefined.
  function remove(offer: InBagOffer) {
    const type = offer.isBonusOffer ? BONUS_REWARDS : EARNED_REWARDS;
    trackRemoveRewardsPress(offer.description ?? undefined, ORDER_BAG_SCREEN, type);
    onRemovePress(offer);
  }

  // Serves both links. `hasReward` is the value from the last draw, so what the callback changes
  // does not affect which event is sent.
  function add() {
    onAddRewardPress?.();
    // With a reward in the bag a single event is enough; the first invitation also reports a tap
    // on the link.
    if (hasReward) return trackAddMoreRewardsPress();
    trackSeeYourRewardsPress();
    trackComponentTap({
      component_type: EventHeaderTags.LINK,
      component_label: 'add rewards',
      alt_customer_id: altCustomerId,
      firebaseScreen: ORDER_BAG_SCREEN,
    });
  }

  // The panel needs something on offer, and then either a reward to list or a way to add one. The
  // invitation asks only for the callback and an empty list, while "ADD MORE REWARDS" also needs
  // the bag, a reward in it, rewards being available and enough points. Every flow but `RECENT` is
  // passed to the tiles as `BAG`, so the review before placing an order can remove rewards too.
  // The key joins both ids because one offer can be given twice.
  return (
    <>
      {!isNothingOffered && (hasReward || onAddRewardPress) && (
        <View style={styles.panel}>
          {inBagOffers.map(offer => (
            <OrderBagRewardsListTile
              key={`${offer.offerId} ${offer.userOfferId}`}
              offer={offer}
              flow={flow === ReviewType.RECENT ? ReviewType.RECENT : ReviewType.BAG}
              onPress={remove}
            />
          ))}
          {!hasReward && onAddRewardPress && (
            <View style={styles.invitation}>
              <Text style={styles.text}>Your rewards are ready, pick your favorite!</Text>
              <AddLink text="ADD REWARDS" onPress={add} />
            </View>
          )}
          {isBag && hasReward && onAddRewardPress && isRewardsAvailable && hasMore && (
            <AddLink text="ADD MORE REWARDS" onPress={add} />
          )}
        </View>
      )}
      {isBag && isBagEmpty && onStartOrderPress && (
        <EmptyBag hasReward={hasReward} isNothingOffered={isNothingOffered} onStartOrderPress={onStartOrderPress} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 4, padding: 12, borderRadius: cardRadius, backgroundColor: colors.lightBlue },
  invitation: { alignItems: 'center', padding: 12, borderRadius: innerRadius, backgroundColor: colors.white },
  text: { ...textStyles.body, textAlign: 'center' },
  link: { alignSelf: 'center' },
  linkContent: { paddingHorizontal: 12 },
});
