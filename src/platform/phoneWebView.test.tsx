// The phone's own web view, over a stand-in of the package that it calls.
import { act, render } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openLink } from './links';

type PackageProps = {
  source: { uri: string };
  onMessage: (event: { nativeEvent: { data: string; url: string } }) => void;
  onShouldStartLoadWithRequest: (request: { url: string }) => boolean;
  onContentProcessDidTerminate: () => void;
  onRenderProcessGone: () => void;
};

/**
 * Hoisted because vi.mock factories run before the imports, and the one below writes to this
 * object.
 */
const drawn = vi.hoisted((): { props?: PackageProps; views: number } => ({ views: 0 }));
vi.mock('react-native-webview', () => ({
  WebView(props: PackageProps) {
    drawn.props = props;
    // A state initialiser runs once per mount, so the count rises for a view mounted anew but not
    // for a mere re-render.
    useState(() => {
      drawn.views += 1;
    });
    return null;
  },
}));
vi.mock('./links', () => ({ openLink: vi.fn(async () => {}) }));

const onMessage = vi.fn();

async function open(url: string) {
  // importActual passes over any mock of this module itself, while the package and the links it
  // imports stay mocked.
  const { WebView } = await vi.importActual<typeof import('./webView')>('./webView.tsx');
  render(<WebView url={url} onMessage={onMessage} />);
}

beforeEach(async () => {
  vi.clearAllMocks();
  // Each test starts with a page already open. clearAllMocks resets the call counts but not
  // drawn.views, so tests compare that with an earlier reading.
  await open('https://example.com/check');
});

it.each([
  ['https://example.com/check', 'https://example.com/check'],
  ['javascript:alert(1)', 'about:blank'],
  ['file:///data/data/com.ruvo.app/files', 'about:blank'],
])('begins at %s with %s', async (url, uri) => {
  await open(url);
  expect(drawn.props?.source).toEqual({ uri });
});

it('names the page that a message comes from', () => {
  drawn.props?.onMessage({ nativeEvent: { data: 'hello', url: 'https://other.example:8443/path?a=1' } });
  // The origin keeps the port but drops the path and the query.
  expect(onMessage).toHaveBeenCalledExactlyOnceWith({ text: 'hello', origin: 'https://other.example:8443' });
});

it.each([
  ['https://example.com/next', true, 0],
  ['about:srcdoc', true, 0],
  ['tel:18005550199', false, 1],
  ['intent://pay#Intent;scheme=bank;end', false, 0],
])('follows a link to %s: in the page %s, in other apps %i', (url, isLoaded, opened) => {
  expect(drawn.props?.onShouldStartLoadWithRequest({ url })).toBe(isLoaded);
  expect(openLink).toHaveBeenCalledTimes(opened);
});

it.each([
  ['an iPhone', 'onContentProcessDidTerminate'],
  ['Android', 'onRenderProcessGone'],
] as const)('draws a page anew that %s has ended, and that once', (_, end) => {
  // The props of the view that is about to end are kept, since drawn.props belongs to its
  // successor after the redraw.
  const [ended, views] = [drawn.props, drawn.views];
  act(() => ended?.[end]());
  expect(drawn.views).toBe(views + 1);
  // A second report from the old view must not throw away the new one.
  act(() => ended?.[end]());
  expect(drawn.views).toBe(views + 1);
  // The new view's own handler still works, so a later end draws a third.
  act(() => drawn.props?.[end]());
  expect(drawn.views).toBe(views + 2);
});
