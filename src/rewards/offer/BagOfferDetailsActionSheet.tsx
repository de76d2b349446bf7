/*
 * Draws the sheet from which rewards are added to an order: a row of bonus offers, then the
 * store's offers grouped by price in one horizontal list. The sheet reads rewards and redemptions
 * from the store, lets getRewardsForBag pick from them, and hands each offer to a QuickAddTile.
 * While the prices are scrolled, StoreOffers keeps the first visible one in its state, and Price
 * moves when that changes. Either part is left out, heading included, when it has no offers.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, FlatList, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { SheetCurve } from '#/common/actionSheet/SheetCurve';
import { DialogTitle, SHEET_NAME_ID } from '#/common/modal/dialogParts';
import { useOwnBack } from '#/common/modal/useDialogEnd';
import { SheetControl } from '#/common/offers/OfferSheet';
import { itemsText } from '#/common/offers/OffersHeading';
import { colors } from '#/foundation/colors';
import { getFormattedPoints } from '#/foundation/commonUtils';
import { DelayValue } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { gap, sideMargin, textStyles, touchSize } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import { closeActionSheetModalAction } from '#/state/actions/app/modal';
import type { RewardStoreOffer } from '#/state/actions/rewards/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { getRewardsForBag } from '#/state/reducers/bag/rewardsInBag';
import { getSpendablePoints } from '#/state/reducers/rewards/spendablePoints';
import { QuickAddTile } from './QuickAddTile';

const Heading = ({ title, note }: { title: string; note: string }) => (
  <View style={styles.heading}>
    <Text style={styles.title} accessibilityRole="header">
      {title}
    </Text>
    <Text style={styles.note}>{note}</Text>
  </View>
);

/** Swells for a moment whenever it names another price. */
function Price({ category }: { category: string }) {
  // Kept in a ref so that every draw uses the same animated value; a new one would cut the view
  // off from a running animation.
  const scale = useRef(new Animated.Value(1)).current;
  // Effects run after the first draw too, when no price has changed yet. This flag lets that run
  // end without any movement.
  const isFirst = useRef(true);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves with the price
  useEffect(() => {
    if (isFirst.current) {
      isFirst.current = false;
      return;
    }
    // The native driver can animate transforms such as this scale, but not layout properties such
    // as width or margin.
    const move = (toValue: number) =>
      Animated.timing(scale, { toValue, duration: DelayValue.QUARTER_SECOND, useNativeDriver: true });
    // Grows to 1.25 and returns to 1, each taking one QUARTER_SECOND. If the price changes midway,
    // the new sequence takes over the same value and goes on from the scale it has reached.
    Animated.sequence([move(1.25), move(1)]).start();
  }, [category]);
  return (
    <Animated.View style={[styles.price, { transform: [{ scale }] }]}>
      <Text style={textStyles.heading}>{`${getFormattedPoints(category)} PTS`}</Text>
    </Animated.View>
  );
}

/**
 * The price as a string and the offers at that price. This is the shape of a Map entry, so
 * spreading the rewardStoreOffers map gives the tiers in the map's own order. For the tiles the
 * string becomes a number again: "500" is passed on as 500.
 */
type Tier = readonly [string, readonly RewardStoreOffer[]];

/**
 * A tier counts as visible once 10 percent of it shows, without any waiting time. The object
 * stands outside the component because FlatList doesn't support changing its viewabilityConfig
 * after mounting.
 */
const isInView = { itemVisiblePercentThreshold: 10, minimumViewTime: 0 };

/** All prices in one row, of which the first in sight is named. */
function StoreOffers({ tiers }: { tiers: readonly Tier[] }) {
  const points = useAppSelector(getSpendablePoints);
  // Starts with the first tier, so that a price is named before the list has reported what is
  // visible.
  const [shown, setShown] = useState(tiers[0]?.[0] ?? '');
  // FlatList doesn't support changing this callback after mounting, so the ref holds on to the one
  // from the first draw. That is enough, because it uses nothing from a draw but setShown, which
  // stays the same. If 5 percent of a 350 tier and 40 percent of the 500 tier beside it are in
  // sight, the first viewable item is 500.
  const follow = useRef(({ viewableItems: [first] }: { viewableItems: { item: Tier }[] }) => {
    // The list may report that nothing is visible, and then the last price stays.
    if (first) setShown(first.item[0]);
  }).current;
  return (
    <>
      <Heading title="REWARD STORE" note={`(BALANCE: ${getFormattedPoints(points)} PTS)`} />
      <Price category={shown} />
      <FlatList
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
        data={tiers}
        keyExtractor={([category]) => category}
        renderItem={({ item: [category, offers] }) => (
          <View style={styles.tier}>
            {offers.map(offer => (
              <QuickAddTile key={offer.offerId} offer={offer} price={Number(category)} testID="reward_offer_add_bttn" />
            ))}
          </View>
        )}
        onViewableItemsChanged={follow}
        viewabilityConfig={isInView}
      />
    </>
  );
}

const Row = ({ children }: { children: ReactNode }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
    {children}
  </ScrollView>
);

/** The rewards that can still go into the order: presents first, then what the points buy. */
export function BagOfferDetailsActionSheet() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const rewards = useAppSelector(state => state.rewards);
  const redeemedRewards = useAppSelector(state => state.redeemedRewards);
  // Worked out anew on each draw from both slices, so a change in either one brings the rows up to
  // date.
  const { bonusOffers, rewardStoreOffers } = getRewardsForBag({ rewards, redeemedRewards });
  const close = () => dispatch(closeActionSheetModalAction());
  // The close button and useOwnBack share one function, so both end in the same action.
  useOwnBack(close);
  return (
    <View style={styles.sheet}>
      <SheetCurve color={colors.lightBlue} height={36} />
      <View style={styles.body}>
        <View style={styles.top}>
          <DialogTitle id={SHEET_NAME_ID}>Add a Reward</DialogTitle>
          <View style={styles.close}>
            <SheetControl source="close" name="Close" onPress={close} testID="bonus_offer_dismiss_bttn" />
          </View>
        </View>
        <ScrollView contentContainerStyle={{ paddingBottom: bottom + 24 }} alwaysBounceVertical={false}>
          {bonusOffers.length > 0 && (
            <>
              <Heading title="BONUS OFFERS" note={itemsText(bonusOffers.length)} />
              <Row>
                {bonusOffers.map(offer => (
                  <QuickAddTile
                    key={offer.userOfferId ?? offer.offerId}
                    offer={offer}
                    testID="bonus_offer_reward_bttn"
                  />
                ))}
              </Row>
            </>
          )}
          {rewardStoreOffers.size > 0 && <StoreOffers tiers={[...rewardStoreOffers]} />}
        </ScrollView>
      </View>
    </View>
  );
}

/**
 * Views don't shrink by default in React Native. Both sheet and body need flexShrink, so that a
 * tall content gives way to the height there is and scrolls instead of running past it.
 */
const styles = StyleSheet.create({
  sheet: { flexShrink: 1 },
  body: { flexShrink: 1, backgroundColor: colors.lightBlue },
  top: { minHeight: touchSize, justifyContent: 'center', marginBottom: 4 },
  close: { position: 'absolute', right: 8 },
  heading: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: 16,
    marginBottom: gap,
    paddingHorizontal: sideMargin,
  },
  title: { ...textStyles.small, ...font(Weights.Bold), letterSpacing: 1.5, color: colors.heavyMetal },
  note: { ...textStyles.caption, ...font(Weights.Bold), color: colors.charcoal },
  price: { alignSelf: 'flex-start', marginBottom: 8, marginLeft: sideMargin },
  row: { gap, paddingHorizontal: sideMargin },
  tier: { flexDirection: 'row', gap },
});
