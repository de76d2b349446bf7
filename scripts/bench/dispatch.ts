import type { Browser } from 'playwright-core';
import { build } from 'vite';
import config from '../../vitest.config.mjs';
import type { Pair } from './ratio';

/** A dispatch with all reducers and epics, against the same reducers alone. */
export async function measureDispatch(browser: Browser): Promise<Pair[]> {
  const built = await build({
    configFile: false,
    logLevel: 'error',
    resolve: config.resolve,
    define: { __DEV__: 'false', global: 'globalThis', 'process.env': '{}', 'process.env.NODE_ENV': '"production"' },
    build: { write: false, rolldownOptions: { input: 'scripts/bench/dispatchPage.ts' } },
  });
  if (!('output' in built)) throw new Error('One script was expected');

  const page = await browser.newPage();
  // An address of its own, since a page without one has no storage.
  await page.route('**', route => route.fulfill({ contentType: 'text/html', body: '<title>Ruvo</title>' }));
  await page.goto('http://bench.localhost/');
  await page.addScriptTag({ type: 'module', content: built.output[0].code });
  await page.waitForFunction('window.measure');
  return page.evaluate('measure()');
}
