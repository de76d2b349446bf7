import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { version } from '../package.json';
import { NEEDED_BY_A_RELEASE, readSettings } from './phoneSettings';

const live = Object.fromEntries(NEEDED_BY_A_RELEASE.map(key => [key, `live-${key}`]));

const release = (settings: object) => {
  const file = join(mkdtempSync(join(tmpdir(), 'ruvo-release-')), 'release.json');
  writeFileSync(file, JSON.stringify(settings));
  vi.stubEnv('RUVO_SETTINGS_FILE', file);
};

/** What the app makes of the settings. */
async function startApp() {
  vi.resetModules();
  vi.doMock('#/platform/buildSettings', () => ({ buildSettings: readSettings() }));
  vi.doMock('#/platform/phone', () => ({ phone: {} }));
  vi.doMock('#/platform/statusBar', () => ({}));
  return import('#/foundation/config');
}

beforeEach(() => release(live));
afterEach(() => void vi.unstubAllEnvs());

it('refuses a release that lacks what it needs, and names it', () => {
  release({ ...live, API_HOST: '', APP_STORE_ID: undefined });
  expect(readSettings).toThrow(/API_HOST, APP_STORE_ID$/);
  vi.stubEnv('RUVO_SETTING_API_HOST', 'api.ruvo.example');
  expect(readSettings).toThrow(/lacks APP_STORE_ID$/);
  vi.stubEnv('RUVO_SETTING_APP_STORE_ID', '1234567890');
  expect(readSettings()).toMatchObject({ API_HOST: 'api.ruvo.example', APP_STORE_ID: '1234567890' });
});

it('has one version, whatever a file of settings has kept', () => {
  release({ ...live, APP_VERSION: '7.0.0' });
  expect(readSettings().APP_VERSION).toBe(version);
});

it.each([true, false])('takes a number, and a switch that is %s, for what it says', async isOn => {
  const switches = { DAYPART_ENABLED: isOn, FUEL_BURN_ENABLED: isOn, BRANCH_IO_TEST_MODE: isOn };
  release({ ...live, ...switches, BUILD_NUMBER: 203, APP_STORE_ID: 1234567890 });
  const app = await startApp();
  expect(app.DAYPART_ENABLED).toBe(isOn);
  expect(app.FUEL_BURN_ENABLED.toLowerCase()).toBe(String(isOn));
  expect(app.BRANCH_IO_TEST_MODE === 'false').toBe(!isOn);
  expect(app).toMatchObject({ BUILD_NUMBER: '203', APP_STORE_ID: '1234567890' });
});

it('refuses what is no setting, and takes null for none', () => {
  release({ ...live, API_HOST: null });
  expect(readSettings).toThrow(/lacks API_HOST$/);
  release({ ...live, API_HOST: ['api.ruvo.example'], BFF_HOST: { live: 'bff.ruvo.example' } });
  expect(readSettings).toThrow(/an object where a text belongs: API_HOST, BFF_HOST$/);
});

it('leaves nothing in a release that leads to a developer’s host, to nobody’s, or to a page that the gateway may lack', async () => {
  const app = await startApp();
  expect(app.API_HOST_MG).toBe('https://live-API_HOST/v6');
  expect(Object.entries(app).filter(([, value]) => /\.example|-555-/.test(String(value)))).toEqual([]);
  const atTheGateway = Object.entries(app).filter(([, value]) => String(value).includes('live-API_HOST'));
  expect(atTheGateway.map(([key]) => key)).toEqual(['API_HOST', 'API_HOST_MG', 'API_HOST_PG', 'ALLERGEN_URL']);
});
