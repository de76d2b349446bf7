import { type CrashFacts, reportCrash, setCrashContext, setCrashTags } from '#/platform/crashReporter';
import { getStoreState } from '#/state/storeRef';
import { isProduction } from './commonUtils/environment';
import { safeGet } from './commonUtils/values';
import { SENTRY_ENV } from './config';
import { INVALID_ERROR, isString, unknownError, validateError } from './errors';

export * from './breadcrumbs';

// Names of reported exceptions.
export const TOKEN_UPDATE_ACTION = 'token_update_action';
export const DEVICE_UUID_IS_NULL_OR_UNDEFINED = 'DEVICE_UUID_IS_NULL_OR_UNDEFINED';
export const CURBSIDE_PROCESS_ORDER_TIMEOUT = 'CURBSIDE_PROCESS_ORDER_TIMEOUT';
export const ERROR_SWALLOWED_DURING_PROPAGATION = 'ERROR_SWALLOWED_DURING_PROPAGATION';
export const HTTP_HEADERS = 'HTTP_HEADERS';
export const OH_CRUMBS_SELECTION_NOT_FOUND = 'oh-crumbs-selection-not-found';

/** `extra` says where the failure was caught (`caughtIn`), its code and small facts of the case. */
type CrashContext = CrashFacts & { errorCode?: string; extra?: CrashFacts };

type Primitive = string | number | boolean | null;

const isPrimitive = (value: unknown): value is Primitive =>
  value === null || ['string', 'number', 'boolean'].includes(typeof value);

export const toPrimitive = (value: unknown): Primitive => (isPrimitive(value) ? value : String(value ?? null));

const TRANSPORT_PARTS = ['headers', '_headers', 'request', 'xhr'];

/** A failed request still holds the headers it went out with, and in them a token: its status and code are enough. */
function tellableFields(value: object) {
  const fields = Object.entries(value);
  const isTransport = fields.some(
    ([name, part]) => TRANSPORT_PARTS.includes(name) && typeof part === 'object' && part !== null,
  );
  return isTransport ? fields.filter(([name]) => name === 'status' || name === 'code') : fields;
}

function sanitize(value: unknown, met: Set<object>): unknown {
  if (value === undefined) return null;
  if (isPrimitive(value)) return value;
  if (value instanceof Error) {
    const { name, message, stack } = value;
    return { name: name || 'Error', message: message || unknownError.description, stack: stack ?? null };
  }
  if (Array.isArray(value)) return value.map(element => sanitize(element, met));
  if (typeof value !== 'object') return String(value);
  if (met.has(value)) return '[Circular]';
  met.add(value);
  return sanitizeFields(tellableFields(value), met);
}

const sanitizeFields = (fields: readonly [string, unknown][], met: Set<object>): CrashFacts =>
  Object.fromEntries(fields.map(([name, value]) => [name, sanitize(value, met)]));

function alternateUserId() {
  if (isProduction(SENTRY_ENV)) return 'NA';
  // Guarded: there may be no store yet, and a reducer that reports may not read it.
  const state: { nav?: unknown; home?: { altCustomerId?: string | null } } | null | undefined = safeGet(getStoreState);
  return state?.home?.altCustomerId || 'NA';
}

/** Reports a failure of any kind. `isForcedLogout` marks one that signs the customer out. */
export function captureException(error: unknown, context?: CrashContext | null, isForcedLogout = false) {
  const exception = validateError(error);
  const message = isString(exception.message) ? exception.message : unknownError.description;
  if (message === INVALID_ERROR) return;
  setCrashTags({
    altUserId: alternateUserId(),
    forcedUserLogout: String(isForcedLogout),
    environment: SENTRY_ENV,
    react: 'true',
    errorCode: toPrimitive(context?.errorCode || context?.extra?.errorCode || exception.name),
  });
  setCrashContext(
    'message',
    sanitizeFields(Object.entries({ ...context, message: context?.message ?? message }), new Set()),
  );
  reportCrash(exception);
}
