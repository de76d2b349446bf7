import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { Destination, NavigationAction, RouteParams } from './actions';
import type { RouteName } from './routeNames';

export type { Destination, RouteParams };

/** A route of a navigator; one that holds a navigator of its own carries that navigator's state as well. */
export type Route = {
  readonly routeName: string;
  readonly key: string;
  readonly params?: RouteParams;
  readonly index?: number;
  readonly routes?: readonly Route[];
  readonly resets?: number;
};

export type NavigationState = {
  readonly index: number;
  readonly routes: readonly Route[];
  /** The place beneath a shown route that only covers it. */
  readonly ground?: number;
  /** How often it was built anew. Its screens start afresh each time, though their keys may be the same. */
  readonly resets?: number;
};

/** "will…" when a movement begins, "did…" when it has ended. */
export type NavigationEvent = 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';

/** What every screen is given to move about. Each operation acts from the screen's own place. */
export type Navigation = {
  readonly state: Route;
  navigate(to: Destination): void;
  /** Puts another screen in the place of this one. */
  replace(to: Destination): void;
  /** Closes this screen; with null the screen that is shown, with a key that route and all above it. */
  goBack(key?: string | null): void;
  popToTop(): void;
  setParams(params: RouteParams): void;
  /** A parameter of another kind than the fallback counts as missing. */
  getParam<Value>(name: string, fallback: Value): Value;
  getParam(name: string): unknown;
  isFocused(): boolean;
  /** Whether it is still there, seen or not. */
  isOpen(): boolean;
  addListener(event: NavigationEvent, listener: () => void): { remove: () => void };
  dispatch(action: NavigationAction): void;
  /** The navigation of the route that holds this screen's navigator. */
  getParent(): Navigation | undefined;
};

/** All that a widget needs to know whether its screen is seen. */
export type Whereabouts = Pick<Navigation, 'isFocused' | 'isOpen' | 'addListener'>;

export type ScreenProps = { navigation: Navigation };

export type HeaderOptions = {
  /** null hides the header. */
  header?: null;
  title?: string;
  headerTitle?: ReactNode;
  headerLeft?: ReactNode;
  headerRight?: ReactNode;
  headerStyle?: StyleProp<ViewStyle>;
  headerTitleStyle?: StyleProp<TextStyle>;
};

/** What a tab asks of the tab bar. They stand in the table: the bar is drawn before the screens are loaded. */
export type TabOptions = {
  tabBarVisible?: boolean;
  tabBarLabel?: ReactNode | ((tab: { focused: boolean }) => ReactNode);
  tabBarIcon?: (tab: { focused: boolean }) => ReactNode;
  /** Takes the place of the jump to the tab. */
  tabBarOnPress?: () => void;
};

export type ScreenOptions = HeaderOptions & TabOptions;

/** Options that are a function are worked out anew whenever the state of the route, or of a navigator in it, changes. */
export type NavigationOptions = ScreenOptions | ((props: ScreenProps) => ScreenOptions);

/** What a screen is given that holds a navigator of its own. */
export type NavigatorProps = ScreenProps & { router: Router };

/** A component that a route shows. Its own header options hang on it. */
type Shown<Props> = ComponentType<Props> & { navigationOptions?: NavigationOptions };
export type Screen = Shown<ScreenProps>;

/** One line of a navigator's table. The screen is named by a function, so that its module loads on the first visit. */
export type RouteEntry = (
  | { screen: () => Screen; router?: undefined }
  /** `router` is that of the navigator that the screen draws inside itself. */
  | { screen: () => Shown<NavigatorProps>; router: Router }
) & {
  /** These win over the screen's own. */
  options?: NavigationOptions;
  /** The link path that the route is known by. Nothing opens a route by it. */
  path?: string;
  /** In a switch: it lies over the route that was shown before, which stays as the customer left it. Answers lead on there. */
  isCover?: boolean;
};

export type RouteTable = Readonly<Record<string, RouteEntry>>;
/** A table of the app's own places. */
export type AppRoutes = Readonly<Partial<Record<RouteName, RouteEntry>>>;

/** The rules of one navigator over its own routes. Who is asked, and in which order, is not its business. */
export type Router = {
  readonly routes: RouteTable;
  /** Whether a destination is looked for behind its hidden routes too. */
  readonly searchesHidden: boolean;
  /** The first state. Parameters reach the first screen; an action may choose another one. */
  open(params?: RouteParams, action?: NavigationAction): NavigationState;
  /** The next state, or undefined when the action is none of this navigator's. `from` is the place it comes from. */
  answer<State extends NavigationState>(state: State, action: NavigationAction, from: number): State | undefined;
  /** Exchanges the route at a place and shows it. */
  show<State extends NavigationState>(state: State, place: number, route: Route): State;
};
