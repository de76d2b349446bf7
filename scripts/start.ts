import { openSandbox } from '../sandbox/open';
import { buildWeb } from './buildWeb';
import { ownPort } from './ports';
import { command } from './processes';

command(async () => {
  const port = await ownPort();
  await openSandbox({ build: await buildWeb() }, port);
});
