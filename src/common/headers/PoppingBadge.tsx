import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { hasNativeDriver } from '#/platform/animation';

const GONE = 0.01;
const POP_MS = 200;

const popIn = Easing.elastic(1.4);
const popOut = Easing.out(popIn);

type Props = { isVisible: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/** Pops up beside an icon when there is something to tell, and shrinks away after it. */
export function PoppingBadge({ isVisible, style, children }: Props) {
  const scale = useRef(new Animated.Value(isVisible ? 1 : GONE)).current;
  /** What it told stays in it until it has gone. */
  const [isDrawn, setIsDrawn] = useState(isVisible);
  if (isVisible && !isDrawn) setIsDrawn(true);
  useEffect(() => {
    const movement = Animated.timing(scale, {
      toValue: isVisible ? 1 : GONE,
      duration: POP_MS,
      easing: isVisible ? popIn : popOut,
      useNativeDriver: hasNativeDriver,
    });
    movement.start(({ finished }) => finished && setIsDrawn(isVisible));
    return movement.stop;
  }, [isVisible, scale]);

  const opacity = scale.interpolate({ inputRange: [GONE, 0.1], outputRange: [0, 1], extrapolate: 'clamp' });
  return (
    <Animated.View style={[style, { opacity, transform: [{ scale }] }]} pointerEvents="none" aria-hidden>
      {isDrawn && children}
    </Animated.View>
  );
}
