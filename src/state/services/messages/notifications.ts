/*
 * Tells the services under `API_HOST_MG` how to reach this phone and which message was opened. The
 * functions put together an address and a body and leave the sending to `postWithAuthorization`.
 * Registering for push messages first fetches `deviceId` from the stored credentials; the other
 * two calls take their ids from the caller.
 */
import { API_HOST_MG, PRODUCT_BUNDLE_IDENTIFIER } from '#/foundation/config';
import { CONTENT_TYPE, PlatFormType } from '#/foundation/constants';
import { phone } from '#/platform/phone';
import type { LiveActivityToken, OpenedPush } from '#/state/actions/messages/notifications';
import { postWithAuthorization } from '#/state/services/apiClient';
import { withStoredCredentials } from '#/state/services/session/storedCredentials';

const headers = { 'Content-Type': CONTENT_TYPE };

/** From then on the marketing service can reach this phone. */
export const registerForPushNotifications = (pushToken: string) =>
  withStoredCredentials(({ deviceId }) =>
    postWithAuthorization({
      url: `${API_HOST_MG}/iterable/register`,
      headers,
      body: {
        pushToken,
        applicationName: PRODUCT_BUNDLE_IDENTIFIER,
        platform: phone.os === PlatFormType.IOS ? 'APNS' : 'GCM',
        deviceId,
      },
    }),
  );

export const trackPushOpen = ({ email, campaignId, templateId, messageId }: OpenedPush) =>
  postWithAuthorization({
    url: `${API_HOST_MG}/iterable/event/trackPushOpen`,
    headers,
    body: { email, campaignId, templateId, messageId },
  });

/**
 * `device` and `activityType` are fixed, so this suits order activities on iOS alone. The caller
 * must bring `deviceId`, as the stored credentials aren't asked here.
 */
export const registerLiveActivityPushToken = ({
  deviceId,
  orderId,
  activityId,
  liveActivityToken,
}: LiveActivityToken) =>
  postWithAuthorization({
    url: `${API_HOST_MG}/live-activity/register`,
    headers,
    body: { activityId, orderId, deviceId, liveActivityToken, device: 'iOS', activityType: 'Order' },
  });
