import { describe, expect, it, vi } from 'vitest';
import { getCurrentRoute, getFullAppVersion, getNavigationMode } from './routeHelpers';

const build = vi.hoisted(() => ({ environment: '' }));
const phone = vi.hoisted(() => ({ os: 'android' }));
const readMode = vi.hoisted(() => vi.fn());
vi.mock('./config', async importActual => ({
  ...(await importActual<typeof import('./config')>()),
  APP_VERSION: '7.1.0',
  BUILD_NUMBER: '203',
  get GTM_ENV_TYPE() {
    return build.environment;
  },
}));
vi.mock('#/platform/phone', () => ({ phone }));
vi.mock('#/platform/navigationBar', () => ({ getNavigationMode: readMode }));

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

describe('the navigation mode', () => {
  it.each([
    ['is what Android says', 'android', () => Promise.resolve(2), 2],
    ['is 0 when Android fails to say', 'android', () => Promise.reject(new Error('no module')), 0],
    ['is 0 on iOS', 'ios', () => Promise.resolve(2), 0],
  ])('%s', async (_, os, answer, expected) => {
    phone.os = os;
    readMode.mockImplementation(answer);
    expect(await getNavigationMode()).toBe(expected);
  });
});
