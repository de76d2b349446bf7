/*
 * Walks a signed-in customer through the account pages: personal data with a change of email,
 * preferences with age verification and two-factor setup in hosted pages, and the linking of an
 * associate account from a deep link. Each test opens its own app and builds one step on the state
 * that the last one left, so the order of the steps matters. Failures are set in the sandbox
 * shortly before the press that is to meet them.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findFaults } from './findFaults';
import { expectIdle, goBack, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { sendLogIn, signIn } from './signIn';

async function openFromMenu(page: Page, entry: string) {
  await press(page, 'Menu');
  await press(page, entry);
}

it('puts the customer’s data right, asks before it loses any, and moves to another address', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await openFromMenu(page, 'Personal Info');
  const firstName = page.getByTestId('edit_profile_first_name');
  await firstName.waitFor();
  await page.getByText('Nothing has changed yet.').waitFor();
  expect(await findFaults(page)).toEqual([]);

  // "Yes" takes nothing that "Save" refuses.
  await firstName.fill('  ');
  await goBack(page);
  await press(page, 'Yes');
  await page.getByText('Save changes?').waitFor({ state: 'detached' });
  // count() looks once and doesn't wait, so the question has to be gone before the two places with
  // the message are counted.
  expect(await page.getByText('Enter your first name.').count()).toBe(2);
  await firstName.fill('Anna');
  // The 503 is used up by this first save. Nothing ends it by hand, and the second save through
  // "Yes" has to go through.
  await sandbox.fail({ path: '/v6/customerAccount', status: 503 });
  await press(page, 'Save');
  await press(page, 'OK');

  // What couldn't be saved is still there, and still a change.
  await goBack(page);
  await page.getByText('Save changes?').waitFor();
  await press(page, 'Yes');
  await page.getByText('Anna Hartley').waitFor();

  // Whoever steps back while the form still loads isn't kept waiting for it.
  await sandbox.fail({ path: '/v6/customerAccount', delayMs: 60_000 });
  await press(page, 'Personal Info');
  // The answer is still a minute off, so Escape falls while the form is loading.
  await page.keyboard.press('Escape');
  await page.getByText('Anna Hartley').waitFor({ state: 'detached' });
  await expectIdle(page);

  await openFromMenu(page, 'Personal Info');
  await press(page, 'Edit Email');
  await press(page, 'Yes');
  const email = page.getByTestId('edit_email_new');
  const saveEmail = async (address: string) => {
    await email.fill(address);
    await page.getByTestId('edit_email_again').fill(address);
    await press(page, 'Save');
  };
  // This address is refused, and the form stays open with both of its fields, so the helper can
  // fill them a second time.
  await saveEmail('ben@example.com');
  await page.getByText('This email address is unavailable. Please choose a different one.').first().waitFor();
  await letGo(page);
  await saveEmail('anna@example.com');
  await page.getByText('Your email has been changed.').waitFor();
  await press(page, 'OK');
  await press(page, 'Sign In');
  // The changed address is met with word of a letter instead of a greeting, so the walk ends
  // before anybody is signed in again.
  await sendLogIn(page, 'anna@example.com');
  await page.getByText('We sent you an email!').waitFor();
});

it('keeps what the customer wants of the chain, and what an outside service says of the age', async () => {
  const { page } = await openApp();
  await signIn(page);
  await openFromMenu(page, 'Preferences & Settings');
  const byEmail = page.getByRole('switch', { name: 'Email', exact: true });
  await byEmail.click();
  expect(await findFaults(page)).toEqual([]);

  // Leaving by this link after a switch was changed brings up the notice about saved preferences
  // first. Its "Yes" then leads on to the verification.
  await onTop(page.getByText('Verify My Age')).click();
  await page.getByText(/We’ve saved any updates to your preferences & settings/).waitFor();
  // The wait starts before the press, since waitForRequest sees only what is sent after it was
  // called.
  const check = page.waitForRequest(/\/age\/verify\/url$/);
  await press(page, 'Yes');
  // expect.anything() asks for a birth year that is neither null nor undefined, and leaves its
  // value open.
  expect((await check).postDataJSON()).toMatchObject({ birthYear: expect.anything() });
  await page.frameLocator('iframe').getByTestId('age_pass').press('Enter');
  // The page has done its work.
  await byEmail.waitFor({ state: 'detached' });
  await press(page, 'Preferences & Settings');
  await page.getByText('You have unlocked access to shop alcohol for delivery!').waitFor();
  // The switch was clicked once above and is still off after the page was left and opened again,
  // so the choice was stored.
  expect(await byEmail.isChecked()).toBe(false);

  await press(page, '2-Factor Authentication');
  await press(page, 'Turn On Verification Code');
  const hosted = page.frameLocator('iframe');
  await hosted.getByRole('button', { name: 'Turn on' }).press('Enter');
  await hosted.getByText('Your account is protected').waitFor();
  await press(page, 'Close');
  await letGo(page);
  await openFromMenu(page, 'Preferences & Settings');
  // The page has just been opened anew. Polling gives the stored choice time to arrive, where a
  // single look could come too early.
  await expect.poll(() => byEmail.isChecked()).toBe(false);
  await press(page, '2-Factor Authentication');
  await page.getByText('2-Factor Authentication is on').waitFor();
});

it('takes an associate from a link to the form, and says what became of it', async () => {
  const link = new URLSearchParams({ '+clicked_branch_link': 'true', $deeplink_path: 'associatevalidation' });
  // The link is encoded twice. URLSearchParams takes care of the inner parameters, and
  // encodeURIComponent keeps the inner "?" and "&" from being read as part of the outer address.
  const { page } = await openApp({ path: `?link=${encodeURIComponent(`ruvoapp://open?${link}`)}` });
  await signIn(page);
  const associateId = page.getByTestId('link_associate_account_add_associates_number');
  await associateId.fill('12345');
  await page.getByTestId('link_associate_account_add_last_name').fill('Hartley');
  await page.getByRole('checkbox').click();
  await page.getByText('Choose your birthday.').waitFor();
  await page.getByTestId('link_associate_account_date-picker').click();
  // No day is picked by hand: "OK" takes the one that the picker opens with.
  await press(page, 'OK');
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Submit');
  await page.getByText(/\(Error PEV4001\)/).waitFor();

  // Only the number changes from five digits to six. Name, checkbox and birthday are still in the
  // form from the first try.
  await associateId.fill('123456');
  await letGo(page);
  await press(page, 'Try Again');
  await page.getByText('Success! Thank you for linking your account.').waitFor();
  await goBack(page);
  await page.getByText(/Ann!/).waitFor();
});
