import { readdirSync } from 'node:fs';
import { expect, it } from 'vitest';
import { EPIC_ORDER } from './epicOrder';
import { epics } from './rootEpic';

const names: readonly string[] = EPIC_ORDER;
const isEpic = (name: string) => names.includes(name) || name.endsWith('Epic');

it('runs every epic that somebody wrote', async () => {
  const files = readdirSync('src/state/epics', { recursive: true, encoding: 'utf8' }).filter(file =>
    /^[\w/]+\.ts$/.test(file),
  );
  const modules: object[] = await Promise.all(files.map(file => import(`./${file.slice(0, -3)}.ts`)));
  const written = modules.flatMap(module => Object.keys(module)).filter(isEpic);
  expect(written.length).toBeGreaterThan(0);
  expect(written.filter(name => !(name in epics))).toEqual([]);
});
