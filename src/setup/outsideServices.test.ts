/*
 * Tests which crash reports may leave and that the reporter starts once, with the reporter itself
 * replaced by mocks that count calls.
 */
import { expect, it, vi } from 'vitest';
import { reportCrash, startCrashReporter } from '#/platform/crashReporter';
import { mayLeave, startOutsideServices } from './outsideServices';

vi.mock('#/platform/crashReporter', () => ({ reportCrash: vi.fn(), startCrashReporter: vi.fn() }));

/**
 * Longer than the text the code looks for, which is compared as a prefix only.
 */
const WRAPPED = 'Non-Error exception captured with keys: error';
const inner = new Error('inner');

it.each([
  ['named by the report', { message: WRAPPED }],
  ['named by its context', { contexts: { message: { message: WRAPPED } } }],
])('reports the error inside a thrown record, %s, in its place', (_, event) => {
  // The mock is shared by the rows of the table, so calls from an earlier row would spoil the
  // count.
  vi.mocked(reportCrash).mockClear();
  expect(mayLeave(event, { error: inner })).toBe(false);
  expect(reportCrash).toHaveBeenCalledExactlyOnceWith(inner, { nonErrorException: true });
});

it.each([
  ['an ordinary error', { message: 'broken' }, { error: inner }],
  ['a record without an error', { message: WRAPPED }, { code: 7 }],
  ['a report without a text', {}, undefined],
])('lets %s leave as it is', (_, event, thrown) => {
  vi.mocked(reportCrash).mockClear();
  expect(mayLeave(event, thrown)).toBe(true);
  expect(reportCrash).not.toHaveBeenCalled();
});

// The flag behind this lives in the module and is not reset, so another test that starts the
// services first would use up the one call.
it('starts crash reporting once, however often the phone says that the app is active', () => {
  startOutsideServices();
  startOutsideServices();
  expect(startCrashReporter).toHaveBeenCalledOnce();
});
