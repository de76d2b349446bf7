import type { FastifyInstance } from 'fastify';
import { applicationRoutes } from './application';
import { gatewayControls } from './controls';
import { deviceRoutes } from './devices';
import { homeRoutes } from './home';
import { rewardsRoutes } from './rewards';
import { sessionRoutes } from './sessions';
import { socialRoutes } from './social';

/** The chain's gateway as far as signing in and starting up need it. */
export function gateway(app: FastifyInstance) {
  sessionRoutes(app);
  deviceRoutes(app);
  socialRoutes(app);
  applicationRoutes(app);
  homeRoutes(app);
  rewardsRoutes(app);
  gatewayControls(app);
}
