import { type Observable, throwError } from 'rxjs';
import { isRecord } from '#/foundation/commonUtils';
import { API_CALL_CATEGORY, captureException, captureSentryBreadcrumb } from '#/foundation/crashReport';
import { type ApiError, ErrorDisplayType, ErrorMapping, unknownResourceError } from '#/foundation/errors';
import { logoutAction } from '#/state/actions/session/logout';
import { setRewardsCircuitBreakerAction } from '#/state/actions/session/session';
import { getDispatch } from '#/state/storeRef';
import { codeOfStatus, isServiceCode, PASSING_STATUSES } from './lostAnswers';
import type { HttpFailure } from './transport';

type Failed = Observable<never>;

/** What the client notes of any answer that says nothing itself. */
export const CONNECTIVITY_TEXT = 'We are currently have connectivity Issues. Please try again later';

const fail = (error: unknown): Failed => throwError(() => error);

const report = (message: string, caughtIn: string) => captureException(new Error(message), { extra: { caughtIn } });

/** The service's own code, in a body of the shape of `ApiError`. What only passes requests on has words there. */
function codeOf(body: unknown) {
  const code = isRecord(body) ? body.error : undefined;
  return typeof code === 'string' && isServiceCode(code) ? code : undefined;
}

const describe = (status?: number) => {
  if (status === undefined) return { kind: 'HttpStatusNull', code: ErrorMapping.NO_ERROR_RESPONSE };
  return { kind: PASSING_STATUSES.includes(status) ? 'HttpStatus' : 'HttpStatusElse', code: status };
};

/** With these a server says that another one behind it hasn't answered. That one may still be doing what it was asked. */
const NO_ANSWER_FROM_BEHIND = [502, 504];

/** Whether the body tells what became of the request. Without a status it is the client's own word. */
const isWholeRecord = (body: unknown, status?: number) =>
  status === undefined ? isRecord(body) : Boolean(codeOf(body)) && !NO_ANSWER_FROM_BEHIND.includes(status);

function handleUnknownResponse(body: unknown, status?: number): Failed {
  if (isWholeRecord(body, status)) return fail(body);
  const { kind, code } = describe(status);
  report(`${kind}-${status}`, 'handleUnknownResponse');
  return fail({
    description: CONNECTIVITY_TEXT,
    messageDescription: CONNECTIVITY_TEXT,
    displayType: kind === 'HttpStatus' ? ErrorDisplayType.IGNORE : ErrorDisplayType.CUSTOM_DIALOG,
    ...(isRecord(body) && body),
    error: codeOfStatus(code),
  } satisfies ApiError);
}

export function handle401Status(body: unknown, isLoggedIn: boolean): Failed {
  const isServerCode = codeOf(body) === ErrorMapping.STATUS_CODE_401;
  const error = isServerCode ? ErrorMapping.STATUS_CODE_401 : ErrorMapping.UNAUTHORIZED;
  report(`${isLoggedIn ? 'loggedIn' : 'loggedOut'}-${error}`, 'handle401');
  return fail({ ...Object(body), error: codeOf(body) ?? error });
}

export function handle403Status(body: unknown): Failed {
  const isServerCode = codeOf(body) === ErrorMapping.STATUS_CODE_SE403;
  const error = isServerCode ? ErrorMapping.STATUS_CODE_SE403 : ErrorMapping.FORBIDDEN;
  report(error, 'requestWithA-U-T-H');
  return fail({ ...Object(body), error: codeOf(body) ?? error });
}

export function handle404Status(body: unknown): Failed {
  switch (codeOf(body)) {
    case ErrorMapping.CUSTOMER_NOT_FOUND:
      report('logout-api-customer-not-found', 'handle404Status-CustomerNotFound');
      getDispatch()(logoutAction());
      return fail(unknownResourceError);
    case ErrorMapping.DEVICE_NOT_FOUND:
      report('SignIn-DE404', 'handle404Status-DEVICE_NOT_FOUND');
      return fail(unknownResourceError);
    case ErrorMapping.REWARD_NOT_FOUND:
      captureSentryBreadcrumb('handle404RewardNotFound', API_CALL_CATEGORY);
      return fail(body);
    default:
      captureSentryBreadcrumb('handle404UnknownError', API_CALL_CATEGORY);
      return fail(unknownResourceError);
  }
}

/** What a guest's request fails with. */
export function handleErrorStatus(body: unknown, status?: number): Failed {
  if (codeOf(body) === ErrorMapping.DEVICE_NOT_FOUND) {
    report(ErrorMapping.DEVICE_NOT_FOUND, 'handleErrorStatus-DeviceNotFound');
    return fail(ErrorMapping.DEVICE_NOT_FOUND);
  }
  if (codeOf(body) === ErrorMapping.CUSTOMER_NOT_FOUND) {
    report('anonymous-customer-not-found', 'handleErrorStatus-CustomerNotFound');
    return fail(body);
  }
  if (status === 403) {
    report(ErrorMapping.FORBIDDEN, 'handleErrorStatus-FORBIDDEN');
    return fail(body ?? { error: ErrorMapping.FORBIDDEN });
  }
  return handleUnknownResponse(body, status);
}

export type FailureMapping = (failure: HttpFailure) => Failed;

export const mapUnknown: FailureMapping = ({ response, status }) => handleUnknownResponse(response, status);
export const mapAnonymous: FailureMapping = ({ response, status }) => handleErrorStatus(response, status);

export const mapSignedUp: FailureMapping = ({ response, status }) => {
  if (status === 401) return handle401Status(response, false);
  return status === 404 ? handle404Status(response) : handleUnknownResponse(response, status);
};

export const mapCustomer: FailureMapping = ({ response, status, headers }) => {
  const circuitBreaker = headers?.get('x-circuit-breaker-loyalty');
  if (circuitBreaker) getDispatch()(setRewardsCircuitBreakerAction(circuitBreaker));
  if (status === 401) return handle401Status(response, true);
  if (status === 403) return handle403Status(response);
  return status === 404 ? handle404Status(response) : handleUnknownResponse(response, status);
};
