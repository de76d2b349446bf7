import { type ReactNode, useMemo, useState } from 'react';
import { PlaceContext } from './place';
import { createScreenNode } from './screenNode';
import type { Navigation, NavigationState, Route } from './types';

type Props = {
  state: NavigationState;
  /** The state as it is now, which may be ahead of what is drawn. */
  getState: () => NavigationState;
  dispatch: Navigation['dispatch'];
  children: (navigation: Navigation) => ReactNode;
};

const asRoute = (state: NavigationState): Route => ({ ...state, routeName: 'root', key: 'root' });

/** The top of a tree of navigators. Their state lives elsewhere and is handed in. */
export function NavigationRoot({ state, getState, dispatch, children }: Props) {
  const [node] = useState(() => {
    const readRoute = () => ({ index: 0, routes: [asRoute(getState())] });
    const around = { readRoute, isFocused: () => true, isOpen: () => true, dispatch, getNavigation: () => undefined };
    return createScreenNode(around, asRoute(state));
  });
  const place = useMemo(() => ({ around: node, isFocused: true, isMoving: false, start: '' }), [node]);
  const route = useMemo(() => asRoute(state), [state]);
  return <PlaceContext value={place}>{children(node.navigationFor(route))}</PlaceContext>;
}
