/*
 * Reports how customers view, confirm and use redeemed offers. offerFields describes the offer
 * itself; overlayFields and activeOfferFields add the screen, and the latter also the offer's
 * current status. Trackers that can concern either kind of modal choose its type with getModal or
 * receive it from the caller.
 */
import { OfferMainType } from '#/foundation/constants';
import { readDate, UTC } from '#/foundation/dates';
import { rewardRedeemptionTrackTime } from '#/foundation/timeLeft';
import type { Offer } from '#/state/actions/rewards/redeemedOffer';
import { isBonusOffer } from '#/state/actions/rewards/rewardOffer';
import { calculateRedeemedOfferExpiryTime } from '#/state/services/rewards/redemptionExpiry';
import { event, tap } from './event';
import { ACTIVE_REWARDS_SCAN_TAB, BONUS_OFFER_OVERLAY, EventHeaderTags } from './vocabulary';

/**
 * Works without an offer: the main type is then 'store', and the subtype and name are undefined.
 * Any main type other than BONUS_OFFER also counts as 'store'.
 */
const offerFields = (offer?: Offer) => ({
  reward_type_main: offer?.offerMainType === OfferMainType.BONUS_OFFER ? 'bonus' : 'store',
  reward_type_sub: offer?.offerSubType?.toLowerCase(),
  reward_name: offer?.title,
});

// The confirmation of an in-store redemption

const overlayFields = (offer?: Offer) => ({ ...offerFields(offer), custom_screen_name: BONUS_OFFER_OVERLAY });

/**
 * Must be given an offer, unlike the field builders above.
 */
const getModal = (offer: Offer) =>
  isBonusOffer(offer) ? EventHeaderTags.REDEEM_INSTORE_NOW_MODAL : EventHeaderTags.REDEMPTION_TIMER_CONFIRMATION_MODAL;

/**
 * Narrows what the caller of trackUserViewRedeemModal may pass; that tracker doesn't work the type
 * out from the offer, which may be undefined there.
 */
type ModalType = typeof EventHeaderTags.MODAL | typeof EventHeaderTags.REDEMPTION_TIMER_CONFIRMATION_MODAL;

export const trackUserViewRedeemModal = event(
  EventHeaderTags.COMPONENT_VIEW,
  (offer: Offer | undefined, modalType: ModalType) => ({
    ...overlayFields(offer),
    component_type: modalType,
    component_label: 'redeem in-store now',
  }),
);
/**
 * The modal's type is derived from the offer, so the offer is required here.
 */
export const trackUserViewRedeemModalYesClick = event(EventHeaderTags.COMPONENT_TAP, (offer: Offer) => ({
  ...overlayFields(offer),
  component_type: getModal(offer),
  component_label: 'yes',
}));
export const trackUserViewRedeemModalNoClick = tap(EventHeaderTags.REDEEM_INSTORE_NOW_MODAL, 'no', overlayFields);

// Activated offers

const getStatus = (offer: Offer) =>
  offer.isRedeemed
    ? 'Redeemed'
    : rewardRedeemptionTrackTime(readDate(calculateRedeemedOfferExpiryTime(offer) ?? null, UTC).ms + 1000);

/**
 * The status depends on the time left, so it is worked out when the tracker is called. A redeemed
 * offer reports 'Redeemed' without its expiry being calculated; otherwise the status comes from
 * the expiry time, read as UTC, plus 1000 ms.
 */
const activeOfferFields = (offer: Offer) => ({
  ...offerFields(offer),
  custom_screen_name: ACTIVE_REWARDS_SCAN_TAB,
  active_reward_status: getStatus(offer),
});

export const trackActiveOfferDetailAction = tap(EventHeaderTags.LINK, 'offer details', activeOfferFields);
export const trackActiveOfferRefreshAction = tap(EventHeaderTags.BUTTON, 'refresh', activeOfferFields);
export const trackActiveOfferScanRewardAction = tap(EventHeaderTags.BUTTON, 'scan rewards card', activeOfferFields);
/**
 * Viewing the details uses the overlay's screen name, not the scan tab's, and sends no
 * active_reward_status.
 */
export const trackUserViewRedeemedOfferDetail = event(EventHeaderTags.COMPONENT_VIEW, (offer: Offer) => ({
  ...overlayFields(offer),
  component_type: getModal(offer),
  component_label: 'offer details',
}));
export const trackUserBackRedeemedOfferDetailAction = tap(
  EventHeaderTags.REDEEM_OFFER_DETAIL_MODAL_BUTTON,
  'back to offer',
  overlayFields,
);
