import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { colors } from '../foundation/colors';
import { pillRadius } from '../foundation/scale';
import { hasNativeDriver } from '../platform/animation';
import { Icon, type IconName } from './Icon';

/** Runs from 0 to 1 again and again for as long as the component is there. */
export function useLoop(duration: number, easing = Easing.linear) {
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(progress, { toValue: 1, duration, easing, useNativeDriver: hasNativeDriver }),
    );
    loop.start();
    return loop.stop;
  }, [duration, easing, progress]);
  return progress;
}

type DrawingProps = { size: number; onFinish?: () => void };

/** A turning arc around a cup. */
function Loading({ size }: DrawingProps) {
  const turn = useLoop(1100);
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] });
  const lift = turn.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, -size / 40, 0] });
  return (
    <>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ rotate }] }]}>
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
      </Animated.View>
      <Animated.View style={{ transform: [{ translateY: lift }] }}>
        <Icon name="coffee" size={size * 0.4} color={colors.red} />
      </Animated.View>
    </>
  );
}

const bounce = Easing.inOut(Easing.quad);

/** Something from the store that hops on the spot, with its shadow below. */
function Hopping({ icon, size }: DrawingProps & { icon: IconName }) {
  const hop = useLoop(900, bounce);
  const height = hop.interpolate({ inputRange: [0, 0.5, 1], outputRange: [0, -size * 0.2, 0] });
  const tilt = hop.interpolate({ inputRange: [0, 0.25, 0.75, 1], outputRange: ['0deg', '-8deg', '8deg', '0deg'] });
  const shadow = hop.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.6, 1] });
  return (
    <>
      <Animated.View style={{ transform: [{ translateY: height }, { rotate: tilt }] }}>
        <Icon name={icon} size={size * 0.5} color={colors.white} strokeWidth={1.75} />
      </Animated.View>
      <Animated.View style={[styles.shadow, { width: size * 0.36, transform: [{ scaleX: shadow }] }]} />
    </>
  );
}

/** A check mark that bounces into its place, once. */
function CheckMark({ size, onFinish }: DrawingProps) {
  const circle = useRef(new Animated.Value(0)).current;
  const tick = useRef(new Animated.Value(0)).current;
  const tell = useEffectEvent(() => onFinish?.());
  useEffect(() => {
    const grow = (value: Animated.Value) =>
      Animated.spring(value, { toValue: 1, friction: 5, tension: 90, useNativeDriver: hasNativeDriver });
    const movement = Animated.stagger(120, [grow(circle), grow(tick)]);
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
