// The way into every command: `node scripts/run.cjs start`. It works on a machine with nothing but Node, so what stands in
// this file must be readable to an old one, too.
const [major, minor] = process.versions.node.split('.').map(Number);
if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Ruvo needs Node 20.19 or newer; this is ${process.versions.node}. Get one at https://nodejs.org.`);
  process.exit(1);
}

require('./installPackages.cjs');
require('tsx/cjs');
require(`./${process.argv[2]}.ts`);
