/*
 * Follows orders in a browser from the tile on Home to their end: arrival, parking spot, trivia,
 * handover or delivery. Each test plays both sides. It presses what a customer would press, and
 * names a step or a trouble to the sandbox for the store's side, then waits for what the page
 * shows. That order matters, since a message is waited for only after the step that brings it. The
 * helpers look for the tile, send a spot and receive the food, which closes two of the tests.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { checkOut, goOn, placeButton, reachReview } from './checkOut';
import { findFaults } from './findFaults';
import { expectIdle, letGo, onTop, press } from './inUse';
import { openWithOrders } from './placedOrder';

const tile = (page: Page, title = 'CURBSIDE ORDER') => page.getByRole('heading', { name: title });

/** A badge on its way out still counts for a moment. */
const expectFaultless = (page: Page) => expect.poll(() => findFaults(page)).toEqual([]);

/**
 * Returns once the button is pressed and awaits no answer, so that it serves sends that succeed as
 * well as those that fail. Each caller waits for the message it expects.
 */
async function sendSpot(page: Page, spot: string) {
  await page.getByTestId('curbside_parking_spot_field').fill(spot);
  await press(page, 'Submit');
}

/** The message that the food is there, which takes the tile with it. */
async function receiveOrder({ page, sandbox }: Awaited<ReturnType<typeof openWithOrders>>) {
  // The step comes first, as the message answers it. The tile is looked for again only after OK,
  // and its absence is awaited rather than checked at once, because it may take a moment to go.
  await sandbox.setOff('orders/life', { step: 'deliver' });
  await page.getByText('Here it is, at your car.').waitFor();
  await press(page, 'OK');
  await tile(page).waitFor({ state: 'detached' });
}

it('follows an order from the checkout to the car', async () => {
  const app = await checkOut();
  const { page, sandbox } = app;
  await reachReview(page, { pickup: 'Curbside Pickup' });
  await goOn(page);
  await placeButton(page).click();
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  const readPurchases = async () => (await sandbox.readEvents()).filter(({ name }) => name === 'purchase');
  // A list of one pattern matches only a list of one, so a second purchase event fails this just
  // as a missing one does. It is polled because an event may arrive later than the heading.
  await expect.poll(readPurchases).toMatchObject([{ fields: { payment_type: '1', pickup_option: 'curbside pickup' } }]);
  await sandbox.setOff('orders/life', { step: 'hold' });
  await press(page, 'Got It!');

  await tile(page).waitFor();
  await expectIdle(page);
  await expectFaultless(page);
  await press(page, "I'm Here");
  await page.getByText('Park in any numbered spot.').waitFor();
  await expectFaultless(page);
  await sendSpot(page, '5-');
  await page.getByText('You’re all set!').waitFor();
  await expectIdle(page);
  await expectFaultless(page);

  await press(page, 'Start Trivia');
  // Each question wants its right answer; the last one leads home.
  const done = page.getByRole('button', { name: /^(Next Question|Done)$/ });
  // Goes through the answers of a question from the first to the third until one is right. If the
  // second is right, the first brings "Try Again", the second brings "Next Question", and the
  // third is never tapped. After a "Done" the outer loop ends.
  for (let isOver = false; !isOver; ) {
    for (const place of [1, 2, 3]) {
      await page
        .getByRole('button')
        .and(page.getByTestId(`trivia_answer_${place}_bttn`))
        .click();
      const again = page.getByRole('button', { name: 'Try Again' });
      // One of the two buttons must be there before the next line, since `isVisible` answers at
      // once and would take a page that is still changing for a wrong answer.
      await done.or(again).waitFor();
      if (await done.isVisible()) break;
      await again.click();
    }
    // Read before the click, which may take the button away or give it another text.
    isOver = (await done.textContent()) === 'Done';
    await done.click();
  }
  // The spot was sent before the trivia began, and has to be on show still when the last question
  // leads home.
  await page.getByLabel('Spot number 5').waitFor();
  await receiveOrder(app);
});

it('shows how the order stands whenever the app is opened again', async () => {
  const app = await openWithOrders([{}], { os: 'ios' });
  const { page } = app;
  await press(page, "I'm Here");
  await page.getByText('Park in any numbered spot.').waitFor();
  // A reload takes what the page held in memory. The button that follows asks for the spot and no
  // longer for the arrival, so the arrival has outlived the reload.
  await page.reload();
  await press(page, 'Tell Us Where You Parked');
  await sendSpot(page, '2A');
  await page.getByText('You’re all set!').waitFor();
  await page.reload();
  await page.getByLabel('Spot number 2A').waitFor();
  await receiveOrder(app);
  await page.reload();
  await page.getByRole('tab', { name: 'HOME' }).waitFor();
  await expectIdle(page);
  // `count` doesn't wait. Without the tab and the idle page before it, a zero could merely mean
  // that Home hasn't drawn its tiles yet.
  expect(await tile(page).count()).toBe(0);
});

it('takes its own road for each answer of the store', async () => {
  const { page, sandbox } = await openWithOrders();
  const arrive = async (trouble: string) => {
    await sandbox.setOff('orders', { trouble });
    await letGo(page);
    await press(page, "I'm Here");
  };
  for (const [trouble, title] of [
    ['noAnswer', 'The Store Is Busy'],
    ['registerDown', 'We Can’t Start Your Order'],
  ] as const) {
    await arrive(trouble);
    await page.getByText(title).waitFor();
    await press(page, 'OK');
    // The next round taps the tile beneath, so the dialog has to be gone first.
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  await arrive('soldOut');
  await press(page, 'Edit Order');
  await page.getByRole('heading', { name: /^Your Order: Pending/ }).waitFor();
  await page.getByRole('button', { name: 'Back' }).click();
  await arrive('slowStore');
  await page.getByRole('heading', { name: 'We are processing your order.' }).waitFor();
  await sandbox.setOff('orders/life', { step: 'accept' });
  await page.getByText('Your order will be ready shortly.').waitFor();
  await press(page, 'OK');
  await page.getByRole('button', { name: 'Tell Us Where You Parked' }).waitFor();
});

it('loses neither the order nor the spot when requests fail', async () => {
  const { page, sandbox } = await openWithOrders();
  // Closes the message, then clears what is left of the failures, so that they don't spill into
  // the next step. The order counts: while the dialog is there, the button beneath can't be
  // tapped.
  const again = async () => {
    await press(page, 'OK');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await sandbox.endFailures();
    await letGo(page);
  };
  const ARRIVE = '/v6/orders/submit/asap';
  await sandbox.fail({ path: ARRIVE, drop: true, times: 20 });
  await press(page, "I'm Here");
  await again();
  // The store has heard it, though nobody has heard the store.
  await sandbox.fail({ path: ARRIVE, loseAnswer: true, times: 20 });
  await press(page, "I'm Here");
  await again();
  await sandbox.fail({ path: '/v6/orders/*', status: 500, times: 20 });
  await press(page, 'Tell Us Where You Parked');
  // Only who wants to call hears that the store's number is missing.
  await press(page, 'CALL THE STORE');
  await again();
  await sandbox.fail({ path: '/v6/orders/*', status: 500, times: 20 });
  await sendSpot(page, '12');
  await again();
  // The spot isn't typed again: the field must have kept the 12 through the failure, or the label
  // at the end wouldn't show it.
  await press(page, 'Submit');
  await page.getByText('You’re all set!').waitFor();
  await onTop(page.getByTestId('close_button')).click();
  await page.getByLabel('Spot number 12').waitFor();
});

it('leaves an order on its way to the partner’s page, and says when no driver comes', async () => {
  const { page, sandbox } = await openWithOrders([{ deliveryMethod: 2 }]);
  await tile(page, 'DELIVERY ORDER').waitFor();
  await sandbox.setOff('orders/life', { step: 'accept' });
  await page.getByRole('button', { name: 'Track My Order' }).waitFor();
  await expectIdle(page);
  await press(page, 'Track My Order');
  // The partner's page is in a frame of its own, which a locator of the outer page doesn't look
  // into.
  await page.frameLocator('iframe').getByText('Your order is being made').waitFor();
  // Named while the partner's page is still open, so the message has to reach a customer who is
  // looking at that page.
  await sandbox.setOff('orders/life', { step: 'noDriver' });
  await page.getByText('No driver could bring your order.').waitFor();
  await press(page, 'OK');
  await tile(page, 'DELIVERY ORDER').waitFor({ state: 'detached' });
});
