import { press, startOrder, storeCard } from './findStores';
import { openApp } from './openApp';
import { signIn } from './signIn';

type Options = NonNullable<Parameters<typeof openApp>[0]>;

/** A customer who is about to choose from the menu of the nearest store. */
export async function openMenu(options: Options = {}) {
  const app = await openApp(options);
  await signIn(app.page);
  await startOrder(app.page, options.os);
  await press(app.page, 'While using the app');
  await storeCard(app.page).click();
  await app.page.getByRole('dialog').getByRole('button', { name: 'Confirm' }).click();
  await app.page.getByTestId('menu_tile_Snacks & Candy').waitFor();
  return app;
}
