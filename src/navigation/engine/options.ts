import type { Navigation, NavigationOptions, NavigationState, ScreenOptions } from './types';

/** Later options win over earlier ones. */
export const resolveOptions = (navigation: Navigation, ...sources: readonly (NavigationOptions | undefined)[]) =>
  sources.reduce<ScreenOptions>(
    (options, source) => ({ ...options, ...(typeof source === 'function' ? source({ navigation }) : source) }),
    {},
  );

/** The state of the navigator that a screen draws inside itself. */
export function stateOf({ state }: Navigation): NavigationState {
  const { index, routes } = state;
  if (index === undefined || !routes) throw new Error(`The table entry of "${state.routeName}" names no router`);
  return { ...state, index, routes };
}
