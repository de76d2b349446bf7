import Fastify from 'fastify';
import { useWorlds } from './worlds';

/** Everything outside the app, in one process and on one origin. */
export async function createSandbox() {
  const app = Fastify();
  useWorlds(app);
  return app;
}
