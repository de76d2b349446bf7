/*
 * Brings any failed value into one of two shapes: a record with a code and texts to show, or an
 * Error to report. Both paths share the same checks but run them in a different order, so an
 * exception that also carries record fields is shown as a record and reported as an exception. A
 * value that fits no check is reported under one fixed message, after a breadcrumb with a few of
 * its fields.
 */
import { captureSentryBreadcrumb, UNKNOWN_APPLICATION_ERROR } from './breadcrumbs';
import { type ApiError, ErrorDisplayType, ErrorMapping, unknownError } from './errorDefinitions';

const CONNECTIVITY_TEXT =
  'There is currently a connectivity issue with your device, please retry. Using a VPN? Please disable it and try again.';

/** The message of what can't be reported, because nothing is known of it. */
export const INVALID_ERROR = 'invalid error';

const isRecord = (value: unknown): value is ApiError => typeof value === 'object' && value !== null;

const isFullRecord = (value: unknown): value is ApiError =>
  isRecord(value) && !!value.error && !!value.displayType && !!(value.description || value.messageDescription);

const isDescribedRecord = (value: unknown): value is ApiError =>
  isRecord(value) && !!value.description && !(value.error && value.displayType);

export const isString = (value: unknown): value is string =>
  (typeof value === 'string' || value instanceof String) && value.length > 0;

/** Turns whatever failed into the record that is shown. */
export function validateErrorWrapper(value: unknown): ApiError {
  if (!value) return unknownError;
  // Comes before the Error check, so that an exception with a description of its own keeps its
  // fields and identity.
  if (isFullRecord(value) || isDescribedRecord(value)) return value;
  if (value instanceof Error) return { ...unknownError, error: value.name, description: value.message };
  if (isString(value)) return { ...unknownError, description: value };

  const { error, displayType, title, description, messageDescription }: ApiError = isRecord(value) ? value : {};
  // Counts only for a record that brings neither text.
  const lastResort = error === ErrorMapping.NO_ERROR_RESPONSE ? CONNECTIVITY_TEXT : unknownError.messageDescription;
  return {
    error: error || ErrorMapping.UNKNOWN_ERROR,
    displayType: displayType || ErrorDisplayType.CUSTOM_DIALOG,
    title,
    description: description || messageDescription || unknownError.description,
    messageDescription: messageDescription || description || lastResort,
  };
}

function exceptionOf({ error, description, messageDescription }: ApiError) {
  const exception = new Error(isString(description) ? description : messageDescription || unknownError.description);
  // The code becomes the exception's name: { error: 'SE403', description: 'refused' } is reported
  // as "SE403: refused".
  exception.name = String(error);
  return exception;
}

const TELLING_FIELDS = ['name', 'error', 'code', 'status', 'displayType'];

/** Names a value by a few harmless fields: the others may hold a request with its token, or a customer's data. */
function describe(value: unknown) {
  if (!isRecord(value)) return String(value) || 'unknown';
  const facts = Object.entries(value).filter(
    ([name, fact]) => TELLING_FIELDS.includes(name) && ['string', 'number'].includes(typeof fact),
  );
  return facts.map(([name, fact]) => `${name}: ${fact}`).join(', ') || 'unknown';
}

/** Turns whatever failed into the exception that is reported. */
export function validateError(value: unknown): Error {
  if (value instanceof Error) return value;
  // A record with a description but no display type does not pass here and ends as INVALID_ERROR.
  if (isFullRecord(value)) return exceptionOf(value);
  if (isString(value)) return new Error(value);
  // Must come before the return, since the fixed message tells nothing about the value.
  captureSentryBreadcrumb(describe(value), UNKNOWN_APPLICATION_ERROR);
  return new Error(INVALID_ERROR);
}
