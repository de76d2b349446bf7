/*
 * Draws one reward as a tile with a badge, a title and, in the bag, a link to remove it. The tile
 * changes nothing itself: a press hands the whole offer back to the parent. A reward that doesn't
 * apply turns pink and gets a note below.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '#/foundation/colors';
import { getFormattedPoints } from '#/foundation/commonUtils';
import { ReviewType, RewardsBagType } from '#/foundation/constants';
import { font, Weights } from '#/foundation/fonts';
import { gap, innerRadius, pillRadius, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { InBagOffer } from '#/state/actions/bag/inBagOffer';
import { Icon } from '../pictures/Icon';
import { EditLink } from './Section';

type Props = {
  offer: InBagOffer;
  /**
   * Only `BAG` shows the link to remove; with `RECENT` the tile is just for reading.
   */
  flow: typeof ReviewType.BAG | typeof ReviewType.RECENT;
  onPress: (offer: InBagOffer) => void;
};

/** A reward in the bag, and whether it does anything there. */
export function OrderBagRewardsListTile({ offer, flow, onPress }: Props) {
  // Any other value, a missing one included, counts as applicable.
  const isInapplicable = offer.applicability === RewardsBagType.INAPPLICABLE;
  // The pink ground comes after the tile's own style, so it replaces the white. A bonus offer
  // shows no points; for the others a missing number is formatted as 0. An inapplicable reward in
  // the bag can still be removed.
  return (
    <View style={[styles.tile, isInapplicable && styles.inapplicable]}>
      <View style={styles.row}>
        <Text style={styles.badge}>
          {offer.isBonusOffer ? 'BONUS' : `-${getFormattedPoints(offer.points ?? 0)} PTS`}
        </Text>
        <Text style={styles.title} numberOfLines={2}>
          {offer.title}
        </Text>
        {flow === ReviewType.BAG && (
          <EditLink
            text="REMOVE"
            what={offer.title ?? 'reward'}
            onPress={() => onPress(offer)}
            testID="remove_bttn_checkout_offer"
          />
        )}
      </View>
      {isInapplicable && (
        <View style={styles.row}>
          <Icon name="alert" size={16} color={colors.red} />
          <Text style={styles.note}>REWARD DOESN’T MATCH BAG ITEMS</Text>
        </View>
      )}
    </View>
  );
}

/**
 * On iOS the background of a text follows its `borderRadius` only with `overflow: 'hidden'`, which
 * is why the badge sets it.
 */
const styles = StyleSheet.create({
  tile: { gap: 6, padding: 12, borderRadius: innerRadius, backgroundColor: colors.white },
  inapplicable: { backgroundColor: colors.faintPink },
  row: { flexDirection: 'row', alignItems: 'center', gap },
  badge: {
    ...textStyles.caption,
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: pillRadius,
    overflow: 'hidden',
    color: colors.white,
    backgroundColor: colors.red,
  },
  title: { ...textStyles.body, ...font(Weights.SemiBold), flex: 1 },
  note: { ...textStyles.caption, flex: 1, color: colors.red },
});
