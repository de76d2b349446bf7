import { useLayoutEffect, useMemo, useState } from 'react';
import { Animated, useWindowDimensions } from 'react-native';
import { hasNativeDriver } from '#/platform/animation';
import { nextScenes, type StackScene, shownScene } from './stackScenes';
import type { Transition, TransitionConfigurator } from './transitions';
import type { NavigationState } from './types';

/** The stack's last change of its shown screen, with the scenes as they were when it began. */
type Movement = { from: number; to: number; transition: Transition; scenes: readonly StackScene[] };
type Drawn = {
  state: NavigationState;
  start: string;
  scenes: readonly StackScene[];
  movement: Movement;
  isMoving: boolean;
};

/** A spring never quite ends. Within a fifth of a percent of the way nobody sees it move. */
const atRest = { restDisplacementThreshold: 0.002, restSpeedThreshold: 0.1 };

/** A screen that only takes the place of another has no way to go. */
const isInstant = ({ from, to, transition }: Movement) => from === to || transition.transitionSpec === 'instant';

const settle = (drawn: Drawn): Drawn => ({
  ...drawn,
  scenes: drawn.scenes.filter(({ isClosing }) => !isClosing),
  isMoving: false,
});

/** Draws each change of a stack as a movement of its screens. */
export function useStackMovement(state: NavigationState, start: string, configure: TransitionConfigurator) {
  const { width: initWidth, height: initHeight } = useWindowDimensions();
  const layout = useMemo(() => ({ initWidth, initHeight }), [initWidth, initHeight]);
  const [position] = useState(() => new Animated.Value(state.index));

  function begin(): Drawn {
    const scenes = nextScenes([], state, start);
    const transition = configure({ state, scenes, layout, position });
    const movement = { from: state.index, to: state.index, transition, scenes };
    return { state, start, scenes, movement, isMoving: false };
  }

  function follow(drawn: Drawn): Drawn {
    const scenes = nextScenes(drawn.scenes, state, start);
    const next = { ...drawn, state, start, scenes };
    if (shownScene(scenes)?.id === shownScene(drawn.scenes)?.id && state.index === drawn.state.index) return next;

    const transition = configure({ state, scenes, layout, position }, { ...drawn, layout, position });
    const movement = { from: drawn.state.index, to: state.index, transition, scenes };
    const moved = { ...next, movement, isMoving: true };
    return isInstant(movement) ? settle(moved) : moved;
  }

  const [known, setDrawn] = useState(begin);
  let drawn = known;
  if (known.state !== state || known.start !== start) {
    drawn = follow(known);
    setDrawn(drawn);
  }

  const { movement, scenes, isMoving } = drawn;
  useLayoutEffect(() => {
    const { from, to, transition } = movement;
    if (!isMoving || transition.transitionSpec === 'instant') return position.setValue(to);
    // A new screen comes from outside, wherever an earlier movement had got to.
    if (to > from) position.setValue(from);
    const animation = Animated.spring(position, {
      ...transition.transitionSpec,
      ...atRest,
      toValue: to,
      useNativeDriver: hasNativeDriver,
    });
    animation.start(({ finished }) => finished && setDrawn(settle));
    return () => animation.stop();
  }, [isMoving, movement, position]);

  const styles = useMemo(() => {
    const { screenInterpolator } = movement.transition;
    const styleOf = (scene: StackScene) => screenInterpolator({ layout, position, scene, scenes: movement.scenes });
    return new Map(movement.scenes.map(scene => [scene.id, styleOf(scene)]));
  }, [movement, layout, position]);

  return { scenes, styles, isMoving, containerStyle: movement.transition.containerStyle };
}
