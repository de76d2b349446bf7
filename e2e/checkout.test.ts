/*
 * Walks a customer through checkout in a real browser, from the choice of a pickup option to the
 * review or the button that places the order. checkOut and checkOutDelivery bring each test to the
 * first step and hand back the page, and where needed the sandbox that stands in for the servers.
 * Troubles are set in the sandbox before the tap that is to meet them. Screens slide over one
 * another, so a test waits for a heading to come or go before it acts on the next screen.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { checkOut, chooseTimeAndPayment, goOn, placeButton } from './checkOut';
import { checkOutDelivery } from './checkOutDelivery';
import { findFaults } from './findFaults';
import { expectIdle, goBack, onTop, press } from './inUse';

/** Of the screen on top: the one beneath may still be seen while it moves. */
const heading = (page: Page, name: string) => onTop(page.getByRole('heading', { name, exact: true }));
/**
 * A tile without the attribute yields null and so counts as on; only the exact text 'true' means
 * off. The name matches as a part, so a tile may say more than what is asked for.
 */
const isOff = async (page: Page, tile: string) =>
  (await onTop(page.getByRole('radio', { name: tile })).getAttribute('aria-disabled')) === 'true';
const pick = (page: Page, text: string) => page.getByRole('option', { name: text, exact: true }).click();

/** The button takes one tap in two seconds. */
const goOnTo = (page: Page, name: string) =>
  expect
    .poll(
      async () => {
        // Looks before it taps: a tap after the heading has come would lead on past it. The pause
        // of 2.5 seconds outlasts the two in which the button ignores a tap, so a retry isn't
        // swallowed.
        if (await heading(page, name).isVisible()) return true;
        await goOn(page);
        return false;
      },
      { interval: 2500 },
    )
    .toBe(true);

it('leads to the review, and back to each choice as it was', async () => {
  const { page } = await checkOut();
  await heading(page, 'Select Pickup Option').waitFor();
  // findFaults looks once at what is there, so the heading has to be waited for first.
  expect(await findFaults(page)).toEqual([]);
  await page.getByText('In-store Pickup').click();
  await goOn(page);

  await heading(page, 'How would you like to pay?').waitFor();
  await page.getByText('Choose how you’d like to pay.').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.getByText('Pay In App').click();
  await goOn(page);

  await page.getByText('Choose a pickup time.').waitFor();
  await page.getByText('+ MORE TIME OPTIONS').click();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Day');
  await pick(page, 'Tomorrow');
  await press(page, 'Time');
  await pick(page, '9:15 am');
  // Day and time are picked apart and shown as one; this text proves that both have arrived before
  // the order goes on.
  await page.getByText('Tomorrow @ 9:15 am').waitFor();
  await goOn(page);

  await heading(page, 'Review Your Order').waitFor();
  await expectIdle(page);
  await goBack(page);
  await heading(page, 'Review Your Order').waitFor({ state: 'detached' });
  await press(page, 'EDIT pickup time');
  await page.getByText('ASAP - Ready by').click();
  await page.getByRole('radio', { name: /Road trips/ }).click();
  await onTop(page.getByText('Choose how you’d like to pay.')).waitFor();
  await expectIdle(page);
});

it('keeps what was chosen while the network is gone for a moment', async () => {
  const { page, sandbox } = await checkOut();
  // The test only makes the path fail and then waits, so the notice has to come from a request
  // that the app makes by itself.
  const loseNetwork = async () => {
    await sandbox.fail({ path: '/generate_204', status: 503 });
    await page.getByText('Oops, no internet.').waitFor();
    await press(page, 'Try Again');
  };
  await page.getByText('Curbside Pickup').click();
  await loseNetwork();
  await goOn(page);
  await page.getByText('ASAP - Ready by').click();
  await page.getByRole('radio', { name: /Google Pay/ }).click();
  await loseNetwork();
  await heading(page, 'Check Out').waitFor();
  // Asks for the radio by its checked state, so a tile that came back without its choice would
  // never be found.
  await page.getByRole('radio', { name: 'ASAP - Ready by', checked: true }).waitFor();
  await page.getByRole('radio', { name: /Google Pay/, checked: true }).waitFor();
  await goOn(page);
  await heading(page, 'Trip Options').waitFor();
});

it('lets an order whose tax nobody knows only be paid in the store', async () => {
  const { page, sandbox } = await checkOut();
  await sandbox.setOff('orders', { trouble: 'taxUnknown' });
  // The trouble begins when checkout is already open with its prices. Two screens have to be left,
  // one after the other, to reach the bag, where prices are asked for anew.
  for (const name of ['Select Pickup Option', 'Last Minute Suggestions']) {
    await heading(page, name).waitFor();
    await goBack(page);
    await heading(page, name).waitFor({ state: 'detached' });
  }
  // The bag asks for its prices again once it is back.
  await onTop(page.getByText('+ Tax')).waitFor();
  await press(page, 'Check Out');
  // It is told, and goes on.
  await press(page, 'Continue');
  await press(page, 'Continue to Checkout');
  await expect.poll(() => isOff(page, 'Curbside Pickup')).toBe(true);
  await page.getByText('In-store Pickup').click();
  await goOn(page);
  await expect.poll(() => isOff(page, 'Pay In App')).toBe(true);
  // Read once, and only after "Pay In App" has turned off. Any earlier, a false could merely mean
  // that the news about the tax hadn't come yet.
  expect(await isOff(page, 'Pay In Store')).toBe(false);
});

it('asks for an adult at home before it brings what only adults may buy', async () => {
  const { page } = await checkOutDelivery('harvest-lager-6-pack');
  const warning = 'Get Prepared for 21+ Delivery';
  await page.getByText('Google Pay').click();
  await goOnTo(page, warning);
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Close');
  // Without this wait the next goOnTo could still see the closed warning at its first look, and
  // finish without a tap.
  await heading(page, warning).waitFor({ state: 'detached' });
  await goOnTo(page, warning);
  await press(page, 'Accept & Continue');
  // Another payment than usual: once, not always.
  await press(page, 'No');
  await placeButton(page).waitFor();
});

it('loses nothing on the way when requests fail', async () => {
  const { page, sandbox } = await checkOut();
  const failOnce = (path: string) => sandbox.fail({ path, status: 500 });
  /** Reads of the failure, and is still where it happened. */
  const readOn = async (name: string) => {
    await press(page, 'OK');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    await heading(page, name).waitFor();
    await expectIdle(page);
  };

  await page.getByText('Curbside Pickup').click();
  // Each path fails in a round of its own, so each request is shown to hold the customer on this
  // screen. The goOn after the loop gets past both, and the failure of the location then shows one
  // screen later.
  for (const path of ['/v6/orders/store', '/v6/orders/summary']) {
    await failOnce(path);
    await goOn(page);
    await readOn('Select Pickup Option');
  }
  await failOnce('/v6/location/*');
  await goOn(page);
  await readOn('Check Out');
  await press(page, 'TRY AGAIN');
  await chooseTimeAndPayment(page);
  await heading(page, 'Trip Options').waitFor();
  await page.getByText('Little Ones').click();
  await failOnce('/v6/orders/review');
  await goOn(page);
  await readOn('Trip Options');
  expect(await page.getByRole('checkbox', { name: /Little Ones/ }).isChecked()).toBe(true);
  await goOnTo(page, 'Review Your Order');
});

it('says when a store has no times left', async () => {
  const { page, sandbox } = await checkOut();
  // Set before going on, because the times are asked for on the way to the next screen. It is
  // lifted before "TRY AGAIN", which asks once more.
  await sandbox.setOff('orders', { trouble: 'noTimes' });
  await page.getByText('Curbside Pickup').click();
  await goOn(page);
  await page.getByText('There are no available times for your order.').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await sandbox.setOff('orders', { trouble: 'none' });
  await press(page, 'TRY AGAIN');
  await page.getByText('ASAP - Ready by').waitFor();
});
