import { setTimeout as wait } from 'node:timers/promises';
import { isForPhones, networkAddress } from '../sandbox/open';
import { claimPort, ownPort } from './ports';
import { command, startNode } from './processes';

async function untilOpen(url: string) {
  while (!(await fetch(url).catch(() => undefined))?.ok) await wait(100);
}

command(async () => {
  const port = String(await ownPort());
  const bundlerPort = String(await claimPort(0));
  const bundler = `http://127.0.0.1:${bundlerPort}`;

  // A phone that loads the app from the bundler finds the sandbox over the network, if it is let in.
  const reach = isForPhones ? '--lan' : '--localhost';
  const bundling = startNode(['node_modules/expo/bin/cli', 'start', '--port', bundlerPort, reach], {
    env: { RUVO_SANDBOX_HOST: `${(isForPhones && networkAddress()) || 'localhost'}:${port}` },
  });
  bundling.once('exit', code => process.exit(code ?? 0));
  await untilOpen(`${bundler}/status`);

  const sandbox = startNode(
    ['node_modules/tsx/dist/cli.mjs', 'watch', 'scripts/devSandbox.ts', ...process.argv.slice(3)],
    {
      env: { PORT: port, RUVO_BUNDLER: bundler },
      stdio: ['ignore', 'inherit', 'inherit'],
    },
  );
  sandbox.once('exit', code => process.exit(code ?? 0));
});
