import { StyleSheet, View } from 'react-native';
import { NoOffersBox } from '#/common/offers/NoOffersBox';
import { OffersHeading } from '#/common/offers/OffersHeading';
import { OfferBand, OfferTile, tileWidth } from '#/common/offers/OfferTile';
import { ToolTipInfoView } from '#/common/offers/ToolTipInfoView';
import { BONUS_OFFER_TOOLTIP_INFO } from '#/foundation/constants';
import { gap, sideMargin } from '#/foundation/scale';
import type { BonusOffer } from '#/state/actions/rewards/rewards';
import { useAppSelector } from '#/state/hooks';
import { getRedeemedTobaccoLoyaltyOffer } from '#/state/reducers/tobacco/redeemedOffer';
import { UNLOCK_TEXT } from './UnlockMore';

const NO_OFFERS =
  'No Age Restricted Bonus Offers\navailable at this time.\n\nCheck back soon and don’t forget\nto scan in store for more savings!';

type GridProps = { offers: readonly BonusOffer[]; isLocked?: boolean; onPress: (offer: BonusOffer) => void };

function OfferGrid({ offers, isLocked = false, onPress }: GridProps) {
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  return (
    <View style={styles.grid}>
      {offers.map(offer => (
        <OfferTile
          key={offer.userOfferId ?? offer.offerId}
          title={offer.title}
          imageUrl={offer.imageUrl}
          end={offer.offerEndDate}
          badge="BONUS"
          isLocked={isLocked}
          bands={getRedeemedTobaccoLoyaltyOffer(offer, activeOffers) && <OfferBand look="ready" text="READY TO SCAN" />}
          onPress={() => onPress(offer)}
          style={styles.tile}
          testID="tobacco_offer_bttn"
        />
      ))}
    </View>
  );
}

type Props = {
  available: readonly BonusOffer[];
  locked: readonly BonusOffer[];
  /** Nobody but the customer has vouched for the age. */
  isUnproved: boolean;
  /** What the chain gives for a proof of age. */
  reward?: string;
  onPress: (offer: BonusOffer) => void;
  onVerify: () => void;
};

/** What the customer can use now, and what a proof of age would open. */
export function TobaccoOffers({ available, locked, isUnproved, reward, onPress, onVerify }: Props) {
  const isEmpty = available.length === 0 && locked.length === 0;
  const noOffers = <NoOffersBox text={NO_OFFERS} />;
  return (
    <>
      <View>
        <OffersHeading
          title={available.length > 0 ? 'Available Bonus Offers' : 'Bonus Offers'}
          info={BONUS_OFFER_TOOLTIP_INFO}
          count={available.length}
        />
        {available.length > 0 ? <OfferGrid offers={available} onPress={onPress} /> : noOffers}
      </View>
      {isUnproved && (
        <View>
          <OffersHeading
            title="Locked Bonus Offers"
            isLocked
            count={locked.length}
            info={close => (
              <ToolTipInfoView
                info={reward || UNLOCK_TEXT}
                isAgeRestrictedLockedItem
                toolTipFooterTobaccoLockedText={Boolean(reward)}
                onPressVerifyMyAge={() => {
                  close();
                  onVerify();
                }}
              />
            )}
          />
          {locked.length > 0 ? <OfferGrid isLocked offers={locked} onPress={onPress} /> : !isEmpty && noOffers}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  tile: { width: tileWidth },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap, paddingHorizontal: sideMargin },
});
