import type { Browser } from 'playwright-core';
import { createSandbox } from '../../sandbox/server';
import type { Pair } from './ratio';

const STARTS = 9;

/** A shorter wait is for the eye, such as the start-up animation's; a longer one guards a request. */
const LONGEST_SHOW_MS = 4000;

/** Runs in the page before anything else: leaves the waits out and tells when there is something to read. */
function watch(longestShow: number) {
  const { setTimeout: wait } = window;
  const hurry = (run: () => void, delay = 0, ...rest: unknown[]) => wait(run, delay < longestShow ? 0 : delay, ...rest);
  Object.assign(window, { setTimeout: hurry });

  const isReadable = () =>
    document.body?.querySelector('#root')?.textContent && !document.querySelector('[role=progressbar]');
  const look = () => {
    if (isReadable()) console.info(performance.now());
    else requestAnimationFrame(look);
  };
  look();
}

async function start(browser: Browser, address: string) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  // Where tsx has put its marks, they must mean something in the page, too.
  await context.addInitScript('globalThis.__name = value => value');
  await context.addInitScript(watch, LONGEST_SHOW_MS);
  const page = await context.newPage();
  // The page tells by itself: asking it would keep it from its work.
  const told = page.waitForEvent('console', message => message.type() === 'info');
  await page.goto(`${address}/app/`);
  const readableAt = Number((await told).text());
  await context.close();
  return readableAt;
}

/** From opening the address to the first readable screen, against an empty app that was built with the same versions. */
export async function measureColdStart(browser: Browser, builds: { own: string; base: string }): Promise<Pair[]> {
  const sandboxes = {
    own: await createSandbox({ appSource: { build: builds.own } }),
    base: await createSandbox({ appSource: { build: builds.base } }),
  };
  const addresses = { own: await sandboxes.own.listen(), base: await sandboxes.base.listen() };

  const pairs: Pair[] = [];
  for (let count = 0; count < STARTS; count += 1) {
    pairs.push({ own: await start(browser, addresses.own), base: await start(browser, addresses.base) });
  }
  await Promise.all([sandboxes.own.close(), sandboxes.base.close()]);
  return pairs;
}
