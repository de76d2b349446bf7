import type { Browser } from 'playwright-core';
import { bundleForBrowser } from '../bundleForBrowser';
import type { Pair } from './ratio';

const ROUNDS = 20;

/** A dispatch with all reducers and epics, against the same reducers alone. */
export async function measureDispatch(browser: Browser, rounds = ROUNDS): Promise<Pair[]> {
  const page = await browser.newPage();
  // An address of its own, since a page without one has no storage.
  await page.route('**', route => route.fulfill({ contentType: 'text/html', body: '<title>Ruvo</title>' }));
  await page.goto('http://bench.localhost/');
  await page.addScriptTag({ content: await bundleForBrowser('scripts/bench/dispatchPage.ts') });
  await page.waitForFunction('window.measure');
  return page.evaluate(`measure(${rounds})`);
}
