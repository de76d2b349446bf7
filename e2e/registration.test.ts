/*
 * Takes new customers through registration: by email with an age check and a letter, with the
 * answer to the account's creation lost, and from a social sign-in that is either linked to an
 * existing account or registered as a new one. Letters are read from the sandbox's mailbox, and
 * their link is opened by a plain request, so the page learns of it only when somebody signs in
 * again. followLetter reads the mailbox once without waiting, so each test first waits for a
 * screen that comes after the letter was sent.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findFaults } from './findFaults';
import { goBack, press } from './inUse';
import { openApp } from './openApp';
import { DORA, DORA_PASSWORD, sendLogIn, signUp } from './signIn';

/** The link of the newest letter, opened by whoever reads it: the app hears nothing of it. */
async function followLetter(page: Page) {
  const letters: { to: string; link: { path: string } }[] = await (await page.request.get('/sandbox/mail')).json();
  // With an empty mailbox this fails on undefined, so the fallback to an empty path below is there
  // for the types alone.
  expect(letters[0]?.to).toBe(DORA);
  await page.request.get(letters[0]?.link.path ?? '');
}

it('makes a customer in three steps and a letter, and greets by name', async () => {
  const { page } = await openApp();
  await signUp(page);
  await page.getByText('Step 1 of 3').waitFor();
  await page.getByText('Enter your first name.').waitFor();
  await page.getByTestId('first_name_txt_field').fill('Dóra');
  await page.getByTestId('first_name_txt_field').press('Enter');
  // The text goes to whatever has the focus. Enter in the first name has to have moved it to the
  // last name, or "Next" would find that field empty.
  await page.keyboard.type('O’Lind');
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Next');

  await page.getByText('Step 2 of 3').waitFor();
  await page.getByTestId('phone_number_text_field').fill('7855550100');
  await page.getByRole('button', { name: /^Birthday/ }).click();
  await press(page, 'OK');
  await page.getByRole('checkbox', { name: /Age Restricted/ }).click();
  expect(await findFaults(page)).toEqual([]);

  // Whoever goes back to mend the name finds the rest again.
  await goBack(page);
  await press(page, 'Next');
  // The phone number was typed as ten bare digits: 7855550100 has to come back as (785) 555-0100.
  // Polling allows for the step still filling its fields.
  await expect.poll(() => page.getByTestId('phone_number_text_field').inputValue()).toBe('(785) 555-0100');
  await expect.poll(() => page.getByRole('checkbox').isChecked()).toBe(true);
  await press(page, 'Next');

  await page.getByText('Age Verification Required').waitFor();
  await press(page, 'Verify Age');
  await page.frameLocator('iframe').getByTestId('age_pass').press('Enter');
  await page.getByText('Step 3 of 3').waitFor();

  // Without the letter signing in leads back here.
  await press(page, 'Continue to Sign In');
  await sendLogIn(page, DORA, DORA_PASSWORD);
  await page.getByTestId('resend_bttn').click();
  await page.getByText('EMAIL SENT!').waitFor();
  // The button has just asked for another letter, and followLetter takes the one at the head of
  // the list.
  await followLetter(page);
  await press(page, 'Continue to Sign In');
  await sendLogIn(page, DORA, DORA_PASSWORD);
  await page.getByText(/Dóra!/).waitFor();
});

it('finds the way on after the account was created and nobody heard of it', async () => {
  const { page, sandbox } = await openApp();
  await signUp(page);
  await page.getByTestId('first_name_txt_field').fill('Dora');
  await page.getByTestId('last_name_txt_field').fill('Lind');
  await press(page, 'Next');
  // A browser tries again by itself, on each connection that it has.
  await sandbox.fail({ path: '/v6/customerAccount', loseAnswer: true, times: 20 });
  // The request does its work and only the answer is lost: the account exists and its letter is
  // sent, while the app sees a failure.
  await press(page, 'Next');
  await page.getByText('Your Account Isn’t Ready Yet').waitFor();
  await press(page, 'OK');
  // Up to 20 failures were set, and those left over would hit later calls to the same path.
  await sandbox.endFailures();

  await followLetter(page);
  await press(page, 'Sign In');
  await sendLogIn(page, DORA, DORA_PASSWORD);
  await page.getByText(/Dora!/).waitFor();
});

/**
 * Goes through the hosted login with the Google button and the page that asks whether to continue,
 * by key within the frame. It returns right after the last key, so the caller's next step has to
 * wait for the page that follows.
 */
async function signInSocially(page: Page) {
  await press(page, 'Sign In');
  const hosted = page.frameLocator('iframe');
  await hosted.getByTestId('login_google').press('Enter');
  await hosted.getByRole('button', { name: /^Continue as/ }).press('Enter');
}

it('takes a social account to the account that its owner has, or to a new one', async () => {
  const { page, sandbox } = await openApp();
  await signInSocially(page);

  const email = page.getByTestId('email_txt_field');
  // Nothing stands after the "@", and the hint has to come from typing alone, before "Continue" is
  // pressed.
  await email.fill('ann@');
  await page.getByText('Enter an email address, like ann@example.com.').waitFor();
  await email.fill(DORA);
  await press(page, 'Continue');
  // DORA's address has no account yet, so the form for a new one opens, with a first name that
  // nobody has typed here.
  await expect.poll(() => page.getByTestId('first_name_txt_field').inputValue()).toBe('Robin');
  await goBack(page);

  await email.fill('ann@example.com');
  await sandbox.fail({ path: '/v6/login', status: 500 });
  await press(page, 'Continue');
  await page.getByText('Almost done!').waitFor();
  await press(page, 'Sign In');
  await sendLogIn(page);
  // This puts away the notice of the failed login. The address is still in its field, so
  // "Continue" can follow at once.
  await press(page, 'OK');

  // The second time it is still the social account that is linked.
  await press(page, 'Continue');
  await page.getByText(/link to your Google sign in/).waitFor();
  await press(page, 'Sign In');
  // The wait starts before the sign-in, because the link may be answered before the greeting
  // shows.
  const link = page.waitForResponse(/\/social\/link$/);
  await sendLogIn(page);
  await page.getByText(/Ann!/).waitFor();
  // A plain sign-in would bring the same greeting. Only the 200 from this endpoint shows that the
  // accounts were linked.
  expect((await link).status()).toBe(200);
});

it('registers a social account and nobody else’s, after the gateway has turned away who signed in to link it', async () => {
  const { page, sandbox } = await openApp();
  await signInSocially(page);
  const email = page.getByTestId('email_txt_field');
  await email.fill('ann@example.com');
  await press(page, 'Continue');
  await sandbox.fail({ path: '/v6/login', status: 500 });
  await press(page, 'Sign In');
  await sendLogIn(page);
  await press(page, 'OK');

  // Ann's failed sign-in must leave nothing behind: with another address the same social account
  // has to start at step 1 as a new customer.
  await email.fill(DORA);
  await press(page, 'Continue');
  await page.getByText('Step 1 of 3').waitFor();
  // Nothing is filled in on this step or the next, so "Next" leads on only if whatever they
  // require is there already.
  await press(page, 'Next');
  await page.getByText('Step 2 of 3').waitFor();
  await press(page, 'Next');
  await page.getByText('Step 3 of 3').waitFor();
  // followLetter also checks the recipient, which ties the new account to DORA's address and not
  // to Ann's.
  await followLetter(page);
});
