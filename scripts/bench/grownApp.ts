import { cpSync, existsSync, mkdirSync, readdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { SOURCES } from '../buildWeb';

const TIMES = [1, 2, 3];
const FEATURES = ['order', 'pay', 'checkout', 'stores', 'in-app-delivery'];
const SCREENS = ['order/menu', 'order/item-customization', 'order/bag', 'pay', 'checkout', 'stores', 'in-app-delivery'];
const KEPT = ['scripts', 'tsconfig.json', ...SOURCES];
const COPIED = new RegExp(`'#/(state|${FEATURES.join('|')})/`, 'g');

const nameCopy = (path: string, time: number) => path.replace(/^[^/]+/, folder => `${folder}${time}`);

function replaceIn(file: string, text: string, by: string) {
  const source = readFileSync(file, 'utf8');
  if (!source.includes(text)) throw new Error(`${file} no longer holds "${text}": tell the bench where things are now`);
  writeFileSync(file, source.replace(text, by));
}

/** A copied folder reads the copies beside it. */
function copy(path: string, folder: string, time: number) {
  cpSync(path, folder, { recursive: true });
  for (const name of readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter(name => /\.tsx?$/.test(name))) {
    const file = join(folder, name);
    writeFileSync(file, readFileSync(file, 'utf8').replace(COPIED, `'#/$1${time}/`));
  }
}

/** The app as it may be one day: with all screens, slices and epics of today three times more. Returns its folder. */
export function growApp() {
  const folder = resolve('.cache/bench/grownApp');
  rmSync(folder, { recursive: true, force: true });
  mkdirSync(folder, { recursive: true });
  for (const path of KEPT) cpSync(path, join(folder, path), { recursive: true });
  symlinkSync(resolve('node_modules'), join(folder, 'node_modules'));

  const src = join(folder, 'src');
  for (const time of TIMES) {
    for (const path of ['state', ...FEATURES]) {
      copy(join('src', path), join(src, nameCopy(path, time)), time);
    }
  }
  const screens = SCREENS.filter(path => existsSync(join('src', path, 'screens.ts')));
  const grown = TIMES.flatMap(time => [
    ...screens.map(path => `later(() => import('./${nameCopy(path, time)}/screens'));`),
    `afterFirstScreen(() => import('./state${time}/epics/featureEpics'), () => {});`,
  ]);
  const helpers = "import { afterFirstScreen, later } from './foundation/later';";
  writeFileSync(join(src, 'grown.ts'), [helpers, ...grown].join('\n'));
  replaceIn(
    join(folder, 'index.ts'),
    "import { App } from './src/App';",
    "import { App } from './src/App';\nimport './src/grown';",
  );

  const root = join(src, 'state/reducers/rootReducer.ts');
  const roots = TIMES.map(
    time => `import { createRootReducer as create${time} } from '../../state${time}/reducers/rootReducer';\n`,
  );
  writeFileSync(root, roots.join('') + readFileSync(root, 'utf8'));
  replaceIn(root, '    nav,\n', `    nav,\n${TIMES.map(time => `    grown${time}: create${time}(nav),\n`).join('')}`);
  return folder;
}
