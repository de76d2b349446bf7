import { readFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { type Mod, withDangerousMod } from 'expo/config-plugins';
import { version } from '../package.json';
import { sandboxSettings } from '../settings';

type Settings = Record<string, string | undefined>;

/** Single settings come from the environment: RUVO_SETTING_API_HOST=… */
const PREFIX = 'RUVO_SETTING_';

/**
 * Without one of these nobody could sign in, order or update, a feature would be off, or a customer would meet what is meant for
 * developers. All that can be set is in `src/foundation/config.ts`.
 */
export const NEEDED_BY_A_RELEASE = [
  'API_HOST',
  'BFF_HOST',
  'BACKEND',
  'APP_MAINTENANCE_STATUS_URL',
  'NETWORK_CHECK_URL',
  'AUTH_ZERO_DOMAIN',
  'AUTH_ZERO_AUDIENCE',
  'AUTH_ZERO_CLIENT_ID',
  'AUTH_ZERO_OTP_CLIENT_ID',
  'AUTH_ZERO_OTP_AUDIENCE',
  'AUTH_ZERO_ANONYMOUS_CLIENT_ID',
  'AUTH_ZERO_ANONYMOUS_CLIENT_SECRET',
  'AUTH_ZERO_CLAIM_NAMESPACE',
  'ENCRYPTION_SALT',
  'ANALYTICS_URL',
  'GOOGLE_PLACES_API_KEY',
  'APP_STORE_ID',
  'BUILD_NUMBER',
  'GTM_ENV_TYPE',
  'SENTRY_ENV',
  'DAYPART_ENABLED',
  'SPOTLIGHT_ENABLED',
  'FUEL_BURN_ENABLED',
  'WEB_SITE_URL',
  'REWARDS_SITE_URL',
  'FOUNDATION_SITE_URL',
  'STATIC_CONTENT_URL',
  'FEEDBACK_FORM_URL',
  'SUPPORT_PHONE_NUMBER',
];

/** The app reads texts, and JSON has numbers and switches as well: "TRUE" is on for every reader, "false" is off. */
function readRelease(file: string): Settings {
  const all = Object.entries<unknown>({ ...JSON.parse(readFileSync(file, 'utf8')) });
  const given = all.filter(([, value]) => value !== null);
  const odd = given.filter(([, value]) => typeof value === 'object').map(([key]) => key);
  if (odd.length) throw new Error(`${file} has a list or an object where a text belongs: ${odd.join(', ')}`);
  return Object.fromEntries(given.map(([key, value]) => [key, value === true ? 'TRUE' : String(value)]));
}

/** What the shell says: a release names its own file of settings, any other build talks to a sandbox. */
function chooseSettings(): Settings {
  const { RUVO_SETTINGS_FILE, RUVO_SANDBOX_HOST = 'localhost:4100' } = process.env;
  const fromEnvironment = Object.fromEntries(
    Object.entries(process.env)
      .filter(([name]) => name.startsWith(PREFIX))
      .map(([name, value]) => [name.slice(PREFIX.length), value]),
  );
  if (!RUVO_SETTINGS_FILE) return { ...sandboxSettings(RUVO_SANDBOX_HOST), ...fromEnvironment };

  const settings: Settings = { ...readRelease(RUVO_SETTINGS_FILE), ...fromEnvironment, APP_VERSION: version };
  const missing = NEEDED_BY_A_RELEASE.filter(key => !settings[key]);
  if (missing.length) throw new Error(`The release of ${RUVO_SETTINGS_FILE} lacks ${missing.join(', ')}`);
  return settings;
}

/** In a native project. */
const KEPT = 'settings.json';

/**
 * A native build asks once more, and one made in Xcode's window knows nothing of the shell. So it gets what its project was
 * generated with.
 */
function readKeptSettings(): Settings | undefined {
  const isNativeBuild = process.argv[1]?.endsWith('getAppConfig.js');
  if (isNativeBuild) return JSON.parse(readFileSync(join(process.env.PODS_ROOT ? 'ios' : 'android', KEPT), 'utf8'));
}

/** Whoever has the app can read them. The gateway's own secret, which a release's file may name as well, stays out. */
export function readSettings() {
  const { CLIENT_SECRET: _, ...settings } = readKeptSettings() ?? chooseSettings();
  return settings;
}

const keep: Mod = async project => {
  await writeFile(join(project.modRequest.platformProjectRoot, KEPT), JSON.stringify(project.extra?.settings));
  return project;
};

export const withKeptSettings = (config: ExpoConfig) =>
  withDangerousMod(withDangerousMod(config, ['android', keep]), ['ios', keep]);
