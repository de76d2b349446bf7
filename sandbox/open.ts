import { networkInterfaces } from 'node:os';
import { createSandbox } from './server';
import type { AppSource } from './webApp';

/** This machine's address in its network, where a real phone finds it. */
export const networkAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(address => address?.family === 'IPv4' && !address.internal)?.address;

/** Opens the sandbox for people: it stands until somebody ends the process. */
export async function openSandbox(appSource: AppSource, port: number) {
  const sandbox = await createSandbox({ appSource, worldsFile: `.cache/worlds-${port}` });
  await sandbox.listen({ port, host: '0.0.0.0' });
  const stop = () => sandbox.close().then(() => process.exit());
  process.once('SIGINT', stop);
  process.once('SIGTERM', stop);

  const address = networkAddress();
  console.log(`\n  Ruvo is open at http://localhost:${port}`);
  if (address) console.log(`  On a phone in this network: http://${address}:${port}/app/`);
  console.log('  Ctrl-C closes it.\n');
}
