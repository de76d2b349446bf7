import { GTM_ENV_TYPE } from '../../foundation/config';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '../../foundation/crashReport';
import { type AnalyticsFields, logEvent } from '../../platform/phoneAnalytics';

/** Records one event. It neither holds its caller up nor fails. */
export async function trackEvent(name: string, fields: AnalyticsFields = {}): Promise<void> {
  const screen = fields.app_screen_view || fields.firebaseScreen || fields.firebasescreen || 'default';
  captureSentryBreadcrumb('async_action_trackEvent', APPLICATION_ACTION);
  const common = { time_stamp: new Date().toISOString(), env: GTM_ENV_TYPE, app_screen_view: screen };
  await logEvent(name, { ...fields, ...common }).catch(() => {});
}
