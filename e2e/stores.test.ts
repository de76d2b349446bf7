import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { browseStores, choosePlace, startOrder, storeCard } from './findStores';
import { expectIdle, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const phones = ['android', 'ios'] as const;

const textOf = (page: Page, place = 0) => storeCard(page, place).innerText();

/** The first movement after a chosen place can still be the map's own. */
async function dragMapAway(page: Page) {
  const redo = page.getByRole('button', { name: 'Redo Search Here' });
  const drag = async () => {
    await page.mouse.move(195, 420);
    await page.mouse.down();
    await page.mouse.move(185, 400, { steps: 5 });
    // Held still before it is let go, so that it doesn't glide.
    await page.waitForTimeout(150);
    await page.mouse.up();
    return redo.isVisible();
  };
  await expect.poll(drag, { interval: 400 }).toBe(true);
  await redo.click();
  await redo.waitFor({ state: 'detached' });
}

it.each(phones)('finds a store on %s by place, list and map, and orders from it', async os => {
  const { page } = await openApp({ os });
  await signIn(page);
  await startOrder(page, os);
  await press(page, 'While using the app');
  await page.getByRole('heading', { name: 'Select a Store' }).waitFor();
  expect(await textOf(page)).toMatch(/^OPEN 24\/7 \| RUVO #1204\s+940 Linden Street\s+Larkmoor, KS \d{5}\s+0.1 mi/);
  await page.getByText('6AM - 10PM | RUVO #571').waitFor();

  await choosePlace(page, 'Tan');
  await expect.poll(() => textOf(page)).toContain('Tansy Creek');

  // The second tap falls where the map has a button of its own.
  await page.getByTestId('map_bttn').dblclick();
  const card = page.getByTestId('store_details_bttn');
  await expect.poll(() => card.innerText()).toContain('SELECTED STORE');
  expect(await page.getByTestId('search_txt_field').inputValue()).toContain('Tansy Creek');
  await dragMapAway(page);
  await press(page, 'Use my location');
  await press(page, 'RUVO #571');
  await expect.poll(() => card.innerText()).toMatch(/^Ruvo #571/);

  await press(page, 'Select This Store');
  await page.getByRole('dialog', { name: 'Confirm Store' }).getByRole('button', { name: 'Confirm' }).click();
  await page.getByRole('tab', { name: 'Order', selected: true }).waitFor();
  await page.getByRole('button', { name: 'ORDERING FROM 1020 Main Street' }).waitFor();
  await expectIdle(page);
});

it.each(phones)('shows a guest on %s what a store offers, and the way to an account', async os => {
  const { page } = await openApp({ os });
  await press(page, 'FIND A STORE');
  if (os === 'android') await press(page, 'Use my current location');
  await press(page, 'While using the app');
  await page.getByText('RUVO #571').click();

  for (const name of ['1020 Main Street', 'FUEL PRICES', 'SERVICES']) {
    await page.getByRole('heading', { name }).waitFor();
  }
  for (const text of ['High Speed Diesel', '$3.689', 'Restrooms']) await page.getByText(text).waitFor();
  await page.getByTestId('create_account_btn').first().click({ trial: true });
  await page.getByTestId('sign_in_btn').first().click();
  await page.frameLocator('iframe').getByLabel('Email').waitFor();
});

it('keeps favorites and recent stores at hand', async () => {
  const app = await openApp();
  const { page } = app;
  await browseStores(app);
  await press(page, 'While using the app');
  await storeCard(page).waitFor();
  await page.getByRole('button', { name: 'Add to favorites' }).first().click();
  await expectIdle(page);

  await page.getByRole('tab', { name: 'Favorites' }).click();
  // The nearest stores have gone, of which there are more.
  await storeCard(page, 4).waitFor({ state: 'detached' });
  await expect.poll(() => textOf(page)).toContain('RUVO #1204');
  await storeCard(page).click();
  const heart = page.getByRole('button', { name: 'Remove from favorites' }).filter({ visible: true });
  await page.getByRole('heading', { name: '940 Linden Street' }).waitFor();
  // Those of the list go out of sight once the details cover it.
  await expect.poll(() => heart.count()).toBe(1);
  await heart.click();
  await press(page, 'Yes');
  await page.getByRole('button', { name: 'Add to favorites' }).waitFor();
  await press(page, 'Back');
  await expect.poll(() => textOf(page)).toContain('RUVO #571');

  await page.getByRole('tab', { name: 'Recents' }).click();
  await expect.poll(() => textOf(page)).toContain('RUVO #1204');
});

it('leads from missing recent stores to the nearest ones', async () => {
  const { page } = await openApp();
  await signIn(page, 'ben@example.com');
  await press(page, 'Find a store');
  await page.getByRole('tab', { name: 'Recents' }).click();
  await press(page, 'Start Order');
  await onTop(page.getByTestId('store_pickup_option')).click();
  await page.getByRole('tab', { name: 'Nearest Stores', selected: true }).waitFor();
});

it('introduces the drive-through lane once to who is about to order near one', async () => {
  const { page } = await openApp();
  await signIn(page);
  await startOrder(page);
  await press(page, 'While using the app');
  await storeCard(page).waitFor();
  const showNearest = async () => {
    await page.getByRole('tab', { name: 'Favorites' }).click();
    await page.getByRole('tab', { name: 'Nearest Stores' }).click();
  };
  await showNearest();
  await press(page, 'Got It!');
  await storeCard(page).click({ trial: true });
  await showNearest();
  await expectIdle(page);
  await storeCard(page).click();
  await press(page, 'Change');
});

it('leads the keyboard past the search, to the stores as to the places that it found', async () => {
  const { page } = await openApp();
  await signIn(page);
  await startOrder(page);
  await press(page, 'While using the app');
  await storeCard(page).waitFor();
  const field = page.getByTestId('search_txt_field');
  const reach = async (testId: string) => {
    // A button stands between the two.
    await page.keyboard.press('Tab');
    await page.keyboard.press('Tab');
    expect(await page.locator(':focus').getAttribute('data-testid')).toBe(testId);
  };
  await field.focus();
  await reach('stores_address_list_item_0');
  await field.fill('Tan');
  await page.getByTestId('results_list_bttn_0').waitFor();
  await reach('results_list_bttn_0');
  await page.keyboard.press('Enter');
  await expect.poll(() => textOf(page)).toContain('Tansy Creek');
});
