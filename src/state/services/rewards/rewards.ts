/*
 * Fetches the customer's rewards, and reports offers to the gateway in one batch. Neither call
 * waits for the other, so their order is up to the caller.
 */
import { API_HOST_MG } from '#/foundation/config';
import type { Position } from '#/foundation/distance';
import type { OfflineSyncEntry, RedeemedOffer, RewardsResponse } from '#/state/actions/rewards/rewards';
import { getWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';
import { sendWithId } from '#/state/services/session/sendWithId';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const placeHeaders = ({ latitude, longitude }: Position) => ({
  'VRK-latitude': String(latitude),
  'VRK-longitude': String(longitude),
});

/**
 * Without a place both position headers are left out. The object is tested and not its numbers, so
 * latitude 0 is still sent, as "0".
 */
export const getUserRewards = (place?: Position) =>
  withStoredCredentials(({ deviceId = '' }) =>
    getWithAuthorization<RewardsResponse>({
      url: `${API_HOST_MG}/customer/rewards?includeExtras=true`,
      headers: { 'VRK-deviceID': deviceId, ...(place && placeHeaders(place)) },
    }),
  );

/**
 * Picks out what the report needs; times and flags of the kept offer stay behind. Optional fields
 * that are empty are dropped, not sent as ''.
 */
const describeForSync = ({
  offerId,
  rootOfferId,
  userOfferId,
  amsOfferId,
  couponCode,
  couponRedemptionType,
}: RedeemedOffer): OfflineSyncEntry => ({
  offerId,
  rootOfferId,
  userOfferId,
  ...(amsOfferId && { amsOfferId }),
  ...(couponCode && { couponCode }),
  ...(couponRedemptionType && { couponRedemptionType }),
});

/** The rewards are asked for only after this report, and the tab bar is hidden meanwhile. */
const REPORT_TIMEOUT = 10_000;

/**
 * Doesn't look whether there is anything to report: an empty list goes out as a request too.
 */
export const offlineRewardsSync = (offers: readonly RedeemedOffer[]) =>
  sendWithId((headers, { customerId = '' }) =>
    putWithAuthorization({
      url: `${API_HOST_MG}/customer/offer/activate`,
      headers: { ...headers, 'vrk-customerId': customerId },
      body: { offers: offers.map(describeForSync) },
      timeout: REPORT_TIMEOUT,
    }),
  );
