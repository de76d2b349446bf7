import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { startCustomerData } from './customerData';
import { logEvent } from './phoneAnalytics';

vi.mock('./buildSettings', () => ({ buildSettings: { ANALYTICS_URL: 'http://collector.example/events' } }));

const fetch = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', fetch.mockReset().mockRejectedValue(new Error('the collector is down')));
});
afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const sent = () =>
  fetch.mock.calls.flatMap(([, { body }]) => JSON.parse(body).map(({ name }: { name: string }) => name));

it('sends the events of all services together and in order, and forgets what a collector that is down has missed', async () => {
  await logEvent('first', { time: 1 });
  startCustomerData('');
  await logEvent('third', {});
  expect(fetch).not.toHaveBeenCalled();

  await vi.runAllTimersAsync();
  expect(fetch).toHaveBeenCalledOnce();
  expect(sent()).toEqual(['first', 'Application Opened', 'third']);

  await logEvent('fourth', {});
  await vi.runAllTimersAsync();
  expect(sent().slice(3)).toEqual(['fourth']);
});

it('holds nothing back when the customer leaves', async () => {
  await logEvent('last', {});
  vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  document.dispatchEvent(new Event('visibilitychange'));
  expect(sent()).toContain('last');
});
