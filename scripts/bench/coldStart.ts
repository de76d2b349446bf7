import type { Browser, Cookie } from 'playwright-core';
import { signIn } from '../../e2e/signIn';
import { createSandbox } from '../../sandbox/server';
import type { Pair } from './ratio';

const STARTS = 9;

/** A shorter wait is for the eye, such as the start-up animation's; a longer one guards a request. */
const LONGEST_SHOW_MS = 4000;

type Watch = { longestShow: number; text: string };

/** Runs in the page before anything else: leaves the waits out and tells when there is something to read. */
function watch({ longestShow, text }: Watch) {
  const { setTimeout: wait } = window;
  const hurry = (run: () => void, delay = 0, ...rest: unknown[]) => wait(run, delay < longestShow ? 0 : delay, ...rest);
  Object.assign(window, { setTimeout: hurry });

  const isReadable = () => {
    const read = document.body?.querySelector('#root')?.textContent;
    return read?.includes(text) && read !== '' && !document.querySelector('[role=progressbar]');
  };
  const look = () => {
    if (isReadable()) console.info(performance.now());
    else requestAnimationFrame(look);
  };
  look();
}

const PHONE = { viewport: { width: 390, height: 844 } };

/** What a start finds on the phone, and what must be there to read before it counts. */
type Found = { cookies: Cookie[]; stored: Record<'local' | 'session', [string, string][]>; text: string };
const NOTHING: Found = { cookies: [], stored: { local: [], session: [] }, text: '' };

async function start(browser: Browser, address: string, { cookies, stored, text }: Found = NOTHING) {
  const context = await browser.newContext(PHONE);
  await context.addCookies(cookies);
  // Where tsx has put its marks, they must mean something in the page, too.
  await context.addInitScript('globalThis.__name = value => value');
  await context.addInitScript(watch, { longestShow: LONGEST_SHOW_MS, text });
  await context.addInitScript(({ local, session }) => {
    for (const [key, value] of local) localStorage.setItem(key, value);
    for (const [key, value] of session) sessionStorage.setItem(key, value);
  }, stored);
  const page = await context.newPage();
  // The page tells by itself: asking it would keep it from its work.
  const told = page.waitForEvent('console', message => message.type() === 'info');
  await page.goto(`${address}/app/`);
  const readableAt = Number((await told).text());
  await context.close();
  return readableAt;
}

type Builds = { own: string; base: string };

/** By turns, so that whatever else the machine does meets both. */
async function compareStarts(
  browser: Browser,
  builds: Builds,
  starts: number,
  prepare: (address: string) => Promise<Found>,
) {
  const sandboxes = {
    own: await createSandbox({ appSource: { build: builds.own } }),
    base: await createSandbox({ appSource: { build: builds.base } }),
  };
  const addresses = { own: await sandboxes.own.listen(), base: await sandboxes.base.listen() };
  const found = await prepare(addresses.own);

  const pairs: Pair[] = [];
  for (let count = 0; count < starts; count += 1) {
    pairs.push({ own: await start(browser, addresses.own, found), base: await start(browser, addresses.base) });
  }
  await Promise.all([sandboxes.own.close(), sandboxes.base.close()]);
  return pairs;
}

/** From opening the address to the first readable screen, against an empty app that was built with the same versions. */
export const measureColdStart = (browser: Browser, builds: Builds, starts = STARTS) =>
  compareStarts(browser, builds, starts, async () => NOTHING);

/** The phone of a customer who has seen Home once. */
async function signInOnce(browser: Browser, address: string): Promise<Found> {
  const context = await browser.newContext(PHONE);
  const page = await context.newPage();
  await page.goto(`${address}/app/`);
  await signIn(page);
  await page.getByRole('button', { name: 'Next', exact: true }).click();
  await page.getByRole('button', { name: 'Allow', exact: true }).click();
  await page.getByTestId('campaign_tile_carousel').waitFor();
  const stored = await page.evaluate(() => ({
    local: Object.entries<string>(localStorage),
    session: Object.entries<string>(sessionStorage),
  }));
  const cookies = await context.cookies();
  await context.close();
  return { cookies, stored, text: 'Your points' };
}

/** From opening the address to a Home that a signed-in customer can use, against the first screen of a guest. */
export async function measureSignedInStart(browser: Browser, build: string, starts = STARTS): Promise<Pair[]> {
  const sandbox = await createSandbox({ appSource: { build } });
  const address = await sandbox.listen();
  const found = await signInOnce(browser, address);
  const pairs: Pair[] = [];
  for (let count = 0; count < starts; count += 1) {
    pairs.push({ own: await start(browser, address, found), base: await start(browser, address) });
  }
  await sandbox.close();
  return pairs;
}

/** From opening the address to the points on Home, against an empty app, in a browser that interprets as phones do. */
export const measureInterpretedStart = (browser: Browser, builds: Builds) =>
  compareStarts(browser, builds, STARTS, address => signInOnce(browser, address));
