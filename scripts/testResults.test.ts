import { expect, it } from 'vitest';
import { countTests, findFailedFiles, findSecondTries, takeSecondTry } from './testResults';

const test = (status: string, ...failureMessages: string[]) => ({ status, fullName: status, failureMessages });

const file = (status: string, ...assertionResults: ReturnType<typeof test>[]) => ({
  name: `${status}.test.ts`,
  status,
  assertionResults,
});

const results = (...testResults: ReturnType<typeof file>[]) => {
  const count = (status: string) =>
    testResults.flatMap(({ assertionResults }) => assertionResults).filter(result => result.status === status).length;
  return { numPassedTests: count('passed'), numFailedTests: count('failed'), testResults };
};

it.each([
  ['all well', true, results(file('passed', test('passed'), test('skipped'))), { passed: 1, failed: 0 }],
  ['a failed test', false, results(file('failed', test('passed'), test('failed', 'why'))), { passed: 1, failed: 1 }],
  ['a file that did not load', false, results(file('failed')), { passed: 0, failed: 1 }],
  ['a runner that broke off', false, results(file('passed', test('passed'))), { passed: 1, failed: 1 }],
  ['a runner that wrote nothing', true, undefined, { passed: 0, failed: 1 }],
])('counts %s', (_, isGood, from, count) => expect(countTests(from, isGood)).toEqual(count));

it('names what passed only at the second try, and the files that failed', () => {
  const found = results(file('passed', test('passed'), test('passed', 'too late')), file('failed'));
  expect(findSecondTries(found)).toEqual(['passed\ntoo late']);
  expect(findFailedFiles(found)).toEqual(['failed.test.ts']);
});

it.each([
  ['mends all', { passed: 80, failed: 2 }, { passed: 5, failed: 0 }, { passed: 82, failed: 0 }],
  ['fails again', { passed: 80, failed: 2 }, { passed: 4, failed: 1 }, { passed: 81, failed: 1 }],
  ['is the first that runs at all', { passed: 0, failed: 1 }, { passed: 82, failed: 0 }, { passed: 82, failed: 0 }],
])('counts a second try that %s', (_, first, second, count) => expect(takeSecondTry(first, second)).toEqual(count));
