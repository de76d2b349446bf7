import { useState } from 'react';
import { type RedeemedOffer, setRedeemedRewardTimerStatusAction } from '#/state/actions/rewards/rewards';
import { useAppDispatch, useAppSelector } from '#/state/hooks';
import { isSameActivation, isSameOffer, isScannable } from '#/state/reducers/rewards/redeemedOffers';
import { useBrightScreen } from '../hooks/useBrightScreen';

/** How far an offer is on its way to the register. */
export const QuickOfferRedemptionProgress = {
  PENDING: 'pending',
  CONFIRMING: 'confirming',
  REDEEMED_SUCCESS: 'success',
} as const;

const { PENDING, CONFIRMING, REDEEMED_SUCCESS } = QuickOfferRedemptionProgress;

/**
 * Follows an offer in its sheet, from the question to the barcode. The activation itself doesn't need the sheet: what comes of
 * it is found among the active offers, and only its own end makes it worthless.
 */
export function useOfferActivation(offer: RedeemedOffer) {
  const dispatch = useAppDispatch();
  const activeOffers = useAppSelector(state => state.redeemedRewards.activeRedeemedOffers);
  const [earlier] = useState(activeOffers);
  const [isAsking, setIsAsking] = useState(false);
  const [activation, setActivation] = useState(offer.isRedeemed ? offer : undefined);

  const isNew = (one: RedeemedOffer) => !earlier.some(other => isSameActivation(one, other));
  const made = activation ? undefined : activeOffers.find(one => isSameOffer(one, offer) && isNew(one));
  if (made) setActivation(made);

  const known = activation && activeOffers.find(one => isSameActivation(one, activation));
  const redeemedOffer = known && isScannable(known) ? known : undefined;
  useBrightScreen(redeemedOffer !== undefined);

  return {
    progress: activation ? REDEEMED_SUCCESS : isAsking ? CONFIRMING : PENDING,
    /** The activated offer, even if no register takes it any more. */
    activation,
    /** The activated offer, while a register takes it. */
    redeemedOffer,
    ask: () => setIsAsking(true),
    refuse: () => setIsAsking(false),
    expire: () => activation && dispatch(setRedeemedRewardTimerStatusAction(activation)),
  };
}
