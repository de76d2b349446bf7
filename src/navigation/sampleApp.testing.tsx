import { useState, useSyncExternalStore } from 'react';
import { Pressable, View } from 'react-native';
import { stackConfig, topTabConfig } from '#/common/headers/navigatorConfig';
import { later } from '#/foundation/later';
import { Text } from '#/foundation/Text';
import { useHeldViews } from '#/platform/heldViews';
import { createListeners } from '#/platform/listeners';
import { type NavigationAction, navigateAction } from '#/router/actions';
import { applyAction } from '#/router/applyAction';
import { NavigationRoot } from '#/router/NavigationRoot';
import type { RouteName } from '#/router/routeNames';
import { StackNavigator } from '#/router/StackNavigator';
import { SwitchNavigator } from '#/router/SwitchNavigator';
import { stackRouter } from '#/router/stackRouter';
import { switchRouter } from '#/router/switchRouter';
import { TabNavigator } from '#/router/TabNavigator';
import { tabRouter } from '#/router/tabRouter';
import type { Navigation, NavigationEvent, RouteEntry, RouteParams, ScreenProps } from '#/router/types';
import { useNavigationEvent } from '#/router/useNavigationEvent';
import { useVisit } from '#/router/useVisit';

// A small app for trying out the navigators, in a test and in a browser. Its screens note what happens to them.

export const to = (routeName: RouteName, params?: RouteParams) => navigateAction({ routeName, key: routeName, params });

type Notes = { told: string[]; visits: string[]; drawn: string[]; navigations: Record<string, Navigation> };

/** Of what the screens were told, of their visits, which of them were drawn, and with which navigation last. */
export const notes: Notes = { told: [], visits: [], drawn: [], navigations: {} };

const LINKS = ['HomeRoot', 'OrderBag', 'WebView'] as const;

function Noting({ navigation }: ScreenProps) {
  const { routeName } = navigation.state;
  notes.drawn.push(routeName);
  notes.navigations[routeName] = navigation;
  const note = (event: NavigationEvent) => notes.told.push(`${event} ${routeName}`);
  useNavigationEvent(navigation, 'willFocus', () => note('willFocus'));
  useNavigationEvent(navigation, 'didFocus', () => note('didFocus'));
  useNavigationEvent(navigation, 'willBlur', () => note('willBlur'));
  useNavigationEvent(navigation, 'didBlur', () => note('didBlur'));
  const visit = (step: string) => notes.visits.push(`${step} ${routeName}`);
  useVisit(navigation, { begin: () => visit('begin'), resume: () => visit('resume'), end: () => visit('end') });
  useHeldViews(routeName === 'WebView');
  const [taps, setTaps] = useState(0);
  return (
    <View>
      <Text accessibilityRole="header" aria-level={1}>
        {routeName}
      </Text>
      {LINKS.map(name => (
        <Pressable key={name} accessibilityRole="link" onPress={() => navigation.dispatch(to(name))}>
          <Text>{`to ${name}`}</Text>
        </Pressable>
      ))}
      <Pressable accessibilityRole="button" onPress={() => setTaps(taps + 1)}>
        <Text>{`${routeName}: ${taps} taps`}</Text>
      </Pressable>
      <Pressable accessibilityRole="link" onPress={() => navigation.goBack()}>
        <Text>back</Text>
      </Pressable>
    </View>
  );
}

const noting: RouteEntry = { screen: () => Noting, options: { header: null } };
const broken = later<{ Noting: typeof Noting }>(() => Promise.reject(new Error('half a screen')));
const onItsWay = later<{ Noting: typeof Noting }>(() => new Promise(() => {}));

const home = stackRouter({ HomeRoot: noting });
const HomeStack = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={home} />
);

const tabs = tabRouter({ Home: { screen: () => HomeStack, router: home }, Scan: noting }, { home: 'Home' });
const Tabs = ({ navigation }: ScreenProps) => <TabNavigator {...topTabConfig} navigation={navigation} router={tabs} />;

const steps = stackRouter({ OrderHelp: noting, HomeProcessOrder: noting });
const Steps = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={steps} />
);
const stepsOptions = ({ navigation }: ScreenProps) => ({ title: `Step ${(navigation.state.index ?? 0) + 1}` });

const root = stackRouter({
  Tabs: { screen: () => Tabs, router: tabs, options: { header: null } },
  OrderBag: noting,
  WebView: noting,
  StoreDetail: { screen: onItsWay('Noting') },
  StoreMapSwitcher: { screen: broken('Noting') },
  CurbsideCheckIn: { screen: () => Steps, router: steps, options: stepsOptions },
});
const Root = ({ navigation }: ScreenProps) => <StackNavigator {...stackConfig} navigation={navigation} router={root} />;

const flows = switchRouter({
  App: { screen: () => Root, router: root },
  Offline: { ...noting, isCover: true },
  UnauthorizedFlow: noting,
});

const changes = createListeners();
let state = flows.open();
const getState = () => state;
const subscribe = (onChange: () => void) => changes.add(onChange).remove;

export function dispatch(action: NavigationAction) {
  state = applyAction(flows, state, action);
  changes.call();
}

export function SampleApp() {
  const current = useSyncExternalStore(subscribe, getState);
  return (
    <NavigationRoot state={current} getState={getState} dispatch={dispatch}>
      {navigation => <SwitchNavigator navigation={navigation} router={flows} />}
    </NavigationRoot>
  );
}

export function startAgain() {
  state = flows.open();
  Object.assign(notes, { told: [], visits: [], drawn: [], navigations: {} });
}
