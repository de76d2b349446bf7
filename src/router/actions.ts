import type { RouteName } from './routeNames';

export type RouteParams = Readonly<Record<string, unknown>>;

/** Where to go. `key` names one certain screen: if it is already there, the stack returns to it. */
export type Destination = {
  routeName: RouteName;
  key?: string;
  params?: RouteParams;
  /** What the opened navigator does next. */
  action?: NavigationAction;
};

/** Nearly every screen is open once at most, so that its name is key enough. */
export const to = (routeName: RouteName, params?: RouteParams): Destination => ({ routeName, key: routeName, params });

export const NAVIGATE = 'NAVIGATE';
export const REPLACE = 'REPLACE';
export const BACK = 'BACK';
export const POP = 'POP';
export const POP_TO_TOP = 'POP_TO_TOP';
export const RESET = 'RESET';
export const JUMP_TO = 'JUMP_TO';
export const SET_PARAMS = 'SET_PARAMS';

type NavigateAction = Destination & { type: typeof NAVIGATE };
type ReplaceAction = Destination & { type: typeof REPLACE; replacedKey?: string };
/** Without a key, or with null, whatever is shown closes; with a key that route and all above it. */
type BackAction = { type: typeof BACK; key?: string | null };
/** Closes the shown page, even one that back can't leave before it is answered. */
type PopAction = { type: typeof POP };
/** `stackKey`, here and below, is the key of the route that holds the stack. */
type PopToTopAction = { type: typeof POP_TO_TOP; stackKey?: string };
/** Rebuilds a stack: the one with the key, else the outermost one of the shown flow. */
export type ResetAction = { type: typeof RESET; index: number; actions: readonly NavigateAction[]; stackKey?: string };
type JumpToAction = { type: typeof JUMP_TO; index: number; navigatorKey?: string };
type SetParamsAction = { type: typeof SET_PARAMS; key: string; params: RouteParams };

export type NavigationAction =
  | NavigateAction
  | ReplaceAction
  | BackAction
  | PopAction
  | PopToTopAction
  | ResetAction
  | JumpToAction
  | SetParamsAction;

export const navigateAction = (place: Destination): NavigateAction => ({ type: NAVIGATE, ...place });
export const replaceAction = (place: Destination, replacedKey?: string): ReplaceAction => ({
  type: REPLACE,
  ...place,
  replacedKey,
});
export const backAction = (key?: string | null): BackAction => ({ type: BACK, key });
export const popAction = (): PopAction => ({ type: POP });
export const popToTopAction = (stackKey?: string): PopToTopAction => ({ type: POP_TO_TOP, stackKey });
export const resetAction = (index: number, actions: readonly NavigateAction[], stackKey?: string): ResetAction => ({
  type: RESET,
  index,
  actions,
  stackKey,
});
export const jumpToAction = (index: number, navigatorKey?: string): JumpToAction => ({
  type: JUMP_TO,
  index,
  navigatorKey,
});
export const setParamsAction = (key: string, params: RouteParams): SetParamsAction => ({
  type: SET_PARAMS,
  key,
  params,
});

const types: readonly string[] = [NAVIGATE, REPLACE, BACK, POP, POP_TO_TOP, RESET, JUMP_TO, SET_PARAMS];

export const isNavigationAction = (action: { type: string }): action is NavigationAction => types.includes(action.type);
