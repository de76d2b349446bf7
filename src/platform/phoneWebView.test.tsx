// The phone's own web view, over a stand-in of the package that it calls.
import { render } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openLink } from './links';

type PackageProps = {
  onMessage: (event: { nativeEvent: { data: string; url: string } }) => void;
  onShouldStartLoadWithRequest: (request: { url: string }) => boolean;
};

const drawn = vi.hoisted((): { props?: PackageProps } => ({}));
vi.mock('react-native-webview', () => ({
  WebView(props: PackageProps) {
    drawn.props = props;
    return null;
  },
}));
vi.mock('./links', () => ({ openLink: vi.fn(async () => {}) }));

const onMessage = vi.fn();

beforeEach(async () => {
  vi.clearAllMocks();
  const { WebView } = await vi.importActual<typeof import('./webView')>('./webView.tsx');
  render(<WebView url="https://example.com/check" onMessage={onMessage} />);
});

it('names the page that a message comes from', () => {
  drawn.props?.onMessage({ nativeEvent: { data: 'hello', url: 'https://other.example:8443/path?a=1' } });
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
