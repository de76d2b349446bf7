import { isRecord } from '#/foundation/commonUtils';
import {
  MOB_SENTRY_DSN,
  SEGMENT_SDK_WRITE_KEY_ANDROID,
  SEGMENT_SDK_WRITE_KEY_IOS,
  SENTRY_ENV,
} from '#/foundation/config';
import { type CrashEvent, reportCrash, startCrashReporter } from '#/platform/crashReporter';
import { startCustomerData } from '#/platform/customerData';
import { phone } from '#/platform/phone';

const WRAPPED = 'Non-Error exception captured';

const messageOf = ({ message, contexts }: CrashEvent) => message ?? contexts?.message?.message;

const innerError = (thrown: unknown) => (isRecord(thrown) ? thrown.error : undefined);

/** A thrown record that merely wraps an error is held back, and the error reported in its place. */
export function mayLeave(event: CrashEvent, thrown: unknown) {
  const message = messageOf(event);
  const inner = innerError(thrown);
  if (typeof message !== 'string' || !message.startsWith(WRAPPED) || !inner) return true;
  reportCrash(inner instanceof Error ? inner : new Error(String(inner)), { nonErrorException: true });
  return false;
}

let isCrashReporterStarted = false;

function startCrashReports() {
  if (isCrashReporterStarted) return;
  isCrashReporterStarted = true;
  startCrashReporter({ dsn: MOB_SENTRY_DSN, environment: SENTRY_ENV, mayLeave });
}

/** Safe to repeat: the phone may report the app active any number of times. */
export function startOutsideServices() {
  startCrashReports();
  startCustomerData(phone.os === 'ios' ? SEGMENT_SDK_WRITE_KEY_IOS : SEGMENT_SDK_WRITE_KEY_ANDROID);
}
