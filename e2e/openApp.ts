import { randomUUID } from 'node:crypto';
import { mkdirSync, writeFileSync } from 'node:fs';
import { type Browser, type BrowserContext, chromium } from 'playwright-core';
import { afterAll, beforeAll, inject, onTestFinished } from 'vitest';
import type { Fault } from '../sandbox/world/faults';
import type { AnalyticsEvent } from '../sandbox/world/records';
import { lookBeforeTaps } from './haste';
import { answerOldQuestions } from './oldAnswers';

/** What failed walks leave behind. */
const FAILURES = '.cache/walks';

/** Enough for a busy machine; while all is well nobody waits for it. */
const PATIENCE_MS = 45_000;

const PHONE = { viewport: { width: 390, height: 844 }, isMobile: true, hasTouch: true };
const LAPTOP = { viewport: { width: 1280, height: 800 } };

type Failure = Omit<Fault, 'times'> & { times?: number };

type Options = {
  os?: 'android' | 'ios';
  /** What follows the address of the app. */
  path?: string;
  /** The laptop's window, where the app stands in a phone: reach it by `page.frameLocator('iframe')`. */
  isOnLaptop?: boolean;
  /** Build settings that differ from the sandbox's own. */
  settings?: Record<string, string>;
  isOnline?: boolean;
  /** The page's clock can be wound forward, by `page.clock`. */
  hasOwnClock?: boolean;
  /** Its owner has still to say whether messages may come, and the like. */
  isNewPhone?: boolean;
  /** What else the owner has said already. */
  permissions?: { location?: 'granted' | 'blocked' };
  /** What goes wrong from the start on. */
  failures?: Failure[];
};

let browser: Browser;
beforeAll(async () => {
  browser = await chromium.connect(inject('browser'));
});
afterAll(() => browser.close());

/** The sandbox as this phone meets it. */
const sandboxOf = ({ request }: BrowserContext) => ({
  setOnline: (online: boolean) => request.post('/sandbox/network', { data: { online } }),
  isOnline: async () => (await request.get('/generate_204')).status() === 204,
  fail: (failure: Failure) => request.post('/sandbox/faults', { data: failure }),
  endFailures: () => request.delete('/sandbox/faults'),
  /** Sets off what `/sandbox/<name>` offers: maintenance, another device, … */
  setOff: (name: string, details: object = {}) => request.post(`/sandbox/${name}`, { data: details }),
  reset: () => request.post('/sandbox/reset'),
  readEvents: async (): Promise<AnalyticsEvent[]> => (await request.get('/sandbox/events')).json(),
  /** The loyalty programme's own book. */
  readRewards: async (): Promise<{ availablePoints: number; activations: object[] }> =>
    (await request.get('/sandbox/rewards')).json(),
});

/** Keeps what the pages say; after a failed walk it stands in a file beside a picture of each page. */
function keepEvidence(context: BrowserContext) {
  const lines: string[] = [];
  context.on('console', message => lines.push(`${message.type()}: ${message.text()}`));
  context.on('weberror', fault => lines.push(`uncaught: ${fault.error().stack}`));
  context.on('response', response => {
    if (response.status() >= 400) lines.push(`${response.status()}: ${response.request().method()} ${response.url()}`);
  });

  return async (name: string) => {
    const file = `${FAILURES}/${name.replace(/\W+/g, '-')}`;
    mkdirSync(FAILURES, { recursive: true });
    writeFileSync(`${file}.log`, lines.join('\n'));
    const pages = context.pages().map((page, index) => page.screenshot({ path: `${file}-${index + 1}.png` }));
    await Promise.allSettled(pages);
  };
}

/** Opens the app on a phone of its own, which nobody else has touched and which is gone after the walk. */
export async function openApp({
  os = 'android',
  path = '',
  isOnLaptop = false,
  settings,
  isOnline = true,
  hasOwnClock = false,
  isNewPhone = false,
  permissions,
  failures = [],
}: Options = {}) {
  const address = inject('address');
  const context = await browser.newContext({ baseURL: address, ...(isOnLaptop ? LAPTOP : PHONE) });
  context.setDefaultTimeout(PATIENCE_MS);
  const saveEvidence = keepEvidence(context);
  onTestFinished(async ({ task }) => {
    if (task.result?.state === 'fail') await saveEvidence(task.name);
    await context.close();
  });

  const cookie = (name: string, value: string) => ({ name, value: encodeURIComponent(value), url: address });
  await context.addCookies([cookie('ruvo_world', randomUUID())]);
  const answers = { notifications: 'granted', tracking: 'blocked', ...permissions };
  if (!isNewPhone) await context.addInitScript(answerOldQuestions, answers);
  await context.addInitScript(lookBeforeTaps);
  if (settings) await context.addCookies([cookie('ruvo_settings', JSON.stringify(settings))]);
  const sandbox = sandboxOf(context);
  if (!isOnline) await sandbox.setOnline(false);
  for (const failure of failures) await sandbox.fail(failure);

  const page = await context.newPage();
  if (hasOwnClock) await page.clock.install();
  const url = new URL(path, isOnLaptop ? address : `${address}/app/`);
  if (os === 'ios') url.searchParams.set('os', os);
  await page.goto(url.href);
  return { page, sandbox };
}
