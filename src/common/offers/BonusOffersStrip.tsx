/*
 * Draws a heading with a counter above a horizontal list of bonus offers, or a box with a short
 * text when there are none. The offers come from useBonusOffers, and the same list feeds the
 * counter, the common tile height and the row. A tap goes from the tile to the handler of
 * useBonusOfferPress, which is given the host's onTilePress if there is one.
 */
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '#/foundation/colors';
import { gap, sideMargin, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { Offer } from '#/state/actions/rewards/rewards';
import { useIsOnline } from '#/state/hooks';
import { Counter } from '../buttons/Counter';
import { BonusOfferTile } from './BonusOfferTile';
import { NoOffersBox } from './NoOffersBox';
import { getCommonBonusOfferTileHeight } from './tileRules';
import { useBonusOfferPress } from './useBonusOfferPress';
import { getOfferKey, useBonusOffers } from './useBonusOffers';

type Props = {
  /** Opens an offer in a way of its own. */
  onTilePress?: (offer: Offer) => void;
  /**
   * Goes on the outer view, around heading and row together.
   */
  style?: StyleProp<ViewStyle>;
};

/** The customer's bonus offers in a row, and how many are still to be used. */
export function RewardScreenBonusOffersTile({ onTilePress, style }: Props) {
  const isOnline = useIsOnline();
  const offers = useBonusOffers();
  const press = useBonusOfferPress(onTilePress);
  // Activated offers stay in the row but are not counted: three offers with one redeemed show 2,
  // and a row of redeemed ones shows a gray 0.
  const count = offers.filter(({ isRedeemed }) => !isRedeemed).length;
  // One height worked out from the whole list, so that tiles with less to say are not shorter than
  // their neighbours.
  const minHeight = getCommonBonusOfferTileHeight(offers);
  return (
    <View style={style}>
      <View style={styles.heading}>
        <Text style={textStyles.heading} accessibilityRole="header">
          BONUS OFFERS
        </Text>
        <Counter
          count={count}
          size={22}
          color={count > 0 ? colors.blizzardBlue : colors.mediumGray}
          textStyle={count > 0 && styles.count}
        />
      </View>
      {offers.length === 0 ? (
        <NoOffersBox text="No offers at this time. Check back soon!" />
      ) : (
        <FlatList
          horizontal
          data={offers}
          keyExtractor={getOfferKey}
          renderItem={({ item }) => (
            <BonusOfferTile offer={item} isOnline={isOnline} onPress={press} style={[styles.tile, { minHeight }]} />
          )}
          contentContainerStyle={styles.row}
          showsHorizontalScrollIndicator={false}
          initialNumToRender={3}
          windowSize={5}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: gap, paddingHorizontal: sideMargin },
  count: { color: colors.heavyMetal },
  row: { gap, paddingHorizontal: sideMargin },
  tile: { width: 164 },
});
