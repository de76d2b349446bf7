import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { checkOut, goOn, leaveBag, placeButton, reachReview, readBooks, readSum, startCheckOut } from './checkOut';
import { checkOutDelivery } from './checkOutDelivery';
import { fillInAppCard, openFirstCardForm } from './creditCards';
import { findFaults } from './findFaults';
import { expectIdle, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

type App = Awaited<ReturnType<typeof checkOut>>;

/** One order, and for it the sum that the page named, once. */
async function expectPaid(page: Page, cents: number) {
  await expect.poll(async () => (await readBooks(page)).placed.length).toBe(1);
  const { placed, charges } = await readBooks(page);
  expect(placed.map(({ placing }) => Math.round((placing?.paid ?? 0) * 100))).toEqual([cents]);
  expect(charges.map(charge => charge.cents)).toEqual([cents]);
  return placed[0]?.placing;
}

/** A purchase is one for the chain's numbers too. */
const expectCounted = (sandbox: App['sandbox']) =>
  expect.poll(async () => (await sandbox.readEvents()).filter(({ name }) => name === 'purchase').length).toBe(1);

it.each([
  ['at the counter', 'In-store Pickup', '940 Linden Street', 'Skip the line'],
  ['in the car', 'Curbside Pickup', '940 Linden Street', 'Park in a curbside spot'],
  ['in the lane', 'Gorvane Pickup', '1730 12th Avenue', 'Follow the signs'],
  ['at the window', 'Walk-up Window', '503 Hazel Street', 'Come to the walk-up window'],
])('places an order that is collected %s', async (_, pickup, street, words) => {
  const { page, sandbox } = await checkOut({ street });
  await reachReview(page, { pickup });
  const isCurbside = pickup === 'Curbside Pickup';
  if (isCurbside) {
    await page.getByText('Furry Friends').click();
    await goOn(page);
  }
  await placeButton(page).waitFor();
  await onTop(page.getByText('Road trips xx0017')).waitFor();
  await expectIdle(page);
  expect(await findFaults(page)).toEqual([]);
  const sum = await readSum(page);
  await placeButton(page).click();

  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  await page.getByRole('img', { name: words }).waitFor();
  await expectCounted(sandbox);
  const placing = await expectPaid(page, sum);
  expect(placing?.tripOptions).toEqual(isCurbside ? ['Furry Friends'] : []);
  expect(await findFaults(page)).toEqual([]);
  await onTop(page.getByTestId('close_button')).click();
  await page.getByRole('tab', { name: 'HOME' }).waitFor();
  await expectIdle(page);
});

it('takes an order that is paid at the register, and no money', async () => {
  const { page } = await checkOut();
  await page.getByText('In-store Pickup').click();
  await goOn(page);
  await page.getByText('Pay In Store').click();
  await goOn(page);
  await page.getByText('ASAP - Ready by').click();
  await goOn(page);
  await page.getByText('You pay in the store').waitFor();
  await placeButton(page).click();
  await page.getByRole('img', { name: 'Pay for your order at the register' }).waitFor();
  const { placed, charges } = await readBooks(page);
  expect([placed.length, charges.length]).toEqual([1, 0]);
});

it('pays with a saved card, whose last digits the customer sees to the end', async () => {
  const { page } = await openApp();
  await signIn(page);
  await openFirstCardForm(page);
  await fillInAppCard(page);
  await press(page, 'Save');
  await page.getByText('Ends in xx1111').waitFor();
  // Opened anew, the app begins with the tabs.
  await page.reload();
  await startCheckOut(page);
  await reachReview(page, { payment: 'Ends in xx1111' });
  // Another card than usual: once, not always.
  await press(page, 'No');
  await onTop(page.getByText('Ends in xx1111')).waitFor();
  const sum = await readSum(page);
  await placeButton(page).click();
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  await expectPaid(page, sum);
});

it('brings an order with all that was decided on the last page, and no more', async () => {
  const { page, sandbox } = await checkOutDelivery();
  await goOn(page);
  await page.getByRole('radio', { name: '20%' }).click();
  await page.getByRole('radio', { name: 'Yes, Round Up' }).click();
  await press(page, 'EDIT delivery instructions');
  await page.getByRole('radio', { name: 'Leave it at the door' }).click();
  await press(page, 'SAVE delivery instructions');
  const before = await readSum(page);
  // A code that is refused, and one that isn't: what was decided stays.
  for (const code of ['SUMMER25', 'LUNCH10']) {
    await press(page, code === 'SUMMER25' ? 'HAVE A PROMO CODE?' : 'Try Again');
    await page.getByTestId('promo_code_txt_field').fill(code);
    await press(page, 'Apply Promo Code');
  }
  await page.getByText('PROMO CODE APPLIED!').waitFor();
  const sum = await readSum(page);
  expect(sum).toBeLessThan(before);
  expect(sum % 100).toBe(0);
  await placeButton(page).click();
  await page.getByText('We are processing your order.').first().waitFor();
  await expectCounted(sandbox);
  const placing = await expectPaid(page, sum);
  expect(placing).toMatchObject({ isContactless: true, instructions: 'Leave it at the door' });
  expect(placing?.tip).toBeGreaterThan(0);
  await page.getByRole('tab', { name: 'HOME' }).waitFor();
  await expectIdle(page);
});

it.each([
  ['Google Pay', 'android'],
  ['Apple Pay', 'ios'],
] as const)('asks %s for the sum on the screen, and hears all of its answers', async (wallet, os) => {
  const { page } = await checkOut({ os });
  await reachReview(page, { payment: wallet });
  await press(page, 'No');
  const sum = await readSum(page);
  const sheet = page.getByRole('dialog', { name: wallet });
  const answer = async (text: string) => {
    await placeButton(page).click();
    await sheet
      .getByText(`$${(sum / 100).toFixed(2)}`)
      .last()
      .waitFor();
    await sheet.getByRole('button', { name: text }).click();
    await letGo(page);
  };
  await answer('Cancel');
  await expectIdle(page);
  await answer('Fail');
  await page.getByText('Your bank declined this card.').waitFor();
  await press(page, 'OK');
  expect((await readBooks(page)).placed).toEqual([]);
  await answer('Pay');
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  await expectPaid(page, sum);
});

const SUBMIT = '/paymentgateway/pg/v6/orders/*';

const place = ({ page }: App) => placeButton(page).click();
const whileSending = async ({ page }: App, happen: () => Promise<unknown>) => {
  const sent = page.waitForRequest(request => request.url().includes('/submit'));
  await placeButton(page).click();
  await sent;
  await happen();
};
const isConfirmed = ({ page }: App) => page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();

/** Reads why nothing was ordered, and comes back from the bag, past what was chosen before, to what the order costs now. */
async function orderAgain(app: App, reason: string, button = 'OK') {
  const { page } = app;
  await page.getByText(reason).waitFor();
  expect((await readBooks(page)).charges).toEqual([]);
  await press(page, button);
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await leaveBag(page);
  for (const name of ['Select Pickup Option', 'How would you like to pay?', 'Check Out']) {
    await onTop(page.getByRole('heading', { name, exact: true })).waitFor();
    await goOn(page);
  }
  await placeButton(page).waitFor();
  await expectIdle(page);
  const sum = await readSum(page);
  await place(app);
  await isConfirmed(app);
  return sum;
}

/** Each ends with what the customer paid in the end, where that isn't what the page said at first. */
const mishaps: [string, (app: App) => Promise<number | undefined>][] = [
  [
    'the answer is lost',
    async app => {
      await app.sandbox.fail({ path: SUBMIT, loseAnswer: true });
      await place(app);
      await isConfirmed(app);
    },
  ],
  [
    'the app is closed before the answer',
    async app => {
      const { page, sandbox } = app;
      await sandbox.fail({ path: SUBMIT, loseAnswer: true });
      await whileSending(app, async () => {
        await expect.poll(async () => (await readBooks(page)).placed.length).toBe(1);
        await page.reload();
      });
      await page.getByRole('tab', { name: 'HOME' }).waitFor();
      await expect.poll(() => page.getByRole('button', { name: 'Bag', exact: true }).count()).toBe(1);
    },
  ],
  [
    'the network is gone when the answer comes',
    async app => {
      const { page, sandbox } = app;
      await sandbox.fail({ path: SUBMIT, delayMs: 12_000 });
      await whileSending(app, async () => {
        await sandbox.fail({ path: '/generate_204', status: 503 });
        await page.getByText('Oops, no internet.').waitFor();
        await expect.poll(async () => (await readBooks(page)).placed.length).toBe(1);
        await press(page, 'Try Again');
      });
      await isConfirmed(app);
    },
  ],
  [
    'the button is tapped twice',
    async app => {
      await placeButton(app.page).dblclick();
      await isConfirmed(app);
    },
  ],
  [
    'the customer wants to go back meanwhile',
    async app => {
      await app.sandbox.fail({ path: SUBMIT, delayMs: 3000 });
      await whileSending(app, async () => {
        for (const _ of [1, 2, 3]) await app.page.keyboard.press('Escape');
      });
      await isConfirmed(app);
    },
  ],
  [
    'the price has changed since',
    async app => {
      await app.sandbox.setOff('orders', { trouble: 'cityFee' });
      await place(app);
      return orderAgain(app, 'Nothing was charged: please look again.');
    },
  ],
  [
    'nobody knows whether a promo code was taken',
    async app => {
      const { page, sandbox } = app;
      await press(page, 'HAVE A PROMO CODE?');
      await page.getByTestId('promo_code_txt_field').fill('LUNCH10');
      await sandbox.fail({ path: '/v6/orders/review', loseAnswer: true, times: 9 });
      await press(page, 'Apply Promo Code');
      await press(page, 'OK');
      await sandbox.endFailures();
      await press(page, 'Try Again');
      await placeButton(page).waitFor();
      const sum = await readSum(page);
      await letGo(page);
      await place(app);
      await isConfirmed(app);
      return sum;
    },
  ],
  [
    'the payment fails at first',
    async app => {
      await app.sandbox.setOff('orders', { trouble: 'failed' });
      await place(app);
      await app.page.getByText('Payment Error').waitFor();
      await app.sandbox.setOff('orders', { trouble: 'none' });
      return orderAgain(app, 'Something went wrong when we tried to process your payment.', 'View Order');
    },
  ],
  [
    'the connection breaks while the bank is at work',
    async app => {
      // Browsers repeat a request over a connection that breaks.
      await app.sandbox.fail({ path: SUBMIT, breakOff: true, delayMs: 8000, times: 9 });
      await place(app);
      await isConfirmed(app);
    },
  ],
  [
    'the session has run out',
    async app => {
      await app.sandbox.fail({ path: SUBMIT, status: 401 });
      await place(app);
      await isConfirmed(app);
    },
  ],
];

it.each(mishaps)('orders once and charges once when %s', async (_, meet) => {
  const app = await checkOut();
  await reachReview(app.page);
  await placeButton(app.page).waitFor();
  const sum = await readSum(app.page);
  await expectPaid(app.page, (await meet(app)) ?? sum);
});
