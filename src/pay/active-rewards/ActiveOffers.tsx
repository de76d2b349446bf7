import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { CarouselWithDots } from '#/common/pictures/CarouselWithDots';
import { OfferSubType } from '#/foundation/constants';
import { gap, textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';
import { trackScanTobaccoOfferScreenView } from '#/state/analytics/tobacco';
import { useAppSelector, useIsOnline } from '#/state/hooks';
import { ActiveOfferTile } from './ActiveOfferTile';

type Props = {
  offers: readonly RedeemedOffer[];
  /** Tells which one the customer has moved to. */
  onShow?: (offer: RedeemedOffer | undefined) => void;
};

/** Makers of what is for adults hear of each of their offers that a register could scan, once. */
function useViewEvents() {
  const store = useAppSelector(state => state.tobaccoLoyalty.selectedTobaccoLoyaltyStore);
  const told = useRef(new Set<RedeemedOffer['offerId']>());
  return (offer: RedeemedOffer | undefined) => {
    if (offer?.offerSubType !== OfferSubType.TOBACCO || told.current.has(offer.offerId)) return;
    told.current.add(offer.offerId);
    trackScanTobaccoOfferScreenView(offer, store);
  };
}

/** What was activated for the register, one offer beside the other. It needs no network. */
export function ActiveOffers({ offers, onShow }: Props) {
  const tellView = useViewEvents();
  // The newest offer comes first into sight: whoever has just activated it wants to have it scanned.
  const newest = offers.length - 1;
  const isOnline = useIsOnline();
  const tellFirst = useEffectEvent(() => isOnline && tellView(offers[newest]));
  useEffect(() => void tellFirst(), []);
  return (
    <View>
      <Text style={styles.hint}>Each barcode can only be scanned once.</Text>
      <CarouselWithDots
        // The carousel keeps its place by number, so it begins anew when an offer is gone.
        key={offers.length}
        data={offers}
        firstItem={newest}
        inactiveSlideScale={1}
        hideCarouselDots={offers.length === 1}
        renderItem={offer => <ActiveOfferTile offer={offer} />}
        onSnapToItem={index => {
          tellView(offers[index]);
          onShow?.(offers[index]);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ hint: { ...textStyles.small, marginBottom: gap, textAlign: 'center' } });
