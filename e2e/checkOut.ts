import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import type { Order } from '../sandbox/world/orderRecord';
import type { Charge } from '../sandbox/world/purses';
import { startOrder } from './findStores';
import { onTop, press } from './inUse';
import { openApp } from './openApp';
import { openCategory } from './openMenu';
import { signIn } from './signIn';

type Start = { os?: 'android' | 'ios' /** Of the store. */; street?: string };

const CLOSEST = '940 Linden Street';

/** From the tabs: lunch goes into the bag, and from there to the first step of checkout. */
export async function startCheckOut(page: Page, { os, street = CLOSEST }: Start = {}) {
  await startOrder(page, os);
  const allow = page.getByRole('button', { name: 'While using the app' });
  const store = page.getByTestId(/^stores_address_list_item_/).filter({ visible: true, hasText: street });
  // The phone asks once.
  await allow.or(store).first().waitFor();
  if (await allow.isVisible()) await allow.click();
  await store.click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await openCategory(page, 'Snacks & Candy');
  await press(page, 'Add Trail Mix to bag');
  await page.getByRole('button', { name: 'Bag, 1 item' }).filter({ visible: true }).click();
  await leaveBag(page);
}

/** Past what the store suggests at the last minute. */
export async function leaveBag(page: Page) {
  await press(page, 'Check Out');
  await press(page, 'Continue to Checkout');
}

type Options = Omit<Start, 'os'> & NonNullable<Parameters<typeof openApp>[0]>;

export async function checkOut({ street, ...options }: Options = {}) {
  const app = await openApp(options);
  await signIn(app.page);
  await startCheckOut(app.page, { os: options.os, street });
  return app;
}

/** The button of the screen on top: the one beneath may still be seen while it moves. */
export const goOn = (page: Page) => onTop(page.getByRole('button', { name: 'Next' })).click();

type Choice = { pickup?: string; payment?: string };

/** From "Check Out" to the review, by what the customer chooses on the way. */
export async function reachReview(page: Page, { pickup = 'In-store Pickup', payment }: Choice = {}) {
  await page.getByText(pickup, { exact: true }).click();
  await goOn(page);
  if (pickup === 'In-store Pickup') {
    await page.getByText('Pay In App').click();
    await goOn(page);
  }
  await chooseTimeAndPayment(page, payment);
}

/** As soon as possible, and with the usual card unless another way is named. */
export async function chooseTimeAndPayment(page: Page, payment?: string) {
  await page.getByText('ASAP - Ready by').click();
  if (payment) await onTop(page.getByText(payment)).click();
  await goOn(page);
}

/** The button of the step before it goes by the same id. */
export const placeButton = (page: Page) => onTop(page.getByTestId('place_order_bttn').filter({ hasNotText: 'Next' }));

/** In cents, as the page has it beside the button. */
export async function readSum(page: Page) {
  const text = await page.getByLabel(/^You pay \$/).getAttribute('aria-label');
  return Math.round(Number(text?.replace(/[^\d.]/g, '')) * 100);
}

type Books = { placed: Order[]; charges: Charge[] };

/** What the gateway holds: orders that were placed, and money that was taken. */
export const readBooks = async (page: Page): Promise<Books> => (await page.request.get('/sandbox/orders')).json();

/** One order, and for it the sum that the page named, once. */
export async function expectPaid(page: Page, cents: number) {
  await expect.poll(async () => (await readBooks(page)).placed.length).toBe(1);
  const { placed, charges } = await readBooks(page);
  expect(placed.map(({ placing }) => Math.round((placing?.paid ?? 0) * 100))).toEqual([cents]);
  expect(charges.map(charge => charge.cents)).toEqual([cents]);
  return placed[0]?.placing;
}
