import { useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { PlaceContext, usePlace } from './place';
import type { ScreenNode } from './screenNode';
import type { Route, RouteEntry } from './types';

/**
 * Tells a screen of its focus. Blur is told in layout effects, which all run before the other effects that tell focus: so
 * the old screen has let go of what the new one takes, whatever their order.
 */
function useFocusEvents(tell: ScreenNode['tell'], isFocused: boolean, isMoving: boolean) {
  const told = useRef({ will: false, did: false });

  useLayoutEffect(() => {
    if (isFocused) return;
    if (told.current.will) {
      told.current.will = false;
      tell('willBlur');
    }
    if (told.current.did && !isMoving) {
      told.current.did = false;
      tell('didBlur');
    }
  }, [tell, isFocused, isMoving]);

  useEffect(() => {
    if (!isFocused) return;
    if (!told.current.will) {
      told.current.will = true;
      tell('willFocus');
    }
    if (!told.current.did && !isMoving) {
      told.current.did = true;
      tell('didFocus');
    }
  }, [tell, isFocused, isMoving]);

  // A screen that is taken away at once hears of it while its listeners are still there.
  useLayoutEffect(() => {
    const { current } = told;
    return () => {
      if (current.will) tell('willBlur');
      if (current.did) tell('didBlur');
    };
  }, [tell]);
}

type Props = {
  node: ScreenNode;
  entry: RouteEntry;
  route: Route;
  isShown: boolean;
  /** Whether the navigator is moving from one screen to another. */
  isMoving?: boolean;
  start: string;
};

function Host({ node, entry, route, isShown, isMoving = false, start }: Props) {
  const around = usePlace();
  const isFocused = around.isFocused && isShown;
  const isUnsettled = around.isMoving || isMoving;
  useFocusEvents(node.tell, isFocused, isUnsettled);

  const [{ Screen }] = useState(() => ({ Screen: entry.screen() }));
  const navigation = node.navigationFor(route);
  const screen = useMemo(() => <Screen navigation={navigation} />, [Screen, navigation]);
  const place = useMemo(
    () => ({ around: node, isFocused, isMoving: isUnsettled, start }),
    [node, isFocused, isUnsettled, start],
  );
  return <PlaceContext value={place}>{screen}</PlaceContext>;
}

/** Draws the screen of a route. A reset starts screens afresh, but not the navigators in which they are. */
export function ScreenHost(props: Props) {
  return <Host key={props.route.routes ? 'navigator' : props.start} {...props} />;
}
