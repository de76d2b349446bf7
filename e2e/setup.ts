import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { createSandbox } from '../sandbox/server';
import { requireBrowser } from '../scripts/browser';
import { buildWeb } from '../scripts/buildWeb';

declare module 'vitest' {
  export interface ProvidedContext {
    address: string;
    browser: string;
  }
}

/** Where it is between nine and ten in the morning now: stores, kitchens and drivers have their hours. */
function findMorning() {
  const ahead = ((9 - new Date().getUTCHours() + 36) % 24) - 12;
  return `Etc/GMT${ahead > 0 ? '-' : '+'}${Math.abs(ahead)}`;
}

/** One sandbox and one browser serve all walks: each opens a window of its own, and with it a world of its own. */
export default async function setup({ provide }: TestProject) {
  process.env.TZ = findMorning();
  const sandbox = await createSandbox({ appSource: { build: await buildWeb() } });
  const browser = await chromium.launchServer({ executablePath: requireBrowser() });
  provide('address', await sandbox.listen());
  provide('browser', browser.wsEndpoint());

  return async () => {
    await browser.close();
    await sandbox.close();
  };
}
