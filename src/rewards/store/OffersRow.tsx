/*
 * Draws one row of offers in the rewards store on the ground of its price tier. The row comes laid
 * out, with its height and its section, and the shared state is read once here and handed to the
 * tiles.
 */
import { StyleSheet, View } from 'react-native';
import { tileWidth } from '#/common/offers/OfferTile';
import { gap, sideMargin } from '#/foundation/scale';
import type { RewardStoreOffer } from '#/state/actions/rewards/rewards';
import { useAppSelector, useIsOnline } from '#/state/hooks';
import { getInStoreOffersCount, isScannable } from '#/state/reducers/rewards/redeemedOffers';
import { RewardStoreListItem } from './StoreTile';
import type { StoreRow } from './storeRows';
import { getTierGround } from './TierHeading';

type Props = {
  /**
   * Narrows the union to rows that hold offers, so section and offers are there without a check.
   */
  row: Extract<StoreRow, { kind: 'offers' }>;
  onPress: (offer: RewardStoreOffer, isLocked: boolean) => void;
};

/** Two offers of one price. */
export function OffersRow({ row: { section, offers, height }, onPress }: Props) {
  const isOnline = useIsOnline();
  const isFuelOfferSelected = useAppSelector(state => state.rewards.isFuelOfferSelected);
  // For each tile the active offers are cut down to the scannable ones and counted by its offer's
  // id. Whether a tile is locked goes by the section instead, so it is the same for the whole row.
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  return (
    <View style={[styles.row, { height, backgroundColor: getTierGround(section) }]}>
      {offers.map((offer, index) => (
        <RewardStoreListItem
          key={offer.offerId ?? index}
          offer={offer}
          isLocked={!section.rewardAvailability}
          isOnline={isOnline}
          isFuelOfferSelected={isFuelOfferSelected}
          readyCount={getInStoreOffersCount(activeOffers.filter(isScannable), offer.offerId)}
          onPress={onPress}
          style={styles.tile}
        />
      ))}
    </View>
  );
}

/**
 * React Native counts padding within a box's height, so the row's height has to include the gap at
 * its bottom.
 */
const styles = StyleSheet.create({
  tile: { width: tileWidth },
  row: { flexDirection: 'row', gap, paddingBottom: gap, paddingHorizontal: sideMargin },
});
