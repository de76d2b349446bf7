import { build } from 'esbuild';
import type { Browser } from 'playwright-core';
import type { Pair } from './ratio';

const bundlePage = async () => {
  const { outputFiles } = await build({
    entryPoints: ['scripts/bench/dispatchPage.ts'],
    bundle: true,
    write: false,
    minify: true,
    format: 'iife',
    jsx: 'automatic',
    logLevel: 'error',
    alias: { 'react-native': 'react-native-web' },
    mainFields: ['browser', 'module', 'main'],
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    loader: { '.png': 'empty', '.ttf': 'empty', '.js': 'jsx' },
    define: { __DEV__: 'false', global: 'globalThis', 'process.env.NODE_ENV': '"production"', 'process.env': '{}' },
  });
  return outputFiles[0]?.text ?? '';
};

/** A dispatch with all reducers and epics, against the same reducers alone. */
export async function measureDispatch(browser: Browser): Promise<Pair[]> {
  const page = await browser.newPage();
  // An address of its own, since a page without one has no storage.
  await page.route('**', route => route.fulfill({ contentType: 'text/html', body: '<title>Ruvo</title>' }));
  await page.goto('http://bench.localhost/');
  await page.addScriptTag({ content: await bundlePage() });
  await page.waitForFunction('window.measure');
  return page.evaluate('measure()');
}
