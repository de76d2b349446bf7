import { colors } from '#/foundation/colors';
import type {
  Scene,
  SceneProps,
  SceneStyle,
  ScreenInterpolator,
  Transition,
  TransitionProps,
} from '#/router/transitions';

/** As the stack's position goes from one below the scene to one above it. */
const inputRange = ({ index }: Scene) => [index - 1, index, index + 1];

const slide = ({ position, scene }: SceneProps, from: number) =>
  position.interpolate({ inputRange: inputRange(scene), outputRange: [from, 0, 0], extrapolate: 'clamp' });

/** Invisible until it has begun to come. */
const appear = ({ position, scene: { index } }: SceneProps) =>
  position.interpolate({ inputRange: [index - 1, index - 0.99], outputRange: [0, 1], extrapolate: 'clamp' });

export const forHorizontal = (props: SceneProps): SceneStyle => ({
  opacity: appear(props),
  transform: [{ translateX: slide(props, props.layout.initWidth) }],
});

export const forVertical = (props: SceneProps): SceneStyle => ({
  opacity: appear(props),
  transform: [{ translateY: slide(props, props.layout.initHeight) }],
});

export const leftToRightTransition = (props: SceneProps): SceneStyle => ({
  opacity: appear(props),
  transform: [{ translateX: slide(props, -props.layout.initWidth) }],
});

export const customForHorizontal = (props: SceneProps): SceneStyle => ({
  transform: [{ translateX: slide(props, props.layout.initWidth) }],
});

export const forInstant = (): SceneStyle => ({ opacity: 1, transform: [{ translateX: 0 }, { translateY: 0 }] });

export const forResetInstant = ({ scene }: SceneProps): SceneStyle => ({
  ...forInstant(),
  opacity: scene.isActive ? 1 : 0,
});

const RISING_ROUTES = ['RewardsInfo', 'Profile', 'OrderSuccessfulSubmission'];

/** The first that a route asks for counts. */
const interpolatorsByParameter: readonly (readonly [string, ScreenInterpolator])[] = [
  ['slideUp', forVertical],
  ['slideLeft', leftToRightTransition],
  ['instant', forInstant],
  ['slideRight', leftToRightTransition],
];

/** The top screen decides for all, so that a screen leaves the way it came. */
function chooseInterpolator(scenes: readonly Scene[]): ScreenInterpolator {
  const top = scenes.at(-1);
  if (!top) return forHorizontal;
  const { routeName, params } = top.route;
  if (!top.isActive && routeName === 'WebView' && params?.wasDismissed === true) return forVertical;
  if (RISING_ROUTES.includes(routeName)) return forVertical;
  return interpolatorsByParameter.find(([parameter]) => params?.[parameter])?.[1] ?? forHorizontal;
}

export const forHorizontalAndBottomToTop = (props: SceneProps) => chooseInterpolator(props.scenes)(props);

/** Whether a change drops several screens or puts another in the place of the top one. */
export function isDestructiveStackChange(current?: TransitionProps, previous?: TransitionProps) {
  if (!current || !previous) return false;
  const activeKey = ({ state }: TransitionProps) => state.routes[state.index]?.key;
  const [active, wasActive] = [activeKey(current), activeKey(previous)];
  if (!active || !wasActive) return false;

  const dropped = previous.state.routes.length - current.state.routes.length;
  const isGone = !current.state.routes.some(({ key }) => key === wasActive);
  return dropped > 1 || (dropped === 0 && active !== wasActive && isGone);
}

const spring = { stiffness: 1000, damping: 500, mass: 3 } as const;

const resetInstantTransition: Transition = {
  transitionSpec: 'instant',
  screenInterpolator: forResetInstant,
  containerStyle: { backgroundColor: colors.black },
};

export function rightToLeftTransition(current: TransitionProps, previous?: TransitionProps): Transition {
  if (isDestructiveStackChange(current, previous)) return resetInstantTransition;
  return {
    // A movement in place can't be seen, but a closing screen would stay until its end. So there is none.
    transitionSpec: chooseInterpolator(current.scenes) === forInstant ? 'instant' : spring,
    screenInterpolator: forHorizontalAndBottomToTop,
    containerStyle: { backgroundColor: colors.black },
  };
}

export const itemCustomizationRtlTransition = (): Transition => ({
  transitionSpec: spring,
  screenInterpolator: customForHorizontal,
  containerStyle: { backgroundColor: colors.white },
});

export const curbsideCheckInRtlTransition = (): Transition => ({
  transitionSpec: spring,
  screenInterpolator: customForHorizontal,
  containerStyle: { backgroundColor: colors.black },
});
