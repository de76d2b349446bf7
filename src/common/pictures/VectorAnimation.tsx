/*
 * Draws the app's small animations, each picked by name from one table whose keys are also the
 * type of the allowed names. The endless ones hand lists of poses to Loop, while the check mark
 * drives two springs itself and reports when they have come to rest. All are given a square box of
 * the asked size and take their own measures from it.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { colors } from '#/foundation/colors';
import { pillRadius } from '#/foundation/scale';
import { hasNativeDriver } from '#/platform/animation';
import { Loop, type Pose } from '#/platform/loop';
import { Icon, type IconName } from './Icon';

/**
 * Shared by the arc and the cup, so that the cup rises and sinks once in each turn.
 */
const TURN_MS = 1100;
/**
 * The end at 360 degrees looks like the start at 0, so the repeat shows no jump.
 */
const TURN: Pose[] = [{ at: 0 }, { at: 1, degrees: 360 }];
const HOP_MS = 900;
/**
 * Runs for as long as a hop, so the shadow is narrowest at half time, just when the icon is
 * highest.
 */
const SHADOW: Pose[] = [{ at: 0 }, { at: 0.5, width: 0.6 }, { at: 1 }];

/**
 * `onFinish` is called by the check mark alone; the endless drawings have no end to report.
 */
type DrawingProps = { size: number; onFinish?: () => void };

/** A turning arc around a cup. */
const Loading = ({ size }: DrawingProps) => (
  <>
    <Loop duration={TURN_MS} poses={TURN} style={StyleSheet.absoluteFill}>
      <Svg viewBox="0 0 100 100" width={size} height={size}>
        <Circle cx={50} cy={50} r={44} stroke={colors.whiteTwo} strokeWidth={6} fill="none" />
        <Circle
          cx={50}
          cy={50}
          r={44}
          stroke={colors.red}
          strokeWidth={6}
          strokeLinecap="round"
          strokeDasharray="76 200"
          fill="none"
        />
      </Svg>
    </Loop>
    <Loop duration={TURN_MS} poses={[{ at: 0 }, { at: 0.5, lift: size / 40 }, { at: 1 }]}>
      <Icon name="coffee" size={size * 0.4} color={colors.red} />
    </Loop>
  </>
);

/**
 * Rises and sinks with a tilt to either side on the way. For a size of 100 the height is 20, so
 * the lift goes 0, 10, 20, 10, 0, with -8 degrees going up and 8 coming down.
 */
const hop = (height: number): Pose[] => [
  { at: 0 },
  { at: 0.25, lift: height / 2, degrees: -8 },
  { at: 0.5, lift: height },
  { at: 0.75, lift: height / 2, degrees: 8 },
  { at: 1 },
];

/** Something from the store that hops on the spot, with its shadow below. */
const Hopping = ({ icon, size }: DrawingProps & { icon: IconName }) => (
  <>
    <Loop isSwinging duration={HOP_MS} poses={hop(size * 0.2)}>
      <Icon name={icon} size={size * 0.5} color={colors.white} strokeWidth={1.75} />
    </Loop>
    <Loop isSwinging duration={HOP_MS} poses={SHADOW} style={[styles.shadow, { width: size * 0.36 }]} />
  </>
);

/** A check mark that bounces into its place, once. */
function CheckMark({ size, onFinish }: DrawingProps) {
  // Kept in refs, so that a render in mid-movement goes on from the values reached and doesn't
  // start from 0.
  const circle = useRef(new Animated.Value(0)).current;
  const tick = useRef(new Animated.Value(0)).current;
  // Reads the latest `onFinish` without being a dependency of the effect; otherwise an owner that
  // passes a new function at each render would restart the springs.
  const tell = useEffectEvent(() => onFinish?.());
  useEffect(() => {
    const grow = (value: Animated.Value) =>
      Animated.spring(value, { toValue: 1, friction: 5, tension: 90, useNativeDriver: hasNativeDriver });
    // The tick sets off 120 ms after the disc it lies on. It is nested in the disc, so its scale
    // is multiplied by the disc's.
    const movement = Animated.stagger(120, [grow(circle), grow(tick)]);
    // `finished` is false when the movement is stopped, so unmounting halfway doesn't report an
    // end.
    movement.start(({ finished }) => finished && tell());
    return movement.stop;
  }, [circle, tick]);

  return (
    <Animated.View
      style={[styles.disc, { width: size, height: size, borderRadius: pillRadius, transform: [{ scale: circle }] }]}
    >
      <Animated.View style={{ transform: [{ scale: tick }] }}>
        <Icon name="check" size={size * 0.56} color={colors.white} strokeWidth={3} />
      </Animated.View>
    </Animated.View>
  );
}

const drawings = {
  loading: Loading,
  checkMark: CheckMark,
  // The hopping entries pass on only the size, and so drop an `onFinish`.
  hoppingCup: ({ size }) => <Hopping icon="coffee" size={size} />,
  hoppingSandwich: ({ size }) => <Hopping icon="food" size={size} />,
  hoppingPump: ({ size }) => <Hopping icon="fuel" size={size} />,
  hoppingStar: ({ size }) => <Hopping icon="rewards" size={size} />,
} satisfies Record<string, (props: DrawingProps) => ReactNode>;

export type AnimationName = keyof typeof drawings;

type Props = DrawingProps & { name: AnimationName };

/** One of the app's small moving drawings; all but the check mark go on for ever. Screen readers pass over it. */
export function VectorAnimation({ name, ...props }: Props) {
  const Drawing = drawings[name];
  return (
    <View style={[styles.box, { width: props.size, height: props.size }]} aria-hidden>
      <Drawing {...props} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: colors.Mantis },
  shadow: { height: 4, marginTop: 6, borderRadius: pillRadius, backgroundColor: colors.semiTransparent },
});
