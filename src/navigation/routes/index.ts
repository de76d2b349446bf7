import { switchRouter } from '#/router/switchRouter';
import type { RouteTable } from '#/router/types';
import { appFlow } from './appFlow';
import { appLoadingFlow } from './appLoadingFlow';
import { offlineFlow } from './offlineFlow';
import { startupFlow } from './startupFlow';
import { unauthorizedFlow } from './unauthorizedFlow';

/** The five flows, one of which is shown. Their order is that of `AppFlow`. */
const flows: RouteTable = {
  App: appFlow,
  Offline: offlineFlow,
  UnauthorizedFlow: unauthorizedFlow,
  AppLoadingFlow: appLoadingFlow,
  StartupFlow: startupFlow,
};

export const baseRouter = switchRouter(flows, 'AppLoadingFlow');
