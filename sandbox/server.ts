import Fastify, { type FastifyInstance } from 'fastify';
import { faultsOnDemand } from './faults';
import { frugalDays } from './frugal';
import { gateway } from './gateway';
import { identityProvider } from './identity';
import { mapGround } from './mapGround';
import { phoneNetwork } from './network';
import { pageFonts } from './pages';
import { webSites } from './pages/site';
import { phoneOnTheScreen } from './phone';
import { pictures } from './pictures';
import { placeServices } from './places';
import { recordServices } from './records';
import { answerErrors } from './serviceError';
import { type AppSource, webApp } from './webApp';
import { ownWorlds } from './worlds';

type Options = {
  /** Without it there are the services alone. */
  appSource?: AppSource;
  /** The file that carries the worlds over a restart. */
  worldsFile?: string;
};

/** Some clients name the type of a body that they don't send. */
function allowEmptyJson(app: FastifyInstance) {
  app.addHook('onRequest', async ({ headers }) => {
    const isEmpty = !headers['transfer-encoding'] && Number(headers['content-length'] ?? 0) === 0;
    if (isEmpty) delete headers['content-type'];
  });
}

/** Of a parameter that comes twice the last one counts, so that every one of them is a text. */
const readQuery = (query: string) => Object.fromEntries(new URLSearchParams(query));

/** Everything outside the app, in one process and on one origin. */
export async function createSandbox({ appSource, worldsFile }: Options = {}) {
  const app = Fastify({ forceCloseConnections: true, routerOptions: { querystringParser: readQuery } });
  answerErrors(app);
  allowEmptyJson(app);
  ownWorlds(app, worldsFile);
  faultsOnDemand(app);
  frugalDays(app);
  phoneNetwork(app);
  recordServices(app);
  pictures(app);
  mapGround(app);
  pageFonts(app);
  webSites(app);
  identityProvider(app);
  gateway(app);
  placeServices(app);
  phoneOnTheScreen(app);
  if (appSource) await webApp(app, appSource);
  return app;
}
