import { Text as FrameworkText, type TextProps } from 'react-native';

/** The app's text: it keeps its size whatever the system's font-size setting. */
export function Text(props: TextProps) {
  return <FrameworkText {...props} allowFontScaling={false} maxFontSizeMultiplier={1} />;
}
