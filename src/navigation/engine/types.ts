import type { ComponentType, ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import type { NavigationAction } from './actions';

export type RouteParams = Readonly<Record<string, unknown>>;

/** A route of a navigator; one that holds a navigator of its own carries that navigator's state as well. */
export type Route = {
  readonly routeName: string;
  readonly key: string;
  readonly params?: RouteParams;
  readonly index?: number;
  readonly routes?: readonly Route[];
};

export type NavigationState = { readonly index: number; readonly routes: readonly Route[] };

/** Where to go. `key` names one certain screen: if it is already there, the stack returns to it. */
export type Destination = {
  routeName: string;
  key?: string;
  params?: RouteParams;
  /** What the opened navigator does next. */
  action?: NavigationAction;
};

/** "will…" when a movement begins, "did…" when it has ended. */
export type NavigationEvent = 'willFocus' | 'didFocus' | 'willBlur' | 'didBlur';

/** What every screen is given to move about. Each operation acts from the screen's own place. */
export type Navigation = {
  readonly state: Route;
  navigate(to: Destination): void;
  /** Opens one more screen of the route, even if one is there already. */
  push(to: Destination): void;
  replace(to: Destination): void;
  /** Closes this screen; with null the screen that is shown, with a key that route and all above it. */
  goBack(key?: string | null): void;
  pop(count?: number): void;
  popToTop(): void;
  setParams(params: RouteParams): void;
  getParam<Value>(name: string, fallback: Value): Value;
  getParam(name: string): unknown;
  isFocused(): boolean;
  addListener(event: NavigationEvent, listener: () => void): { remove: () => void };
  dispatch(action: NavigationAction): void;
  /** The navigation of the route that holds this screen's navigator. */
  getParent(): Navigation | undefined;
};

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
  tabBarVisible?: boolean;
};

export type NavigationOptions = HeaderOptions | ((props: ScreenProps) => HeaderOptions);

/** A component that a route shows. Its own header options and the router of its inner stack hang on it. */
export type Screen = ComponentType<ScreenProps> & { navigationOptions?: NavigationOptions };
