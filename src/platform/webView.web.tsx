import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { isWebAddress } from './outsideLinks';
import type { WebViewProps } from './webView';

export function WebView({ ref, url, onCanGoBackChange, onMessage, allowsInlineMedia = false }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoading, setIsLoading] = useState(true);
  // No browser tells what a frame has behind it, so the pages that it loads are counted.
  const pages = useRef({ behind: -1, isGoingBack: false });

  useImperativeHandle(ref, () => ({
    goBack() {
      pages.current.isGoingBack = true;
      window.history.back();
    },
    coverFields() {},
  }));

  useEffect(() => {
    const hear = ({ source, data, origin }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage?.({ text: data, origin });
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, [onMessage]);

  const countPage = () => {
    const { behind, isGoingBack } = pages.current;
    pages.current = { behind: isGoingBack ? behind - 1 : behind + 1, isGoingBack: false };
    setIsLoading(false);
    onCanGoBackChange?.(pages.current.behind > 0);
  };

  return (
    <View style={styles.place}>
      <iframe
        ref={frame}
        title="Web page"
        src={isWebAddress(url) ? url : 'about:blank'}
        allow={allowsInlineMedia ? 'autoplay; fullscreen' : 'fullscreen'}
        onLoad={countPage}
        style={{ width: '100%', height: '100%', border: 0 }}
      />
      {isLoading && <ActivityIndicator style={StyleSheet.absoluteFill} color="#757575" size="large" />}
    </View>
  );
}

const styles = StyleSheet.create({ place: { flex: 1, backgroundColor: '#fff' } });
