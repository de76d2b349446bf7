/*
 * Checks from which side a screen comes, where it leaves to, and which changes of a stack count as
 * destructive. Stacks are built from route names alone. For the movements, the top screen's style
 * is worked out at a fixed position, drawn on an animated view and read back from the DOM.
 */
import { render, screen } from '@testing-library/react';
import { Animated } from 'react-native';
import { describe, expect, it } from 'vitest';
import type { Scene, TransitionProps } from '#/router/transitions';
import type { Route, RouteParams } from '#/router/types';
import { isDestructiveStackChange, rightToLeftTransition } from './screenTransitions';

const layout = { initWidth: 390, initHeight: 844 };

/** The last scene may be one that is closing, above the shown one. */
function stackOf(routes: readonly Route[], isClosing = false): TransitionProps {
  // Two routes give index 1, or 0 if the upper one is closing. Its scene is still among the scenes
  // then, while `state` has already lost its route.
  const index = routes.length - (isClosing ? 2 : 1);
  const scenes = routes.map((route, at): Scene => ({ id: route.key, index: at, isActive: at === index, route }));
  // Position 0 is one step below a second scene, whose index is 1. That catches it at the outer
  // end of its way, moved by the full width or height.
  return { state: { index, routes: routes.slice(0, index + 1) }, scenes, layout, position: new Animated.Value(0) };
}

/**
 * The name is the key too: a name may stand only once in a stack, and the same name in two stacks
 * means the same screen.
 */
const routeTo = (routeName: string, params?: RouteParams): Route => ({ routeName, key: routeName, params });

/** The style of the top screen before it has come, or once it has left. */
function outside(routeName: string, params?: RouteParams, isClosing?: boolean) {
  const props = stackOf([routeTo('Tabs'), routeTo(routeName, params)], isClosing);
  const [, scene] = props.scenes;
  if (!scene) throw new Error('no top screen');
  // Without previous props no change counts as destructive, so the top route alone decides here.
  const { screenInterpolator, transitionSpec } = rightToLeftTransition(props);
  render(<Animated.View testID="screen" style={screenInterpolator({ ...props, scene })} />);
  const { transform, opacity } = screen.getByTestId('screen').style;
  return { transform, opacity, isInstant: transitionSpec === 'instant' };
}

describe('the top screen', () => {
  const fromRight = 'translateX(390px)';
  const fromLeft = 'translateX(-390px)';
  const fromBelow = 'translateY(844px)';

  // The last two rows set two wishes against each other: the name of the route beats `slideLeft`,
  // and `slideUp` beats `instant`, so that screen moves and isn't instant.
  it.each<[string, string, RouteParams | undefined, string]>([
    ['from the right', 'Bag', undefined, fromRight],
    ['from below when asked to', 'Bag', { slideUp: true }, fromBelow],
    ['from the left when asked to', 'ApplicationMenu', { slideLeft: true }, fromLeft],
    ['from the left for slideRight too', 'Bag', { slideRight: true }, fromLeft],
    ['from below whatever it asks for', 'OrderSuccessfulSubmission', { slideLeft: true }, fromBelow],
    ['from below before it comes at once', 'ForcedUpgrade', { instant: true, slideUp: true }, fromBelow],
  ])('comes %s', (_, routeName, params, transform) =>
    expect(outside(routeName, params)).toEqual({ transform, opacity: '0', isInstant: false }),
  );

  it('comes at once when asked to, and goes at once', () => {
    expect(outside('Bag', { instant: true }).isInstant).toBe(true);
  });

  // The dismissal counts only for a scene that is no longer active, hence the closing stack.
  it.each([
    ['down when it was dismissed', true, fromBelow],
    ['the way it came after its own back', false, fromRight],
  ])('leaves a web page %s', (_, wasDismissed, transform) =>
    expect(outside('WebView', { wasDismissed }, true).transform).toBe(transform),
  );
});

it.each([
  ['one more screen', 'Tabs', 'Tabs Bag', false],
  ['two more screens', 'Tabs', 'Tabs Menu Orders', false],
  ['one screen less', 'Tabs Bag', 'Tabs', false],
  ['two screens less', 'Tabs Bag Web', 'Tabs', true],
  ['another top screen', 'Tabs Bag', 'Tabs Web', true],
  ['the same screens', 'Tabs Bag', 'Tabs Bag', false],
])('tells whether a change destroys: %s', (_, before, after, expected) => {
  // From "Tabs Bag" to "Tabs Web" the length stays at two, but the key `Bag` is gone, so the
  // result is true. From "Tabs Bag Web" to "Tabs" two screens are dropped at once, which is enough
  // by itself.
  const [previous, current] = [before, after].map(names => stackOf(names.split(' ').map(name => routeTo(name))));
  expect(isDestructiveStackChange(current, previous)).toBe(expected);
  // With nothing to compare to, the answer is false in every case.
  expect(isDestructiveStackChange(current)).toBe(false);
});
