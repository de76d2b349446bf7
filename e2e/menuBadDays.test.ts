/*
 * Checks that the menu and the bag stay usable when a store lacks its menu, requests fail or lag,
 * or the network goes away. The tests set the trouble through the sandbox, act as a customer
 * would, and look at what is left on the screen. The order counts: a failure is set before the
 * action that is to meet it, and is ended, or used up, before the try that is to succeed.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { startOrder, storeCard } from './findStores';
import { expectIdle, letGo, press } from './inUse';
import { openApp } from './openApp';
import { menuTile, openMenu } from './openMenu';
import { signIn } from './signIn';

const MENUS = '/mobile/api/v1/store/*';
const BAG = '/v6/orders/bag';
const HOME = '/v6/application/customer/home';

const bag = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true });
const chips = 'Add Sea Salt Kettle Chips to bag';

/** Another store for the same order, as its title offers it. */
async function changeStore(page: Page) {
  await page.getByTestId('order_title_bttn').click();
  await press(page, 'Got It!');
  await storeCard(page, 1).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
}

it('leads on from a store that has no menu', async () => {
  const { page, sandbox } = await openApp({ os: 'ios' });
  // Set before the order starts, so that the store has no menu by the time it is chosen.
  await sandbox.setOff('kitchen', { menu: 'none' });
  await signIn(page);
  await startOrder(page, 'ios');
  await press(page, 'While using the app');
  const order = async () => {
    await storeCard(page).click();
    await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  };
  await order();
  await press(page, 'Select a Store');
  // The same store gets its menu back before it is chosen once more, so the second try goes
  // through.
  await sandbox.setOff('kitchen', { menu: 'whole' });
  await order();
  await menuTile(page, 'Breakfast').waitFor();
  await expectIdle(page);
});

it('keeps each tile in its place when an ad comes late', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await sandbox.fail({ path: '/v6/rmn/ads/search', delayMs: 2000 });
  await menuTile(page, 'Snacks & Candy').click();
  // Despite the name this is the top edge, y: it changes when something pushes the tile down.
  const findHeight = async () => (await page.getByRole('button', { name: chips }).boundingBox())?.y;
  // Taken while the ad is still held back by its two seconds; the same value must hold afterwards.
  const height = await findHeight();
  await page.getByRole('button', { name: 'Fruit Chews', exact: true }).waitFor();
  expect(await findHeight()).toBe(height);
});

it('shows of half a menu what there is', async () => {
  const { page, sandbox } = await openApp({ os: 'ios' });
  await sandbox.setOff('kitchen', { menu: 'half' });
  await signIn(page);
  await startOrder(page, 'ios');
  await press(page, 'While using the app');
  await storeCard(page).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await menuTile(page, 'Sandwiches & Salads').click();
  await page.getByRole('button', { name: 'Oven-roasted Turkey' }).click();
  await page.getByRole('heading', { name: 'Oven-roasted Turkey' }).waitFor();
});

it('takes the bag along to another store, and never shows the menu of the last one for it', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await menuTile(page, 'Snacks & Candy').click();
  await press(page, chips);
  await bag(page, 'Bag, 1 item').waitFor();

  // Failing nine times covers repeated requests too, so the new store has no menu until the
  // failures are ended.
  await sandbox.fail({ path: MENUS, status: 500, times: 9 });
  await changeStore(page);
  await press(page, 'Select a Store');
  await press(page, 'Back');
  await page.getByText('We couldn’t load the menu').filter({ visible: true }).waitFor();
  // Looked at after the message is up: the chips of the former store mustn't be offered for the
  // new one.
  expect(await page.getByRole('button', { name: chips }).count()).toBe(0);

  await sandbox.endFailures();
  await press(page, 'Try Again');
  await page.getByRole('button', { name: chips }).waitFor();
  // The item was added at the former store and has outlasted both the change and the failed menu.
  await bag(page, 'Bag, 1 item').waitFor();
  await expectIdle(page);
});

it('leaves the order where it is when the app opens with an older Home', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  const readTitle = () => page.getByTestId('order_title_bttn').filter({ visible: true }).last().innerText();
  await menuTile(page, 'Snacks & Candy').click();
  await press(page, chips);
  await bag(page, 'Bag, 1 item').waitFor();
  const before = await readTitle();
  // From here on Home can't be fetched afresh, so after the reload the app has an older one than
  // the order. It must be set before the store changes.
  await sandbox.fail({ path: HOME, status: 500, times: 99 });
  const stores: unknown[] = [];
  // Listening starts before the change of store, so that its request is counted too. The listener
  // belongs to the page and outlasts the reload.
  page.on('request', request => {
    if (request.method() === 'PUT' && request.url().includes('/orders/store'))
      stores.push(request.postDataJSON().storeNumber);
  });
  await changeStore(page);
  await expect.poll(readTitle).not.toBe(before);
  const chosen = await readTitle();

  await page.reload();
  await press(page, 'Bag, 1 item');
  await page.getByTestId('bag_line').waitFor();
  // The title must settle on the store chosen last, not on the one the older Home knows.
  await expect.poll(readTitle).toBe(chosen);
  await sandbox.endFailures();
  await press(page, 'Check Out');
  await press(page, 'Continue to Checkout');
  await page.getByText('In-store Pickup', { exact: true }).click();
  await press(page, 'Next');
  await page.getByText('Pay In App').waitFor();
  // Exactly two requests set a store in the whole run, and both name the same one. Had the older
  // Home won, the second would name the former store.
  expect(stores).toHaveLength(2);
  expect(stores[1]).toBe(stores[0]);
});

it('puts two items into the bag for two taps, though the first is still on its way', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await menuTile(page, 'Snacks & Candy').click();
  await sandbox.fail({ path: BAG, delayMs: 1500, times: 2 });
  // evaluateAll takes the buttons that are there without waiting, so one has to be awaited first.
  await page.getByRole('button', { name: chips }).waitFor();
  // Both clicks are made inside the page in one go, so the second surely falls within the 1.5
  // seconds in which the first has no answer.
  await page
    .getByRole('button', { name: /^Add .* to bag$/ })
    .evaluateAll(([first, second]) => [first, second].map(button => button instanceof HTMLElement && button.click()));
  await bag(page, 'Bag, 2 items').waitFor();
  await expectIdle(page);
});

it('comes back to an order after a while without a network', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await menuTile(page, 'Snacks & Candy').click();
  await press(page, chips);
  await bag(page, 'Bag, 1 item').waitFor();
  await sandbox.setOnline(false);
  await page.getByText('Oops, no internet.').waitFor();
  await sandbox.setOnline(true);
  await press(page, 'Try Again');
  await bag(page, 'Bag, 1 item').waitFor();
  await expectIdle(page);
});

// Each case has words for the title and a failure that is merged with the path of the bag.
it.each([
  ['is refused', { status: 400, body: { error: 'OE021', description: 'This store is closed right now.' } }],
  // A browser repeats by itself what breaks off but once.
  ['breaks off', { drop: true, times: 9 }],
  ['is answered with nothing', { body: {} }],
])('keeps to what is in the bag when an item for it %s', async (_, failure) => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await menuTile(page, 'Snacks & Candy').click();
  await sandbox.fail({ path: BAG, ...failure });
  await press(page, chips);
  await press(page, 'OK');
  await sandbox.endFailures();
  // The name must match in full, so this finds the button without a count: nothing has been added.
  await bag(page, 'Bag').waitFor();
  await letGo(page);
  await press(page, chips);
  await bag(page, 'Bag, 1 item').waitFor();
  await expectIdle(page);
});

it('puts an item into the bag once for a double tap, however slow the answer', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await menuTile(page, 'Snacks & Candy').click();
  await sandbox.fail({ path: BAG, delayMs: 1500 });
  await page.getByRole('button', { name: chips }).dblclick();
  await bag(page, 'Bag, 1 item').waitFor();
  await expectIdle(page);
  // Looked at once more after things have settled, as a second item might come in after the first
  // count was shown.
  await bag(page, 'Bag, 1 item').waitFor();
});

it('puts an item into the bag once when its answer is lost, though the browser then asks again', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await menuTile(page, 'Snacks & Candy').click();
  await sandbox.fail({ path: BAG, loseAnswer: true });
  await press(page, chips);
  // Any count will do here. The exact number is checked once things have settled, so that an item
  // added by the repeated request would show.
  await bag(page, /^Bag, /).waitFor();
  await expectIdle(page);
  expect(await bag(page, 'Bag, 1 item').count()).toBe(1);
});

it('keeps the menu at hand when an item can’t be opened', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await menuTile(page, 'Sandwiches & Salads').click();
  // Neither a number of times nor an end is given: the first tap must use the failure up for the
  // second one to open the item.
  await sandbox.fail({ path: MENUS, status: 500 });
  const club = page.getByRole('button', { name: 'Club' });
  await club.click();
  await press(page, 'OK');
  await club.click();
  await page.getByRole('heading', { name: 'Club', exact: true }).waitFor();
  await expectIdle(page);
});

it('offers another try when a search fails, and takes no late answer for a new one', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await page.getByRole('tab', { name: 'Search', exact: true }).click();
  const field = page.getByTestId('menu_search_txt_field');
  const found = page.getByTestId('menu_search_item');
  await sandbox.fail({ path: MENUS, drop: true, times: 9 });
  await field.fill('pizza');
  await page.getByText('We couldn’t search the menu').waitFor();
  await sandbox.endFailures();
  await press(page, 'Try Again');
  await expect.poll(() => found.first().innerText()).toContain('Pizza');

  await sandbox.fail({ path: MENUS, delayMs: 2500 });
  await field.fill('donut');
  // Gives the search for "donut" time to go out before the text changes; otherwise there would be
  // no late answer.
  await page.waitForTimeout(600);
  await field.fill('latte');
  await expect.poll(() => found.first().innerText()).toContain('Latte');
  // With the 600 ms before, more than the delay of 2500 ms has passed, so the answer for "donut"
  // has had its time. "Latte" must still be on top.
  await page.waitForTimeout(2500);
  expect(await found.first().innerText()).toContain('Latte');
});

it('gives a favorite back that couldn’t be taken away', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await page.getByRole('tab', { name: 'Favorites', exact: true }).click();
  await sandbox.fail({ path: '/v6/favorites/*', status: 500 });
  const heart = page.getByRole('button', { name: 'Remove The usual from favorites' });
  await heart.click();
  await press(page, 'Yes');
  await press(page, 'OK');
  // The heart can be found under the same label again, so the item counts as kept.
  await heart.waitFor();
  await expectIdle(page);
});
