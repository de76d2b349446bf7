import type { Page } from 'playwright-core';
import { leaveBag } from './checkOut';
import { press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

/** From the tabs to the question where the order goes. */
export async function startDelivery(page: Page) {
  await page.getByRole('tab', { name: 'Order' }).click();
  await page.getByTestId('delivery_option').click();
  await press(page, 'While using the app');
}

/** What an earlier text has found stays until there is something better. */
export async function chooseAddress(page: Page, text: string) {
  await page.getByTestId('address').fill(text);
  await page.getByTestId('results_list_bttn_0').filter({ hasText: text }).click();
}

/** A customer who is about to choose what is to be brought. */
export async function openDeliveryMenu(email?: string) {
  const app = await openApp();
  await signIn(app.page, email);
  await startDelivery(app.page);
  await chooseAddress(app.page, '1020 main');
  await press(app.page, 'Confirm and View Menu');
  return app;
}

const items = {
  'trail-mix': { category: 'Snacks & Candy', name: 'Trail Mix', email: 'ann@example.com' },
  // Nobody else has proved to be of age.
  'harvest-lager-6-pack': { category: 'Alcohol', name: 'Harvest Lager, 6 Pack', email: 'ben@example.com' },
};

/** On the way to the customer's door, enough to share: at the first step of checkout. */
export async function checkOutDelivery(item: keyof typeof items = 'trail-mix') {
  const { category, name, email } = items[item];
  const app = await openDeliveryMenu(email);
  const { page } = app;
  await page.getByTestId(`menu_tile_${category}`).click();
  await press(page, `Add ${name} to bag`);
  await page.getByRole('button', { name: 'Bag, 1 item' }).filter({ visible: true }).click();
  await page.getByRole('button', { name: 'Quantity: 1' }).click();
  await page.getByRole('option', { name: '5', exact: true }).click();
  await page.getByRole('button', { name: 'Quantity: 5' }).waitFor();
  await leaveBag(page);
  return app;
}
