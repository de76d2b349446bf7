import { noteLifeSign } from './lifeSigns';

export type Answer = { status: number; isOk: boolean; headers: Headers; text: string; sentAt: number };

/** The time was up before the answer was complete. */
export class TimeUp extends Error {}

async function ask(url: string, options: RequestInit): Promise<Answer> {
  const sentAt = Date.now();
  const reply = await fetch(url, options);
  noteLifeSign();
  const { status, ok, headers } = reply;
  const text = await reply.text();
  noteLifeSign();
  // An answer that breaks off ends like any other on Android.
  if (!text && Number(headers.get('content-length')) > 0) throw new Error('The answer broke off');
  return { status, isOk: ok, headers, text, sentAt };
}

/** Whoever was asleep or busy hears first that the time is up, and a moment later the answer that had come long before. */
const LATE_MS = 100;
const MOMENT_MS = 1000;

/**
 * Sends, and reads the whole answer. On an iPhone a body that breaks off ends neither with a failure nor with an abort, so
 * nothing but the limit ends the wait for it.
 */
export const exchange = (url: string, options: RequestInit, limitMs: number, leaving = new AbortController()) =>
  new Promise<Answer>((resolve, reject) => {
    const startedAt = Date.now();
    const giveUp = () => {
      reject(new TimeUp());
      leaving.abort();
    };
    let timer = setTimeout(() => {
      if (Date.now() - startedAt < limitMs + LATE_MS) giveUp();
      else timer = setTimeout(giveUp, MOMENT_MS);
    }, limitMs);
    const headers = new Headers(options.headers);
    // Browsers heed `cache`, phones the header.
    headers.set('cache-control', 'no-cache');
    ask(url, { ...options, headers, cache: 'no-store', signal: leaving.signal })
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
