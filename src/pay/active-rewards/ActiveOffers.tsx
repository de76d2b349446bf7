import { StyleSheet, View } from 'react-native';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';
import { ActiveOfferTile } from './ActiveOfferTile';

type Props = {
  offers: readonly RedeemedOffer[];
  /** Tells which one the customer has moved to. */
  onShow?: (index: number) => void;
};

/** What was activated for the register, one offer beside the other. It needs no network. */
export const ActiveOffers = ({ offers, onShow }: Props) => (
  <View>
    <Text style={styles.hint}>Each barcode can only be scanned once.</Text>
    <CarouselWithDots
      // Its place is kept by number: with one offer less it begins anew.
      key={offers.length}
      data={offers}
      inactiveSlideScale={1}
      hideCarouselDots={offers.length === 1}
      renderItem={offer => <ActiveOfferTile offer={offer} />}
      onSnapToItem={onShow}
    />
  </View>
);

const styles = StyleSheet.create({ hint: { ...textStyles.small, marginBottom: gap, textAlign: 'center' } });
