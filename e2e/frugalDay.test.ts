// The chain's services leave out what there is none of, and say nothing of what nobody reads. A customer notices nothing.
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { expectPaid, goOn, placeButton, reachReview, readBooks, readSum, startCheckOut } from './checkOut';
import { fillInAppCard, openFirstCardForm } from './creditCards';
import { chooseAmount, choosePump, openFuelTab } from './fuelUp';
import { choosePayer } from './giftCards';
import { letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

async function openFrugally() {
  const app = await openApp();
  // Frugal answers are switched on after the app has opened but before anyone signs in, so they
  // hold from sign-in on. What the app fetched while it opened may still be whole.
  await app.sandbox.setOff('frugal', { active: true });
  return app;
}

/**
 * A string matches part of a text in any case, so '2 gal' would accept '12 gal' too; a regular
 * expression minds the case unless it is told not to.
 */
const see = (page: Page, text: string | RegExp) => onTop(page.getByText(text)).first().waitFor();
/**
 * The tab's name has only to begin with the text, so 'Rewards' fits 'Rewards Store' as well. Where
 * several fit, onTop takes the last in the document.
 */
const openTab = (page: Page, name: string) =>
  onTop(page.getByRole('tab', { name: new RegExp(`^${name}`, 'i') })).click();

async function order(page: Page, pickup?: string) {
  await startCheckOut(page);
  await reachReview(page, { pickup });
  // With a way of pickup named, one more page stands before the button that places the order;
  // without one, going on here would be a step too many.
  if (pickup) await goOn(page);
  await placeButton(page).waitFor();
  // Read before the tap, while the review still shows it; expectPaid gets it once the order is
  // confirmed.
  const sum = await readSum(page);
  await placeButton(page).click();
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  await expectPaid(page, sum);
}

it('brings lunch to the car', async () => {
  const { page, sandbox } = await openFrugally();
  await signIn(page);
  await order(page, 'Curbside Pickup');
  await sandbox.setOff('orders/life', { step: 'hold' });
  await press(page, 'Got It!');
  await press(page, "I'm Here");
  await page.getByTestId('curbside_parking_spot_field').fill('5');
  await press(page, 'Submit');
  await see(page, 'You’re all set!');
});

it('cancels an order, and helps with another', async () => {
  const { page, sandbox } = await openFrugally();
  await signIn(page);
  await order(page);
  await sandbox.setOff('orders/life', { step: 'hold' });
  // The confirmation is left by starting the app afresh. No second sign-in follows, so the session
  // has to outlive the reload.
  await page.reload();
  await press(page, 'Menu');
  await press(page, 'Transaction History');
  await press(page, 'Mobile Orders');
  // A locator looks anew at each use, so a row can be found as PENDING first and as CANCELED once
  // its text has changed.
  const row = (title: string) => onTop(page.getByTestId('order_cell').filter({ hasText: title })).first();
  await row('PENDING').click();
  await press(page, 'Cancel Order');
  await press(page, 'Yes');
  await row('CANCELED').waitFor();
  // The order was seen as paid before, so an empty list shows that canceling took the charge back,
  // which the row alone wouldn't prove.
  expect((await readBooks(page)).charges).toEqual([]);

  await row('ORDER #412').click();
  await press(page, 'Get Help For This Order');
  await press(page, 'Something else');
  await page.getByLabel('Additional Comments').fill('Thanks for the soup.');
  await press(page, 'Submit Order Help Request');
  await see(page, 'Thank you for submitting your Order Help Request.');
});

it('fills up, and buys a gift card', async () => {
  const app = await openFrugally();
  const { page, sandbox } = app;
  await openFuelTab(app);
  await choosePump(page);
  await chooseAmount(page, '$20');
  // chooseAmount ends with a tap and doesn't pause, so without this wait the next button might not
  // hear its own.
  await letGo(page);
  await press(page, 'Activate Pump');
  await page.getByRole('heading', { name: 'Pump 7 is Activated!' }).waitFor();
  await sandbox.setOff('fuel', { step: 'lift', grade: 'Unleaded' });
  await sandbox.setOff('fuel', { step: 'hangUp', gallons: 2 });
  await press(page, 'View Receipt');
  await see(page, '2 gal');

  await page.reload();
  await openTab(page, 'Scan');
  await page.getByTestId('add_gift_card_bttn').click();
  await press(page, 'Get a new one');
  await choosePayer(page, 'Pay With Select');
  await onTop(page.getByTestId('amount')).fill('20');
  // choosePayer ends with Select, after which press doesn't pause as it does after OK, Close and
  // Not Now.
  await letGo(page);
  await press(page, 'Continue');
  await see(page, 'Your funds have been added to your card.');
  await press(page, 'OK');
  await page.getByTestId('manage_gift_cards_bttn').first().click();
  await see(page, 'Bal: $20.00');
});

it('fills up a gift card on the way to an order', async () => {
  const { page, sandbox } = await openFrugally();
  await signIn(page);
  // A payment of $42.00 that must leave $0.50 on the card, since the reload of $20.00 below has to
  // end at $20.50.
  await sandbox.setOff('gift-cards/pay', { cents: 4200 });
  await startCheckOut(page);
  await page.getByText('In-store Pickup', { exact: true }).click();
  await goOn(page);
  await page.getByText('Pay In App').click();
  await goOn(page);
  // An exact match minds the case too, so a text such as 'Reload Card' isn't taken for this one.
  await onTop(page.getByText('RELOAD', { exact: true })).click();
  await choosePayer(page, 'Pay With Select');
  await onTop(page.getByTestId('amount')).fill('20');
  await letGo(page);
  await press(page, 'Reload Card');
  await press(page, 'OK');
  await see(page, 'Bal: $20.50');
});

it('keeps a first credit card, though Home doesn’t say where its code is to go', async () => {
  const { page } = await openFrugally();
  await signIn(page);
  await openFirstCardForm(page);
  await fillInAppCard(page);
  await press(page, 'Save');
  await see(page, 'Ends in xx1111');
});

it('pays with points, shows what became of them, and changes a name', async () => {
  const { page, sandbox } = await openFrugally();
  await signIn(page);
  await openTab(page, 'Rewards');
  await see(page, '– PTS');
  await see(page, 'Donut dozen');
  // What was told once, holds.
  await sandbox.setOff('frugal', { active: false });
  await page.reload();
  await openTab(page, 'Rewards');
  await see(page, '1,200 PTS');
  await sandbox.setOff('frugal', { active: true });
  await press(page, 'Activate Donut dozen');
  await page.getByRole('button', { name: 'Activate Donut dozen' }).waitFor({ state: 'detached' });
  await openTab(page, 'Rewards Store');
  await page.getByTestId('reward_store_offer_bttn').locator('visible=true').first().click();
  await press(page, 'Redeem In-Store');
  await press(page, 'Yes');
  await see(page, 'Active Rewards (1)');
  await openTab(page, 'Rewards');
  // 1,200 points less 850 makes 350 for the reward just redeemed.
  await see(page, '850 PTS');
  await press(page, 'REWARDS TRANSACTIONS');
  await see(page, /pts earned/);

  await page.reload();
  await press(page, 'Menu');
  await press(page, 'Personal Info');
  await page.getByTestId('edit_profile_first_name').fill('Anna');
  await press(page, 'Save');
  // Only the first name was typed, so the last name has to survive the saving.
  await see(page, 'Anna Hartley');
});
