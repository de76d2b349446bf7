/*
 * Uses rewards as a signed-in customer does: activates them and has one scanned, signs in by turns
 * with two accounts on one page, and goes through punch cards, a game and the list of
 * transactions. The sandbox plays the register: after a scan is set off there, the walk changes
 * tabs and looks for the new points or punches. Each test opens its own app and counts on the
 * balance and cards that it starts with.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findFaults } from './findFaults';
import { expectIdle, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const see = (page: Page, text: string | RegExp) => onTop(page.getByText(text)).waitFor();
/**
 * The name is matched from its start and whatever its case, so "Scan" also finds a tab that reads
 * "SCAN".
 */
const openTab = (page: Page, name: string) =>
  onTop(page.getByRole('tab', { name: new RegExp(`^${name}`, 'i') })).click();
/**
 * Several elements can carry the same test id, and click() refuses more than one match, so the
 * first visible one is taken.
 */
const pressFirst = (page: Page, testId: string) => page.getByTestId(testId).locator('visible=true').first().click();

/** It lies that far back, three pages down. */
const FIRST_PURCHASE_MS = 317 * 24 * 60 * 60_000;

it('turns points into a coffee at the register', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);

  // From Home in two taps.
  await pressFirst(page, 'bonus_offer_reward_bttn');
  await press(page, 'Redeem In-Store');
  await see(page, 'Are you sure?');
  await press(page, 'Yes');
  // The seconds are left open and the minutes are not: the text fits only while between 29 and 30
  // minutes remain.
  await see(page, /^29min \d+sec left to scan$/);
  await press(page, 'Close');
  await see(page, 'READY TO SCAN');

  // From the store, for points.
  await openTab(page, 'Rewards');
  await see(page, '1,200 PTS');
  expect(await findFaults(page)).toEqual([]);
  await openTab(page, 'Rewards Store');
  await see(page, '350 PTS');
  expect(await findFaults(page)).toEqual([]);
  await pressFirst(page, 'reward_store_offer_bttn');
  await press(page, 'Redeem In-Store');
  await see(page, 'Activate for In-Store Use?');
  await press(page, 'Yes');
  // Two are active by now: the one taken from Home and the one taken for points.
  await see(page, 'Active Rewards (2)');
  await sandbox.setOff('register', { scan: 'reward' });
  await expectIdle(page);

  await openTab(page, 'Rewards');
  // The store's offer costs 350 of the 1,200 points, which leaves 850.
  await see(page, '850 PTS');
});

it('keeps an activated reward for who signs out, and from who signs in next', async () => {
  const { page } = await openApp();
  await signIn(page);
  await pressFirst(page, 'bonus_offer_reward_bttn');
  await press(page, 'Redeem In-Store');
  await press(page, 'Yes');
  await press(page, 'Close');
  await see(page, 'READY TO SCAN');
  await expectIdle(page);

  // Ben must find a tab without a count, and Ann, who comes back after him, the one reward that
  // she activated. The exact match matters here, as "Active Rewards" would otherwise fit "Active
  // Rewards (1)" too.
  for (const [email, name] of [
    ['ben@example.com', 'Active Rewards'],
    ['ann@example.com', 'Active Rewards (1)'],
  ] as const) {
    await press(page, 'Menu');
    await press(page, 'Sign Out');
    await signIn(page, email);
    await openTab(page, 'Scan');
    await page.getByRole('tab', { name, exact: true }).waitFor();
  }
});

it('fills punch cards, plays for points and shows what became of them', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await openTab(page, 'Rewards');
  await press(page, 'Activate Donut dozen');
  await page.getByRole('button', { name: 'Activate Donut dozen' }).waitFor({ state: 'detached' });

  const card = onTop(page.getByRole('button', { name: /^Coffee club/ }));
  await card.getByRole('img', { name: '4 of 6 punches' }).waitFor();
  await card.dblclick();
  await letGo(page);
  // waitFor() takes one match and no more, so a second dialog from the double click would fail
  // here.
  await page.getByRole('dialog', { name: 'Coffee club' }).waitFor();
  await press(page, 'Close');
  await sandbox.setOff('register', { scan: 'card' });
  // Leaving the tab and coming back shows the punch that the register has added. The card is
  // looked up anew at each use, so the same locator serves before and after.
  await openTab(page, 'Home');
  await openTab(page, 'Rewards');
  await card.getByRole('img', { name: '5 of 6 punches' }).waitFor();

  await openTab(page, 'Rewards Store');
  await pressFirst(page, 'sweepstakes_game_bttn');
  const game = page.frameLocator('iframe');
  // By key: a click can miss the button while the sheet around this page still rises.
  await game.getByRole('button', { name: /^Enter for/ }).press('Enter');
  await game.getByText('you have 2').waitFor();
  await press(page, 'Close');
  await see(page, '2 ENTRIES');

  await press(page, 'REWARDS TRANSACTIONS');
  await see(page, 'Rewards Transactions');
  await expectIdle(page);
  expect(await findFaults(page)).toEqual([]);
  const oldest = page.getByRole('button', { name: /pts earned/ }).last();
  // The day is counted back from now, so the expected text moves along with the day of the test
  // run.
  const firstDay = new Date(Date.now() - FIRST_PURCHASE_MS).toLocaleDateString('en-US', { dateStyle: 'long' });
  // Scrolling to the last entry makes the list load more, and then another entry is the last. Each
  // round of the poll scrolls again, until the first purchase has been reached.
  await expect
    .poll(async () => {
      await oldest.scrollIntoViewIfNeeded();
      return oldest.textContent();
    })
    .toContain(firstDay);
  await page
    .getByRole('button', { name: /22 pts earned/ })
    .first()
    .click();
  await see(page, 'Medium House Blend Coffee');
});
