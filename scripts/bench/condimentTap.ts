import type { Browser } from 'playwright-core';
import { bundleForBrowser } from '../bundleForBrowser';
import type { Pair } from './ratio';

const ROUNDS = 21;

/** A tap on one of 200 condiments, against one of 10: only its row is drawn anew. */
export async function measureCondimentTap(browser: Browser, rounds = ROUNDS): Promise<Pair[]> {
  const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
  // An address of its own, since a page without one has no storage.
  await page.route('**', route => route.fulfill({ contentType: 'text/html', body: '<title>Ruvo</title>' }));
  await page.goto('http://bench.localhost/');
  await page.addScriptTag({ content: await bundleForBrowser('scripts/bench/condimentTapPage.tsx') });
  await page.waitForFunction('document.querySelectorAll("[role=checkbox]").length > 200');
  return page.evaluate(`measure(${rounds})`);
}
