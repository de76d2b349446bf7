/*
 * Turns the poses into keyframes and lets the browser repeat them until the component goes.
 */
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { LoopProps, Pose } from './loop';

/**
 * A lift of 8 becomes `translateY(-8px)`, which is upwards.
 */
const keyframe = ({ at, opacity = 1, lift = 0, degrees = 0, width = 1 }: Pose): Keyframe => ({
  offset: at,
  opacity,
  transform: `translateY(${-lift}px) rotate(${degrees}deg) scaleX(${width})`,
});

/** The browser moves it by itself, however busy the page is. */
export function Loop({ poses, duration, isSwinging = false, style, children }: LoopProps) {
  const box = useRef<View>(null);
  // Reads the props of the moment without being a dependency: new poses or another duration do not
  // restart a running movement.
  const play = useEffectEvent((element: HTMLElement) =>
    element.animate(poses.map(keyframe), {
      duration,
      iterations: Number.POSITIVE_INFINITY,
      easing: isSwinging ? 'ease-in-out' : 'linear',
    }),
  );
  // Runs before the browser paints, so the content is not seen first without its pose.
  useLayoutEffect(() => {
    if (!(box.current instanceof HTMLElement)) return;
    const movement = play(box.current);
    return () => movement.cancel();
  }, []);
  return (
    <View ref={box} style={style}>
      {children}
    </View>
  );
}
