/*
 * Draws the bonus offers as a wrapping grid of tiles under a heading, or a box with a message when
 * there are none. The offers, the press handler and the online state come from hooks and are
 * passed down to the tiles.
 */
import { StyleSheet, View } from 'react-native';
import { BonusOfferTile } from '#/common/offers/BonusOfferTile';
import { NoOffersBox } from '#/common/offers/NoOffersBox';
import { OffersHeading } from '#/common/offers/OffersHeading';
import { tileWidth } from '#/common/offers/OfferTile';
import { getBonusOfferTileHeightForRow } from '#/common/offers/tileRules';
import { useBonusOfferPress } from '#/common/offers/useBonusOfferPress';
import { getOfferKey, useBonusOffers } from '#/common/offers/useBonusOffers';
import { BONUS_OFFER_TOOLTIP_INFO } from '#/foundation/constants';
import { gap, sideMargin } from '#/foundation/scale';
import { useIsOnline } from '#/state/hooks';

/** The customer's bonus offers, two in a row. */
export function BonusOffersGrid() {
  const isOnline = useIsOnline();
  const offers = useBonusOffers();
  const press = useBonusOfferPress();
  // The heading counts only offers not yet redeemed, while the grid draws them all: three offers
  // with one redeemed give a count of 2 and three tiles. The empty box therefore depends on the
  // list's length, not on that count.
  return (
    <View>
      <OffersHeading
        title="Bonus Offers"
        info={BONUS_OFFER_TOOLTIP_INFO}
        count={offers.filter(({ isRedeemed }) => !isRedeemed).length}
      />
      {offers.length === 0 ? (
        <NoOffersBox text="No offers at this time. Check back soon!" />
      ) : (
        <View style={styles.grid}>
          {offers.map((offer, index) => (
            <BonusOfferTile
              key={getOfferKey(offer, index)}
              offer={offer}
              isOnline={isOnline}
              onPress={press}
              style={{ width: tileWidth, minHeight: getBonusOfferTileHeightForRow(offers, index) }}
            />
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * Tiles have a fixed width, so wrapping is what breaks them into rows.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap, paddingHorizontal: sideMargin },
});
