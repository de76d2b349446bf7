import { Activity } from 'react';
import { areViewsHeld } from '#/platform/heldViews';
import { Layer } from './Layer';
import { innerStateOf } from './options';
import { usePlace, useScreenNode } from './place';
import { ScreenHost } from './ScreenHost';
import { CoverContext, useIsCovered } from './Still';
import type { Navigation, Route, RouteEntry, Router } from './types';

type Props = { navigation: Navigation; router: Router };

type PageProps = { entry: RouteEntry; route: Route; isShown: boolean; start: string };

function Page({ route, ...place }: PageProps) {
  const node = useScreenNode(route);
  return <ScreenHost node={node} route={route} {...place} />;
}

/**
 * Mounts the shown route and, where that only covers another one, the covered route too. The covered screens keep all that they
 * hold, but stand still, except for one with a native view that must be held. Of all other routes only the state is kept.
 */
export function SwitchNavigator({ navigation, router }: Props) {
  const { index, ground = index, routes, resets = 0 } = innerStateOf(navigation);
  const start = `${usePlace().start}.${resets}`;
  const isCovered = useIsCovered();

  return [...new Set([ground, index])].map(place => {
    const route = routes[place];
    const entry = route && router.routes[route.routeName];
    const isShown = place === index;
    const isDrawn = isShown || areViewsHeld();
    return (
      entry && (
        <Layer key={`${route.key}${start}`} isInUse={isShown} isSeen={isShown}>
          <Activity mode={isDrawn ? 'visible' : 'hidden'}>
            <CoverContext value={isCovered || (isDrawn && !isShown)}>
              <Page entry={entry} route={route} isShown={isShown} start={start} />
            </CoverContext>
          </Activity>
        </Layer>
      )
    );
  });
}
