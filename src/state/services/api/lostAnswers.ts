// What a failure tells of the answer that is missing. The server may have done as asked all the same.

type Failure = { readonly error?: string };

/** Statuses of what stands before the service. The service may be back at the next try, so nobody is troubled with them. */
export const PASSING_STATUSES = [0, 501, 502, 503, 504];

/** What the client itself notes, in place of a code of the server's own. */
export const codeOfStatus = (status: number | string) => `Error-${status}`;

/** A service's own code is such as "OE021". What stands before it uses words, and the app's own codes begin with "ME". */
export const isServiceCode = (code = '') => /^(?!ME)[A-Z]+\d+$/.test(code);

/** The request found no way out, or the answer none back. */
export const isUnanswered = ({ error }: Failure) => error === codeOfStatus(0);

/** Nobody has answered, or only what stands before the service. */
export const isConnectionLost = ({ error }: Failure) => PASSING_STATUSES.some(status => codeOfStatus(status) === error);

/** The service hasn't answered in time (408), or nothing that could be read. Any other status from 400 on is its answer. */
export const isUndecided = ({ error = '' }: Failure) => /^(Error-(?!4(?!08)\d\d$)|ME000)/.test(error);

/** The service itself says that it broke down. */
export const isBreakdown = ({ error = '' }: Failure) => /^SE5/.test(error);

/** For what is paid for or given only once: even a service that broke down may have done it before. */
export const mayBeDone = (failure: Failure) => isUndecided(failure) || isBreakdown(failure);

/** Nobody has looked at the wish: whoever asks wasn't let in (401, 403), or asks too often (429). */
const isTurnedAway = ({ error = '' }: Failure) => /^(SE401|SE403|ME4001|ME4003|Error-4(01|03|29))$/.test(error);

/** The service refuses the wish, now and later, be it without a word. */
export const isRefused = (failure: Failure) =>
  (isServiceCode(failure.error) || /^(Error-4\d\d|ME4004)$/.test(failure.error ?? '')) &&
  !isTurnedAway(failure) &&
  !mayBeDone(failure);
