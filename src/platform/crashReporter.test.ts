/*
 * Drives the browser's crash reporter over a stubbed `sendBeacon`, checking what is posted and
 * what is kept. The tests share the reporter's module state, so the last expectation also finds
 * the report that the first test made.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { getCrashReports, reportCrash } from './crashReporter.web';

const sendBeacon = vi.fn();
Object.assign(navigator, { sendBeacon });
afterEach(() => void sendBeacon.mockReset());

it('posts each report', async () => {
  reportCrash(new TypeError('broken'), { caughtIn: 'bag' });
  const [address, body] = sendBeacon.mock.lastCall ?? [];
  expect(address).toBe('/sandbox/reports');
  expect(JSON.parse(await body.text())).toMatchObject({
    exception: { type: 'TypeError', value: 'broken' },
    extra: { caughtIn: 'bag' },
  });
});

it('fails nobody when a report can’t be written down or sent', () => {
  const circular: Record<string, unknown> = {};
  // `JSON.stringify` throws on a value that contains itself, so this report fails before the
  // beacon is reached.
  circular.self = circular;
  reportCrash(new Error('first'), circular);
  sendBeacon.mockImplementation(() => {
    throw new Error('refused');
  });
  reportCrash(new Error('second'));
  expect(getCrashReports().map(({ exception }) => exception.value)).toEqual(['broken', 'first', 'second']);
});
