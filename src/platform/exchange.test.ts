/*
 * Checks how `exchange` applies its time limit when the clock has run ahead of the timers.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { exchange, TimeUp } from './exchange';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it.each([
  ['hears what came while it was asleep or busy', 60_000, 'there'],
  ['waits no longer than it was told', 0, undefined],
])('%s', async (_, asleepMs, text) => {
  vi.useFakeTimers();
  const answer = (resolve: (answer: Response) => void) => setTimeout(() => resolve(new Response('there')), 1000);
  vi.stubGlobal('fetch', () => new Promise(answer));
  const heard = exchange('/', {}, 1000).catch(failure => failure);
  // Moves the clock without firing timers, as sleep does. The limit's timer fires first: 61,000 ms
  // have passed, so it waits another moment, whereas after 1,000 ms it gives up.
  vi.setSystemTime(Date.now() + asleepMs);
  vi.advanceTimersByTime(1000);
  if (text) expect(await heard).toMatchObject({ text });
  else expect(await heard).toBeInstanceOf(TimeUp);
});
