// What members have beside their offers.

import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { GatewayRewardsGame } from '#/state/actions/rewards/games';
import type { PointsExpirationResponse } from '#/state/actions/rewards/pointsExpiration';
import type { RewardExtra } from '#/state/actions/rewards/rewardExtra';
import { getWithAuthorization, postWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

/**
 * Adds neither a customer nor a device id, so it goes straight to the authorized call without
 * reading stored credentials.
 */
export const getRewardsPointsExpiration = () =>
  getWithAuthorization<PointsExpirationResponse>({
    url: `${API_HOST_MG}/customer/rewards/pointsExpiry`,
    headers: { 'VRK-ruvoAppVersion': APP_VERSION },
  });

/**
 * The default steps in only for an undefined customerId, and the header is then sent empty. In the
 * reply the list, and single games in it, may be null, so a caller has to sort those out before
 * reading a game.
 */
export const getRewardsGames = () =>
  withStoredCredentials(({ customerId = '' }) =>
    getWithAuthorization<{ games?: readonly (GatewayRewardsGame | null)[] | null }>({
      url: `${API_HOST_MG}/customer/rewards/games`,
      headers: { 'vrk-customerId': customerId, 'Content-Type': CONTENT_TYPE, 'cache-control': 'no-cache' },
    }),
  );

/**
 * The campaign goes into the body and the device into a header. No customer id is added here,
 * though the credentials hold one.
 */
export const activatePunchCard = (campaignId: RewardExtra['campaignId']) =>
  withStoredCredentials(({ deviceId = '' }) =>
    postWithAuthorization<{ status?: string | null }>({
      url: `${API_HOST_MG}/customer/rewards/extra/activate`,
      headers: { 'vrk-deviceid': deviceId, 'Content-Type': CONTENT_TYPE },
      body: { campaignId },
    }),
  );
