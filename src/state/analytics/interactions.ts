import { getStoreState } from '../storeRef';
import { trackEvent } from './analytics';
import { EventHeaderTags } from './vocabulary';

type ExpectedError = { error_name: string; error_code: string; caught_in: string };

/** A failure that belongs to normal use: it is counted, and no crash report is made of it. */
export function trackExpectedError(fields: ExpectedError) {
  const device_id = getStoreState()?.deviceSettings.deviceUniqueId ?? '';
  trackEvent(EventHeaderTags.MONITORED_EXPECTED_ERRORS, { ...fields, device_id });
}
