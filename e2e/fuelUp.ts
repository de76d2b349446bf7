import type { Page } from 'playwright-core';
import { onTop, press } from './inUse';
import type { openApp } from './openApp';
import { signIn } from './signIn';

type App = Awaited<ReturnType<typeof openApp>>;

/** The Fuel tab, with the store that the customer stands at. */
export async function openFuelTab({ page }: App) {
  await signIn(page);
  await page.getByRole('tab', { name: 'FUEL' }).click();
  await press(page, 'While using the app');
  await page.getByText('940 Linden Street').waitFor();
}

/** From the tab to the page that pays. */
export async function choosePump(page: Page, pump = '7') {
  await press(page, 'Activate Pump in App');
  await onTop(page.getByTestId('fuel_pump_number_field')).fill(pump);
  await press(page, 'Select Pump');
  await onTop(page.getByRole('heading', { name: 'Select a Payment Method:' })).waitFor();
}

export const chooseAmount = (page: Page, amount: string) =>
  onTop(page.getByRole('radio', { name: `Select fuel amount ${amount}` })).click();
