import type { RouteEntry } from '#/router/types';
import { AuthorizedFlowApp } from '../AuthorizedFlowApp';
import { rootRouter } from '../RootNavigator';

export const appFlow: RouteEntry = { screen: () => AuthorizedFlowApp, router: rootRouter };
