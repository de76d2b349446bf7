import { isRecord } from '#/foundation/commonUtils';
import { APPLICATION_ACTION, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { trackExpectedError } from '#/state/analytics/interactions';

const toText = (value: unknown) => (typeof value === 'string' ? value : undefined);

/** What is known of a failed refresh; of the identity provider's answer only its own words. */
export function readRefreshFailure(failure: unknown) {
  const { status, response } = isRecord(failure) ? failure : {};
  const { error, error_description } = isRecord(response) ? response : {};
  return { status, error: toText(error), description: toText(error_description) };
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
