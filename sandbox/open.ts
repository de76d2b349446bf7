import { networkInterfaces } from 'node:os';
import { createSandbox } from './server';
import type { AppSource } from './webApp';

/** This machine's address in its network, where a real phone finds it. */
export const networkAddress = () =>
  Object.values(networkInterfaces())
    .flat()
    .find(address => address?.family === 'IPv4' && !address.internal)?.address;

/** `npm start -- --phone` lets the phones of this network in, and with them everybody else there. */
export const isForPhones = process.argv.includes('--phone');

function describeOpening(port: number, isOpenToNetwork: boolean) {
  const opened = `\n  Ruvo is open at http://localhost:${port}`;
  if (!isOpenToNetwork) return `${opened}, for this machine alone (add "-- --phone" for a phone in your network)`;
  const address = networkAddress() ?? 'localhost';
  return `${opened}\n  and to everybody in this network, so to a phone: http://${address}:${port}/app/`;
}

/** Opens the sandbox for people: it stands until somebody ends the process. */
export async function openSandbox(appSource: AppSource, port: number, isOpenToNetwork = isForPhones) {
  const sandbox = await createSandbox({ appSource, worldsFile: `.cache/worlds-${port}` });
  await sandbox.listen({ port, host: isOpenToNetwork ? '0.0.0.0' : 'localhost' });
  const stop = () => sandbox.close().then(() => process.exit());
  process.once('SIGINT', stop);
  process.once('SIGTERM', stop);

  console.log(describeOpening(port, isOpenToNetwork));
  console.log('  It keeps no passwords. Ctrl-C closes it.\n');
  return sandbox;
}
