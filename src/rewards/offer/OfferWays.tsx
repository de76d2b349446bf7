/*
 * Picks the one footer that stands under an offer, by its standing first and its kind second.
 * Without a network the store is the one way left. Online, an open fuel offer can be claimed and
 * another open offer follows its redemption channels, while an offer that isn't open gets a button
 * to fuel or to the order. The presses come from useOfferSteps, apart from an in-store press that
 * the caller may hand in.
 */
import {
  ActionSheetModalFuelFooter,
  ActionSheetModalOrderingFooter,
  ClaimFuelOffer,
  InAppOnlyRedemption,
  InStoreAndInAppRedemption,
  InStoreOnlyRedemption,
} from '#/common/offers/footers';
import { REWARD_REDEMPTION_CHANNEL } from '#/foundation/constants';
import type { Offer } from '#/state/actions/rewards/rewards';
import { getRedemptionChannels } from '#/state/reducers/rewards/offerRules';
import type { OfferStanding } from './useOfferStanding';
import { useOfferSteps } from './useOfferSteps';

type Props = {
  offer: Offer;
  standing: OfferStanding;
  /** Asks in the sheet. Else a dialog asks, and the barcode shows where the active offers are. */
  onRedeemInStore?: () => void;
};

/** The ways on that an offer has now. */
export function OfferWays({ offer, standing, onRedeemInStore }: Props) {
  const { hasOrder, askInDialog, select, goToOrder, goToFuel, showProgramme } = useOfferSteps(offer, standing);
  const { isOnline, isOpen, isFuelOfferSelected } = standing;

  const onRedeemInStorePress = onRedeemInStore ?? askInDialog;
  if (!isOnline) return <InStoreOnlyRedemption onRedeemInStorePress={onRedeemInStorePress} />;
  // Stands before the switch, so a fuel offer is claimed whatever channels it names.
  if (isOpen && offer.isFuelOffer) return <ClaimFuelOffer onClaimFuelOfferPress={select} />;
  if (isOpen) {
    switch (getRedemptionChannels(offer.redemptionChannels)) {
      case REWARD_REDEMPTION_CHANNEL.BOTH:
        return (
          <InStoreAndInAppRedemption onRedeemInStorePress={onRedeemInStorePress} onAddToMobileOrderPress={select} />
        );
      case REWARD_REDEMPTION_CHANNEL.IN_APP:
        return <InAppOnlyRedemption onAddToMobileOrderPress={select} />;
      // Takes whatever is neither BOTH nor IN_APP, so an open offer can't fall through to the
      // footers below.
      default:
        return <InStoreOnlyRedemption onRedeemInStorePress={onRedeemInStorePress} />;
    }
  }
  // Reached online with an offer that isn't open: the points are short, or it is for fuel and a
  // fuel offer is selected already.
  if (offer.isFuelOffer) {
    return (
      <ActionSheetModalFuelFooter
        title="Go to Fuel"
        onPress={goToFuel}
        isFuelOfferSelected={isFuelOfferSelected}
        offer={offer}
      />
    );
  }
  return (
    <ActionSheetModalOrderingFooter
      title={hasOrder ? 'Go to Menu' : 'Start Your Order'}
      onPress={goToOrder}
      aboutRewardOnPress={showProgramme}
    />
  );
}
