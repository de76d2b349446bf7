import { OfflineAppContainer } from '#/offline/OfflineAppContainer';
import { offlineRouter } from '#/offline/OfflineNavigator';
import type { RouteEntry } from '#/router/types';

export const offlineFlow: RouteEntry = { screen: () => OfflineAppContainer, router: offlineRouter, isCover: true };
