const { spawnSync } = require('node:child_process');
const { readFileSync } = require('node:fs');
const { join } = require('node:path');

const ROOT = join(__dirname, '..');

function readPackages(file) {
  try {
    return JSON.parse(readFileSync(join(ROOT, file), 'utf8')).packages;
  } catch {
    return {};
  }
}

/** By what is there, not by dates: a checkout touches the lock file without changing it. */
function isComplete() {
  const installed = readPackages('node_modules/.package-lock.json');
  return Object.entries(readPackages('package-lock.json')).every(([path, { version, optional, devOptional }]) => {
    const isForOtherSystems = (optional || devOptional) && !installed[path];
    return path === '' || isForOtherSystems || installed[path]?.version === version;
  });
}

function explain(output) {
  if (/ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ETIMEDOUT|ENETUNREACH|ERR_SOCKET_TIMEOUT/.test(output)) {
    return 'Ruvo has to install its packages once, and the network is out of reach. Connect and try again.';
  }
  return `The packages could not be installed:\n${output}`;
}

if (!isComplete()) {
  console.log('Installing packages (a minute or two, only this once) …');
  // The npm that runs this command, where one does: Windows starts no "npm" without a shell.
  const npm = process.env.npm_execpath;
  const [command, first] = npm ? [process.execPath, [npm]] : ['npm', []];
  const options = [
    'ci',
    '--no-audit',
    '--no-fund',
    '--ignore-scripts',
    '--loglevel=error',
    '--fetch-retry-mintimeout=2000',
  ];
  const { status, stdout, stderr } = spawnSync(command, [...first, ...options], { cwd: ROOT, encoding: 'utf8' });
  if (status !== 0) {
    console.error(explain(`${stderr}${stdout}`));
    process.exit(1);
  }
}

require('./patchPackages.cjs');
