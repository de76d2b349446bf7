import type { Browser, Page } from 'playwright-core';
import { answerOldQuestions } from '../../e2e/oldAnswers';
import { signIn } from '../../e2e/signIn';
import { createSandbox } from '../../sandbox/server';
import type { RewardsResponse } from '../../src/state/actions/rewards/rewards';
import type { Pair } from './ratio';

const ROUNDS = 11;
const TILE = '[data-testid=reward_store_offer_bttn]';

type Watched = Window & { drawingMs?: number };

/** Runs in the page before anything else: times the way from a reply to the first of its offers. */
function watch(tile: string) {
  const page = window as Watched;
  const timeTile = (name: string, from: number) =>
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => {
        if (document.querySelector(tile)?.textContent?.startsWith(name)) page.drawingMs = performance.now() - from;
        else timeTile(name, from);
      };
      port2.postMessage(undefined);
    });

  const { fetch: ask } = window;
  window.fetch = async (...request) => {
    const reply = await ask(...request);
    if (new URL(reply.url).pathname.endsWith('/customer/rewards')) {
      const { rewardStoreOffers } = await reply.clone().json();
      timeTile(rewardStoreOffers[0].offer[0].title, performance.now());
    }
    return reply;
  };
}

/** Each store has offers of its own, so that none is taken for the last one. */
const storeOf = (prices: number, offersEach: number, name: string): RewardsResponse => ({
  availablePoints: 1200,
  rewardStoreOffers: Array.from({ length: prices }, (_, price) => ({
    pointsCategory: 100 * (price + 1),
    offer: Array.from({ length: offersEach }, (_, offer) => ({
      offerId: `${name}-${price}-${offer}`,
      title: `${name} ${offer}`,
      description: 'With all that belongs on it',
      points: 100 * (price + 1),
      barcode: '99005201',
      couponRedemptionType: 'EVERGREEN',
      redemptionChannels: ['IN_STORE', 'IN_APP'],
    })),
  })),
});

const openTab = (page: Page, name: RegExp) => page.getByRole('tab', { name }).click();

/** A rewards store of 600 offers in 20 prices against one of 30 in 3: what isn't seen isn't drawn. */
export async function measureRewardsStore(browser: Browser, build: string, rounds = ROUNDS): Promise<Pair[]> {
  const sandbox = await createSandbox({ appSource: { build } });
  const context = await browser.newContext({ baseURL: await sandbox.listen(), viewport: { width: 390, height: 844 } });
  // Where tsx has put its marks, they must mean something in the page, too.
  await context.addInitScript('globalThis.__name = value => value');
  await context.addInitScript(answerOldQuestions, { notifications: 'granted', tracking: 'blocked' });
  await context.addInitScript(watch, TILE);
  let store = storeOf(3, 10, 'first');
  await context.route(
    url => url.pathname.endsWith('/customer/rewards'),
    route => route.fulfill({ json: store }),
  );

  const page = await context.newPage();
  await page.goto('/app/?os=ios');
  await signIn(page);
  await openTab(page, /^Rewards/i);
  await openTab(page, /^Rewards Store/);
  await page.locator(TILE).first().waitFor();

  async function time(next: RewardsResponse) {
    await openTab(page, /^Home/i);
    store = next;
    await page.evaluate('drawingMs = undefined');
    await openTab(page, /^Rewards(?! Store)/i);
    await page.waitForFunction('window.drawingMs');
    return page.evaluate<number>('drawingMs');
  }

  const pairs: Pair[] = [];
  for (let round = 0; round < rounds; round += 1) {
    const own = await time(storeOf(20, 30, `many${round}`));
    pairs.push({ own, base: await time(storeOf(3, 10, `few${round}`)) });
  }
  await context.close();
  await sandbox.close();
  return pairs;
}
