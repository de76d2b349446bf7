import { catchError, defer, finalize, from, mergeMap, type Observable, of, throwError } from 'rxjs';
import { ApiTimeout } from '#/foundation/constants';
import { comparePhoneClock } from '#/foundation/phoneClock';
import { type Answer, exchange } from '#/platform/exchange';

export type ApiHeaders = Readonly<Record<string, string | undefined>>;

export type ApiRequest = {
  /** The whole address, built on one of the configured bases. */
  url: string;
  /** One without a value is not sent. */
  headers?: ApiHeaders;
  /** Sent as JSON. */
  body?: unknown;
  /** Milliseconds; half a minute unless given. */
  timeout?: number;
  /** Most changes may be answered without a body. This one counts as unanswered then. */
  needsBody?: boolean;
};

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export type HttpReply<Body = unknown> = {
  status: number;
  headers: { get: (name: string) => string | null };
  /** The parsed JSON; absent when there was none. */
  response?: Body;
};

/** The fields of the reply's body, and its status. */
export type Reply<Body = object> = Body & { httpStatus: number };

/** Holds nothing of what was sent. After a time-out, or without a connection, there is a status alone: 0. */
export type HttpFailure = Partial<HttpReply>;

/** A service may confirm a change in plain words. Neither a page nor half an answer begins like those. */
const isPlainWord = (text: string) => !/^\s*[<{["]/.test(text);

/** A log-in page of the network, or half an answer, isn't the service's own: it fails as if nobody had answered. */
function parse<Body>(method: Method, { text, isOk }: Answer): Body | undefined {
  try {
    return text.trim() ? (JSON.parse(text) ?? undefined) : undefined;
  } catch (error) {
    if (isOk && (method === 'GET' || !isPlainWord(text))) throw error;
    return undefined;
  }
}

/**
 * Compares the phone's clock with the server's. An answer from a cache has an old date, and a failure may come from the network.
 */
export function readClock({ isOk, headers, sentAt }: Answer) {
  if (isOk && !headers.get('age')) comparePhoneClock(headers.get('date'), sentAt);
}

function toReply<Body>(method: Method, answer: Answer): HttpReply<Body> {
  const { status, headers } = answer;
  const response = parse<Body>(method, answer);
  readClock(answer);
  return { status, headers, response };
}

function toHeaders(given: ApiHeaders = {}) {
  const headers = new Headers();
  for (const [name, value] of Object.entries(given)) if (value !== undefined) headers.set(name, value);
  return headers;
}

/** Sends one request when subscribed to, and aborts it when the subscriber leaves. */
export const send = <Body>(method: Method, { url, headers, body, timeout }: ApiRequest): Observable<HttpReply<Body>> =>
  defer(() => {
    const leaving = new AbortController();
    const options = { method, headers: toHeaders(headers), body: JSON.stringify(body) };
    const answer = exchange(url, options, timeout || ApiTimeout.THIRTY_SECONDS, leaving);
    return from(answer.then(given => toReply<Body>(method, given))).pipe(finalize(() => leaving.abort()));
  }).pipe(
    catchError(() => throwError((): HttpFailure => ({ status: 0 }))),
    mergeMap(reply => (reply.status < 400 ? of(reply) : throwError((): HttpFailure => reply))),
  );
