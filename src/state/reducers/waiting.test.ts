/*
 * Looks for requests whose failure would leave a waiting flag raised. It collects the exported
 * action types, pairs each with its _FAILURE type, and runs both through the root reducer. Only
 * requests that raise a flag become test cases.
 */
import { readdirSync } from 'node:fs';
import { resolve } from 'node:path';
import { expect, it } from 'vitest';
import type { AppAction } from '#/state/actions';
import { createRootReducer } from './rootReducer';

/**
 * A name may have no other dot, which keeps test files out.
 */
const files = readdirSync('src/state/actions', { recursive: true, encoding: 'utf8' }).filter(file =>
  /^[^.]+\.ts$/.test(file),
);
/**
 * Awaited at the top level, because it.each needs its cases while the tests are being collected.
 */
const modules: object[] = await Promise.all(files.map(file => import(resolve('src/state/actions', file))));
const types = new Set<unknown>(modules.flatMap(module => Object.values(module)));

const reduce = createRootReducer((nav = { index: 0, routes: [] }) => nav);
const fresh = reduce(undefined, { type: 'HIDE_LOADING' });

/**
 * The field must end in one of these words.
 */
const WAITS = /^is.*(Loading|Adding|Activating)$/;

/** The flags that keep a customer waiting, but for those with which the app starts. */
const findWaiting = (state: object) =>
  Object.entries(state).flatMap(([name, slice]) =>
    Object.keys(slice)
      .filter(field => WAITS.test(field) && slice[field] === true && Reflect.get(fresh, name)[field] !== true)
      .map(field => `${name}.${field}`),
  );

const requests = [...types]
  .filter(type => typeof type === 'string' && types.has(`${type}_FAILURE`))
  .map(type => ({ type, asked: reduce(fresh, { type } as AppAction) }))
  .filter(({ asked }) => findWaiting(asked).length > 0);

it.each(requests)('nobody waits any longer once $type has failed', ({ type, asked }) => {
  const failure = { type: `${type}_FAILURE`, error: { error: 'ME0000' } };
  expect(findWaiting(reduce(asked, failure as never))).toEqual([]);
});
