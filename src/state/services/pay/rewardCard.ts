/*
 * Links a reward card to the signed-in customer, and creates or fetches a Google wallet pass.
 * Linking takes the customer's id from the stored credentials; the two pass calls add no id of
 * their own and share one address, where POST generates and GET fetches.
 */
import { API_HOST_MG, APP_VERSION } from '#/foundation/config';
import { CONTENT_TYPE } from '#/foundation/constants';
import type { Sent } from '#/foundation/sent';
import type { GoogleWalletPassReply } from '#/state/actions/pay/rewardCard';
import { getWithAuthorization, postWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

/**
 * Built once when the module loads and shared by each request here, so a header added to it goes
 * out with linking too.
 */
const headers = { 'Content-Type': CONTENT_TYPE, 'VRK-ruvoAppVersion': APP_VERSION };
const GOOGLE_PASS = `${API_HOST_MG}/wallet/pass/google/rewardscard`;

export const linkRewardCard = (rewardCardId: string) =>
  withStoredCredentials(({ customerId }) =>
    postWithAuthorization<Sent<{ message: string }>>({
      url: `${API_HOST_MG}/customer/rewardscard`,
      headers,
      body: { customerId, rewardCardId },
    }),
  );

/** A signed pass for the phone's wallet. */
export const generateGoogleWalletPass = () =>
  postWithAuthorization<Sent<{ jwt: string }>>({ url: GOOGLE_PASS, headers });

export const getGoogleWalletPass = () => getWithAuthorization<GoogleWalletPassReply>({ url: GOOGLE_PASS, headers });
