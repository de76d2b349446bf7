/*
 * Draws a web page as an empty view. Scripts that are injected through the ref don't run, but
 * gather in `pageScripts`.
 */
import { type Ref, useImperativeHandle } from 'react';
import { View, type ViewProps } from 'react-native';
import { pageScripts } from '../outside';

export function WebView({ ref, ...props }: ViewProps & { ref: Ref<object> }) {
  useImperativeHandle(ref, () => ({ injectJavaScript: (script: string) => pageScripts.push(script) }));
  return <View {...props} />;
}
