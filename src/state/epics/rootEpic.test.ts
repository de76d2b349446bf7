import { readdirSync } from 'node:fs';
import { expect, it } from 'vitest';
import { EPIC_ORDER, inOrder } from './epicOrder';
import { featureEpics } from './featureEpics';
import { firstEpics } from './firstEpics';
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
  const ownName = (name: string) => {
    const kind = name.replace(/^create/, '');
    return `own${kind[0]?.toUpperCase()}${kind.slice(1)}`;
  };
  expect(written.filter(name => !(name in epics) && !(ownName(name) in epics))).toEqual([]);
});

it('gives every epic a place of its own, whichever table it comes from', () => {
  const first = inOrder(firstEpics);
  const later = inOrder(featureEpics, first.length);
  expect(first.filter((epic, place) => epic && later[place])).toEqual([]);
  expect([...first, ...later].filter(Boolean)).toHaveLength(Object.keys(epics).length);
});
