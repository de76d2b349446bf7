import type { Browser, Page } from 'playwright-core';
import { answerOldQuestions } from '../../e2e/oldAnswers';
import { signIn } from '../../e2e/signIn';
import { createSandbox } from '../../sandbox/server';
import { median, type Pair } from './ratio';

const ROUNDS = 11;
const MANY = 500;
const FEW = 20;

const FIRST_CARD = '[data-testid=stores_address_list_item_0]';

type Watched = Window & { drawingMs?: number; framesMs: number[] };

/** Runs in the page before anything else: times the way from a reply to its first card, and from a finger to the map. */
function watch(firstCard: string) {
  const page = Object.assign(window, { framesMs: [] }) as unknown as Watched;

  const afterPaint = (run: () => void) =>
    requestAnimationFrame(() => {
      const { port1, port2 } = new MessageChannel();
      port1.onmessage = run;
      port2.postMessage(undefined);
    });
  const timeList = (from: number) =>
    afterPaint(() => {
      if (document.querySelector(firstCard)) page.drawingMs = performance.now() - from;
      else timeList(from);
    });

  const { fetch: ask } = window;
  window.fetch = async (...request) => {
    const reply = await ask(...request);
    if (reply.url.includes('/store/home')) {
      await reply.clone().text();
      timeList(performance.now());
    }
    return reply;
  };
  const timeFrame = () => {
    const from = performance.now();
    afterPaint(() => page.framesMs.push(performance.now() - from));
  };
  window.addEventListener('pointermove', timeFrame, true);
}

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

async function timeList(page: Page) {
  await press(page, 'Find a store');
  await page.waitForFunction('window.drawingMs');
  return page.evaluate<number>('drawingMs');
}

async function timeDrag(page: Page) {
  await press(page, 'Show the map');
  await page.getByTestId('store_details_bttn').waitFor();
  await page.mouse.move(195, 420);
  await page.mouse.down();
  await page.evaluate('framesMs = []');
  await page.mouse.move(95, 380, { steps: 30 });
  await page.mouse.up();
  return median(await page.evaluate<number[]>('framesMs'));
}

/** With many stores against a few: what isn't seen isn't drawn. */
export async function measureStores(
  browser: Browser,
  build: string,
  rounds = ROUNDS,
): Promise<{ list: Pair[]; drag: Pair[] }> {
  const sandbox = await createSandbox({ appSource: { build } });
  const baseURL = await sandbox.listen();
  const context = await browser.newContext({ baseURL, viewport: { width: 390, height: 844 } });
  // Where tsx has put its marks, they must mean something in the page, too.
  await context.addInitScript('globalThis.__name = value => value');
  await context.addInitScript(answerOldQuestions, { location: 'granted', notifications: 'granted' });
  await context.addInitScript(watch, FIRST_CARD);
  const page = await context.newPage();
  await page.goto('/app/');
  await signIn(page);

  async function time(found: number) {
    await context.request.post('/sandbox/stores', { data: { found } });
    await page.evaluate('drawingMs = undefined');
    const list = await timeList(page);
    const drag = await timeDrag(page);
    await press(page, 'Back');
    await page.getByTestId('store_details_bttn').waitFor({ state: 'detached' });
    return { list, drag };
  }

  const pairs: { list: Pair[]; drag: Pair[] } = { list: [], drag: [] };
  for (let count = 0; count < rounds; count += 1) {
    const [own, base] = [await time(MANY), await time(FEW)];
    pairs.list.push({ own: own.list, base: base.list });
    pairs.drag.push({ own: own.drag, base: base.drag });
  }
  await context.close();
  await sandbox.close();
  return pairs;
}
