// Requests to the back ends carry a token of the bot-defence kit. The standard one is kept in the session and renewed now
// and then; each read of the backend-for-frontend takes one of its own.
import { defer, type Observable, switchMap } from 'rxjs';
import { botDefenceKit } from '#/platform/botDefenceKit';
import { addBreadcrumb, reportWarning, setCrashContext } from '#/platform/crashReporter';

export const DEFAULT_TIMEOUT_MS = 5000;
export const DEFAULT_MAX_RETRIES = 1;

type DistilSource = 'STANDARD' | 'BFF';
type DistilOptions = { timeoutMs?: number; maxRetries?: number };

type Checked = { isValid: true; token: string } | { isValid: false; reason: string };
type Outcome = Checked & { source: DistilSource; attempts: number; durationMs: number; fromCache: false };

const ask: Record<DistilSource, (timeoutMs: number) => Promise<unknown>> = {
  STANDARD: timeoutMs => botDefenceKit.DistilManager.getDistilTokenWithTimeout(timeoutMs),
  BFF: timeoutMs => botDefenceKit.DistilBffManager.getBffDistilTokenWithTimeout(timeoutMs),
};

export function validateDistilToken(token: unknown): Checked {
  if (!token) return { isValid: false, reason: 'EMPTY_TOKEN' };
  if (typeof token !== 'string') return { isValid: false, reason: 'NOT_STRING' };
  return token.trim() ? { isValid: true, token } : { isValid: false, reason: 'BLANK_TOKEN' };
}

function reasonOf(failure: unknown) {
  const { code, message } = Object(failure);
  return String(code || message || 'TOKEN_FETCH_FAILED');
}

async function attempt(source: DistilSource, timeoutMs: number, attempts: number): Promise<Checked> {
  try {
    return validateDistilToken(await ask[source](timeoutMs));
  } catch (failure) {
    const reason = reasonOf(failure);
    const data = { source, attempts, reason };
    addBreadcrumb({ category: 'distil', message: `Distil fetch failed (${source})`, level: 'warning', data });
    return { isValid: false, reason };
  }
}

/** Writes down how it went and how long the token is, and nothing of the token. */
function note(outcome: Outcome) {
  const { source, isValid, attempts, durationMs, fromCache } = outcome;
  const [reason, length] = outcome.isValid ? ['OK', outcome.token.length] : [outcome.reason, 0];
  const facts = { isValid, reason, attempts, durationMs, fromCache, length };
  addBreadcrumb({
    category: 'distil',
    message: `Distil token fetch (${source})`,
    level: isValid ? 'info' : 'warning',
    data: { source, ...facts },
  });
  setCrashContext(`distil_${source.toLowerCase()}`, facts);
  if (!isValid) reportWarning('Invalid Distil token detected', { source, ...facts });
}

/** Never fails: without a valid token the result says why. */
export async function getDistilToken(
  source: DistilSource,
  { timeoutMs = DEFAULT_TIMEOUT_MS, maxRetries = DEFAULT_MAX_RETRIES }: DistilOptions = {},
): Promise<Outcome> {
  const start = Date.now();
  let attempts = 0;
  let checked: Checked;
  do {
    attempts += 1;
    checked = await attempt(source, timeoutMs, attempts);
  } while (!checked.isValid && attempts <= maxRetries);
  const outcome: Outcome = { ...checked, source, attempts, durationMs: Date.now() - start, fromCache: false };
  note(outcome);
  return outcome;
}

export const buildDistilTokenError = (kind: DistilSource, name: string, reason = 'UNKNOWN') =>
  new Error(`Invalid ${kind} Distil token in ${name}: ${reason}`);

type Requesting<Result> = (token: string) => Observable<Result>;

/** `name` is the asking service's and `url` its address without the query. Nothing is sent without a token. */
export const withBffToken = <Result>(name: string, url: string, request: Requesting<Result>): Observable<Result> =>
  defer(() => botDefenceKit.getRequestToken(url, 'GET')).pipe(
    switchMap(({ isValid, token, reason }) => {
      if (!isValid || !token) throw buildDistilTokenError('BFF', name, reason);
      return request(token);
    }),
  );

export const withStandardDistilToken = <Result>(
  name: string,
  request: Requesting<Result>,
  options?: DistilOptions,
): Observable<Result> =>
  defer(() => getDistilToken('STANDARD', options)).pipe(
    switchMap(outcome => {
      if (!outcome.isValid) throw buildDistilTokenError('STANDARD', name, outcome.reason);
      return request(outcome.token);
    }),
  );
