/*
 * Follows an order that is brought to the door: the search for an address, the menu, the bag, the
 * placing and the tracking, with the ways in which each address or request can fail. openSearch
 * stops at the question for the address, while openDeliveryMenu and checkOutDelivery start further
 * along for tests that don't care about the search. What the customer sees is checked on the page,
 * and what was really ordered or charged is read from the books. Failures are set in the sandbox
 * just before the step that should meet them.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { goOn, leaveBag, placeButton, readBooks } from './checkOut';
import { checkOutDelivery, chooseAddress, openDeliveryMenu, startDelivery } from './checkOutDelivery';
import { findFaults } from './findFaults';
import { storeCard } from './findStores';
import { expectIdle, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const question = (page: Page) => page.getByRole('heading', { name: 'What’s your delivery address?' });

/**
 * Signs in with the usual customer and allows the location, as startDelivery does. The options go
 * to openApp unchanged.
 */
async function openSearch(options?: Parameters<typeof openApp>[0]) {
  const app = await openApp(options);
  await signIn(app.page);
  await startDelivery(app.page);
  return app;
}

it('brings lunch to the door that a customer names, and shows the way it takes', async () => {
  const { page } = await openSearch({ os: 'ios' });
  await question(page).waitFor();
  await page.getByRole('button', { name: '1425 7th Avenue' }).waitFor();
  await page.getByRole('button', { name: '1660 9th Avenue' }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  // Part of a name is enough, in small letters too: 'public lib' is typed, and the first result is
  // tapped once it contains that text.
  await chooseAddress(page, 'public lib');

  await page.getByText('Larkmoor Public Library, 1310 Main Street, Larkmoor, KS 67496, USA').waitFor();
  await page.getByText('Estimated Delivery Time: 30 Min').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.getByLabel('Apartment/Building/Floor').fill('2nd floor');
  await page.getByRole('radio', { name: 'Hand it to me' }).click();
  await press(page, 'Confirm and View Menu');

  await page.getByTestId('menu_tile_Snacks & Candy').click();
  await press(page, 'Add Trail Mix to bag');
  await page.getByRole('button', { name: 'Bag, 1 item' }).filter({ visible: true }).click();
  await leaveBag(page);
  await goOn(page);
  await page.getByText('2nd floor, Larkmoor Public Library').waitFor();
  await placeButton(page).click();
  await page.getByText('We are processing your order.').waitFor();
  // The books are asked until the order is in them, and only then read for comparison; a single
  // early read could find them empty.
  await expect.poll(async () => (await readBooks(page)).placed.length).toBe(1);
  const { placed } = await readBooks(page);
  // Compares just the fields named here, though the number of orders must fit. The radio "Hand it
  // to me" has become an instruction, and "2nd floor" the unit of the destination.
  expect(placed).toMatchObject([
    { placing: { instructions: 'Hand it to me.' }, destination: { unit: '2nd floor', phoneNumber: '5550100121' } },
  ]);
  await press(page, 'Track My Order');
  await page
    .frameLocator('iframe')
    .getByRole('heading', { name: /^Order #/ })
    .waitFor();
  await expectIdle(page);
});

it('explains an address to which nothing can be brought, and leads on from it', async () => {
  const { page } = await openSearch();
  // Filled in directly, since chooseAddress would wait for a result to tap and this text has none.
  // The addresses after it are found, but each is turned down in a different way.
  await page.getByTestId('address').fill('Atlantis');
  await page.getByText('We can’t find that address.').waitFor();
  await chooseAddress(page, 'market street');
  await page.getByText('Let’s try again!').waitFor();
  expect(await findFaults(page)).toEqual([]);

  await chooseAddress(page, '100 1st ave');
  await page.getByRole('heading', { name: 'Address Not in Range' }).waitFor();
  await page.getByText('100 1st Avenue, Larkmoor').waitFor();
  expect(await findFaults(page)).toEqual([]);
  // The phone's own button leads back to the address, as the arrow does.
  await page.keyboard.press('Escape');
  await question(page).waitFor();
  await expectIdle(page);

  await chooseAddress(page, '1200 birch');
  await page.getByRole('heading', { name: 'Delivery Unavailable Now' }).waitFor();
  await press(page, 'Restart Order');
  // startDelivery can't be repeated here: it would also wait for the question about the location,
  // which this way doesn't answer again.
  await page.getByTestId('delivery_option').click();
  await chooseAddress(page, '1020 main');
  await press(page, 'Confirm and View Menu');
  await page.getByRole('button', { name: 'DELIVERING TO: 1020 Main Street' }).waitFor();
  await expectIdle(page);
});

it('loses nothing on the way to the door when requests fail', async () => {
  const { page, sandbox } = await openSearch();
  // A locator is looked up anew at each use, so the same one serves for the taps after each
  // failure.
  const chosen = page.getByTestId('results_list_bttn_0');
  // Browsers repeat a request over a connection that breaks.
  await sandbox.fail({ path: '/google/v1:validateAddress', drop: true, times: 20 });
  await chooseAddress(page, '1020 main');
  await page.getByText('We couldn’t check this address.').waitFor();
  // Takes back what is left of the twenty failures; otherwise the next check of the address could
  // meet them as well.
  await sandbox.endFailures();
  // Once the server fails, and once it answers with an object that has nothing in it. Both must
  // end in the same dialog, with the result still there to be tapped again.
  for (const failure of [{ status: 500 }, { body: {} }]) {
    await sandbox.fail({ path: '/v6/delivery/stores/nearest', ...failure });
    await chosen.click();
    await press(page, 'OK');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  await chosen.click();

  await page.getByLabel('Apartment/Building/Floor').fill('4b');
  await sandbox.fail({ path: '/v6/delivery/address', status: 500 });
  await press(page, 'Confirm and View Menu');
  await press(page, 'OK');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The unit was typed before the failure and must still stand there, since the second try sends
  // the form without filling it in again.
  expect(await page.getByLabel('Apartment/Building/Floor').inputValue()).toBe('4b');
  await press(page, 'Confirm and View Menu');
  await page.getByTestId('menu_tile_Breakfast').waitFor();
  await expectIdle(page);
});

it('finds an address without the phone’s location, and lets it be changed at the last moment', async () => {
  const { page } = await openApp();
  await signIn(page);
  await page.getByRole('tab', { name: 'Order' }).click();
  await page.getByTestId('delivery_option').click();
  // The steps of startDelivery are spelled out because that one allows the location, and here it
  // is refused.
  await press(page, 'Don’t allow');
  await page.getByRole('button', { name: 'Use my current location' }).waitFor();
  await page.getByRole('button', { name: '1425 7th Avenue' }).click();
  await press(page, 'EDIT ADDRESS');
  // Matches the beginning only, as the field may go on with the town. It is polled because the
  // text may come after the field.
  await expect.poll(() => page.getByTestId('address').inputValue()).toMatch(/^1425 7th Avenue/);
  await chooseAddress(page, '1020 main');
  await page.getByText('1020 Main Street, Larkmoor, KS 67496, USA').filter({ visible: true }).waitFor();
});

it('says when the drivers have gone home during checkout, and takes no money', async () => {
  const { page, sandbox } = await checkOutDelivery();
  await goOn(page);
  await placeButton(page).waitFor();
  // Set only when the order can be placed, so that everything before succeeds and the last tap is
  // the one that meets it.
  await sandbox.setOff('orders', { trouble: 'driversGone' });
  await placeButton(page).click();
  await page.getByText('Delivery Has Closed').waitFor();
  await press(page, 'Restart Order');
  await page.getByTestId('store_pickup_option').waitFor();
  // Read after the customer is back at the start, when the attempt is over. Empty lists any
  // earlier would prove little.
  expect(await readBooks(page)).toEqual({ placed: [], charges: [] });
  await expectIdle(page);
});

it('takes a full bag along to the counter, without fees and without what is only delivered', async () => {
  const { page } = await openDeliveryMenu('ben@example.com');
  await page.getByTestId('menu_tile_Alcohol').click();
  await press(page, 'Add Harvest Lager, 6 Pack to bag');
  await page.getByRole('button', { name: 'Bag, 1 item' }).filter({ visible: true }).click();
  // Seen here first, so that its absence at the end means that the fee went away, not that it
  // never was shown.
  await page.getByText('Ruvo Delivery:').waitFor();
  await onTop(page.getByTestId('order_title_bttn')).click();
  await press(page, 'Change Order Type');
  await page.getByTestId('store_pickup_option').click();
  await press(page, 'Got It!');
  await letGo(page);
  await storeCard(page).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await page.getByText('Age-restricted items can only be ordered for delivery.').waitFor();
  expect(await page.getByText('Ruvo Delivery:').count()).toBe(0);
  await expectIdle(page);
});
