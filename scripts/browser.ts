import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { homedir } from 'node:os';
import { delimiter, join } from 'node:path';
import { Problem } from './processes';

const ON_PATH = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'microsoft-edge'];

const MAC_APPS = [
  'Google Chrome.app/Contents/MacOS/Google Chrome',
  'Chromium.app/Contents/MacOS/Chromium',
  'Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
];

const WINDOWS_PROGRAMS = [
  'Google/Chrome/Application/chrome.exe',
  'Chromium/Application/chrome.exe',
  'Microsoft/Edge/Application/msedge.exe',
];

const inEach = (folders: (string | undefined)[], files: string[]) =>
  folders.flatMap(folder => (folder ? files.map(file => join(folder, file)) : []));

function usualPlaces() {
  const { env, platform } = process;
  if (platform === 'darwin') return inEach(['/Applications', join(homedir(), 'Applications')], MAC_APPS);
  if (platform !== 'win32') return inEach((env.PATH ?? '').split(delimiter), ON_PATH);
  return inEach([env.PROGRAMFILES, env['PROGRAMFILES(X86)'], env.LOCALAPPDATA], WINDOWS_PROGRAMS);
}

/** A Chrome or Chromium of this machine; CHROME_PATH names one that stands elsewhere. */
const findBrowser = () => [process.env.CHROME_PATH ?? '', ...usualPlaces()].find(existsSync);

const isDebian = () => existsSync('/etc/os-release') && /^ID=debian$/m.test(readFileSync('/etc/os-release', 'utf8'));

function installFromDebian() {
  if (process.getuid?.() !== 0 || !isDebian()) return;
  console.log('Installing Chromium …');
  const apt = (...args: string[]) =>
    spawnSync('apt-get', args, { stdio: 'ignore', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } });
  apt('update');
  apt('install', '--yes', '--no-install-recommends', 'chromium');
}

export function requireBrowser() {
  const browser = findBrowser();
  if (browser) return browser;
  installFromDebian();
  const installed = findBrowser();
  if (!installed) {
    throw new Problem('The walks need a browser: install Chrome or Chromium, or name one in CHROME_PATH.');
  }
  return installed;
}
