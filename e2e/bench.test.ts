/*
 * Runs each measurement of the bench briefly, to prove that it still works from start to end. All
 * of them share one browser, which is connected to before the first test and let go after the
 * last. The figures themselves are not judged, only their shape.
 */
import { join } from 'node:path';
import { type Browser, chromium } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, it } from 'vitest';
import { measureColdStart, measureSignedInStart } from '../scripts/bench/coldStart';
import { measureCondimentTap } from '../scripts/bench/condimentTap';
import { measureDispatch } from '../scripts/bench/dispatch';
import { growApp } from '../scripts/bench/grownApp';
import { measureMenu } from '../scripts/bench/menu';
import { measureRewardsStore } from '../scripts/bench/rewards';
import { measureStores } from '../scripts/bench/stores';
import { bundleForBrowser } from '../scripts/bundleForBrowser';

let browser: Browser;
const build = inject('build');
beforeAll(async () => {
  browser = await chromium.connect(inject('browser'));
});
// Returns the promise, so that the run waits for it. On a browser that was connected to, closing
// ends this connection and its contexts.
afterAll(() => browser.close());

// How long it takes says nothing on a busy machine, but that it comes to its end does. The second round meets what the first
// has left behind.
const ROUNDS = 2;

// Each entry holds a function, so nothing is measured before its own test runs. The cold start
// gets the same build on both sides, as no difference is looked for here.
it.each([
  ['a dispatch', () => measureDispatch(browser, ROUNDS)],
  ['a tap on a condiment', () => measureCondimentTap(browser, ROUNDS)],
  ['a cold start', () => measureColdStart(browser, { own: build, base: build }, ROUNDS)],
  ['a signed-in start', () => measureSignedInStart(browser, build, ROUNDS)],
  ['a list of stores', async () => (await measureStores(browser, build, ROUNDS)).list],
  ['a menu', async () => (await measureMenu(browser, build, ROUNDS)).tap],
  ['a rewards store', () => measureRewardsStore(browser, build, ROUNDS)],
])('can measure %s', async (_, measure) => {
  const pair = { own: expect.any(Number), base: expect.any(Number) };
  // One pair for each round: whoever changes `ROUNDS` has to change the length of this list too.
  expect(await measure()).toEqual([pair, pair]);
});

it('can grow the app for the bench', async () => {
  const script = await bundleForBrowser(join(growApp(), 'index.ts'));
  expect(script.includes('grown3')).toBe(true);
});
