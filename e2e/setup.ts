import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { createSandbox } from '../sandbox/server';
import { requireBrowser } from '../scripts/browser';
import { buildWeb } from '../scripts/buildWeb';
import { findMorning } from './findMorning';

declare module 'vitest' {
  export interface ProvidedContext {
    address: string;
    /** The folder of the built app. */
    build: string;
    browser: string;
  }
}

/** One sandbox and one browser serve all walks: each opens a window of its own, and with it a world of its own. */
export default async function setup({ provide }: TestProject) {
  process.env.TZ = findMorning();
  const build = await buildWeb();
  const sandbox = await createSandbox({ appSource: { build } });
  const browser = await chromium.launchServer({ executablePath: requireBrowser() });
  provide('build', build);
  provide('address', await sandbox.listen());
  provide('browser', browser.wsEndpoint());

  return async () => {
    await browser.close();
    await sandbox.close();
  };
}
