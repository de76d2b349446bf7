/*
 * Redeems offers for use in a store, builds the record that is kept of them, and asks how their
 * coupons stand. Redeeming sends one offer and brings its codes, while the status request covers a
 * whole list. Building the record sends nothing: it stamps the time and expiry, and an offer
 * activated offline gets isSynced false, which tells it from those the gateway knows.
 */
import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import { trueNow } from '#/foundation/phoneClock';
import type { Offer, RedeemedOffer } from '#/state/actions/rewards/redeemedOffer';
import { isBonusOffer } from '#/state/actions/rewards/rewardOffer';
import { postWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';
import { sendWithId } from '#/state/services/session/sendWithId';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';
import { calculateRedeemedOfferExpiryTime } from './redemptionExpiry';

/**
 * An offer may lack either code, which is why the kept record falls back to an empty text for
 * both.
 */
type Codes = Pick<Offer, 'barcode' | 'couponCode'>;

/** Pays for an offer, and brings what a register scans. */
export const rewardInStoreRedemption = (offer: RedeemedOffer) =>
  sendWithId((headers, { customerId, deviceId = '' }) =>
    putWithAuthorization<Codes>({
      url: `${API_HOST_MG}/customer/rewards/redeem`,
      headers: { ...headers, 'VRK-deviceID': deviceId },
      body: {
        customerId,
        offerId: offer.offerId,
        rootOfferId: offer.rootOfferId,
        ...(isBonusOffer(offer) && { userOfferId: offer.userOfferId }),
        ...(offer.amsOfferId && { amsOfferId: offer.amsOfferId }),
        ...(offer.couponRedemptionType && { couponRedemptionType: offer.couponRedemptionType }),
      },
      needsBody: true,
    }),
  );

/** The offer as it is kept once it is activated. Without a network, the gateway hears of it later. */
export const createRedeemedOffer = (offer: Offer, isOnline: boolean): RedeemedOffer => ({
  ...offer,
  barcode: offer.barcode ?? '',
  couponCode: offer.couponCode ?? '',
  isSynced: isOnline,
  isRedeemed: true,
  isScanned: false,
  isTimerExpired: false,
  redemptionTime: trueNow().format(),
  redemptionExpirationTime: calculateRedeemedOfferExpiryTime(offer),
  isBonusOffer: isBonusOffer(offer),
});

/**
 * The list may be missing or null, and an entry may lack its coupon code or status, so a reader
 * has to allow for each.
 */
type CouponStatuses = { offerStatuses?: readonly { couponCode?: string; status?: string | null }[] | null };

/**
 * Ids are spelled offerID and userOfferID here, unlike in the redemption body. A couponCode of '',
 * as createRedeemedOffer stores for a missing one, counts as false and is left out. An empty list
 * is still sent, and the caller decides how long to wait.
 */
export const getRewardCouponsStatus = (offers: readonly RedeemedOffer[], timeout: number) =>
  withStoredCredentials(({ customerId = '' }) =>
    postWithAuthorization<CouponStatuses>({
      url: `${API_HOST_MG}/customer/rewards/coupon/status`,
      headers: { 'vrk-customerId': customerId, 'Content-Type': CONTENT_TYPE },
      body: {
        offers: offers.map(({ offerId, userOfferId, amsOfferId, couponCode, couponRedemptionType, rootOfferId }) => ({
          offerID: offerId,
          userOfferID: userOfferId,
          ...(amsOfferId && { amsOfferId }),
          ...(couponCode && { couponCode }),
          ...(couponRedemptionType && { couponRedemptionType }),
          ...(rootOfferId && { rootOfferId }),
        })),
      },
      timeout,
      needsBody: true,
    }),
  );
