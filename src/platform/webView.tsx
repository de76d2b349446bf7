import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { WebView as FrameworkWebView } from 'react-native-webview';
import { useHeldViews } from './heldViews';
import { isWebAddress, openOutsideLink, originOf } from './outsideLinks';
import { phone } from './phone';

export type WebViewHandle = {
  goBack: () => void;
  /** For what covers the page: the keyboard of a field in it would stay above that. */
  coverFields: () => void;
};

/** What the page itself says. The origin is that of the page that is shown, which need not be the one that was opened. */
export type PageMessage = { text: string; origin: string };

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  url: string;
  /** Told after every step that the customer takes in the page. */
  onCanGoBackChange?: (canGoBack: boolean) => void;
  onMessage?: (message: PageMessage) => void;
  /** Films play where they stand, not over the whole screen. */
  allowsInlineMedia?: boolean;
};

/** Links in a page that lead to a call, a letter or a map leave the app. */
function mayLoad(url: string) {
  if (isWebAddress(url) || url.startsWith('about:')) return true;
  openOutsideLink(url).catch(() => {});
  return false;
}

/** A web page that fills its place. */
export function WebView({ ref, url, onCanGoBackChange, onMessage, allowsInlineMedia = false }: WebViewProps) {
  const view = useRef<FrameworkWebView>(null);
  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    coverFields: () => view.current?.injectJavaScript('document.activeElement?.blur(); true;'),
  }));
  useHeldViews(phone.os === 'ios');
  const [count, setCount] = useState(1);
  // The phone may end a page's process to save memory, and leaves a blank view. An iPhone's says it once more when it goes.
  const drawNew = () => setCount(count + 1);

  return (
    <FrameworkWebView
      key={count}
      ref={view}
      source={{ uri: isWebAddress(url) ? url : 'about:blank' }}
      sharedCookiesEnabled
      thirdPartyCookiesEnabled
      startInLoadingState
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback={allowsInlineMedia}
      originWhitelist={['*']}
      onContentProcessDidTerminate={drawNew}
      onRenderProcessGone={drawNew}
      onShouldStartLoadWithRequest={request => mayLoad(request.url)}
      onNavigationStateChange={({ canGoBack }) => onCanGoBackChange?.(canGoBack)}
      onMessage={
        onMessage && (({ nativeEvent }) => onMessage({ text: nativeEvent.data, origin: originOf(nativeEvent.url) }))
      }
    />
  );
}
