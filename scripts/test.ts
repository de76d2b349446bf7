import { existsSync, readFileSync, rmSync } from 'node:fs';
import { requireBrowser } from './browser';
import { buildWeb } from './buildWeb';
import { command, runNode } from './processes';
import { type Count, countTests, findFailedFiles, findSecondTries, type Results, takeSecondTry } from './testResults';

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

async function runTests(name: string, runner: string[]) {
  const file = `.cache/${name}.json`;
  rmSync(file, { force: true });
  const { isGood, output } = await runNode([...runner, file]);
  const results: Results | undefined = existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
  // They fail now and then, which is a fault as well.
  for (const test of findSecondTries(results)) console.log(`! passed only at the second try: ${test}`);
  return { ...report(name, countTests(results, isGood), output), failedFiles: findFailedFiles(results) };
}

/** A walk on a phone can't begin anew in the same process, so the second try is a whole file's. */
async function runPhones() {
  const run = (name: string, files: string[]) =>
    runTests(name, [...JEST, '--config', 'phone/jest.config.cjs', ...files, '--outputFile']);
  const first = await run('phones', []);
  return first.failed ? takeSecondTry(first, await run('phones-again', first.failedFiles)) : first;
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
  counts.push(await runPhones());
  counts.push(await runTests('walks', [...VITEST, '--config', 'e2e/vitest.config.mts', '--outputFile.json']));

  const sum = (key: keyof Count) => counts.reduce((total, count) => total + count[key], 0);
  console.log(`${sum('passed')} passed, ${sum('failed')} failed`);
  process.exitCode = sum('failed') ? 1 : 0;
});
