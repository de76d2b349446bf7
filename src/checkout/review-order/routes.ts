import { later } from '#/foundation/later';
import type { AppRoutes } from '#/router/types';

const screen = later(() => import('./screens'));

/** Shows an order at checkout, and one that was placed; `reviewType` says which. */
export const reviewOrderScreen = screen('ReviewOrderScreen');

export const reviewOrderRoutes = {
  ReviewOrder: { screen: reviewOrderScreen },
  HomeReviewOrder: { screen: reviewOrderScreen, path: 'base/recent-orders/review-order' },
  ReceiptReviewOrder: { screen: reviewOrderScreen, path: 'base/recent-orders/review-order' },
} satisfies AppRoutes;
