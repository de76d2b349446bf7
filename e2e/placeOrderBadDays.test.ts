/*
 * Puts one mishap after another in the way of an order, and checks that the customer still ends up
 * with one order and one charge. The table of mishaps holds the name and the steps of each; the
 * single test at the end opens the checkout, reads the sum, runs the steps and compares what was
 * paid. A mishap starts on the review page and has to see the order confirmed before it returns.
 */
import { expect, it } from 'vitest';
import { checkOut, expectPaid, goOn, leaveBag, placeButton, reachReview, readBooks, readSum } from './checkOut';
import { expectIdle, holdBack, letGo, onTop, press } from './inUse';

type App = Awaited<ReturnType<typeof checkOut>>;

const SUBMIT = '/paymentgateway/pg/v6/orders/*';

const place = ({ page }: App) => placeButton(page).click();
/**
 * Taps the button and runs `happen` once the request is on its way. Listening starts before the
 * tap, because a request sent in between would be missed.
 */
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
  // No charge may exist before the second try. Otherwise the customer would pay for both.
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
  // The sum is read anew, since it may differ from the one the test read at first, and it is
  // returned for the final comparison.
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
      await sandbox.fail({ path: SUBMIT, loseAnswer: true, times: 9 });
      // Asking about the order has to fail as well, or the app could learn of it and confirm it
      // before it is closed.
      await sandbox.fail({ path: '/v6/orders/*', drop: true, times: 99 });
      // The reload waits until the order is in the books. The app then has to find out after its
      // restart that it went through, instead of sending it again.
      await whileSending(app, () => expect.poll(async () => (await readBooks(page)).placed.length).toBe(1));
      await page.reload();
      await sandbox.endFailures();
      await isConfirmed(app);
    },
  ],
  [
    'the app is closed while the store is at work',
    async app => {
      const { page, sandbox } = app;
      // The store takes twelve seconds, so the restarted app meets an order that is neither placed
      // nor refused and has to say that it is processing.
      await sandbox.fail({ path: SUBMIT, breakOff: true, delayMs: 12_000, times: 9 });
      await whileSending(app, () => page.reload());
      await page.getByText('Your Order is Processing').waitFor();
      await isConfirmed(app);
      await press(page, 'Got It!');
      await page.getByRole('heading', { name: 'IN-STORE PICK-UP ORDER' }).waitFor();
      await expect.poll(() => page.getByRole('button', { name: 'Bag', exact: true }).count()).toBe(1);
    },
  ],
  [
    'the network is gone when the answer comes',
    async app => {
      const { page, sandbox } = app;
      await sandbox.fail({ path: SUBMIT, delayMs: 12_000 });
      await whileSending(app, async () => {
        // Makes the app's own check of the network fail while the order is under way. The order
        // still reaches the books, so "Try Again" has to find it there and not place a second one.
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
      const letAnswerCome = await holdBack(app.page, '/submit');
      await whileSending(app, async () => {
        // Three attempts to leave, none of which may take the customer away from an order that is
        // being sent. The answer is let go only afterwards.
        for (const _ of [1, 2, 3]) await app.page.keyboard.press('Escape');
      });
      letAnswerCome();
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
      // The gateway may have taken the code although its answer was lost, so the sum read before
      // this mishap may no longer hold. This one is returned in its place.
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
      // The trouble ends before ordering again, so that the second payment can succeed.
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
    'the phone had no network at first',
    async app => {
      const { page } = app;
      const setOffline = (isOffline: boolean) => page.context().setOffline(isOffline);
      // Otherwise the app may notice before the tap, and cover the button.
      await page.route('**/generate_204', route => route.fulfill({ status: 204 }));
      await setOffline(true);
      await place(app);
      await page.unroute('**/generate_204');
      await page.getByText('Oops, no internet.').waitFor();
      await setOffline(false);
      await press(page, 'Try Again');
      // Nobody was asked to make it, so nobody has to wait for a store and a bank.
      await page.getByText('Did Your Order Go Through?').waitFor({ timeout: 20_000 });
      await press(page, 'Close');
      await page.getByRole('dialog').waitFor({ state: 'detached' });
      await letGo(page);
      await place(app);
      await isConfirmed(app);
    },
  ],
  [
    'the session has run out',
    async app => {
      await app.sandbox.fail({ path: SUBMIT, status: 401 });
      // There is one tap only: a session that has run out has to be dealt with behind the scenes,
      // without the customer ordering again.
      await place(app);
      await isConfirmed(app);
    },
  ],
];

it.each(mishaps)('orders once and charges once when %s', async (_, meet) => {
  const app = await checkOut();
  await app.sandbox.setOff('forgetful', { active: true });
  await reachReview(app.page);
  await placeButton(app.page).waitFor();
  const sum = await readSum(app.page);
  // A mishap that returns nothing leaves `undefined`, and `??` then falls back to the sum from the
  // review page. One that changed the price returns its own.
  await expectPaid(app.page, (await meet(app)) ?? sum);
});
