/*
 * Checks how page settings turn into the app's configuration, and how feature switches combine
 * them with server preferences. The configuration is worked out once, when its module loads, so a
 * test writes its settings into the page first and then loads the modules afresh.
 */
import { afterEach, expect, it, vi } from 'vitest';

/** The app as it starts in a page that holds these settings. */
async function startWith(settings?: Record<string, string>) {
  // Without this reset the imports below would return the modules of an earlier start, with that
  // start's settings.
  vi.resetModules();
  if (settings) {
    document.head.innerHTML = `<script type="application/json" id="ruvo-settings">${JSON.stringify(settings)}</script>`;
  }
  // Both imports follow the same reset, so the getters see the very configuration returned beside
  // them.
  return { ...(await import('./config')), ...(await import('./commonUtils')) };
}

// Settings left in the page would otherwise reach a later test that starts without any.
afterEach(() => {
  document.head.innerHTML = '';
});

it('puts the bases together from the hosts that the page names', async () => {
  const app = await startWith({ HTTP_SCHEME: 'http://', API_HOST: 'shop:1', BFF_HOST: 'shop:1/mobile/api' });

  expect(app).toMatchObject({
    API_HOST_MG: 'http://shop:1/v6',
    API_HOST_PG: 'http://shop:1/paymentgateway/pg/v6',
    API_HOST_BFF: 'http://shop:1/mobile/api/v1',
    ALLERGEN_URL: 'http://shop:1/disclaimer/allergen.html',
  });
});

// The first name is derived from the site's address without scheme and path. In the second the
// address alone would give 'shop:1', so the result shows that the supplied name wins.
it.each([
  [{ FOUNDATION_SITE_URL: 'https://giving.example/' }, 'giving.example'],
  [{ FOUNDATION_SITE_URL: 'http://shop:1/foundation-site', FOUNDATION_DOMAIN: 'giving.example' }, 'giving.example'],
])('names the foundation’s address as %o has it', async (settings, name) =>
  expect((await startWith(settings)).FOUNDATION_DOMAIN).toBe(name),
);

it('starts in a page without settings, over https and with the development defaults', async () => {
  const app = await startWith();

  expect(app.API_HOST_MG).toMatch(/^https:\/\/.+\/v6$/);
  expect(app).toMatchObject({ SPOTLIGHT_ENABLED: false, KEEP_TEST_IDS: true, MOB_SENTRY_DSN: undefined });
});

// The empty build number falls back to '187', and 'true' in small letters doesn't turn a switch
// on.
it('takes "false" as a value, an empty text as none, and nothing but "TRUE" as on', async () => {
  const app = await startWith({
    BRANCH_IO_TEST_MODE: 'false',
    BUILD_NUMBER: '',
    DAYPART_ENABLED: 'true',
    SPOTLIGHT_ENABLED: 'TRUE',
  });

  expect(app).toMatchObject({
    BRANCH_IO_TEST_MODE: 'false',
    BUILD_NUMBER: '187',
    DAYPART_ENABLED: false,
    SPOTLIGHT_ENABLED: true,
  });
});

it('turns a feature on only where the build and the server both do', async () => {
  // The server's words may have any capitals. The build's are stricter for the daypart, which
  // needs 'TRUE', than for fuel burn, where 'True' will do.
  const serverSays = [
    { preferenceCategory: 'daypart.feature.enabled', description: 'True' },
    { preferenceCategory: 'rewards.fuel.burn.enabled', description: 'TRUE' },
  ];
  // Each start has its own copy of the modules, so the second doesn't change what the first one
  // answers.
  const off = await startWith({ DAYPART_ENABLED: 'FALSE', FUEL_BURN_ENABLED: 'false' });
  const on = await startWith({ DAYPART_ENABLED: 'TRUE', FUEL_BURN_ENABLED: 'True' });

  expect(off.isDaypartFeatureEnabled(serverSays)).toBe(false);
  expect(off.isRewardsFuelBurnEnabled(serverSays)).toBe(false);
  expect(on.isDaypartFeatureEnabled(serverSays)).toBe(true);
  expect(on.isRewardsFuelBurnEnabled(serverSays)).toBe(true);
  // The build's switch alone is not enough without a server entry.
  expect(on.isDaypartFeatureEnabled([])).toBe(false);
});

it.each([
  ['no name at all', undefined, true],
  ['production', 'production', true],
  ['development', 'development', false],
  ['UAT', 'UAT', false],
])('tells production from the rest: %s', async (_, name, expected) => {
  // A missing name counts as production, as the first row expects.
  const { isProduction } = await startWith();
  expect(isProduction(name)).toBe(expected);
});
