import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '#/platform/animation';
import { outOfReach } from '#/platform/layers';

/** Who waits no longer than this shouldn't see a sign of it: quick answers would blink. */
export const QUICK_ANSWER_MS = 400;

type Props = {
  isVisible: boolean;
  /** How long it stays unseen when it comes. It takes touches all the same. */
  delay?: number;
  duration?: number;
  /** What stands below it doesn't move up while it is gone. */
  keepsPlace?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Fades its content in and out, and draws nothing once it has gone. What is there from the start is seen at once, unless delayed. */
export function FadingView({ isVisible, delay = 0, duration = 200, keepsPlace, style, children }: Props) {
  const opacity = useRef(new Animated.Value(isVisible && delay === 0 ? 1 : 0)).current;
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);

  useEffect(() => {
    if (!isDrawn) return;
    const way = isVisible ? { toValue: 1, delay } : { toValue: 0 };
    const fade = Animated.timing(opacity, { ...way, duration, useNativeDriver: hasNativeDriver });
    fade.start(({ finished }) => finished && !isVisible && setIsDrawn(false));
    return fade.stop;
  }, [delay, duration, isDrawn, isVisible, opacity]);

  if (!isDrawn && !keepsPlace) return null;
  return (
    <Animated.View
      style={[style, { opacity }]}
      pointerEvents={isVisible ? 'auto' : 'none'}
      {...(keepsPlace && !isVisible && outOfReach)}
    >
      {children}
    </Animated.View>
  );
}
