import { API_HOST_MG } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { OfflineSyncEntry, RewardsResponse } from '#/state/actions/rewards/rewards';
import { getWithAuthorization, putWithAuthorization } from '#/state/services/apiClient';
import type { Position } from '#/state/services/app/location';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const placeHeaders = ({ latitude, longitude }: Position['coords']) => ({
  'VRK-latitude': String(latitude),
  'VRK-longitude': String(longitude),
});

export const getUserRewards = (position?: Position) =>
  withStoredCredentials(({ deviceId = '' }) =>
    getWithAuthorization<RewardsResponse>({
      url: `${API_HOST_MG}/customer/rewards?includeExtras=true`,
      headers: { 'VRK-deviceID': deviceId, ...(position && placeHeaders(position.coords)) },
    }),
  );

/** The rewards are asked for only after this report, and the tab bar is hidden meanwhile. */
const REPORT_TIMEOUT = 10_000;

export const offlineRewardsSync = (offers: readonly OfflineSyncEntry[]) =>
  withStoredCredentials(({ customerId = '' }) =>
    putWithAuthorization({
      url: `${API_HOST_MG}/customer/offer/activate`,
      headers: { 'vrk-customerId': customerId, 'Content-Type': CONTENT_TYPE },
      body: { offers },
      timeout: REPORT_TIMEOUT,
    }),
  );
