import type { FastifyInstance } from 'fastify';
import { accountRoutes } from './account';
import { applicationRoutes } from './application';
import { gatewayControls } from './controls';
import { deviceRoutes } from './devices';
import { homeRoutes } from './home';
import { rewardsRoutes } from './rewards';
import { sessionRoutes } from './sessions';
import { socialRoutes } from './social';
import { storeRoutes } from './stores';

/** The chain's gateway as far as signing in and starting up need it. */
export function gateway(app: FastifyInstance) {
  sessionRoutes(app);
  deviceRoutes(app);
  socialRoutes(app);
  applicationRoutes(app);
  accountRoutes(app);
  homeRoutes(app);
  rewardsRoutes(app);
  storeRoutes(app);
  gatewayControls(app);
}
