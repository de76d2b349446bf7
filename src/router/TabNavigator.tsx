/*
 * Draws the tabs of one navigator and decides which of their screens are mounted. Index and routes
 * come from the navigation state; each route is paired with its screen node and router entry, the
 * bar gets the resolved options of these pairs, and the visited ones become screens. A press goes
 * out as an action, and only the state that comes back moves the focus.
 */
import { type ComponentType, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { jumpToAction } from './actions';
import { Layer } from './Layer';
import { innerStateOf, resolveOptions } from './options';
import { usePlace } from './place';
import { ScreenHost } from './ScreenHost';
import { createScreenNode } from './screenNode';
import { TopTabBar } from './TopTabBar';
import type { TabBarOptions, TabBarProps } from './tabBar';
import type { Navigation, NavigationOptions, Router } from './types';

export type TabConfig = {
  tabBarPosition: 'top' | 'bottom';
  tabBarComponent?: ComponentType<TabBarProps>;
  tabBarOptions?: TabBarOptions;
  defaultNavigationOptions?: NavigationOptions;
};

/** The tabs that have been shown since the last reset. The others have nothing to keep mounted. */
function useVisited(shown: number, start: string) {
  const [visited, setVisited] = useState({ start, places: [shown] });
  const isSameStart = visited.start === start;
  if (isSameStart && visited.places.includes(shown)) return visited.places;
  const places = isSameStart ? [...visited.places, shown] : [shown];
  // Setting state during render makes React render again at once, and the return above ends that,
  // since the shown tab is included by then. With [0] visited and tab 2 shown this stores [0, 2];
  // after a new start just [2].
  setVisited({ start, places });
  return places;
}

type Props = TabConfig & { navigation: Navigation; router: Router };

/** Draws the tabs of the route that `navigation` belongs to, each from its first visit on. */
export function TabNavigator(props: Props) {
  const { navigation, router, tabBarPosition, tabBarComponent: TabBar = TopTabBar } = props;
  const { index: shown, routes } = innerStateOf(navigation);
  const { around, start } = usePlace();
  const visited = useVisited(shown, start);
  // Made once per mount and matched to the routes by position, so the routes must keep their
  // order.
  const [nodes] = useState(() => routes.map(route => createScreenNode(around, route)));

  const pages = routes.flatMap((route, index) => {
    const node = nodes[index];
    const entry = router.routes[route.routeName];
    return node && entry ? [{ route, node, entry, index, focused: index === shown }] : [];
  });
  // Unvisited tabs need options too, because the bar shows them.
  const tabs = pages.map(({ route, node, entry, focused }) => ({
    route,
    focused,
    options: resolveOptions(node.navigationFor(route), props.defaultNavigationOptions, entry.options),
  }));
  // Unset counts as visible; only an explicit false hides the bar.
  const isBarVisible = tabs[shown]?.options.tabBarVisible !== false;
  // The jump names this navigator's key, otherwise tabs nested in the shown screen would be asked
  // first.
  const bar = isBarVisible && (
    <TabBar
      navigation={navigation}
      tabs={tabs}
      jumpToIndex={index => navigation.dispatch(jumpToAction(index, navigation.state.key))}
      tabBarOptions={props.tabBarOptions}
    />
  );

  return (
    <View style={styles.fill}>
      {tabBarPosition === 'top' && bar}
      <View style={styles.fill}>
        {pages
          .filter(({ index }) => visited.includes(index))
          .map(({ route, node, entry, focused }) => (
            <Layer key={route.key} isInUse={focused} isSeen={focused}>
              <ScreenHost node={node} entry={entry} route={route} isShown={focused} start={start} />
            </Layer>
          ))}
      </View>
      {tabBarPosition === 'bottom' && bar}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
