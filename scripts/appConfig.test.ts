/*
 * Generates the Android and iOS projects once with Expo's prebuild, then reads the resulting files
 * and checks what they declare. The beforeAll step builds a stand-alone project folder out of
 * links, copies and made-up settings, and the tests look for those same values in the output. Most
 * tests only read; two run Node again in that folder, for the public config and for the config
 * embedded by a native build. The folder is removed at the end.
 */
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { join, parse, resolve } from 'node:path';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { dependencies } from '../package.json';
import { NEEDED_BY_A_RELEASE } from './phoneSettings';
import { runNode } from './processes';

const PROJECT = resolve('.cache/prebuild');
const read = (file: string) => readFileSync(`${PROJECT}/${file}`, 'utf8');
/**
 * Gives the first group of each match, sorted, so the order within a file doesn't matter. The
 * pattern needs its g flag, or matchAll throws.
 */
const matches = (text: string, pattern: RegExp) => Array.from(text.matchAll(pattern), ([, found]) => found).sort();

const clear = () => rmSync(PROJECT, { recursive: true, force: true });

/** The native projects as an app store sees them, in a folder of their own. */
beforeAll(async () => {
  // A run that was cut short may have left its links, and symlinkSync fails where a name is taken.
  clear();
  mkdirSync(PROJECT, { recursive: true });
  for (const name of ['app.config.ts', 'node_modules', 'scripts', 'settings', 'src', 'tsconfig.json']) {
    symlinkSync(resolve(name), `${PROJECT}/${name}`);
  }
  // A copy and not a link, because a prebuild may rewrite package.json, and that must not reach
  // the real one.
  copyFileSync('package.json', `${PROJECT}/package.json`);
  writeFileSync(`${PROJECT}/messaging.json`, '{ "project_info": {} }');
  const given = Object.fromEntries(NEEDED_BY_A_RELEASE.map(key => [key, 'given']));
  // BUILD_NUMBER stands after the spread, so 203 wins even if the needed keys include it. The test
  // of build numbers looks for it.
  writeFileSync(`${PROJECT}/release.json`, JSON.stringify({ ...given, BUILD_NUMBER: 203 }));
  const env = {
    CI: '1',
    EXPO_NO_TELEMETRY: '1',
    RUVO_GOOGLE_SERVICES_FILE: './messaging.json',
    RUVO_SETTINGS_FILE: './release.json',
    RUVO_SETTING_API_HOST: 'api.ruvo.example',
  };
  const options = { cwd: PROJECT, env };
  const { isGood, output } = await runNode(['node_modules/expo/bin/cli', 'prebuild', '--no-install'], options);
  // The command's own output becomes the error, as it tells more than a missing file in a later
  // test would.
  if (!isGood) throw new Error(output);
});
afterAll(clear);

it('asks Android for what the app uses, and for every app that it opens', () => {
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  // The whole list is compared, so a permission that a library brings along fails as well. An
  // element with further attributes doesn't match the pattern and isn't counted.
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
  expect(manifest).toContain('android.media.action.IMAGE_CAPTURE');
  // A fence that the car reaches is noted for after a restart, which Android lets nobody do without it.
  expect(manifest).not.toContain('RECEIVE_BOOT_COMPLETED');
});

const MAIN = 'android/app/src/main';

const xmlIn = (folder: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter(file => file.endsWith('.xml'))
    .map(file => readFileSync(join(folder, file), 'utf8'));

/** What a folder of resources has, as Android's files name it: "drawable/icon". */
function resourcesIn(folder: string) {
  // Many packages have no Android resources, and add nothing.
  if (!existsSync(folder)) return [];
  const files = readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(parse);
  // Files count by folder and name without the qualifier: "drawable-hdpi/icon.png" gives
  // "drawable/icon". Values count by their tag: a string named "app_name" in "values/strings.xml"
  // gives "string/app_name".
  return [
    ...files.map(({ dir, name }) => `${dir.replace(/-.*/, '')}/${name}`),
    ...xmlIn(folder).flatMap(text =>
      Array.from(text.matchAll(/<(\w+) name="([^"]+)"/g), ([, kind, name]) => `${kind}/${name}`),
    ),
  ];
}

it('names nothing in the Android project that it lacks', () => {
  const own = resolve(PROJECT, MAIN, 'res');
  const packages = Object.keys(dependencies).map(name => resolve('node_modules', name, 'android/src/main/res'));
  const known = new Set([own, ...packages].flatMap(resourcesIn));
  const named = [...xmlIn(own), read(`${MAIN}/AndroidManifest.xml`)].flatMap(text => matches(text, /@(\w+\/[\w.]+)/g));
  // Those of Android's own design library come with the build.
  const lacking = named.filter(name => !known.has(name ?? '') && !name?.includes('/abc_'));
  // Shows that the search finds names at all; with an empty list the next check would pass for
  // nothing.
  expect(named).toContain('drawable/splashscreen_logo');
  expect(lacking).toEqual([]);
});

it('lets messages reach an Android phone, under the chain’s own sign', () => {
  expect(read('android/app/google-services.json')).toContain('project_info');
  expect(read('android/app/build.gradle')).toContain("apply plugin: 'com.google.gms.google-services'");
  expect(read('android/app/src/main/AndroidManifest.xml')).toContain('default_notification_icon');
});

it('lets Android follow what opens the app once, though it builds the app anew', () => {
  const activity = read('android/app/src/main/java/com/ruvo/app/MainActivity.kt');
  // The order counts: the new intent must be in place before the superclass passes it on.
  expect(activity).toMatch(/onNewIntent\(.*\s+setIntent\(intent\)\s+super\.onNewIntent/);
  // An activity that is restored or opened from the history gets another intent before onCreate,
  // so that the old link isn't followed again.
  expect(activity).toMatch(/savedInstanceState != null \|\| isFromHistory\) intent = .*\s+super\.onCreate\(null\)/);
});

it('has Android close a page that has led back, so that the next one can show', () => {
  const activity = read('android/app/src/main/java/com/ruvo/app/MainActivity.kt');
  // Takes the class name from the generated activity and looks for its source in the installed
  // package. If either has changed, the file isn't found and the test fails.
  const [, page = ''] = activity.match(/className == "([\w.]+)"\) task\.finishAndRemoveTask/) ?? [];
  const source = `android/src/main/java/${page.replaceAll('.', '/')}.kt`;
  expect(readFileSync(`node_modules/expo-web-browser/${source}`, 'utf8')).toContain('class BrowserProxyActivity');
  // Whole lines are matched, so the two calls count and the function's declaration doesn't.
  expect(activity.match(/^ +closeAnsweredPage\(intent\)$/gm)).toHaveLength(2);
});

it('lets Android send nothing that is paid for a second time by itself', () => {
  const source = 'android/app/src/main/java/com/ruvo/app';
  expect(read(`${source}/SentOnce.java`)).toContain('isOneShot');
  // The factory must be set right before React Native loads, so that its network clients are made
  // with it. OkHttp sends a one-shot body at most once.
  expect(read(`${source}/MainApplication.kt`)).toMatch(
    /setOkHttpClientFactory\(SentOnce\(\)\)\s+loadReactNative\(this\)/,
  );
});

it('keeps the gateway’s secret out of the app', async () => {
  const options = { cwd: PROJECT, env: { RUVO_SETTING_CLIENT_SECRET: 'the-gateway-alone-knows' } };
  const { output } = await runNode(['node_modules/expo/bin/cli', 'config', '--type', 'public', '--json'], options);
  // Proves that the settings were printed, since an empty output would also lack the secret.
  expect(output).toContain('AUTH_ZERO_CLIENT_ID');
  expect(output).not.toContain('the-gateway-alone-knows');
});

it('tells an iPhone what each permission is for, and what the app does while it is closed', () => {
  const info = read('ios/Ruvo/Info.plist');
  // Asks for at least 40 characters of explanation; a permission with a shorter text drops out of
  // the list and fails the comparison.
  expect(matches(info, /<key>NS(\w+)UsageDescription<\/key>\s*<string>[^<]{40}/g)).toEqual([
    'Camera',
    'LocationAlways',
    'LocationAlwaysAndWhenInUse',
    'LocationWhenInUse',
    'Microphone',
    'Motion',
    'PhotoLibrary',
    'PhotoLibraryAdd',
    'UserTracking',
  ]);
  // Cuts out this one array first, so that strings elsewhere in the file don't count. Without the
  // key the list stays empty and the test fails.
  const modes = /<key>UIBackgroundModes<\/key>\s*<array>([\s\S]*?)<\/array>/.exec(info)?.[1] ?? '';
  expect(matches(modes, /<string>(.*)<\/string>/g)).toEqual(['location', 'remote-notification']);
});

it('starts an iPhone’s app as Apple wants it, in red from the first moment', () => {
  expect(read('ios/Ruvo/Info.plist')).toContain('<key>UIApplicationSceneManifest</key>');
  expect(read('ios/Ruvo/SplashScreen.storyboard')).toMatch(
    /<color key="backgroundColor" name="SplashScreenBackground"/,
  );
});

it('numbers each build, so that a shop takes the next one', () => {
  expect(read('android/app/build.gradle')).toContain('versionCode 203');
  expect(read('ios/Ruvo/Info.plist')).toMatch(/<key>CFBundleVersion<\/key>\s*<string>203</);
});

it.each([
  ['Android Studio', {}],
  ['Xcode', { PODS_ROOT: resolve(PROJECT, 'ios/Pods') }],
])('builds in the window of %s with the settings that the project was generated with', async (_, env) => {
  // The script is given the project and the folder to write app.config into. The environments
  // passed here name no API host, so the one found must come from the prebuild.
  const embed = [resolve('node_modules/expo-constants/scripts/getAppConfig.js'), PROJECT, resolve(PROJECT, 'android')];
  const { isGood, output } = await runNode(embed, { cwd: PROJECT, env });
  if (!isGood) throw new Error(output);
  expect(JSON.parse(read('android/app.config')).extra.settings.API_HOST).toBe('api.ruvo.example');
});
