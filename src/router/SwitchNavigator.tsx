import { innerStateOf } from './options';
import { usePlace, useScreenNode } from './place';
import { ScreenHost } from './ScreenHost';
import type { Navigation, Route, RouteEntry, Router } from './types';

type Props = { navigation: Navigation; router: Router };

function Page({ entry, route, start }: { entry: RouteEntry; route: Route; start: string }) {
  const node = useScreenNode(route);
  return <ScreenHost node={node} entry={entry} route={route} isShown start={start} />;
}

/** Mounts the shown route alone; the state of the others waits for their return. */
export function SwitchNavigator({ navigation, router }: Props) {
  const { index, routes, resets = 0 } = innerStateOf(navigation);
  const start = `${usePlace().start}.${resets}`;
  const route = routes[index];
  const entry = route && router.routes[route.routeName];
  return entry && <Page key={`${route.key}${start}`} entry={entry} route={route} start={start} />;
}
