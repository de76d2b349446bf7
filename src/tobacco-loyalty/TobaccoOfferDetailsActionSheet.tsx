import { useEffect, useEffectEvent } from 'react';
import { useOwnBack } from '#/common/modal/useDialogEnd';
import { getExpiryText } from '#/common/offers/expiryText';
import { InStoreOnlyRedemption } from '#/common/offers/footers';
import { InViewBarcodeContent } from '#/common/offers/InViewBarcodeContent';
import { InViewConfirmationContent } from '#/common/offers/InViewConfirmationContent';
import { PictureFrame } from '#/common/offers/OfferPicture';
import { OfferSheet } from '#/common/offers/OfferSheet';
import { OfferTag } from '#/common/offers/OfferTag';
import { QuickOfferRedemptionProgress, useOfferActivation } from '#/common/offers/useOfferActivation';
import { colors } from '#/foundation/colors';
import { closeActionSheetModalAction } from '#/state/actions/app/modal';
import type { RedeemedOffer } from '#/state/actions/rewards/rewards';
import { tobaccoRewardRedemptionAction } from '#/state/actions/tobacco/tobacco';
import { trackUserViewRedeemModal } from '#/state/analytics/redemption';
import { trackTapOnTobaccoRedeemInStore } from '#/state/analytics/tobacco';
import { EventHeaderTags } from '#/state/analytics/vocabulary';
import { useAppDispatch, useAppSelector } from '#/state/hooks';

const { CONFIRMING, REDEEMED_SUCCESS } = QuickOfferRedemptionProgress;

type Props = {
  offer: RedeemedOffer;
  /** Whose offer it is. The phone may find another store while the sheet is open. */
  storeNumber: string;
};

/** An offer for adults, which only a register takes. */
export function TobaccoOfferDetailsActionSheet({ offer, storeNumber }: Props) {
  const dispatch = useAppDispatch();
  const store = useAppSelector(state => state.tobaccoLoyalty.selectedTobaccoLoyaltyStore);
  const { progress, redeemedOffer, ask, refuse, expire } = useOfferActivation(offer);
  const trackView = useEffectEvent(() => trackUserViewRedeemModal(offer, EventHeaderTags.MODAL));
  useEffect(() => trackView(), []);

  const close = () => dispatch(closeActionSheetModalAction());
  useOwnBack(close);
  const askFirst = () => {
    trackTapOnTobaccoRedeemInStore(offer, store);
    ask();
  };
  return (
    <OfferSheet
      ground={colors.extraLightBlueShade}
      picture={<PictureFrame url={offer.imageUrl} />}
      tag={<OfferTag offer={offer} />}
      title={offer.title}
      description={offer.offerTerms}
      notes={[getExpiryText(offer, redeemedOffer)]}
      disclaimer={offer.disclaimer}
      isCelebrating={redeemedOffer !== undefined}
      onClose={close}
    >
      {progress === REDEEMED_SUCCESS ? (
        <InViewBarcodeContent redeemedOffer={redeemedOffer} redeemedRewardExpired={expire} />
      ) : progress === CONFIRMING ? (
        <InViewConfirmationContent
          onYesPress={() => dispatch(tobaccoRewardRedemptionAction(offer, storeNumber))}
          onNoPress={refuse}
        />
      ) : (
        <InStoreOnlyRedemption onRedeemInStorePress={askFirst} />
      )}
    </OfferSheet>
  );
}
