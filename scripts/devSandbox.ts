// The part of `npm run dev` that starts again whenever the sandbox's own sources change.
import { openSandbox } from '../sandbox/open';
import { command } from './processes';

const { PORT, RUVO_BUNDLER = '' } = process.env;

command(async () => {
  await openSandbox({ bundler: RUVO_BUNDLER }, Number(PORT));
});
