import type { Route } from '#/router/types';
import { APP_VERSION, BUILD_NUMBER, GTM_ENV_TYPE } from './config';
import { AppEnvType } from './constants';

/** The route shown at the bottom of a navigation state, however deep. */
export function getCurrentRoute(state?: Pick<Route, 'index' | 'routes'> | null): Route | null {
  const route = state?.routes?.[state.index ?? -1];
  if (!route) return null;
  return route.routes?.length ? getCurrentRoute(route) : route;
}

/** One of these screens is shown, or lies beneath the one that is. */
export function isAnyScreenOpen(
  { index = -1, routes = [] }: Pick<Route, 'index' | 'routes'>,
  names: readonly string[],
): boolean {
  const shown = routes[index];
  const isHere = routes.slice(0, index + 1).some(({ routeName }) => names.includes(routeName));
  return isHere || (shown !== undefined && isAnyScreenOpen(shown, names));
}

const testEnvironments: readonly string[] = Object.values(AppEnvType);

/** The version as the customer reads it; builds for testing add their number. */
export const getFullAppVersion = () =>
  testEnvironments.includes(GTM_ENV_TYPE) ? `Version ${APP_VERSION}.${BUILD_NUMBER}` : `Version ${APP_VERSION}`;
