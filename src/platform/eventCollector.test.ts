/*
 * Runs the shared event queue against a stubbed `fetch` and fake timers. The queue belongs to the
 * module and outlasts a test, so events that one test leaves undelivered go out in a later one.
 * That is why some expectations look only at the end of what was sent.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startCustomerData } from './customerData';
import { logEvent } from './phoneAnalytics';

vi.mock('./buildSettings', () => ({ buildSettings: { ANALYTICS_URL: 'http://collector.example/events' } }));

const fetch = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', fetch.mockReset().mockRejectedValue(new Error('the collector is down')));
});
// Lets pending sends run out while `fetch` is still stubbed and the timers are still fake.
afterEach(async () => {
  await vi.runAllTimersAsync();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

/**
 * Counts every try, so an event that is sent again appears again.
 */
const sent = () =>
  fetch.mock.calls.flatMap(([, { body }]) => JSON.parse(body).map(({ name }: { name: string }) => name));

it('sends the events of all services together and in order, and again what a collector that is down has missed', async () => {
  await logEvent('first', { time: 1 });
  startCustomerData('');
  await logEvent('third', {});
  expect(fetch).not.toHaveBeenCalled();

  await vi.runAllTimersAsync();
  expect(fetch).toHaveBeenCalledOnce();
  expect(sent()).toEqual(['first', 'Application Opened', 'third']);

  await logEvent('fourth', {});
  fetch.mockResolvedValue(new Response(null, { status: 503 }));
  await vi.runAllTimersAsync();
  // The first three names belong to the failed first try; the second try repeats them in front of
  // the new event.
  expect(sent().slice(3)).toEqual(['first', 'Application Opened', 'third', 'fourth']);

  fetch.mockReset().mockResolvedValue(new Response());
  await logEvent('fifth', {});
  await vi.runAllTimersAsync();
  expect(sent()).toEqual(['first', 'Application Opened', 'third', 'fourth', 'fifth']);
  await vi.runAllTimersAsync();
  expect(fetch).toHaveBeenCalledOnce();
});

it('sends much at once in pieces that a browser takes, and keeps the latest of too much', async () => {
  const record = (count: number, text: string) =>
    Promise.all(Array.from({ length: count }, (_, index) => logEvent(`event ${index}`, { text })));
  // An é is one character but two bytes in UTF-8, so each text takes 180 bytes. A thousand of them
  // exceed 180,000 bytes and need several pieces; counting characters would make the pieces too
  // large.
  await record(1010, 'é'.repeat(90));
  await vi.runAllTimersAsync();
  // The first piece fails, which ends the run before the others are tried.
  expect(fetch).toHaveBeenCalledOnce();

  fetch.mockReset().mockResolvedValue(new Response());
  await logEvent('last', {});
  await vi.runAllTimersAsync();
  expect(sent()).toHaveLength(1000);
  // Of events 0 to 1009 the cap keeps 10 to 1009. Adding the last one pushes out event 10.
  expect([sent()[0], sent().at(-1)]).toEqual(['event 11', 'last']);
  for (const [, { body }] of fetch.mock.calls) expect(new TextEncoder().encode(body).length).toBeLessThan(65_536);
});

it('holds nothing back when the customer leaves', async () => {
  await logEvent('last', {});
  // No timer runs before the expectation, so the event can go out only through the change of
  // visibility.
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(sent()).toContain('last');
});

it('gives up on a collector that keeps silent, and tries again', async () => {
  // This promise never settles unless the sender itself aborts the request.
  fetch.mockImplementation(
    (_, { signal }: { signal: AbortSignal }) =>
      new Promise((_, reject) => signal.addEventListener('abort', () => reject(signal.reason))),
  );
  await logEvent('unheard', {});
  await vi.runAllTimersAsync();
  fetch.mockReset().mockResolvedValue(new Response());
  await logEvent('next', {});
  await vi.runAllTimersAsync();
  expect(sent().slice(-2)).toEqual(['unheard', 'next']);
});
