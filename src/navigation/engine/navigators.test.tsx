import { act, render, screen } from '@testing-library/react';
import { useSyncExternalStore } from 'react';
import { beforeEach, describe, expect, it } from 'vitest';
import { stackConfig, topTabConfig } from '../../common/navigatorConfig';
import { Text } from '../../foundation/Text';
import { createListeners } from '../../platform/listeners';
import { backAction, type NavigationAction, navigateAction, resetAction, setParamsAction } from './actions';
import { applyAction } from './applyAction';
import { NavigationRoot } from './NavigationRoot';
import { StackNavigator } from './StackNavigator';
import { SwitchNavigator } from './SwitchNavigator';
import { stackRouter } from './stackRouter';
import { switchRouter } from './switchRouter';
import { TabNavigator } from './TabNavigator';
import { tabRouter } from './tabRouter';
import type { Navigation, NavigationEvent, NavigationState, RouteEntry, ScreenProps } from './types';
import { useNavigationEvent } from './useNavigationEvent';

let told: string[] = [];
let drawn: string[] = [];
let navigations: Record<string, Navigation> = {};

function Noting({ navigation }: ScreenProps) {
  const { routeName } = navigation.state;
  drawn.push(routeName);
  navigations[routeName] = navigation;
  const note = (event: NavigationEvent) => told.push(`${event} ${routeName}`);
  useNavigationEvent(navigation, 'willFocus', () => note('willFocus'));
  useNavigationEvent(navigation, 'didFocus', () => note('didFocus'));
  useNavigationEvent(navigation, 'willBlur', () => note('willBlur'));
  useNavigationEvent(navigation, 'didBlur', () => note('didBlur'));
  return <Text accessibilityRole="button">{routeName}</Text>;
}

const noting: RouteEntry = { screen: () => Noting, options: { header: null } };

const home = stackRouter({ HomeRoot: noting });
const HomeStack = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={home} />
);

const tabs = tabRouter({ Home: { screen: () => HomeStack, router: home }, Scan: noting }, { home: 'Home' });
const Tabs = ({ navigation }: ScreenProps) => <TabNavigator {...topTabConfig} navigation={navigation} router={tabs} />;

const steps = stackRouter({ First: noting, Second: noting });
const Steps = ({ navigation }: ScreenProps) => (
  <StackNavigator {...stackConfig} navigation={navigation} router={steps} />
);
const stepsOptions = ({ navigation }: ScreenProps) => ({ title: `Step ${(navigation.state.index ?? 0) + 1}` });

const root = stackRouter({
  Tabs: { screen: () => Tabs, router: tabs, options: { header: null } },
  Bag: noting,
  Web: noting,
  Steps: { screen: () => Steps, router: steps, options: stepsOptions },
});
const Root = ({ navigation }: ScreenProps) => <StackNavigator {...stackConfig} navigation={navigation} router={root} />;

const flows = switchRouter({ App: { screen: () => Root, router: root }, Offline: noting });

const changes = createListeners();
let state: NavigationState;
const getState = () => state;
const subscribe = (onChange: () => void) => changes.add(onChange).remove;

function dispatch(action: NavigationAction) {
  state = applyAction(flows, state, action);
  changes.call();
}

function App() {
  const current = useSyncExternalStore(subscribe, getState);
  return (
    <NavigationRoot state={current} getState={getState} dispatch={dispatch}>
      {navigation => <SwitchNavigator navigation={navigation} router={flows} />}
    </NavigationRoot>
  );
}

const to = (routeName: string, params?: Record<string, unknown>) =>
  navigateAction({ routeName, key: routeName, params });
const go = (action: NavigationAction) => act(() => dispatch(action));
const inUse = () => screen.queryAllByRole('button').map(({ textContent }) => textContent);

function takeNotes() {
  const notes = told;
  told = [];
  return notes;
}

beforeEach(() => {
  state = flows.open();
  told = [];
  drawn = [];
  navigations = {};
  render(<App />);
});

// Movements end at once here; what happens on the way is for a real browser.
describe('a stack', () => {
  it('keeps the screens below mounted, out of reach', () => {
    go(to('Bag'));
    expect(screen.queryByText('HomeRoot')).not.toBeNull();
    expect(inUse()).toEqual(['Bag']);
    go(backAction());
    expect(screen.queryByText('Bag')).toBeNull();
    expect(inUse()).toEqual(['HomeRoot']);
  });

  it('works out the header anew when the state below changes', () => {
    go(to('Steps'));
    expect(screen.queryByText('Step 1')).not.toBeNull();
    go(to('Second'));
    expect(screen.queryByText('Step 2')).not.toBeNull();
  });
});

describe('focus', () => {
  it('is told to nested screens too, when a movement begins and when it has ended', () => {
    expect(takeNotes()).toEqual(['willFocus HomeRoot', 'didFocus HomeRoot']);
    go(to('Bag'));
    expect(takeNotes()).toEqual(['willBlur HomeRoot', 'willFocus Bag', 'didBlur HomeRoot', 'didFocus Bag']);
    go(backAction());
    expect(takeNotes()).toEqual(['willBlur Bag', 'willFocus HomeRoot', 'didBlur Bag', 'didFocus HomeRoot']);
  });

  it('is lost at once by a screen that is taken away at once', () => {
    go(to('Bag'));
    takeNotes();
    go(to('Offline'));
    expect(takeNotes()).toEqual(['willBlur Bag', 'didBlur Bag', 'willFocus Offline', 'didFocus Offline']);
  });

  it('passes from tab to tab at once', () => {
    takeNotes();
    go(to('Scan'));
    expect(takeNotes()).toEqual(['willBlur HomeRoot', 'didBlur HomeRoot', 'willFocus Scan', 'didFocus Scan']);
  });

  it('is answered for as it is now, though nothing is drawn yet', () => {
    const { HomeRoot } = navigations;
    act(() => {
      dispatch(to('Bag'));
      expect(HomeRoot?.isFocused()).toBe(false);
      dispatch(backAction());
      expect(HomeRoot?.isFocused()).toBe(true);
    });
  });
});

describe('a screen', () => {
  it('is drawn again only when its own route has changed', () => {
    go(to('Bag', { from: 'home' }));
    go(to('Web'));
    expect(drawn).toEqual(['HomeRoot', 'Bag', 'Web']);
    go(setParamsAction('Bag', { from: 'web' }));
    expect(drawn).toEqual(['HomeRoot', 'Bag', 'Web', 'Bag']);
  });

  it('starts afresh after a reset, and is not drawn where it is hidden', () => {
    go(to('Scan'));
    takeNotes();
    drawn = [];
    go(resetAction(0, [to('Tabs')]));
    expect(drawn).toEqual(['HomeRoot']);
    expect(takeNotes()).toEqual(['willBlur Scan', 'didBlur Scan', 'willFocus HomeRoot', 'didFocus HomeRoot']);
  });

  it('reads its parameters as they are now', () => {
    go(to('Bag', { from: 'home', count: 2 }));
    const { Bag } = navigations;
    act(() => Bag?.setParams({ from: 'web' }));
    expect(Bag?.getParam('from')).toBe('web');
    expect(Bag?.getParam('count', 0)).toBe(2);
    expect(Bag?.getParam('count', 'none')).toBe('none');
    expect(Bag?.getParam('missing', false)).toBe(false);
  });

  it('goes back from its own place, and only once', () => {
    go(to('Bag'));
    go(to('Web'));
    act(() => {
      navigations.Web?.goBack();
      navigations.Web?.goBack();
    });
    expect(inUse()).toEqual(['Bag']);
  });
});
