/*
 * Shows a number that runs from a start to a target, frame by frame, with the elapsed time setting
 * how far it has come. It starts by itself on mount if the two differ, and again whenever the
 * owner calls animate through the ref. The newest props sit in a ref that each frame reads, so
 * animate itself can stay the same function.
 */
import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, type TextProps } from 'react-native';
import { getFormattedPoints } from '#/foundation/commonUtils';
import { textStyles } from '#/foundation/scale';
import { Text } from '#/foundation/Text';

const DEFAULT_DURATION_MS = 1500;

export type AnimatedCounterHandle = { animate: () => void };

type Props = TextProps & {
  ref?: Ref<AnimatedCounterHandle>;
  initialNumber?: number;
  targetNumber?: number;
  duration?: number;
  isLocalFormattedNumber?: boolean;
  onAnimationCompletion?: () => void;
};

/** A number that counts from one value to another. */
export function AnimatedCounter(props: Props) {
  const {
    ref,
    initialNumber = 0,
    targetNumber = 0,
    duration,
    isLocalFormattedNumber = false,
    onAnimationCompletion,
    style,
    ...textProps
  } = props;
  const [shown, setShown] = useState(initialNumber);
  const frame = useRef(0);
  // A count follows the properties of its start; only the end is told to whoever listens then.
  const latest = useRef({ initialNumber, targetNumber, duration, onAnimationCompletion });
  // Without a dependency list this runs after every render, so a running count takes up a changed
  // target on its next frame.
  useEffect(() => {
    latest.current = { initialNumber, targetNumber, duration, onAnimationCompletion };
  });

  const animate = useCallback(() => {
    // Drops a count still under way; two at once would both set the number.
    cancelAnimationFrame(frame.current);
    let start: number | undefined;
    const step = (time: number) => {
      const { initialNumber: from, targetNumber: to, duration: given } = latest.current;
      start ??= time;
      // A duration of 0 also falls back to the default, so nothing divides by zero. The cap at 1
      // makes the last frame land on the target.
      const progress = Math.min(1, (time - start) / (given || DEFAULT_DURATION_MS));
      // From 0 to 5, halfway gives 2.5 and shows 2.
      setShown(Math.floor((1 - progress) * from + progress * to));
      if (progress < 1) frame.current = requestAnimationFrame(step);
      else latest.current.onAnimationCompletion?.();
    };
    frame.current = requestAnimationFrame(step);
  }, []);

  useImperativeHandle(ref, () => ({ animate }), [animate]);
  // Runs on mount only, as animate never changes: a later target needs a call through the ref.
  useEffect(() => {
    const { initialNumber: from, targetNumber: to } = latest.current;
    if (from !== to) animate();
    return () => cancelAnimationFrame(frame.current);
  }, [animate]);

  return (
    <Text numberOfLines={1} adjustsFontSizeToFit {...textProps} style={[styles.number, style]}>
      {isLocalFormattedNumber ? getFormattedPoints(shown) : shown}
    </Text>
  );
}

const styles = StyleSheet.create({ number: textStyles.display });
