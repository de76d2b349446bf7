import { AppFlow } from '#/foundation/constants';
import { getCurrentRoute } from '#/foundation/routeHelpers';
import { BACK, backAction, isNavigationAction } from '#/router/actions';
import { applyAction } from '#/router/applyAction';
import { isRouteOpen } from '#/router/routeRecords';
import type { NavigationState, Route } from '#/router/types';
import type { AppAction } from '#/state/actions';
import { GO_BACK_TO_ROUTE, RESET_NAVIGATION_ROUTE } from '#/state/actions/app/navigation';
import { initialState } from './navigationState';
import { baseRouter } from './routes';

/** The customer answers these; there is no way around them. */
export const BACK_PREVENTED_SCREENS = ['LocationPermissions', 'NotificationPermissions'];

const isBackPrevented = (state: NavigationState) =>
  BACK_PREVENTED_SCREENS.includes(getCurrentRoute(state)?.routeName ?? '');

/** Step by step back until the route is shown; nothing when it isn't on the way. */
function walkBackTo(routeName: string, state: NavigationState): NavigationState | undefined {
  const previous = applyAction(baseRouter, state, backAction());
  if (previous === state) return undefined;
  return getCurrentRoute(previous)?.routeName === routeName ? previous : walkBackTo(routeName, previous);
}

/** Where a version that has to go leads: to the next one, and to what the chain has to say. */
const UPGRADE_SCREENS = ['ForcedUpgrade', 'Spotlight'];

/** The page where the chain can be asked about it is one of the web, as many others are. */
const isOfUpgrade = (route: Route | null) =>
  route !== null && (UPGRADE_SCREENS.includes(route.routeName) || route.params?.isOfUpgrade === true);

/** No link, message or late answer gets a customer past the upgrade. Only the signed-in flow has one. */
function isPastUpgrade(state: NavigationState, next: NavigationState) {
  if (!isRouteOpen(state, 'ForcedUpgrade')) return false;
  const isOver = !isOfUpgrade(getCurrentRoute(next));
  return !isRouteOpen(next, 'ForcedUpgrade') || (next.index === AppFlow.LOGGED_IN && isOver);
}

function navigate(state: NavigationState, action: AppAction): NavigationState {
  switch (action.type) {
    case GO_BACK_TO_ROUTE:
      return (action.routeName !== null && walkBackTo(action.routeName, state)) || state;
    case BACK:
      return isBackPrevented(state) ? state : applyAction(baseRouter, state, action);
    default:
      return isNavigationAction(action) ? applyAction(baseRouter, state, action) : state;
  }
}

export function navigationReducer(state: NavigationState = initialState, action: AppAction): NavigationState {
  if (action.type === RESET_NAVIGATION_ROUTE) {
    return { ...initialState, index: action.flow, resets: (state.resets ?? 0) + 1 };
  }
  const next = navigate(state, action);
  return next !== state && isPastUpgrade(state, next) ? state : next;
}
