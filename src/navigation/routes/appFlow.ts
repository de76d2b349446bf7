import { AuthorizedFlowApp } from '../AuthorizedFlowApp';
import type { RouteEntry } from '../engine/types';
import { rootRouter } from '../RootNavigator';

export const appFlow: RouteEntry = { screen: () => AuthorizedFlowApp, router: rootRouter };
