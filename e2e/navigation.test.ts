/*
 * Tests the navigators by a small sample app, which is bundled once and served to the page in
 * place of the real one. `film` taps links one frame apart inside the page and returns what the
 * screens were told and where the first screen's left edge went. The tests compare that with the
 * headings in use, the focus and the title.
 */
import type { Page } from 'playwright-core';
import { beforeAll, expect, it } from 'vitest';
import { bundleForBrowser } from '../scripts/bundleForBrowser';
import { openApp } from './openApp';
import type { Film } from './pages/navigation';

let sample: string;

beforeAll(async () => {
  sample = await bundleForBrowser('e2e/pages/navigation.tsx', { isDevelopment: true });
});

/** A small app with every kind of navigator, in the place of the real one. */
async function openSample() {
  const { page } = await openApp();
  // Collected only from here on, so what the real app says while it loads doesn't count.
  const complaints: string[] = [];
  page.on('pageerror', error => complaints.push(error.message));
  page.on('console', message => {
    if (['warning', 'error'].includes(message.type())) complaints.push(message.text());
  });
  const body = `<style>html, body, #root { height: 100%; margin: 0 } #root { display: flex }</style>
    <div id="root"></div><script type="module" src="/sample.js"></script>`;
  // Both routes must stand before `goto`, or the requests would go to the server.
  await page.route('/sample', route => route.fulfill({ contentType: 'text/html', body }));
  await page.route('/sample.js', route => route.fulfill({ contentType: 'text/javascript', body: sample }));
  await page.goto('/sample');
  await page.getByRole('heading', { name: 'HomeRoot' }).waitFor();

  return {
    page,
    complaints,
    // `film` exists only on the page's window, so the call is sent as text: `film('OrderBag',
    // 'back')` becomes `film(...["OrderBag","back"])`.
    film: (...screenAndTaps: string[]) => page.evaluate<Film>(`film(...${JSON.stringify(screenAndTaps)})`),
  };
}

/** The screens that a customer can use, which is never more than one. */
const inUse = (page: Page) => expect.poll(() => page.getByRole('heading').allTextContents());

it('keeps a closing screen drawn until it has left', async () => {
  const { page, film, complaints } = await openSample();
  await page.getByRole('link', { name: 'to OrderBag' }).click();
  await inUse(page).toEqual(['OrderBag']);
  const { edges } = await film('OrderBag', 'back');
  // The phone is 390 wide. An edge between 100 and 300 shows the screen drawn halfway, one above
  // 380 shows it almost out, and the sorted copy shows that it never moved back.
  expect(edges.some(edge => edge > 100 && edge < 300)).toBe(true);
  expect(edges.at(-1)).toBeGreaterThan(380);
  expect(edges).toEqual(edges.toSorted((one, other) => one - other));
  await inUse(page).toEqual(['HomeRoot']);
  expect(complaints).toEqual([]);
});

it('lands right however fast the taps come', async () => {
  const { page, film } = await openSample();
  // No heading has an empty text, so no edge is followed. Tap by tap this leads to OrderBag,
  // WebView, OrderBag, HomeRoot, WebView, OrderBag, WebView and OrderBag.
  await film('', 'to OrderBag', 'to WebView', 'back', 'back', 'to WebView', 'to OrderBag', 'back', 'to OrderBag');
  await inUse(page).toEqual(['OrderBag']);
  await film('OrderBag', 'back', 'back', 'back');
  await inUse(page).toEqual(['HomeRoot']);
  // The exact match passes over the link `to OrderBag` and would find a screen left behind, even
  // one out of use.
  expect(await page.getByText('OrderBag', { exact: true }).count()).toBe(0);
});

it('tells of focus when a movement begins and when it has ended', async () => {
  const { page, film } = await openSample();
  const began = ['willBlur HomeRoot', 'willFocus OrderBag'];
  // `told` is copied one frame after the tap, too early for the `did` notes, which the poll below
  // waits for.
  expect(await film('', 'to OrderBag')).toMatchObject({ told: began });
  await expect.poll(() => page.evaluate('notes.told')).toEqual([...began, 'didBlur HomeRoot', 'didFocus OrderBag']);
});

it('tells a screen that comes back before it has left that it had', async () => {
  const { page, film } = await openSample();
  // OrderBag turns round before it has arrived, so it never hears `didFocus`, yet each `willBlur`
  // still gets its `didBlur`.
  await film('', 'to OrderBag', 'back');
  await expect
    .poll(() => page.evaluate('notes.told'))
    .toEqual([
      'willBlur HomeRoot',
      'willFocus OrderBag',
      'didBlur HomeRoot',
      'willBlur OrderBag',
      'willFocus HomeRoot',
      'didBlur OrderBag',
      'didFocus HomeRoot',
    ]);
});

it('leads the focus to the new page, and on the way back to where it left', async () => {
  const { page } = await openSample();
  const focused = () => expect.poll(() => page.evaluate(() => document.activeElement?.textContent));
  const title = () => expect.poll(() => page.title());
  await page.getByRole('link', { name: 'to OrderBag' }).click();
  await focused().toBe('OrderBag');
  await title().toBe('OrderBag · Ruvo');
  await page.getByRole('link', { name: 'back' }).click();
  await focused().toBe('to OrderBag');
  await title().toBe('HomeRoot · Ruvo');
});
