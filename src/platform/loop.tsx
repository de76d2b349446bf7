import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

/** How something stands at a moment between 0, where a round begins, and 1, where it ends. */
export type Pose = { at: number; opacity?: number; lift?: number; degrees?: number; width?: number };

export type LoopProps = {
  poses: readonly Pose[];
  duration: number;
  /** Slow where a round begins and ends. */
  isSwinging?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Goes through its poses again and again for as long as it is there. */
export function Loop({ poses, duration, isSwinging = false, style, children }: LoopProps) {
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const easing = isSwinging ? Easing.inOut(Easing.quad) : Easing.linear;
    const loop = Animated.loop(Animated.timing(progress, { toValue: 1, duration, easing, useNativeDriver: true }));
    loop.start();
    return loop.stop;
  }, [duration, isSwinging, progress]);

  const inputRange = poses.map(pose => pose.at);
  const through = (outputRange: number[] | string[]) => progress.interpolate({ inputRange, outputRange });
  const opacity = through(poses.map(pose => pose.opacity ?? 1));
  const transform = [
    { translateY: through(poses.map(pose => -(pose.lift ?? 0))) },
    { rotate: through(poses.map(pose => `${pose.degrees ?? 0}deg`)) },
    { scaleX: through(poses.map(pose => pose.width ?? 1)) },
  ];
  return <Animated.View style={[style, { opacity, transform }]}>{children}</Animated.View>;
}
