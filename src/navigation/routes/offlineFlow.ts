import { OfflineAppContainer } from '../../offline/OfflineAppContainer';
import { offlineRouter } from '../../offline/OfflineNavigator';
import type { RouteEntry } from '../engine/types';

export const offlineFlow: RouteEntry = { screen: () => OfflineAppContainer, router: offlineRouter };
