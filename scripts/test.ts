import { existsSync, readFileSync, rmSync } from 'node:fs';
import { requireBrowser } from './browser';
import { buildWeb } from './buildWeb';
import { command, runNode } from './processes';

type Count = { passed: number; failed: number };

const PASSED: Count = { passed: 1, failed: 0 };
const FAILED: Count = { passed: 0, failed: 1 };

function report(name: string, { passed, failed }: Count, output: string): Count {
  console.log(failed ? `✗ ${name}: ${failed} failed, ${passed} passed\n${output}` : `✓ ${name}: ${passed} passed`);
  return { passed, failed };
}

async function check(name: string, args: string[]) {
  const { isGood, output } = await runNode(args);
  return report(name, isGood ? PASSED : FAILED, output);
}

const build = () =>
  buildWeb().then(
    () => report('web build', PASSED, ''),
    error => report('web build', FAILED, error.message),
  );

type Results = {
  numPassedTests: number;
  numFailedTests: number;
  testResults: {
    status: string;
    assertionResults: { status: string; fullName: string; failureMessages: string[] }[];
  }[];
};

/** They fail now and then, which is a fault as well. */
function nameSecondTries({ testResults }: Results) {
  for (const { status, fullName, failureMessages } of testResults.flatMap(file => file.assertionResults)) {
    if (status === 'passed' && failureMessages.length > 0) {
      console.log(`! passed only at the second try: ${fullName}\n${failureMessages[0]}`);
    }
  }
}

function countTests(file: string, isGood: boolean): Count {
  if (!existsSync(file)) return FAILED;
  const results: Results = JSON.parse(readFileSync(file, 'utf8'));
  nameSecondTries(results);
  const { numPassedTests, numFailedTests, testResults } = results;
  // A file that can't even be loaded has no failed test to show for it.
  const broken = testResults.filter(
    ({ status, assertionResults }) =>
      status === 'failed' && !assertionResults.some(result => result.status === 'failed'),
  );
  const failed = numFailedTests + broken.length;
  return { passed: numPassedTests, failed: isGood ? failed : Math.max(failed, 1) };
}

async function runTests(name: string, runner: string[]) {
  const results = `.cache/${name}.json`;
  rmSync(results, { force: true });
  const { isGood, output } = await runNode([...runner, results]);
  return report(name, countTests(results, isGood), output);
}

const VITEST = ['node_modules/vitest/vitest.mjs', 'run', '--reporter=default', '--reporter=json'];
const JEST = ['node_modules/jest/bin/jest.js', '--json'];

command(async () => {
  requireBrowser();
  rmSync('.cache/walks', { recursive: true, force: true });
  const counts = await Promise.all([
    check('types', ['node_modules/typescript/bin/tsc', '--noEmit', '--project', '.']),
    check('lint', ['node_modules/@biomejs/biome/bin/biome', 'ci']),
    build(),
  ]);
  // One after the other: each takes the whole machine, and on a busy one it shows faults that are none.
  counts.push(await runTests('tests', [...VITEST, '--config', 'vitest.config.mts', '--outputFile.json']));
  counts.push(await runTests('phones', [...JEST, '--config', 'phone/jest.config.cjs', '--outputFile']));
  counts.push(await runTests('walks', [...VITEST, '--config', 'e2e/vitest.config.mts', '--outputFile.json']));

  const sum = (key: keyof Count) => counts.reduce((total, count) => total + count[key], 0);
  console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
  process.exitCode = sum('failed') ? 1 : 0;
});
