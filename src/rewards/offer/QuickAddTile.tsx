/*
 * Draws an offer in the order bag as a tile that is added with one tap, without a sheet in
 * between. The tap reports itself, opens a loading dialog and selects the offer a moment later. A
 * price of 0 is still handed to the tile; an undefined one is left out.
 */
import { StyleSheet, View } from 'react-native';
import { OfferTile } from '#/common/offers/OfferTile';
import { Icon } from '#/common/pictures/Icon';
import { colors } from '#/foundation/colors';
import { DelayValue } from '#/foundation/constants';
import { pillRadius } from '#/foundation/scale';
import { openModalAction } from '#/state/actions/app/modal';
import { isBonusOffer, type Offer, selectOfferFromBagAction } from '#/state/actions/rewards/rewards';
import { trackComponentTap } from '#/state/analytics/interactions';
import { trackWhenUserTapOnBonusRewardsTile, trackWhenUserTapOnEarnedRewardsTile } from '#/state/analytics/rewards';
import { AVAILABLE, ORDER_BAG_SCREEN } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

/**
 * A hook that returns the press handler. The tile calls it inside its JSX, so that prop must stay
 * unconditional, or the order of hooks would change between renders.
 */
function useQuickAdd(offer: Offer) {
  const dispatch = useAppDispatch();
  const altCustomerId = useAppSelector(state => state.customer.altCustomerId ?? '');
  return () => {
    const rewardName = offer.title ?? undefined;
    trackComponentTap({
      component_type: 'quick add reward icon',
      reward_type: offer.offerCategory,
      reward_name: rewardName,
      alt_customer_id: altCustomerId,
      firebaseScreen: ORDER_BAG_SCREEN,
    });
    // One of two events follows the general one, by the kind of offer. An earned reward is
    // reported as available without a look at the points.
    if (isBonusOffer(offer)) trackWhenUserTapOnBonusRewardsTile({ rewardName });
    else trackWhenUserTapOnEarnedRewardsTile({ rewardName, rewardState: AVAILABLE });
    // The dialog opens before the timer starts, so the customer sees it during the whole wait. The
    // timer isn't tied to the tile: the selection goes out even if the tile is gone by then.
    dispatch(
      openModalAction('REWARDS_LOADING_MODAL', { content: 'Adding Your Reward' }, { hasBlurredBackground: false }),
    );
    // Long enough to be read, also when the answer comes at once.
    setTimeout(() => dispatch(selectOfferFromBagAction(offer)), DelayValue.HALF_SECOND);
  };
}

/** One tap puts it into the order. */
export const QuickAddTile = ({ offer, price, testID }: { offer: Offer; price?: number; testID: string }) => (
  <View>
    <OfferTile
      title={offer.title}
      titleLines={3}
      imageUrl={offer.thumbnailUrl ?? offer.imageUrl}
      end={isBonusOffer(offer) ? offer.offerEndDate : undefined}
      price={price === undefined ? undefined : { points: price }}
      onPress={useQuickAdd(offer)}
      style={styles.tile}
      testID={testID}
    />
    <View style={styles.plus} aria-hidden>
      <Icon name="more" size={18} color={colors.white} />
    </View>
  </View>
);

/**
 * The plus lies over the tile and takes no touches, so a tap on it reaches the tile beneath. An
 * icon of 18 with a padding of 6 on each side makes it 30 across.
 */
const styles = StyleSheet.create({
  tile: { width: 157, height: 214 },
  plus: {
    position: 'absolute',
    top: 88,
    right: 8,
    padding: 6,
    borderRadius: pillRadius,
    backgroundColor: colors.red,
    pointerEvents: 'none',
  },
});
