import type { StyleProp, ViewStyle } from 'react-native';
import type { Offer } from '#/state/actions/rewards/rewards';
import { OfferBand, OfferTile } from './OfferTile';

/** How the offer stands; nothing while it is still to be used. */
function getStatus({ isFuelOffer, isFuelOfferClaimed, isOfferInBag, isRedeemed }: Offer) {
  if (!isRedeemed && !isOfferInBag && !isFuelOfferClaimed) return undefined;
  if (isFuelOffer) return isFuelOfferClaimed ? 'Ready to Use' : '';
  return isRedeemed ? 'READY TO SCAN' : 'IN BAG';
}

type Props = {
  offer: Offer;
  /** Without a network no picture is asked for. */
  isOnline: boolean;
  onPress: (offer: Offer) => void;
  style?: StyleProp<ViewStyle>;
};

/** A present from the chain. */
export function BonusOfferTile({ offer, isOnline, onPress, style }: Props) {
  const status = getStatus(offer);
  return (
    <OfferTile
      title={offer.title}
      imageUrl={isOnline ? offer.thumbnailUrl : undefined}
      end={offer.offerEndDate}
      bands={
        <>
          {offer.isFuelOffer && <OfferBand text="Availability Varies by Location" />}
          {status !== undefined && <OfferBand look="ready" text={status} />}
        </>
      }
      onPress={() => onPress(offer)}
      style={style}
      testID="bonus_offer_reward_bttn"
    />
  );
}
