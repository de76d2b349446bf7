import type { Locator, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { checkOut, goOn, placeButton, reachReview, readBooks } from './checkOut';
import { choosePump, openFuelTab } from './fuelUp';
import { expectIdle, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { openMenu } from './openMenu';
import { signIn, signUp } from './signIn';

const named = (page: Page, name: string) => onTop(page.getByRole('button', { name, exact: true }));
const choice = (page: Page, name: string) => onTop(page.getByRole('radio', { name }));

/** Taps where a button is, and later where it was. */
async function aimAt(button: Locator) {
  await button.click({ trial: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await button.boundingBox()) ?? {};
  return () => button.page().touchscreen.tap(x + width * 0.8, y + height / 2);
}

/**
 * From now on the page's time goes by only as far as the walk lets it: however busy the machine is, a tap comes when it is meant
 * to. Answers take as long as ever.
 */
async function holdTime(page: Page) {
  // Time can only stop at a moment that hasn't passed when the page hears of it.
  const soon = (await page.evaluate(() => Date.now())) + 5000;
  await page.clock.pauseAt(soon);
}

async function passTimeUntil(page: Page, hasCome: () => Promise<boolean>) {
  while (!(await hasCome())) await page.clock.runFor(20);
}

/** Somebody taps a button twice, and once more where it was when something else has just come. */
async function tapImpatiently(button: Locator, next: Locator) {
  const page = button.page();
  const tap = await aimAt(button);
  await holdTime(page);
  await tap();
  await page.clock.runFor(60);
  await tap();
  await passTimeUntil(page, () => next.isVisible());
  await page.clock.runFor(500);
  await tap();
  await page.clock.resume();
  await letGo(page);
  await expectIdle(page);
  // It is still there.
  await next.click({ trial: true });
}

it.each([
  ['android', 0],
  ['ios', 1200],
] as const)('leads nobody past a step of the order unread, on %s and with answers %d ms late', async (os, delayMs) => {
  const { page, sandbox } = await openMenu({ os, hasOwnClock: true });
  const go = (name: string, next: Locator) => tapImpatiently(named(page, name), next);
  await page.getByTestId('menu_tile_Snacks & Candy').click();
  await press(page, 'Add Trail Mix to bag');
  await press(page, 'Bag, 1 item');
  await named(page, 'Check Out').waitFor();
  if (delayMs) await sandbox.fail({ path: '/v6/*', delayMs, times: 1000 });
  await go('Check Out', named(page, 'Continue to Checkout'));
  await go('Continue to Checkout', choice(page, 'In-store Pickup'));
  await page.getByText('In-store Pickup', { exact: true }).click();
  await go('Next', choice(page, 'Pay In App'));
  await page.getByText('Pay In App').click();
  await go('Next', onTop(page.getByText('ASAP - Ready by')));
  await page.getByText('ASAP - Ready by').click();
  await go('Next', named(page, 'Place Order'));
  expect((await readBooks(page)).placed).toEqual([]);
});

it('buys no gift card for whoever chooses the card that pays', async () => {
  const { page } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await page.getByRole('tab', { name: 'SCAN' }).click();
  await page.getByTestId('add_gift_card_bttn').click();
  await press(page, 'Get a new one');
  await press(page, 'Pay With Select');
  await page.getByRole('radio', { name: 'Everyday xx4242' }).click();
  await tapImpatiently(named(page, 'Select'), named(page, 'Continue'));
  expect((await readBooks(page)).charges).toEqual([]);
});

it('turns on no pump for whoever chooses how to pay', async () => {
  const app = await openApp({ hasOwnClock: true });
  const { page } = app;
  await openFuelTab(app);
  await choosePump(page);
  await press(page, 'CHANGE');
  await tapImpatiently(named(page, 'Select Payment'), named(page, 'Activate Pump'));
});

it('sets no points aside for whoever still taps when the payment page has loaded', async () => {
  const app = await openApp({ hasOwnClock: true });
  const { page, sandbox } = app;
  await openFuelTab(app);
  const points = (await sandbox.readRewards()).availablePoints;
  await press(page, 'Activate Pump in App');
  await onTop(page.getByTestId('fuel_pump_number_field')).fill('7');
  const tap = await aimAt(named(page, 'Select Pump'));
  await sandbox.fail({ path: '*', delayMs: 1500, times: 5 });
  await holdTime(page);
  await tap();
  const reward = onTop(page.getByRole('checkbox', { name: /^35¢ off a gallon/ }));
  const isBusy = async () => (await page.getByRole('progressbar').count()) > 0;
  await passTimeUntil(page, async () => (await reward.isVisible()) && !(await isBusy()));
  await page.clock.runFor(500);
  await tap();
  await page.clock.resume();
  await letGo(page);
  await expectIdle(page);
  expect((await sandbox.readRewards()).availablePoints).toBe(points);
});

it('places no order for whoever taps on and on', async () => {
  const { page } = await checkOut({ hasOwnClock: true });
  await page.getByText('In-store Pickup', { exact: true }).click();
  await goOn(page);
  await page.getByText('Pay In App').click();
  await goOn(page);
  await page.getByText('ASAP - Ready by').click();
  const tap = await aimAt(named(page, 'Next'));
  await holdTime(page);
  const tapFor = async (times: number) => {
    for (let count = 0; count < times; count += 1) {
      await tap();
      await page.clock.runFor(250);
    }
  };
  while (!(await named(page, 'Place Order').isVisible())) await tapFor(1);
  await tapFor(8);
  await page.clock.resume();
  await letGo(page);
  expect((await readBooks(page)).placed).toEqual([]);
});

it('leaves the phone’s wallet to whoever taps on what opened it', async () => {
  const { page } = await checkOut({ hasOwnClock: true });
  await reachReview(page, { payment: 'Google Pay' });
  await press(page, 'No');
  const tap = await aimAt(placeButton(page));
  await holdTime(page);
  await tap();
  const sheet = page.getByRole('dialog', { name: 'Google Pay' });
  await passTimeUntil(page, () => sheet.isVisible());
  await page.clock.runFor(500);
  await tap();
  await page.clock.resume();
  await letGo(page);
  await sheet.getByRole('button', { name: 'Pay' }).click({ trial: true });
});

it('opens nothing that lies below a chooser which has just closed', async () => {
  const { page } = await openApp({ hasOwnClock: true });
  await signUp(page);
  await page.getByTestId('first_name_txt_field').fill('Dora');
  await page.getByTestId('last_name_txt_field').fill('Lind');
  await press(page, 'Next');
  await page.getByRole('button', { name: /^Birthday/ }).click();
  const tap = await aimAt(named(page, 'OK'));
  await holdTime(page);
  await tap();
  await page.clock.runFor(400);
  await tap();
  await page.clock.resume();
  await letGo(page);
  await page.getByRole('button', { name: /^Gender/ }).click({ trial: true });
});

it('sends no request for help before its comment is written', async () => {
  const { page } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await press(page, 'Menu');
  await press(page, 'Transaction History');
  await press(page, 'Mobile Orders');
  await page.getByTestId('order_cell').filter({ hasText: 'ORDER #412' }).click();
  await press(page, 'Get Help For This Order');
  await press(page, 'I’d like a refund');
  await press(page, 'Something was missing');
  await page.getByRole('checkbox', { name: 'Porch Light Burger' }).click();
  await tapImpatiently(named(page, 'Next'), named(page, 'Submit Order Help Request'));
});

it('answers no question of an item that came with the answer to the one before', async () => {
  const { page } = await openMenu({ hasOwnClock: true });
  await page.getByTestId('menu_tile_Sandwiches & Salads').click();
  await onTop(page.getByText('Club', { exact: true })).click();
  const toppings = page.getByRole('heading', { name: 'Toppings', exact: true }).filter({ visible: true });
  const breads = page.getByTestId(/^menu_item_cell_/).filter({ visible: true });
  await tapImpatiently(breads.nth(1), toppings);
  // As the sandwich comes.
  const chosen = page.getByTestId(/^menu_item_cell_.*_selected$/).filter({ visible: true });
  const names = await chosen.evaluateAll(rows => rows.map(({ dataset }) => dataset.testid));
  expect(names).toEqual(['menu_item_cell_lettuce_selected', 'menu_item_cell_tomato_selected']);
  await press(page, 'Next');
  await page.getByRole('heading', { name: 'Sauces', exact: true }).filter({ visible: true }).waitFor();
  await letGo(page);
  await tapImpatiently(named(page, 'Next'), named(page, 'Add to Bag'));
});

it('scrolls a new page from the very spot that opened it', async () => {
  const { page } = await openMenu({ hasOwnClock: true });
  const tile = page.getByTestId('menu_tile_Snacks & Candy');
  await tile.click({ trial: true });
  const { x = 0, y = 0 } = (await tile.boundingBox()) ?? {};
  const spot = (way: number) => ({ x: x + 40, y: y + 40 - way });
  const item = named(page, 'Add Trail Mix to bag');
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });

  await holdTime(page);
  await tile.tap({ position: { x: 40, y: 40 } });
  await passTimeUntil(page, () => item.isVisible());
  await page.clock.runFor(500);
  const top = (await item.boundingBox())?.y ?? 0;
  await touch('touchStart', spot(0));
  for (const way of [40, 80, 120]) await touch('touchMove', spot(way));
  await touch('touchEnd');
  await page.clock.resume();
  await expect.poll(async () => (await item.boundingBox())?.y).toBeLessThan(top - 80);
});
