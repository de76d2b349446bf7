import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { Navigation, Route, TabOptions } from './types';

export type Tab = { route: Route; options: TabOptions; focused: boolean };

export type TabBarProps = {
  /** Of the route that holds the tabs. */
  navigation: Navigation;
  tabs: readonly Tab[];
  jumpToIndex: (index: number) => void;
  tabBarOptions?: TabBarOptions;
};

export type TabBarOptions = {
  activeTintColor?: string;
  inactiveTintColor?: string;
  style?: StyleProp<ViewStyle>;
  tabStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  indicatorStyle?: StyleProp<ViewStyle>;
};

export function tabLabel({ route, options, focused }: Tab) {
  const { tabBarLabel = route.routeName } = options;
  return typeof tabBarLabel === 'function' ? tabBarLabel({ focused }) : tabBarLabel;
}
