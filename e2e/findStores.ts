import type { Page } from 'playwright-core';
import { press } from './inUse';
import type { openApp } from './openApp';
import { signIn } from './signIn';

/** Of the list that is shown. */
export const storeCard = (page: Page, place = 0) =>
  page.getByTestId(`stores_address_list_item_${place}`).filter({ visible: true });

/** Android is told first what the location is for, where an order begins. */
export async function startOrder(page: Page, os: 'android' | 'ios' = 'android') {
  await page.getByRole('tab', { name: 'Order' }).click();
  // By a clock of its own a page looks still to the walk while it rises. Once it has come, its title has the focus.
  await page.getByRole('heading', { name: 'Start Order' }).and(page.locator(':focus')).waitFor();
  await page.getByTestId('store_pickup_option').click();
  if (os === 'android') await press(page, 'OK');
}

/** A customer who only looks for a store. */
export async function browseStores({ page }: Awaited<ReturnType<typeof openApp>>) {
  await signIn(page);
  await press(page, 'Find a store');
  await press(page, 'Use my current location');
}

export async function choosePlace(page: Page, text: string) {
  await page.getByTestId('search_txt_field').fill(text);
  await page.getByTestId('results_list_bttn_0').click();
}
