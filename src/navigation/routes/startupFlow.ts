import { StartupAppContainer, startupRouter } from '#/app-entry-point/startup-flow/StartupAppContainer';
import type { RouteEntry } from '#/router/types';

export const startupFlow: RouteEntry = { screen: () => StartupAppContainer, router: startupRouter, isCover: true };
