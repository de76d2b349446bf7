import type { Page } from 'playwright-core';
import { press } from './inUse';

/** The credit card that pays for gift cards, chosen among those that are saved. */
export async function choosePayer(page: Page, row: string) {
  await press(page, row);
  await page.getByRole('radio', { name: 'Everyday xx4242' }).click();
  await press(page, 'Select');
}
