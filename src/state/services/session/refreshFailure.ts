import { isRecord } from '#/foundation/commonUtils';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { Credentials } from '#/state/actions/session/session';
import { trackExpectedError } from '#/state/analytics/interactions';

const toText = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** What is known of a failed refresh; of the identity provider's answer only its own words. */
export function readRefreshFailure(failure: unknown) {
  const { status, response } = isRecord(failure) ? failure : {};
  const { error, error_description } = isRecord(response) ? response : {};
  return { status, error: toText(error), description: toText(error_description) };
}

/** Its own codes are such as "invalid_grant". What stands before it uses words, or none. */
const isProviderCode = (error = '') => /^[a-z_]+$/.test(error);

/** Only the identity provider's own refusal ends a session; without a token there is nothing that it could renew. */
export function isOverFor({ refreshToken }: Credentials, failure: unknown) {
  const { status, error } = readRefreshFailure(failure);
  return !refreshToken || status === 401 || status === 403 || (status === 400 && isProviderCode(error));
}

/** Reports a failed refresh under the name of its cause. */
export function handleErrorStatus(failure: unknown) {
  const caughtIn = 'handleErrorStatus-initializer';
  if (!failure) {
    captureException(new Error('error-null-initializer'), { extra: { caughtIn } });
    return;
  }
  const { status: statusCode, error, description } = readRefreshFailure(failure);
  const asText = JSON.stringify({ status: statusCode, error, error_description: description });
  if (!description) {
    captureException(new Error('initializer-no-message'), {
      extra: { caughtIn, errorMessage: 'No message', statusCode, error: asText },
    });
    return;
  }
  captureSentryBreadcrumb(`Message: ${description}`, APPLICATION_ACTION);
  const extra = { caughtIn, errorMessage: description, statusCode };
  switch (description) {
    case 'mfa_setup_required':
      trackExpectedError({
        error_name: description,
        error_code: 'none',
        caught_in: 'src/setup/initializer/handleErrorStatus()',
      });
      break;
    case 'Unknown or invalid refresh token.':
      captureException(new Error('unknown-invalid-refresh-token.'), { extra });
      break;
    case 'Network request failed':
      captureException(new Error('network-request-failed'), { extra });
      break;
    default:
      captureException(new Error('initializer-unknown-message'), { extra: { ...extra, error: asText } });
  }
}
