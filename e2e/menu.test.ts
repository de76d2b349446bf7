/*
 * Walks through the menu's tabs when nothing goes wrong: browsing, adding to the bag, moving with
 * the keyboard, favorites, recent orders and search. Most tests run twice, once per phone system,
 * and open a menu of their own. Results are mostly read from accessible names: the bag button
 * carries its count, and the label of a heart tells that an item is kept and under which name.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findFaults } from './findFaults';
import { expectIdle, press } from './inUse';
import { menuTile, openMenu } from './openMenu';

const phones = ['android', 'ios'] as const;

const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click();
const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });
/**
 * The count is part of the label, so waiting for the button checks the number too: 1 gives "Bag, 1
 * item" and 2 gives "Bag, 2 items".
 */
const bagOf = (page: Page, count: number) =>
  page.getByRole('button', { name: `Bag, ${count} ${count === 1 ? 'item' : 'items'}` }).filter({ visible: true });

it.each(phones)('leads on %s from a kind of food to what can be chosen about one', async os => {
  const { page } = await openMenu({ os });
  await page.getByRole('button', { name: 'ORDERING FROM 940 Linden Street' }).waitFor();
  await page.getByText('STORE PICKUP').waitFor();
  // It is enough that the notice is in the document; it needn't be visible.
  await page.getByText('Allergens are present in our food service area').waitFor({ state: 'attached' });
  expect(await findFaults(page)).toEqual([]);

  await menuTile(page, 'Sandwiches & Salads').click();
  await heading(page, 'Cold Sandwiches').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.getByRole('button', { name: 'Club' }).click();
  await heading(page, 'Club').waitFor();
  await page.getByTestId('back_button').filter({ visible: true }).click();

  // The tab leads back to the first page, also from within the menu.
  await openTab(page, 'Menu');
  await menuTile(page, 'Pizza').click();
  await page.getByRole('button', { name: 'Cheese Pizza' }).first().waitFor();
  // This button leads from a category to the first page as well, which the Pizza tile confirms.
  await page.getByTestId('order_tab_pop_button').click();
  await menuTile(page, 'Pizza').waitFor();

  await page.getByTestId('menu_landing_change_order').click();
  await page.getByText('Let’s start your order').waitFor();
  await expectIdle(page);
});

it.each(phones)('puts on %s into the bag at once what is sold as it is', async os => {
  const { page } = await openMenu({ os });
  await menuTile(page, 'Snacks & Candy').click();
  await press(page, 'Add Sea Salt Kettle Chips to bag');
  await bagOf(page, 1).waitFor();
  await openTab(page, 'Menu');
  await menuTile(page, 'Bottles & Cans').click();
  await press(page, 'Add Spring Water to bag');
  // The second item comes from another category and must add to the same bag, not start a new one.
  await bagOf(page, 2).waitFor();
  await page.getByRole('button', { name: 'Juice', exact: true }).click();
  await page.getByRole('button', { name: 'Add Lemonade to bag' }).waitFor();
  await expectIdle(page);
});

it('needs no finger', async () => {
  const { page } = await openMenu();
  await menuTile(page, 'Breakfast').waitFor();
  // An open dialog could hold the focus, so it has to be gone before the Tab key is tried.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // Starts from a known element, so that the stops that follow can be foretold.
  await page.getByTestId('menu_landing_change_order').focus();
  const reached: (string | null)[] = [];
  for (let step = 0; step < 4; step++) {
    await page.keyboard.press('Tab');
    reached.push(await page.evaluate(() => document.activeElement?.textContent ?? null));
  }
  // Of the four stops the last three are compared; what the first one is stays open. The Breakfast
  // tile may hold more text than its name.
  expect(reached.slice(-3)).toEqual([expect.stringContaining('Breakfast'), 'Sandwiches & Salads', 'Burgers & More']);
  // The focus is still on the last stop, Burgers & More, and Tacos is a heading on its page.
  await page.keyboard.press('Enter');
  await heading(page, 'Tacos').waitFor({ state: 'attached' });
});

it.each(phones)('keeps favorites on %s, by names of their own, until the customer takes them away', async os => {
  const { page } = await openMenu({ os });
  await openTab(page, 'Favorites');
  await press(page, 'RENAME Monday coffee');
  // Looked up anew at each use, so it stands first for the renaming and later for the question
  // about removal.
  const dialog = page.getByRole('dialog');
  await dialog.getByRole('textbox').fill('Any day coffee');
  await dialog.getByRole('button', { name: 'Save' }).click();
  // Found by the new name, so this also shows that the renaming has worked.
  const heart = page.getByRole('button', { name: 'Remove Any day coffee from favorites' });
  await heart.click();
  await dialog.getByRole('button', { name: 'No' }).click();
  // The first question must be gone before the heart is tapped again; otherwise "Yes" could meet a
  // dialog that is closing.
  await dialog.waitFor({ state: 'detached' });
  await heart.click();
  await dialog.getByRole('button', { name: 'Yes' }).click();
  await heart.waitFor({ state: 'detached' });

  await press(page, 'ADD TO BAG Friday lunch');
  await bagOf(page, 1).waitFor();
  await expectIdle(page);
});

it.each(phones)('has on %s what was ordered lately, to order or to keep', async os => {
  const { page } = await openMenu({ os });
  await openTab(page, 'Recents');
  await press(page, 'ADD TO BAG Porch Light Burger');
  await bagOf(page, 1).waitFor();
  await press(page, 'Save Fries to favorites');
  await page.getByRole('button', { name: 'Remove Fries from favorites' }).waitFor();
  await openTab(page, 'Favorites');
  await page.getByRole('button', { name: 'ADD TO BAG Fries' }).waitFor();

  // What it was made with is gone: it is chosen anew.
  await openTab(page, 'Recents');
  await press(page, 'START ORDER Oven-roasted Turkey');
  await heading(page, 'Oven-roasted Turkey').waitFor();
  await expectIdle(page);
});

it.each(phones)('finds food on %s by its name, while it is typed', async os => {
  const { page } = await openMenu({ os });
  await openTab(page, 'Search');
  const field = page.getByTestId('menu_search_txt_field');
  // Nobody taps the field. The keys typed next go to whatever has the focus, so it must have it by
  // itself.
  await expect.poll(() => field.evaluate(input => input === document.activeElement)).toBe(true);
  await page.keyboard.type('burg');
  const found = page.getByTestId('menu_search_item');
  await expect.poll(() => found.count()).toBe(4);
  // Adds to what is there: "burg" becomes "burgundy", which matches nothing.
  await page.keyboard.type('undy');
  await page.getByText('No results').waitFor();
  await press(page, 'Clear the search');
  // Unlike typing, fill replaces the whole text.
  await field.fill('latte');
  await found.first().click();
  await page.getByRole('heading', { name: /Latte/ }).first().waitFor();
  await expectIdle(page);
});
