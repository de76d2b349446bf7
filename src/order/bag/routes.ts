/*
 * Ties the bag's two route names to screens whose shared module is imported on demand.
 */
import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

const bagScreen = later(() => import('./screens'));

export const bagRoutes = {
  OrderBag: { screen: bagScreen('OrderBagScreen') },
  LastMinuteSuggestionsScreen: { screen: bagScreen('LastMinuteSuggestionsScreen') },
} satisfies AppRoutes;
