import type { FastifyInstance } from 'fastify';
import { drawerRoutes } from './drawer';
import { loadRoutes } from './loads';
import { walletRoutes } from './wallet';

/** Gift cards: each an account with its movements. */
export function giftCardRoutes(app: FastifyInstance) {
  walletRoutes(app);
  loadRoutes(app);
  drawerRoutes(app);
}
