/*
 * Builds the app, an empty app and an enlarged app, then times them in a headless browser and
 * prints each result beside its aim. Each timing sets a case against a base measured on the same
 * machine, so the figures to watch are ratios. The builds must be done before the timings that
 * load them, and the measurements run one after another so that they don't compete for the
 * processor.
 */
import { resolve } from 'node:path';
import { chromium } from 'playwright-core';
import { measureColdStart, measureInterpretedStart, measureSignedInStart } from './bench/coldStart';
import { measureCondimentTap } from './bench/condimentTap';
import { measureDispatch } from './bench/dispatch';
import { growApp } from './bench/grownApp';
import { measureMenu } from './bench/menu';
import { describe } from './bench/ratio';
import { measureRewardsStore } from './bench/rewards';
import { weighStartBundle } from './bench/startBundle';
import { measureStores } from './bench/stores';
import { requireBrowser } from './browser';
import { exportWeb, lightenStart } from './buildWeb';
import { command } from './processes';

const builds = { own: resolve('.cache/bench/app'), base: resolve('.cache/bench/emptyApp') };
const grown = resolve('.cache/bench/largerApp');

/** A browser that is watched parses the whole script again for the first error thrown in it. A customer's never does. */
const NO_SECOND_PARSING = '--js-flags=--no-enable-lazy-source-positions';

/** Phones interpret the app's code. A browser compiles what it runs often, and hides what that costs. */
const AS_PHONES_DO = '--js-flags=--jitless';

/**
 * Rounded to whole units of 1024 bytes: 1,536 bytes print as 2 KB.
 */
const kilobytes = (bytes: number) => `${Math.round(bytes / 1024)} KB`;

command(async () => {
  const browser = await chromium.launch({ executablePath: requireBrowser(), args: [NO_SECOND_PARSING] });
  console.log('Building the app and an empty one …');
  await exportWeb(builds.own, { options: ['--source-maps'] });
  await exportWeb(builds.base, { project: 'scripts/bench/emptyApp' });
  await exportWeb(grown, { project: growApp() });
  // Weighed as exported, before lightenStart has run on this build.
  const { size, heaviest } = weighStartBundle(builds.own);
  lightenStart(builds.own);
  lightenStart(grown);

  console.log(`\nA dispatch, against the reducers alone: ${describe(await measureDispatch(browser), 'µs')}, aim 1.2`);
  console.log(
    `A cold start, against an empty app: ${describe(await measureColdStart(browser, builds), 'ms')}, aim 3.5`,
  );
  // Both sides use the app's own build here; only the signed-in state differs.
  const home = await measureSignedInStart(browser, builds.own);
  console.log(`From a cold start to a signed-in Home, against the signed-out one: ${describe(home, 'ms')}, aim 1.5`);
  // A browser of its own, because the flag holds for the whole process and would slow the other
  // measurements.
  const interpreter = await chromium.launch({ executablePath: requireBrowser(), args: [AS_PHONES_DO] });
  // The own side starts signed in and counts once the points on Home can be read, while the base
  // is the empty app.
  const interpreted = await measureInterpretedStart(interpreter, builds);
  await interpreter.close();
  console.log(`The same without compiling, against an empty app: ${describe(interpreted, 'ms')}, aim 6`);
  // Today's app takes the base's place, so this ratio tells how the start grows with the amount of
  // code.
  const start = await measureColdStart(browser, { own: grown, base: builds.own });
  console.log(`A cold start with three times more of everything, against today’s: ${describe(start, 'ms')}, aim 1.2`);

  console.log(`A tap among 200 condiments, against 10: ${describe(await measureCondimentTap(browser), 'ms')}, aim 1.5`);
  // One visit yields two results, for the list and for the map.
  const stores = await measureStores(browser, builds.own);
  console.log(`A list of 500 stores, against one of 20: ${describe(stores.list, 'ms')}, aim 2`);
  console.log(`A step of the map with 500 stores, against 20: ${describe(stores.drag, 'ms')}, aim 2`);

  const menu = await measureMenu(browser, builds.own);
  console.log(`From the reply to a menu of 1,500 items, against 50: ${describe(menu.reply, 'ms')}, aim 2`);
  console.log(`From a tap to its open category, against 50: ${describe(menu.tap, 'ms')}, aim 2`);

  const store = await measureRewardsStore(browser, builds.own);
  console.log(`From the reply to a rewards store of 600 offers, against 30: ${describe(store, 'ms')}, aim 2`);

  console.log(`The start bundle, compressed: ${kilobytes(size)}`);
  // Padded to seven characters, so that sizes up to "9999 KB" line up.
  for (const [name, bytes] of heaviest) console.log(`  ${kilobytes(bytes).padStart(7)}  ${name}`);
  await browser.close();
});
