/*
 * Sends a purchase and an event of the app's own through a replaced `fetch`, and checks the
 * address, key and body of each.
 */
import { afterEach, expect, it, vi } from 'vitest';

/**
 * Hoisted because `vi.mock` moves above ordinary constants, and its factory needs this object.
 */
const build = vi.hoisted(() => ({
  BRANCH_IO_TEST_KEY: 'test-key',
  BRANCH_IO_LIVE_KEY: 'live-key',
  BRANCH_IO_TEST_MODE: '',
}));
vi.mock('./buildSettings', () => ({ buildSettings: build }));

afterEach(() => vi.unstubAllGlobals());

it.each([
  ['the test account', '', 'test-key'],
  ['the live account where the build says so', 'false', 'live-key'],
])('tells purchases from the app’s own events, on %s', async (_, mode, branch_key) => {
  // The key is chosen while the module loads, so each case needs a fresh import after setting the
  // mode.
  vi.resetModules();
  build.BRANCH_IO_TEST_MODE = mode;
  const { createContentItem, logAttributionEvent, PURCHASE_EVENT } = await import('./attribution');
  const fetch = vi.fn(async (_url: string, _request: { body: string }) => new Response());
  vi.stubGlobal('fetch', fetch);
  const item = await createContentItem('conversion');
  await logAttributionEvent(PURCHASE_EVENT, item, { revenue: '4', customData: { companyId: '1' } });
  await logAttributionEvent('signin', item, {});

  const sent = fetch.mock.calls.map(([url, { body }]) => [url.split('/').at(-1), JSON.parse(body)]);
  expect(sent).toMatchObject([
    ['standard', { branch_key, event_data: { revenue: '4' }, custom_data: { companyId: '1' } }],
    ['custom', { name: 'signin', content_items: [{ $canonical_identifier: 'conversion' }] }],
  ]);
  // `toMatchObject` overlooks extra fields, so this checks separately that the custom data was
  // taken out.
  expect(sent[0]?.[1].event_data).not.toHaveProperty('customData');
});
