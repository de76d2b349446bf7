/*
 * Starts a sandbox and sends the process that started it the host where it listens.
 */
import { createSandbox } from '../sandbox/server';
import { command } from '../scripts/processes';

command(async () => {
  const sandbox = await createSandbox();
  process.send?.(new URL(await sandbox.listen()).host);
});
