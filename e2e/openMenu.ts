import type { Page } from 'playwright-core';
import { startOrder, storeCard } from './findStores';
import { press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

type Options = NonNullable<Parameters<typeof openApp>[0]>;

export const menuTile = (page: Page, category: string) => page.getByTestId(`menu_tile_${category}`);

/** Ends once the page has come to rest: what still slides in can slip away beneath a tap. */
export async function openCategory(page: Page, category: string) {
  const tile = menuTile(page, category);
  await tile.click();
  await tile.waitFor({ state: 'hidden' });
}

/** A customer who is about to choose from the menu of the nearest store. */
export async function openMenu(options: Options = {}) {
  const app = await openApp(options);
  await signIn(app.page);
  await startOrder(app.page, options.os);
  await press(app.page, 'While using the app');
  await storeCard(app.page).click();
  await app.page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await menuTile(app.page, 'Snacks & Candy').waitFor();
  return app;
}
