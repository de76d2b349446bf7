import { afterEach, expect, it, vi } from 'vitest';
import { createContentItem, logAttributionEvent, PURCHASE_EVENT } from './attribution';

vi.mock('./buildSettings', () => ({
  buildSettings: { BRANCH_IO_TEST_KEY: 'test-key', BRANCH_IO_LIVE_KEY: 'live-key' },
}));

afterEach(() => vi.unstubAllGlobals());

it('tells purchases from the app’s own events, on the test account unless the build says otherwise', async () => {
  const fetch = vi.fn(async (_url: string, _request: { body: string }) => new Response());
  vi.stubGlobal('fetch', fetch);
  const item = await createContentItem('conversion');
  await logAttributionEvent(PURCHASE_EVENT, item, { revenue: '4', customData: { companyId: '1' } });
  await logAttributionEvent('signin', item, {});

  const sent = fetch.mock.calls.map(([url, { body }]) => [url.split('/').at(-1), JSON.parse(body)]);
  expect(sent).toMatchObject([
    ['standard', { branch_key: 'test-key', event_data: { revenue: '4' }, custom_data: { companyId: '1' } }],
    ['custom', { name: 'signin', content_items: [{ $canonical_identifier: 'conversion' }] }],
  ]);
  expect(sent[0]?.[1].event_data).not.toHaveProperty('customData');
});
