import type { Page } from 'playwright-core';
import { DEMO_PASSWORD } from '../sandbox/world/accounts';

/** The app's own page, or its frame in the phone that is drawn around it. */
type Place = Pick<Page, 'getByRole' | 'frameLocator'>;

/** Signs a customer in as a person does, and waits for the tabs. */
export async function signIn(page: Place, email?: string) {
  await page.getByRole('button', { name: 'Sign In' }).click();
  await fillInLogIn(page, email);
}

/** On the log-in page, once it is open; what follows is the caller's to see. */
export async function sendLogIn(page: Place, email = 'ann@example.com', password = DEMO_PASSWORD) {
  const logIn = page.frameLocator('iframe');
  await logIn.getByLabel('Email').fill(email);
  await logIn.getByLabel('Password').fill(password);
  // By key: a click can miss the button while the sheet around this page still rises.
  await logIn.getByRole('button', { name: 'Sign In' }).press('Enter');
}

export async function fillInLogIn(page: Place, email?: string) {
  await sendLogIn(page, email);
  await page.getByRole('tab', { name: 'HOME' }).waitFor();
}

/** Who isn't a customer yet. */
export const DORA = 'dora@example.com';
export const DORA_PASSWORD = 'eight or more';

/** On the hosted page; the app's own three steps follow. */
export async function signUp(page: Page) {
  await page.getByRole('button', { name: 'Create Account' }).click();
  const hosted = page.frameLocator('iframe');
  await hosted.getByLabel('Email').fill(DORA);
  await hosted.getByLabel('Password').fill(DORA_PASSWORD);
  await hosted.getByRole('button', { name: 'Create Account' }).press('Enter');
}
