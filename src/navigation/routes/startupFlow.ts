import { StartupAppContainer, startupRouter } from '../../app-entry-point/startup-flow/StartupAppContainer';
import type { RouteEntry } from '../engine/types';

export const startupFlow: RouteEntry = { screen: () => StartupAppContainer, router: startupRouter };
