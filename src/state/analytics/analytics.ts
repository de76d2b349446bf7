import { safeGet } from '#/foundation/commonUtils/values';
import { GTM_ENV_TYPE } from '#/foundation/config';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { type AnalyticsFields, logEvent } from '#/platform/phoneAnalytics';
import { getStoreState } from '#/state/storeRef';
// Not out of the vocabulary, whose many names no first screen needs.
import { EventHeaderTags } from './eventTags';

/** Leaves out what has no value. Empty texts, 0 and false are values. */
export const sanitizeAnalyticsPayload = (fields: AnalyticsFields): AnalyticsFields =>
  Object.fromEntries(
    Object.entries(fields).filter(([, value]) => value !== undefined && value !== null && !Number.isNaN(value)),
  );

/** Neither holds its caller up nor fails: an event that can't be recorded is lost. */
async function record(name: string, fields: AnalyticsFields, step: string) {
  try {
    captureSentryBreadcrumb(`async_action_${step}`, APPLICATION_ACTION);
    await logEvent(name, sanitizeAnalyticsPayload(fields));
  } catch {
    // Nobody waits for an event.
  }
}

function getAltCustomerId() {
  // Guarded: there may be no store yet, and a reducer that records may not read it.
  const state: { nav?: unknown; customer?: { altCustomerId?: string | null } } | null | undefined =
    safeGet(getStoreState);
  return state?.customer?.altCustomerId || '';
}

/** What ties an event to the crash reports of the same phone. */
export const getDeviceUniqueId = () => safeGet(() => getStoreState()?.deviceSettings.deviceUniqueId) || '';

const now = () => new Date().toISOString();

/** Records one event, with what all events carry written over the caller's fields. */
export const trackEvent = (name: string, fields: AnalyticsFields = {}): Promise<void> =>
  record(
    name,
    {
      ...fields,
      alt_customer_id: getAltCustomerId(),
      time_stamp: now(),
      env: GTM_ENV_TYPE,
      app_screen_view: fields.app_screen_view || fields.firebaseScreen || fields.firebasescreen || 'default',
    },
    'trackEvent',
  );

/** Records the start of a session, which knows neither screen nor customer of its own. */
export const trackSessionStartEvent = (name: string, fields: AnalyticsFields = {}): Promise<void> =>
  record(name, { ...fields, time_stamp: now(), env: GTM_ENV_TYPE }, 'trackSessionStartEvent');

export const trackScreenView = (fields: AnalyticsFields) => {
  trackEvent(EventHeaderTags.APP_SCREEN_VIEW, fields);
};
