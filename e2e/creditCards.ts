import type { Page } from 'playwright-core';
import { press } from './inUse';

/** By the bank's word a number that exists nowhere. */
export const TEST_CARD = { number: '4111111111111111', cvv: '737' };

export async function openCreditCards(page: Page) {
  await press(page, 'Menu');
  await press(page, 'Payment Methods');
  await page.getByRole('button', { name: 'Manage Credit Cards' }).click();
}

/** The letter comes first, as it does to a customer. */
export async function readPasscode(page: Page): Promise<string> {
  const letters: { subject: string }[] = await (await page.request.get('/sandbox/mail')).json();
  const code = letters[0]?.subject.match(/^\d{6}/)?.[0];
  if (!code) throw new Error('No letter with a code has come');
  return code;
}

/** The letter is out once its seconds are being counted down from 15. */
export const waitForLetter = (page: Page) =>
  page.getByText(/^Resend a new code in (1[0-4]|\d) seconds|^Email me a new code/).waitFor();

/** From "Add a Credit Card" to the open form. */
export async function passFirstCardCheck(page: Page) {
  await press(page, 'Continue');
  await waitForLetter(page);
  await page.getByTestId('otp_field').fill(await readPasscode(page));
  await page.getByText('Successfully Verified!').waitFor();
  await page.getByTestId('add_cc_number').waitFor();
}

/** Types as a customer does: month, year and security code follow one another by themselves. */
export async function typeCard(page: Page, { number, cvv }: typeof TEST_CARD = TEST_CARD) {
  await page.getByTestId('add_cc_number').fill(number);
  await page.getByTestId('add_cc_month').click();
  await page.keyboard.type(`072039${cvv}`);
}

/** A card for orders and fuel, ready to be saved. */
export async function fillInAppCard(page: Page, card = TEST_CARD) {
  await typeCard(page, card);
  await page.getByTestId('add_cc_address_zip').fill('67496');
  await page.getByTestId('inApp_credit_card_terms_condition').click();
}

export const inAppCards = (page: Page) => page.getByTestId('add_inapp_cc_bttn');

/** A customer whose first card has been asked for, and who has passed the check. */
export async function openFirstCardForm(page: Page) {
  await openCreditCards(page);
  await inAppCards(page).click();
  await passFirstCardCheck(page);
}
