/*
 * Shows one offer in a sheet whose content follows its activation: first the ways to use it, then
 * a question, then the barcode. useOfferActivation supplies the progress and the activated coupon,
 * and useOfferStanding tells how the offer stands as long as nothing was activated. Colour, tag
 * and celebration are derived from these on each draw. When the sheet is dismissed after an
 * activation, the rewards are asked for again.
 */
import { type Ref, useEffect, useEffectEvent } from 'react';
import type { DialogHandle } from '#/common/modal/dialogLayer';
import { useOwnBack } from '#/common/modal/useDialogEnd';
import { useDialogHandle } from '#/common/modal/useDialogHandle';
import { getExpiryText } from '#/common/offers/expiryText';
import { InViewBarcodeContent } from '#/common/offers/InViewBarcodeContent';
import { InViewConfirmationContent } from '#/common/offers/InViewConfirmationContent';
import { OfferPicture } from '#/common/offers/OfferPicture';
import { OfferSheet, SheetControl } from '#/common/offers/OfferSheet';
import { OfferTag } from '#/common/offers/OfferTag';
import { QuickOfferRedemptionProgress, useOfferActivation } from '#/common/offers/useOfferActivation';
import { colors } from '#/foundation/colors';
import { OfferCouponRedemptionType } from '#/foundation/constants';
import { dismissActionSheetModalAction } from '#/state/actions/app/modal';
import {
  getRewardCouponStatusAction,
  type RedeemedOffer,
  reloadRewards,
  rewardInStoreRedemptionAction,
} from '#/state/actions/rewards/rewards';
import { useAppDispatch } from '#/state/hooks';
import { reloadRedeemedOffers } from '#/state/services/rewards/redeemedOffers';
import { OfferWays } from './OfferWays';
import { trackOfferView } from './offerEvents';
import { useOfferStanding } from './useOfferStanding';

const { CONFIRMING, REDEEMED_SUCCESS } = QuickOfferRedemptionProgress;

type Props = {
  ref?: Ref<DialogHandle>;
  /**
   * May also be an offer that nobody has activated yet, in which case it has no barcode or
   * redemption times.
   */
  offer: RedeemedOffer;
  /** Asks, activates and shows the barcode in the sheet. Else the Scan tab shows it. */
  quickRedemptionEnabled?: boolean;
};

/** One offer of the rewards, and every way to use it. */
export function OfferDetailsActionSheet({ ref, offer, quickRedemptionEnabled = false }: Props) {
  const dispatch = useAppDispatch();
  const isSingleUse = offer.couponRedemptionType === OfferCouponRedemptionType.SINGLE_USE;
  // activation and redeemedOffer aren't the same: an activation without a redeemedOffer is one
  // that has ended. The tag needs both to tell "over" from "locked".
  const { progress, activation, redeemedOffer, ask, refuse, expire } = useOfferActivation(offer);
  const standing = useOfferStanding(offer);
  // The effect event reads the current offer and standing without making them dependencies. So the
  // view is reported when the sheet mounts, and not again when the standing changes.
  const trackView = useEffectEvent(() => trackOfferView(offer, standing.isUnlocked));
  useEffect(() => trackView(), []);

  const dismiss = () => dispatch(dismissActionSheetModalAction());
  useOwnBack(dismiss);

  /** A register may have taken the coupon in the meantime. */
  const checkCoupon = (coupon: RedeemedOffer) =>
    dispatch(
      getRewardCouponStatusAction([coupon], {
        isSingleRewardCouponStatusCheck: true,
        shouldReloadRewards: true,
        shouldResetRedeemedOffers: true,
      }),
    );
  // Without an activation there is nothing to refresh. A single-use coupon has its status checked,
  // and that request carries the reload with it. For other offers the redeemed ones are awaited
  // first, so the rewards are reloaded only after that has finished.
  async function lookAfter() {
    if (!activation) return;
    if (isSingleUse) return checkCoupon(activation);
    await reloadRedeemedOffers();
    dispatch(reloadRewards);
  }
  // Leaves lookAfter with the holder of the ref, so the refresh belongs to the dismissal and not
  // to the close button alone.
  useDialogHandle(ref, { onDismiss: lookAfter });

  // Once it was activated, only what became of it counts.
  const isGood = activation ? redeemedOffer !== undefined : standing.isOpen;
  // Passing true asks for the barcode in place, which shows up as isShownInPlace on the action.
  // This is reached only from the confirmation, after ask has moved the progress there.
  const activate = () => dispatch(rewardInStoreRedemptionAction(offer, true));
  // An offer that isn't good turns gray for one of two reasons: its activation has ended, which
  // tags it "over", or it was never activated and isn't open, which tags it "locked". The refresh
  // control needs a single-use coupon that is still good. Without quick redemption, OfferWays gets
  // no ask.
  return (
    <OfferSheet
      ground={isGood ? colors.blizzardBlue : colors.lightGray}
      picture={<OfferPicture offer={offer} />}
      tag={<OfferTag offer={offer} state={isGood ? undefined : activation ? 'over' : 'locked'} />}
      title={offer.title}
      description={offer.description}
      notes={[offer.isFuelOffer && 'Not available in all locations', getExpiryText(offer, redeemedOffer)]}
      disclaimer={offer.disclaimer}
      isCelebrating={redeemedOffer !== undefined}
      onClose={dismiss}
      control={
        isSingleUse &&
        redeemedOffer && (
          <SheetControl
            source="refresh"
            name="Check whether it was scanned"
            onPress={() => checkCoupon(redeemedOffer)}
            testID="refresh_offer_bttn"
          />
        )
      }
    >
      {progress === REDEEMED_SUCCESS ? (
        <InViewBarcodeContent redeemedOffer={redeemedOffer} redeemedRewardExpired={expire} />
      ) : progress === CONFIRMING ? (
        <InViewConfirmationContent onYesPress={activate} onNoPress={refuse} />
      ) : (
        <OfferWays offer={offer} standing={standing} onRedeemInStore={quickRedemptionEnabled ? ask : undefined} />
      )}
    </OfferSheet>
  );
}
