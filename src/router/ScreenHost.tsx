import { useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { PartBoundary } from '#/foundation/PartBoundary';
import { PlaceContext, usePlace } from './place';
import type { ScreenNode } from './screenNode';
import type { Route, RouteEntry, ScreenProps } from './types';

type Phase = 'away' | 'coming' | 'here' | 'leaving';

/**
 * Tells a screen when it gets and loses focus. Blur is told in layout effects, which all run before the other effects, where
 * focus is told: so the old screen has let go of what the new one takes. A screen that comes back before it has quite left is
 * told of the blur first, or it would take twice what it lets go once.
 */
function useFocusEvents(tell: ScreenNode['tell'], isFocused: boolean, isMoving: boolean) {
  const phase = useRef<Phase>('away');

  useLayoutEffect(() => {
    if (!isFocused && (phase.current === 'coming' || phase.current === 'here')) {
      phase.current = 'leaving';
      tell('willBlur');
    }
    if (phase.current === 'leaving' && (isFocused || !isMoving)) {
      phase.current = 'away';
      tell('didBlur');
    }
  }, [tell, isFocused, isMoving]);

  useEffect(() => {
    if (isFocused && phase.current === 'away') {
      phase.current = 'coming';
      tell('willFocus');
    }
    if (phase.current === 'coming' && !isMoving) {
      phase.current = 'here';
      tell('didFocus');
    }
  }, [tell, isFocused, isMoving]);

  // A screen that is taken away or covered at once hears of it while its listeners are still there.
  useLayoutEffect(() => {
    return () => {
      if (phase.current === 'away') return;
      if (phase.current !== 'leaving') tell('willBlur');
      phase.current = 'away';
      tell('didBlur');
    };
  }, [tell]);
}

function Content({ entry, navigation }: { entry: RouteEntry } & ScreenProps) {
  if (entry.router) {
    const Navigator = entry.screen();
    return <Navigator navigation={navigation} router={entry.router} />;
  }
  const Screen = entry.screen();
  return <Screen navigation={navigation} />;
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

  const navigation = node.navigationFor(route);
  const screen = useMemo(() => <Content entry={entry} navigation={navigation} />, [entry, navigation]);
  const place = useMemo(
    () => ({ around: node, isFocused, isMoving: isUnsettled, start }),
    [node, isFocused, isUnsettled, start],
  );
  return <PlaceContext value={place}>{screen}</PlaceContext>;
}

/** Draws the screen of a route, as soon as its script has come. A reset starts screens afresh, but not the navigators in which they are. */
export function ScreenHost(props: Props) {
  return (
    <PartBoundary>
      <Host key={props.route.routes ? 'navigator' : props.start} {...props} />
    </PartBoundary>
  );
}
