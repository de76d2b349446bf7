import { once } from 'node:events';
import { type AddressInfo, createServer } from 'node:net';
import { Problem } from './processes';

/** Takes a port and gives it back at once: the one asked for, or with 0 any free one. */
export async function claimPort(port: number) {
  const server = createServer().listen(port, '0.0.0.0');
  await once(server, 'listening');
  const address = server.address() as AddressInfo;
  server.close();
  await once(server, 'close');
  return address.port;
}

const reasons: Record<string, string> = {
  EADDRINUSE: 'is in use',
  EACCES: 'is not open to you',
  ERR_SOCKET_BAD_PORT: 'is no port',
};

/** The port that Ruvo opens at. Tried before the build, so that nobody waits for nothing. */
export async function ownPort() {
  const { PORT = '4100' } = process.env;
  try {
    return await claimPort(Number(PORT));
  } catch (error) {
    const reason = error instanceof Error && 'code' in error && reasons[String(error.code)];
    throw reason ? new Problem(`Port ${PORT} ${reason}. Choose another one, such as PORT=4200 npm start.`) : error;
  }
}
