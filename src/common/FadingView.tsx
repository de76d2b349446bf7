import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '../platform/animation';

type Props = {
  isVisible: boolean;
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Fades its content in and out, and draws nothing once it has gone. */
export function FadingView({ isVisible, duration = 200, style, children }: Props) {
  const opacity = useRef(new Animated.Value(isVisible ? 1 : 0)).current;
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    const toValue = isVisible ? 1 : 0;
    const fade = Animated.timing(opacity, { toValue, duration, useNativeDriver: hasNativeDriver });
    fade.start(({ finished }) => finished && !isVisible && setIsDrawn(false));
    return fade.stop;
  }, [duration, isVisible, opacity]);

  if (!isDrawn) return null;
  return (
    <Animated.View style={[style, { opacity }]} pointerEvents={isVisible ? 'auto' : 'none'}>
      {children}
    </Animated.View>
  );
}
