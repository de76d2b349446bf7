import { describe, expect, it, vi } from 'vitest';
import { getCurrentRoute, getFullAppVersion } from './routeHelpers';

const build = vi.hoisted(() => ({ environment: '' }));
vi.mock('./config', async importActual => ({
  ...(await importActual<typeof import('./config')>()),
  APP_VERSION: '7.1.0',
  BUILD_NUMBER: '203',
  get GTM_ENV_TYPE() {
    return build.environment;
  },
}));

const leaf = { routeName: 'HomeRoot', key: 'HomeRoot' };

describe('the current route', () => {
  it.each([
    ['lies at the bottom', { index: 0, routes: [{ ...leaf, key: 'Tabs', index: 0, routes: [leaf] }] }, leaf],
    ['may hold an empty navigator', { index: 0, routes: [{ ...leaf, routes: [] }] }, { ...leaf, routes: [] }],
    ['is none beyond the last', { index: 1, routes: [leaf] }, null],
    ['is none without routes', {}, null],
    ['is none without a state', null, null],
  ])('%s', (_, state, expected) => expect(getCurrentRoute(state)).toEqual(expected));
});

it.each([
  ['DEV', 'Version 7.1.0.203'],
  ['UAT', 'Version 7.1.0.203'],
  ['PROD', 'Version 7.1.0'],
])('tells the version of a %s build', (environment, text) => {
  build.environment = environment;
  expect(getFullAppVersion()).toBe(text);
});
