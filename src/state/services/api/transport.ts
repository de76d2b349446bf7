import { catchError, defer, finalize, from, identity, mergeMap, type Observable, of, throwError, timeout } from 'rxjs';

export type ApiHeaders = Readonly<Record<string, string | undefined>>;

export type ApiRequest = {
  /** The whole address, built on one of the configured bases. */
  url: string;
  /** One without a value is not sent. */
  headers?: ApiHeaders;
  /** Sent as JSON. */
  body?: unknown;
  /** Milliseconds; none unless given. */
  timeout?: number;
};

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE';

export type HttpReply<Body = unknown> = {
  status: number;
  headers: { get: (name: string) => string | null };
  /** The parsed JSON; absent when there was none. */
  response?: Body;
};

/** Holds nothing of what was sent. After a time-out, or without a connection, there is a status alone: 0. */
export type HttpFailure = Partial<HttpReply>;

/** A log-in page of the network, or half an answer, is none of the service's own: it fails as if nobody had answered. */
function parse<Body>(text: string, { ok }: Response): Body | undefined {
  try {
    return text.trim() ? (JSON.parse(text) ?? undefined) : undefined;
  } catch (error) {
    if (ok) throw error;
    return undefined;
  }
}

const readReply = async <Body>(reply: Response): Promise<HttpReply<Body>> => ({
  status: reply.status,
  headers: reply.headers,
  response: parse<Body>(await reply.text(), reply),
});

function toHeaders(given: ApiHeaders = {}) {
  const headers = new Headers();
  for (const [name, value] of Object.entries(given)) if (value !== undefined) headers.set(name, value);
  return headers;
}

/** Sends one request when subscribed to, and aborts it when the subscriber leaves. */
export const send = <Body>(method: Method, request: ApiRequest): Observable<HttpReply<Body>> =>
  defer(() => {
    const leaving = new AbortController();
    const { signal } = leaving;
    const headers = toHeaders(request.headers);
    const reply = fetch(request.url, {
      method,
      headers,
      body: JSON.stringify(request.body),
      cache: 'no-store',
      signal,
    });
    return from(reply.then(readReply<Body>)).pipe(finalize(() => leaving.abort()));
  }).pipe(
    request.timeout ? timeout(request.timeout) : identity,
    catchError(() => throwError((): HttpFailure => ({ status: 0 }))),
    mergeMap(reply => (reply.status < 400 ? of(reply) : throwError((): HttpFailure => reply))),
  );
