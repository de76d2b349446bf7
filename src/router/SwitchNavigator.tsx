import { Activity } from 'react';
import { areViewsHeld } from '#/platform/heldViews';
import { Layer } from './Layer';
import { innerStateOf } from './options';
import { usePlace, useScreenNode } from './place';
import { ScreenHost } from './ScreenHost';
import type { Navigation, Route, RouteEntry, Router } from './types';

type Props = { navigation: Navigation; router: Router };

type PageProps = { entry: RouteEntry; route: Route; isShown: boolean; start: string };

function Page({ route, ...place }: PageProps) {
  const node = useScreenNode(route);
  return <ScreenHost node={node} route={route} {...place} />;
}

/**
 * Mounts the shown route and, where that is only a cover, what lies beneath: it keeps all that its screens hold, but does
 * nothing until it is seen again, unless it has views that must be held. The state of the other routes waits for their return.
 */
export function SwitchNavigator({ navigation, router }: Props) {
  const { index, ground = index, routes, resets = 0 } = innerStateOf(navigation);
  const start = `${usePlace().start}.${resets}`;

  return [...new Set([ground, index])].map(place => {
    const route = routes[place];
    const entry = route && router.routes[route.routeName];
    const isShown = place === index;
    return (
      entry && (
        <Layer key={`${route.key}${start}`} isInUse={isShown} isSeen={isShown}>
          <Activity mode={isShown || areViewsHeld() ? 'visible' : 'hidden'}>
            <Page entry={entry} route={route} isShown={isShown} start={start} />
          </Activity>
        </Layer>
      )
    );
  });
}
