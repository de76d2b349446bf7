import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { fillInTexts } from './fillInTexts';
import { Problem, runNode } from './processes';
import { splitStart } from './splitStart';

const BUILDS = resolve('dist/web');
const BUILDS_KEPT = 10;
const DAY_MS = 24 * 60 * 60 * 1000;

/** What the built app is made of, and with. */
export const SOURCES = [
  'src',
  'public',
  'settings',
  'index.ts',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'package.json',
  'package-lock.json',
  'scripts/builtModules.ts',
  'scripts/fillInTexts.ts',
  'scripts/splitStart.ts',
];

const filesIn = (path: string): string[] => {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  return readdirSync(path)
    .sort()
    .flatMap(name => filesIn(join(path, name)));
};

function stampOfSources() {
  const hash = createHash('sha256');
  for (const file of SOURCES.flatMap(filesIn)) {
    if (!/\.test\.tsx?$/.test(file)) hash.update(file).update(readFileSync(file));
  }
  return hash.digest('hex').slice(0, 16);
}

/** Keeps the newest, and whatever is from today: a sandbox may still be serving it. */
function dropOldBuilds() {
  const builds = readdirSync(BUILDS)
    .map(name => ({ folder: join(BUILDS, name), usedAt: statSync(join(BUILDS, name)).mtimeMs }))
    .sort((left, right) => right.usedAt - left.usedAt);
  for (const { folder, usedAt } of builds.slice(BUILDS_KEPT)) {
    if (usedAt < Date.now() - DAY_MS) rmSync(folder, { recursive: true, force: true });
  }
}

type ExportOptions = { project?: string; options?: string[] };

/** Bundles the app that stands in a folder, this one unless another is named. */
export async function exportWeb(output: string, { project = '.', options = [] }: ExportOptions = {}) {
  const { isGood, output: said } = await runNode(
    [resolve('node_modules/expo/bin/cli'), 'export', '--platform', 'web', '--output-dir', output, ...options],
    { env: { CI: '1', EXPO_NO_TELEMETRY: '1' }, cwd: project },
  );
  if (isGood) return;
  rmSync(output, { recursive: true, force: true });
  throw new Problem(`The app could not be built:\n${said}`);
}

/** What a build gets beyond the bundler's own work, so that the first screen stands sooner. */
export function lightenStart(build: string) {
  fillInTexts(build);
  splitStart(build);
}

/**
 * Builds the app for the browser and gives the folder. Each state of the sources has a folder of its own: unchanged ones
 * are not built again, and a build never pulls the files from under a sandbox that is serving them.
 */
export async function buildWeb() {
  const stamp = stampOfSources();
  const folder = join(BUILDS, stamp);
  if (existsSync(folder)) {
    const now = new Date();
    utimesSync(folder, now, now);
    return folder;
  }

  console.log('Building the app …');
  const unfinished = `${folder}-${process.pid}`;
  await exportWeb(unfinished);
  lightenStart(unfinished);
  dropOldBuilds();
  // Somebody saved a file meanwhile, so this is neither the old state nor the new: good for now, not for keeping.
  if (stampOfSources() !== stamp || existsSync(folder)) return unfinished;
  renameSync(unfinished, folder);
  return folder;
}
