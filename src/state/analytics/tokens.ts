import { decodeRefreshToken } from '#/foundation/encryption';
import { getDeviceUniqueId, trackEvent } from './analytics';
import { REFRESH_TOKEN_EVENT } from './vocabulary';

/** The token only decides whether there is something to record; the event says nothing of it. */
export function trackRefreshTokenUpdate(refreshToken: string | undefined, flow: string, isSuccess: boolean) {
  const hasNone = refreshToken === 'Null-Token';
  if (!refreshToken || !(hasNone || decodeRefreshToken(refreshToken))) return;
  trackEvent(REFRESH_TOKEN_EVENT, {
    ...(hasNone && { refresh_token: refreshToken }),
    refresh_update_type: isSuccess ? 'success' : 'fail',
    app_flow: flow,
    sentry_user_id: getDeviceUniqueId(),
  });
}
