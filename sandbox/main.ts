// Runs the sandbox by itself. The scripts behind `npm start` and `npm run dev` say where the app comes from.
import { networkInterfaces } from 'node:os';
import { createSandbox } from './server';
import type { AppSource } from './webApp';

const { PORT = '4100', RUVO_BUILD, RUVO_BUNDLER } = process.env;

function appSource(): AppSource | undefined {
  if (RUVO_BUNDLER) return { bundler: RUVO_BUNDLER };
  if (RUVO_BUILD) return { build: RUVO_BUILD };
}

/** Where a real phone in the same network finds the app. */
const ownAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(address => address?.family === 'IPv4' && !address.internal)?.address;

async function run() {
  const app = await createSandbox({ appSource: appSource(), worldsFile: `.cache/worlds-${PORT}` });
  const stop = () => app.close().then(() => process.exit());
  process.once('SIGINT', stop);
  process.once('SIGTERM', stop);

  await app.listen({ port: Number(PORT), host: '::' });
  console.log(`\n  Ruvo is open at http://localhost:${PORT}`);
  const address = ownAddress();
  if (address) console.log(`  On a phone in this network: http://${address}:${PORT}/app/`);
  console.log('  Ctrl-C closes it.\n');
}

run().catch(error => {
  const isTaken = error.code === 'EADDRINUSE';
  console.error(isTaken ? `Port ${PORT} is in use. Try another one: PORT=${Number(PORT) + 1} npm start` : error);
  process.exit(1);
});
