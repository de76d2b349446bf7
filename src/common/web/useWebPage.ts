import { useEffect, useRef, useState } from 'react';
import { DEFAULT_WEBVIEW_URL } from '#/foundation/config';
import { APPLICATION_ACTION, captureSentryBreadcrumb } from '#/foundation/crashReport';
import type { WebViewHandle } from '#/platform/webView';
import type { Navigation } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';

/** One page back; false when there is none, so that the press leaves the screen. */
export type GoBackInPage = () => boolean;

/** What every screen with a web page needs: its address, and the header's arrow to step back through the page first. */
export function useWebPage(navigation: Navigation, screenName: string, defaultUrl = DEFAULT_WEBVIEW_URL) {
  const { state, getParam, setParams } = navigation;
  const webView = useRef<WebViewHandle>(null);
  const canGoBack = useRef(false);
  // Kept from the first drawing: the screen adds parameters of its own.
  const [url] = useState(() => (state.params ? getParam('url', '') : defaultUrl));

  useNavigationEvent(navigation, 'willBlur', () => webView.current?.coverFields());
  useEffect(() => captureSentryBreadcrumb(`${screenName}: Display`, APPLICATION_ACTION));

  useEffect(() => {
    const goBack: GoBackInPage = () => {
      if (canGoBack.current && webView.current) {
        webView.current.goBack();
        return true;
      }
      setParams({ wasDismissed: false });
      return false;
    };
    setParams({ goBack, wasDismissed: true });
  }, [setParams]);

  return {
    ref: webView,
    url,
    onCanGoBackChange: (can: boolean) => {
      canGoBack.current = can;
    },
  };
}
