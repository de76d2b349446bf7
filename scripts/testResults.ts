export type Count = { passed: number; failed: number };

/** As both runners write it. */
export type Results = {
  numPassedTests: number;
  numFailedTests: number;
  testResults: {
    name: string;
    status: string;
    assertionResults: { status: string; fullName: string; failureMessages: string[] }[];
  }[];
};

/** Passed, but not at once: each with what it failed by. */
export const findSecondTries = (results?: Results) =>
  (results?.testResults ?? [])
    .flatMap(file => file.assertionResults)
    .filter(({ status, failureMessages }) => status === 'passed' && failureMessages.length > 0)
    .map(({ fullName, failureMessages }) => `${fullName}\n${failureMessages[0]}`);

export const findFailedFiles = (results?: Results) =>
  (results?.testResults ?? []).filter(({ status }) => status === 'failed').map(({ name }) => name);

/** A runner that broke off has no results, or says itself that not all is well. */
export function countTests(results: Results | undefined, isGood: boolean): Count {
  if (!results) return { passed: 0, failed: 1 };
  // A file that can't even be loaded has no failed test to show for it.
  const broken = results.testResults.filter(
    ({ status, assertionResults }) =>
      status === 'failed' && !assertionResults.some(result => result.status === 'failed'),
  );
  const failed = results.numFailedTests + broken.length;
  return { passed: results.numPassedTests, failed: isGood ? failed : Math.max(failed, 1) };
}

/** The second try is that of the failed files alone, or of all if none could be named. */
export function takeSecondTry(first: Count, second: Count): Count {
  const all = Math.max(first.passed + first.failed, second.passed + second.failed);
  return { passed: all - second.failed, failed: second.failed };
}
