import type { Scene } from './transitions';
import type { NavigationState } from './types';

export type StackScene = Scene & {
  readonly isClosing: boolean;
  /** The stack's start when the screen was last open: a reset must not begin a screen afresh that is just leaving. */
  readonly start: string;
};

const freeId = (id: string, drawn: readonly StackScene[]): string =>
  drawn.some(scene => scene.id === id) ? freeId(`${id}'`, drawn) : id;

/** The open screens, the same records where nothing changed. */
function openScenes(drawn: readonly StackScene[], { routes, index: shown }: NavigationState, start: string) {
  return routes.map((route, index): StackScene => {
    const isActive = index === shown;
    const known = drawn.find(scene => scene.route.key === route.key && !scene.isClosing);
    const isSame = known?.route === route && known.index === index && known.isActive === isActive;
    if (known && isSame && known.start === start) return known;
    return { id: known?.id ?? freeId(route.key, drawn), index, isActive, isClosing: false, route, start };
  });
}

export const shownScene = (scenes: readonly StackScene[]) => scenes.find(({ isActive }) => isActive);

/**
 * What a stack draws after a change, from the lowest up. The screen that was shown stays until it has left, and so do those
 * that were leaving already, unless a new screen takes their place.
 */
export function nextScenes(drawn: readonly StackScene[], state: NavigationState, start: string): StackScene[] {
  const open = openScenes(drawn, state, start);
  const isMoved = shownScene(open)?.id !== shownScene(drawn)?.id;
  const closing = drawn
    .filter(({ id }) => !open.some(scene => scene.id === id))
    .filter(({ isActive, isClosing, index }) => isActive || (isClosing && !(isMoved && index <= state.index)))
    .map(scene => ({ ...scene, isActive: false, isClosing: true }));
  return [...open, ...closing].sort((one, other) => one.index - other.index);
}
