import { once } from 'node:events';
import { findMorning } from '../e2e/findMorning';
import { startNode } from '../scripts/processes';

/** One sandbox serves all tests: each file is a phone of its own, and with it a world of its own. */
export default async function startSandbox() {
  process.env.TZ = findMorning();
  const sandbox = startNode(['--import', 'tsx', 'phone/sandbox.ts'], {
    stdio: ['ignore', 'inherit', 'inherit', 'ipc'],
  });
  const ended = once(sandbox, 'exit').then(() => {
    throw new Error('The sandbox has ended');
  });
  const [host] = await Promise.race([once(sandbox, 'message'), ended]);
  process.env.RUVO_SANDBOX_HOST = host;
  // It ends with this process, and doesn't keep it.
  ended.catch(() => {});
  sandbox.unref();
  sandbox.channel?.unref();
}
