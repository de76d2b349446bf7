import type { Browser, Page } from 'playwright-core';
import { answerOldQuestions } from '../../e2e/oldAnswers';
import { signIn } from '../../e2e/signIn';
import { createSandbox } from '../../sandbox/server';
import type { MenuReply } from '../../src/state/actions/menu/menuRecord';
import type { Pair } from './ratio';

const ROUNDS = 9;
const MANY = 1500;
const FEW = 50;
const CATEGORIES = 5;

type Watched = Window & { replyAt?: number; tapAt?: number };

/** Runs in the page before anything else: notes when a menu has come, and when a finger went up. */
function watch() {
  const page = window as Watched;
  // Nobody introduces the drive-through lane in between.
  localStorage.setItem('ruvoGorvaneIntroCount', '99');
  const { fetch: ask } = window;
  window.fetch = async (...request) => {
    const reply = await ask(...request);
    if (new URL(reply.url).pathname.endsWith('/menu')) {
      await reply.clone().text();
      page.replyAt = performance.now();
    }
    return reply;
  };
  window.addEventListener(
    'pointerup',
    () => {
      page.tapAt = performance.now();
    },
    true,
  );
}

/** Each menu has categories of its own, so that none is taken for the last one. */
const menuOf = (count: number, name: string): MenuReply => ({
  storeNumber: '01204',
  jsonMenu: {
    categories: Array.from({ length: CATEGORIES }, (_, category) => ({
      categoryUUID: `${name}-${category}`,
      displayName: `${name}-${category}`,
      displayOrder: `${category + 1}`,
      menuItems: Array.from({ length: count / CATEGORIES }, (_, item) => ({
        menuItemUUID: `${name}-${category}-${item}`,
        displayName: `Sandwich ${item}`,
        subText: 'With all that belongs on it',
        price: 5.49,
        isPackagedItem: true,
        displayOrder: `${category + 1}.${item + 1}`,
      })),
    })),
  },
});

/** How long after the moment that the page has noted the element is painted. */
const timeTo = (page: Page, selector: string, moment: 'replyAt' | 'tapAt') =>
  page.evaluate<number>(`new Promise(resolve => {
    const look = () => requestAnimationFrame(() => {
      if (!window.${moment} || !document.querySelector('${selector}')) return look();
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = () => resolve(performance.now() - window.${moment});
      port2.postMessage(undefined);
    });
    look();
  })`);

async function confirmStore(page: Page) {
  await page.getByTestId('stores_address_list_item_0').filter({ visible: true }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
}

/** A store with a long menu against one with a short one: what isn't seen isn't drawn. */
export async function measureMenu(
  browser: Browser,
  build: string,
  rounds = ROUNDS,
): Promise<{ reply: Pair[]; tap: Pair[] }> {
  const sandbox = await createSandbox({ appSource: { build } });
  const baseURL = await sandbox.listen();
  const context = await browser.newContext({ baseURL, viewport: { width: 390, height: 844 } });
  // Where tsx has put its marks, they must mean something in the page, too.
  await context.addInitScript('globalThis.__name = value => value');
  await context.addInitScript(answerOldQuestions, {
    location: 'granted',
    notifications: 'granted',
    tracking: 'blocked',
  });
  await context.addInitScript(watch);
  let menu = menuOf(FEW, 'first');
  await context.route(
    url => url.pathname.endsWith('/menu'),
    route => route.fulfill({ json: menu }),
  );

  const page = await context.newPage();
  await page.goto('/app/?os=ios');
  await signIn(page);
  await page.getByRole('tab', { name: 'Order' }).click();
  await page.getByTestId('store_pickup_option').click();
  await confirmStore(page);
  await page.getByTestId('menu_tile_first-0').waitFor();

  async function time(count: number, name: string) {
    menu = menuOf(count, name);
    await page.getByTestId('order_title_bttn').click();
    await page.evaluate('replyAt = tapAt = undefined');
    await confirmStore(page);
    const reply = await timeTo(page, `[data-testid=menu_tile_${name}-0]`, 'replyAt');
    const tile = page.getByTestId(`menu_tile_${name}-0`);
    // Once it has come to rest.
    await tile.click({ trial: true });
    await page.evaluate('tapAt = undefined');
    const opened = timeTo(page, '[data-testid=menu_subCategory_add_bag_bttn]', 'tapAt');
    await tile.click();
    return { reply, tap: await opened };
  }

  const pairs: { reply: Pair[]; tap: Pair[] } = { reply: [], tap: [] };
  for (let round = 0; round < rounds; round += 1) {
    const [own, base] = [await time(MANY, `many${round}`), await time(FEW, `few${round}`)];
    pairs.reply.push({ own: own.reply, base: base.reply });
    pairs.tap.push({ own: own.tap, base: base.tap });
  }
  await context.close();
  await sandbox.close();
  return pairs;
}
