import { copyFileSync, mkdirSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { resolve } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { runNode } from './processes';

const PROJECT = resolve('.cache/prebuild');
const read = (file: string) => readFileSync(`${PROJECT}/${file}`, 'utf8');
const matches = (text: string, pattern: RegExp) => Array.from(text.matchAll(pattern), ([, found]) => found).sort();

const clear = () => rmSync(PROJECT, { recursive: true, force: true });

/** The native projects as an app store sees them, in a folder of their own. */
beforeAll(async () => {
  clear();
  mkdirSync(PROJECT, { recursive: true });
  for (const name of ['app.config.ts', 'node_modules', 'scripts', 'settings', 'src', 'tsconfig.json']) {
    symlinkSync(resolve(name), `${PROJECT}/${name}`);
  }
  copyFileSync('package.json', `${PROJECT}/package.json`);
  const options = { cwd: PROJECT, env: { CI: '1', EXPO_NO_TELEMETRY: '1' } };
  const { isGood, output } = await runNode(['node_modules/expo/bin/cli', 'prebuild', '--no-install'], options);
  if (!isGood) throw new Error(output);
});
afterAll(clear);

it('asks Android for what the app uses, and for every app that it opens', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  expect(matches(manifest, /<uses-permission android:name="android\.permission\.(\w+)"\/>/g)).toEqual([
    'ACCESS_BACKGROUND_LOCATION',
    'ACCESS_COARSE_LOCATION',
    'ACCESS_FINE_LOCATION',
    'INTERNET',
    'VIBRATE',
  ]);
  expect(manifest).toContain('android:scheme="ms-outlook"');
});

it('tells an iPhone what each permission is for, and what the app does while it is closed', () => {
  const info = read('ios/Ruvo/Info.plist');
  expect(matches(info, /<key>NS(\w+)UsageDescription<\/key>\s*<string>[^<]{40}/g)).toEqual([
    'LocationAlways',
    'LocationAlwaysAndWhenInUse',
    'LocationWhenInUse',
    'UserTracking',
  ]);
  const modes = /<key>UIBackgroundModes<\/key>\s*<array>([\s\S]*?)<\/array>/.exec(info)?.[1] ?? '';
  expect(matches(modes, /<string>(.*)<\/string>/g)).toEqual(['location', 'remote-notification']);
});
