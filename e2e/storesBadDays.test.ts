import { expect, it } from 'vitest';
import { browseStores, choosePlace, storeCard } from './findStores';
import { expectIdle, holdBack, press } from './inUse';
import { openApp } from './openApp';

const SEARCH = '/v6/application/store/home';

it('finds stores by place where the location is refused, and later by the phone’s settings', async () => {
  const app = await openApp({ os: 'ios' });
  const { page } = app;
  await page.getByRole('button', { name: 'FIND A STORE' }).click();
  await press(page, 'Don’t allow');
  await page.getByText('Find a Ruvo near you').waitFor();
  await choosePlace(page, 'Tansy');
  await expect.poll(() => storeCard(page).innerText()).toContain('Tansy Creek');

  await page.reload();
  await press(page, 'FIND A STORE');
  await press(page, 'Use my current location');
  await press(page, 'While using the app');
  await expect.poll(() => storeCard(page).innerText()).toContain('Larkmoor');
});

it.each([
  ['breaks off', { drop: true, times: 20 }, 'Please check your connection, or try again in a moment.'],
  // A dialog has told that already.
  ['fails', { status: 500 }, 'Your stores aren’t here yet'],
])('offers another try when the reply %s', async (_, failure, text) => {
  const app = await openApp();
  const { page, sandbox } = app;
  await sandbox.fail({ path: SEARCH, ...failure });
  await browseStores(app);
  await press(page, 'While using the app');
  if ('status' in failure) await press(page, 'OK');
  await page.getByText(text).waitFor();
  await sandbox.endFailures();
  await press(page, 'Try Again');
  await storeCard(page).waitFor();
  await expectIdle(page);
});

it('waits for a slow reply, and shows what there is of a half empty one', async () => {
  const app = await openApp();
  const { page, sandbox } = app;
  const body = { nearestStores: [null, {}, { storeNumber: '00571', deliveryOptions: [null] }], favoriteStores: null };
  await sandbox.fail({ path: SEARCH, body });
  const letAnswerCome = await holdBack(page, SEARCH);
  await browseStores(app);
  await press(page, 'While using the app');
  await page.getByRole('progressbar', { name: 'Loading' }).waitFor();
  letAnswerCome();
  await expect.poll(() => storeCard(page).innerText()).toContain('RUVO #571');
  await storeCard(page).click();
  await page.getByRole('heading', { name: '1020 Main Street' }).waitFor();
});

it('lets the customer go on after a reply that makes no sense', async () => {
  const app = await openApp();
  const { page, sandbox } = app;
  await sandbox.fail({ path: SEARCH, body: { nearestStores: 'none' } });
  const letAnswerCome = await holdBack(page, SEARCH);
  await browseStores(app);
  await press(page, 'While using the app');
  await page.getByRole('progressbar', { name: 'Loading' }).waitFor();
  letAnswerCome();
  await expectIdle(page);
  await choosePlace(page, 'Larkmoor');
  await storeCard(page).waitFor();
});

it('says so when there are no stores, or no such place', async () => {
  const app = await openApp();
  const { page, sandbox } = app;
  await sandbox.setOff('stores', { found: 0 });
  await browseStores(app);
  await press(page, 'While using the app');
  await page.getByText('No stores near you').waitFor();

  await page.getByTestId('search_txt_field').fill('Atlantis');
  await page.getByText('We can’t find that place').waitFor();
  await sandbox.fail({ path: '/google/v1/places/*', status: 500 });
  await choosePlace(page, 'Larkmoor');
  await page.getByText('Choose it once more').waitFor();

  await sandbox.setOff('stores', { found: 20 });
  await choosePlace(page, 'Larkmoor');
  await storeCard(page).waitFor();
  await expectIdle(page);
});

it('keeps the way back open when a store can’t be loaded', async () => {
  const app = await openApp();
  const { page, sandbox } = app;
  await browseStores(app);
  await press(page, 'While using the app');
  await sandbox.fail({ path: '/v6/location/store/*', drop: true, times: 20 });
  await storeCard(page).click();
  await page.getByText('We couldn’t load this store').waitFor();
  await sandbox.endFailures();
  await press(page, 'Try Again');
  await page.getByRole('heading', { name: '940 Linden Street' }).waitFor();
  await press(page, 'Back');
  await storeCard(page).click({ trial: true });
});
