import { UnauthorizedAppContainer } from '#/app-entry-point/unauthorized-flow/UnauthorizedAppContainer';
import { unauthorizedRouter } from '#/app-entry-point/unauthorized-flow/UnauthorizedFlowNavigator';
import type { RouteEntry } from '#/router/types';

export const unauthorizedFlow: RouteEntry = { screen: () => UnauthorizedAppContainer, router: unauthorizedRouter };
