import { navigateAction, resetAction, to } from '#/router/actions';
import type { RouteName } from '#/router/routeNames';

export const GO_BACK_TO_ROUTE = 'GO_BACK_TO_ROUTE';
export const RESET_NAVIGATION_ROUTE = 'RESET_NAVIGATION_ROUTE';
export const NAVIGATE_TO_SCREEN = 'NAVIGATE_TO_SCREEN';

export const goBackToRouteAction = (routeName: RouteName | null) => ({ type: GO_BACK_TO_ROUTE, routeName }) as const;
/** The first page, with nothing above it. */
export const toTabs = resetAction(0, [navigateAction(to('Tabs'))]);

/** As if it had been opened from the side menu: the way back leads there, and on to the tabs. */
export const showMenuPageAction = (page: RouteName) =>
  resetAction(
    2,
    (['Tabs', 'ApplicationMenu', page] as const).map(routeName => navigateAction(to(routeName))),
  );
export const resetNavigationRouteAction = (flow: number) => ({ type: RESET_NAVIGATION_ROUTE, flow }) as const;

export const navigateToScreenAction = (
  navigationPath: readonly RouteName[],
  navigationParameter?: unknown,
  navigationRoot?: RouteName | null,
  slideUp?: boolean,
) => ({ type: NAVIGATE_TO_SCREEN, navigationPath, navigationParameter, navigationRoot, slideUp }) as const;
