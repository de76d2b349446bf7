import { readFileSync } from 'node:fs';
import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import { type Mod, withDangerousMod } from 'expo/config-plugins';
import { sandboxSettings } from '../settings';

type Settings = Record<string, string | undefined>;

/** Single settings come from the environment: RUVO_SETTING_API_HOST=… */
const PREFIX = 'RUVO_SETTING_';

/** What the shell says: a release names its own file of settings, any other build talks to a sandbox. */
function chooseSettings(): Settings {
  const { RUVO_SETTINGS_FILE, RUVO_SANDBOX_HOST = 'localhost:4100' } = process.env;
  const fromFile = RUVO_SETTINGS_FILE
    ? JSON.parse(readFileSync(RUVO_SETTINGS_FILE, 'utf8'))
    : sandboxSettings(RUVO_SANDBOX_HOST);
  const fromEnvironment = Object.entries(process.env)
    .filter(([name]) => name.startsWith(PREFIX))
    .map(([name, value]) => [name.slice(PREFIX.length), value]);
  return { ...fromFile, ...Object.fromEntries(fromEnvironment) };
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
