import { isNavigator } from './routeRecords';
import type { Navigation, NavigationOptions, NavigationState, ScreenOptions } from './types';

/** For a screen that draws its own, or has none. */
export const noHeader = { header: null } as const;

/** Later options win over earlier ones. */
export function resolveOptions(navigation: Navigation, ...sources: readonly (NavigationOptions | undefined)[]) {
  const options: ScreenOptions = {};
  for (const source of sources) {
    Object.assign(options, typeof source === 'function' ? source({ navigation }) : source);
  }
  return options;
}

/** The state of the navigator that a screen draws inside itself. */
export function innerStateOf({ state }: Navigation): NavigationState {
  if (!isNavigator(state)) throw new Error(`The route "${state.routeName}" names no router for the navigator in it`);
  return state;
}
