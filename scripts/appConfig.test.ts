import { copyFileSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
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
  writeFileSync(`${PROJECT}/messaging.json`, '{ "project_info": {} }');
  const env = {
    CI: '1',
    EXPO_NO_TELEMETRY: '1',
    RUVO_GOOGLE_SERVICES_FILE: './messaging.json',
  };
  const options = { cwd: PROJECT, env };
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
  expect(manifest).toContain('android:scheme="waze"');
  expect(manifest.match(/<queries>/g)).toHaveLength(1);
  expect(manifest).toMatch(/<property [^>]*ALLOW_RESTRICTED_RESIZABILITY" android:value="true"/);
  // A fence that the car reaches is noted for after a restart, which Android lets nobody do without it.
  expect(manifest).not.toContain('RECEIVE_BOOT_COMPLETED');
});

it('lets messages reach an Android phone, under the chain’s own sign', () => {
  expect(read('android/app/google-services.json')).toContain('project_info');
  expect(read('android/app/build.gradle')).toContain("apply plugin: 'com.google.gms.google-services'");
  expect(read('android/app/src/main/AndroidManifest.xml')).toContain('default_notification_icon');
});

it('lets Android send nothing that is paid for a second time by itself', () => {
  const source = 'android/app/src/main/java/com/ruvo/app';
  expect(read(`${source}/SentOnce.java`)).toContain('isOneShot');
  expect(read(`${source}/MainApplication.kt`)).toMatch(
    /setOkHttpClientFactory\(SentOnce\(\)\)\s+loadReactNative\(this\)/,
  );
});

it('keeps the gateway’s secret out of the app', async () => {
  const options = { cwd: PROJECT, env: { RUVO_SETTING_CLIENT_SECRET: 'the-gateway-alone-knows' } };
  const { output } = await runNode(['node_modules/expo/bin/cli', 'config', '--type', 'public', '--json'], options);
  expect(output).toContain('AUTH_ZERO_CLIENT_ID');
  expect(output).not.toContain('the-gateway-alone-knows');
});

it('tells an iPhone what each permission is for, and what the app does while it is closed', () => {
  const info = read('ios/Ruvo/Info.plist');
  expect(matches(info, /<key>NS(\w+)UsageDescription<\/key>\s*<string>[^<]{40}/g)).toEqual([
    'Camera',
    'LocationAlways',
    'LocationAlwaysAndWhenInUse',
    'LocationWhenInUse',
    'Microphone',
    'PhotoLibraryAdd',
    'UserTracking',
  ]);
  const modes = /<key>UIBackgroundModes<\/key>\s*<array>([\s\S]*?)<\/array>/.exec(info)?.[1] ?? '';
  expect(matches(modes, /<string>(.*)<\/string>/g)).toEqual(['location', 'remote-notification']);
});
