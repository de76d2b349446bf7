/*
 * Follows an order after its purchase: finding it in the history, asking for help with it,
 * cancelling it or taking it back into the bag. The tests steer the app by its visible texts and
 * then ask the sandbox's records what really arrived or was charged. The last one makes the
 * sandbox fail on purpose, to see that the app's messages match what happened.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { checkOut, placeButton, reachReview, readBooks } from './checkOut';
import { findFaults } from './findFaults';
import { letGo, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

async function openMobileOrders(page: Page) {
  await press(page, 'Menu');
  await press(page, 'Transaction History');
  await press(page, 'Mobile Orders');
}

/**
 * `hasText` looks for a part of the text and ignores capitals, so a title or a state such as
 * PENDING will do.
 */
const orderRow = (page: Page, title: string) => page.getByTestId('order_cell').filter({ hasText: title });
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
const submit = (page: Page) => press(page, 'Submit Order Help Request');

it.each(['android', 'ios'] as const)('finds an order again and gets help with it, on %s', async os => {
  const { page } = await openApp({ os });
  await signIn(page);
  await openMobileOrders(page);
  await orderRow(page, 'ORDER #412').click();
  await press(page, 'Get Help For This Order');
  await heading(page, 'What do you need help with?').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'I’d like a refund');
  await press(page, 'Something was missing');
  await page.getByRole('checkbox', { name: 'Porch Light Burger' }).click();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Next');
  await page.getByLabel('Additional Comments').fill('The bag was empty.');
  await submit(page);

  await heading(page, 'Thank you for submitting your Order Help Request.').waitFor();
  await press(page, 'OK');
  const request = page.getByTestId('order_support_cell').filter({ hasText: 'Order #412' });
  await request.getByText('Processing Request').waitFor();
  expect(await findFaults(page)).toEqual([]);
  // Reads the request as the sandbox got it. `page.request` shares the page's cookies and so
  // reaches the same `ruvo_world`. `toMatchObject` leaves further fields unchecked.
  const { help } = await (await page.request.post('/sandbox/orders/help')).json();
  expect(help).toMatchObject({
    text: 'The bag was empty.',
    items: expect.stringMatching(/^Qty 1 : Porch Light Burger : /),
  });
});

// The words fill `%s` in the title; the function is the change, which starts from the opened
// order.
it.each([
  [
    'cancelled',
    async (page: Page) => {
      await press(page, 'Cancel Order');
      await press(page, 'Yes');
      await orderRow(page, 'CANCELED').waitFor();
    },
  ],
  [
    'taken back into the bag',
    async (page: Page) => {
      await press(page, 'Edit Order');
      await press(page, 'Continue Editing My Order');
      await heading(page, 'Bag').waitFor();
      // Screens out of use may hold the same name, so only a visible one counts.
      await page.getByText('Trail Mix').filter({ visible: true }).waitFor();
    },
  ],
])('shows an order that was just placed, until it is %s', async (_, change) => {
  const { page, sandbox } = await checkOut();
  await reachReview(page);
  await placeButton(page).click();
  await heading(page, 'Order Confirmed').waitFor();
  await sandbox.setOff('orders/life', { step: 'hold' });
  // The order must come back from the sandbox, not from what the confirmation page still held.
  await page.reload();
  await openMobileOrders(page);
  await orderRow(page, 'PENDING').click();
  await change(page);
  // Either way out has to leave the customer uncharged.
  expect((await readBooks(page)).charges).toEqual([]);
});

it('tells the truth about its lists and requests on a bad day', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  // Twenty failures are plenty for repeated tries as well; `endFailures` clears the rest before
  // Try Again.
  await sandbox.fail({ path: '/v6/orders', drop: true, times: 20 });
  await openMobileOrders(page);
  await heading(page, 'We couldn’t load your orders').waitFor();
  await sandbox.endFailures();
  await press(page, 'Try Again');
  await orderRow(page, 'ORDER #412').click();
  await press(page, 'Get Help For This Order');
  await press(page, 'Something else');
  const comment = page.getByLabel('Additional Comments');
  await comment.fill('Thanks for the soup.');

  // It arrives, and nobody hears of that.
  await sandbox.fail({ path: '/v6/help/order/request', loseAnswer: true, times: 20 });
  await submit(page);
  await page.getByText('Please try again!').waitFor();
  await sandbox.endFailures();
  await page.keyboard.press('Escape');
  await letGo(page);
  // The failed attempt must not cost the customer the typed text.
  expect(await comment.inputValue()).toBe('Thanks for the soup.');
  await submit(page);
  // The first attempt did arrive, so the second is met with word that the request is known, not
  // with the thanks of a new one.
  await heading(page, 'We have received your refund request and will be reviewing shortly.').waitFor();

  // No `endFailures` follows: this fault has run out by the time Try Again is pressed.
  await sandbox.fail({ path: '/v6/help/orders', status: 503 });
  await page.getByTestId('close_button').click();
  await press(page, 'OK');
  await press(page, 'Try Again');
  await page.getByTestId('order_support_cell').filter({ hasText: 'Order #412' }).waitFor();
});
