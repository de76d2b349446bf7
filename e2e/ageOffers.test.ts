/*
 * Checks that what is meant for adults stays behind a proof of age, first for a store's bonus
 * offers and then for alcohol on a delivery menu. Both tests sign in, reach the closed part and
 * pass the check in its frame, after which the page must show more without being opened anew. The
 * first also changes the store on the way and redeems an offer.
 */
import { expect, it } from 'vitest';
import { chooseAddress, startDelivery } from './checkOutDelivery';
import { findFaults } from './findFaults';
import { choosePlace } from './findStores';
import { expectIdle, goBack, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

it('shows an adult the offers of a store, and more of them once the age is proved', async () => {
  const { page } = await openApp();
  await signIn(page);
  await page.getByRole('tab', { name: 'Rewards' }).click();
  await page.getByRole('button', { name: /^View Age Restricted/ }).click();
  await page.getByText('Select a Store to View Offers').waitFor();
  await press(page, 'While using the app');
  await page.getByTestId('store_picker_item_0').click();

  await page.getByRole('heading', { name: 'Age Restricted Extras & Bonus Offers' }).waitFor();
  // The parent of the heading narrows the count to this section. A locator is looked up anew at
  // each use, so the same one finds 2 items here and 3 once the age is proved.
  const available = page.getByRole('heading', { name: 'Available Bonus Offers' }).locator('..');
  await available.getByText('(2 ITEMS)').waitFor();
  expect(await findFaults(page)).toEqual([]);

  await press(page, 'CHANGE STORE');
  await choosePlace(page, '67496');
  // The new place brings another list, and the store is picked from it only when nothing loads any
  // more.
  await expectIdle(page);
  await page
    .getByTestId(/^store_picker_item/)
    .filter({ hasText: '667 Linden Street' })
    .click();
  const chosen = onTop(page.getByText('667 Linden Street'));
  // Going back while the picker is still there could close the picker instead of the page under
  // it.
  await page.getByTestId('store_picker_item_0').waitFor({ state: 'detached' });
  await goBack(page);
  await expectIdle(page);
  // The phone hasn't moved, so the choice holds.
  await page.getByRole('button', { name: /^View Age Restricted/ }).click();
  await chosen.waitFor();

  await press(page, 'Verify My Age');
  // By key: its page still slides in.
  await page.frameLocator('iframe').getByTestId('age_pass').press('Enter');
  await available.getByText('(3 ITEMS)').waitFor();
  await page.getByText('Unlock More').waitFor({ state: 'detached' });

  const offer = page.getByTestId('tobacco_offer_bttn').filter({ hasText: '$2 off a tin' });
  await offer.click();
  await press(page, 'Redeem In-Store');
  await page.getByText('Are you sure?').waitFor();
  await press(page, 'Yes');
  // Only the end of the text is matched, as what stands before it may differ from run to run.
  await page.getByText(/left to scan$/).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Close');
  // Found by its own text inside the tile, so this tells that the offer which was redeemed is the
  // one that is ready, not merely some offer.
  await offer.getByText('READY TO SCAN').waitFor();
  await expectIdle(page);
});

it('asks for the age before a door is to be opened to alcohol, as often as the customer would rather not say', async () => {
  const { page } = await openApp();
  await signIn(page);
  await startDelivery(page);
  await chooseAddress(page, '1020 main');
  await press(page, 'Confirm and View Menu');
  const alcohol = onTop(page.getByTestId('menu_tile_Alcohol'));
  await alcohol.click();
  await page.getByText('Age Verification Required').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Not Now');
  // "Not Now" settles nothing: the same tile must ask again, or "Verify Age" on the next line
  // would never come.
  await alcohol.click();
  await press(page, 'Verify Age');
  await page.frameLocator('iframe').getByTestId('age_pass').press('Enter');
  // No third tap on the tile comes before this. The proof itself has to lead on into the category.
  await page.getByText('Harvest Lager, 6 Pack').waitFor();
});
