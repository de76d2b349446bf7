import { decodeRefreshToken } from '../../foundation/encryption';
import { getStoreState } from '../storeRef';
import { trackEvent } from './analytics';
import { EventHeaderTags, SIGN_IN_SIGN_UP_SCREEN } from './vocabulary';

export function trackAuth0GetResponse(fields: { sign_up_method: string; email_verified_flag: string }) {
  trackEvent(EventHeaderTags.COMPONENT_SUBMIT, {
    ...fields,
    app_screen_view: SIGN_IN_SIGN_UP_SCREEN,
    component_type: EventHeaderTags.FORM,
    component_label: 'sign in/sign up',
    component_response: 'success',
  });
}

/** The token only decides whether there is something to record; the event says nothing of it. */
export function trackRefreshTokenUpdate(refreshToken: string | undefined, flow: string, isSuccess: boolean) {
  const hasNone = refreshToken === 'Null-Token';
  if (!refreshToken || !(hasNone || decodeRefreshToken(refreshToken))) return;
  trackEvent('RefreshTokenUpdate', {
    ...(hasNone && { refresh_token: refreshToken }),
    refresh_update_type: isSuccess ? 'success' : 'fail',
    app_flow: flow,
    sentry_user_id: getStoreState()?.deviceSettings.deviceUniqueId ?? '',
  });
}
