import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { OfferBand, OfferTile } from '#/common/offers/OfferTile';
import { getOfflineImagePath } from '#/common/offers/offlineImages';
import type { RewardStoreOffer } from '#/state/actions/rewards/rewards';

type Props = {
  offer: RewardStoreOffer;
  /** The customer hasn't the points. */
  isLocked: boolean;
  isOnline: boolean;
  /** Only one fuel offer can be used at a time. */
  isFuelOfferSelected: boolean;
  /** How many of it a register can scan now. */
  readyCount: number;
  onPress: (offer: RewardStoreOffer, isLocked: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

function Standing({ offer, readyCount }: Pick<Props, 'offer' | 'readyCount'>) {
  const { countOfferInBag, isFuelOffer, isFuelOfferClaimed, isRedeemed } = offer;
  if (isFuelOfferClaimed) return <OfferBand look="ready" text="READY TO USE" />;
  if (isFuelOffer) return <OfferBand text="Availability Varies by Location" />;
  if (isRedeemed) return <OfferBand look="ready" text={`READY TO SCAN (${readyCount})`} />;
  return countOfferInBag ? <OfferBand look="ready" text={`IN BAG (${countOfferInBag})`} /> : null;
}

/** Something that points buy. The store is long, so it is drawn anew only when it changes. */
export const RewardStoreListItem = memo(function RewardStoreListItem(props: Props) {
  const { offer, isLocked, isOnline, isFuelOfferSelected, readyCount, onPress, style } = props;
  const isOutOfReach = isFuelOfferSelected && offer.isFuelOffer && !offer.isFuelOfferClaimed;
  return (
    <OfferTile
      title={offer.title}
      imageUrl={isOnline ? offer.imageUrl : undefined}
      placeholder={isOnline ? undefined : getOfflineImagePath(offer.rootOfferId)}
      price={{ points: offer.points, isGray: isLocked || isOutOfReach }}
      bands={<Standing offer={offer} readyCount={readyCount} />}
      isDisabled={isLocked && !isOnline}
      onPress={() => onPress(offer, isLocked)}
      style={style}
      testID="reward_store_offer_bttn"
    />
  );
});
