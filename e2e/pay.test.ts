/*
 * Walks a signed-in customer through paying on days when nothing goes wrong: credit cards kept for
 * use in the app, a saved card that reloads gift cards, and the cards shown on the Scan tab. Each
 * test opens an app of its own and signs in before it goes anywhere else. Steps go by visible text
 * or test ids, and waiting for a text doubles as the check that the step worked. The tests end by
 * expecting the page to be idle, so that work left running counts as a failure.
 */
import { expect, it } from 'vitest';
import {
  fillInAppCard,
  inAppCards,
  openCreditCards,
  openFirstCardForm,
  passFirstCardCheck,
  typeCard,
} from './creditCards';
import { findFaults } from './findFaults';
import { expectIdle, goBack, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

it.each(['android', 'ios'] as const)('keeps a first credit card, makes it the default and lets it go: %s', async os => {
  const { page } = await openApp({ os });
  await signIn(page);
  await openFirstCardForm(page);
  await fillInAppCard(page);
  await press(page, 'Save');
  await page.getByText('Ends in xx1111').waitFor();
  expect(await findFaults(page)).toEqual([]);

  // The passcode is good for a while: a second card needs none.
  await inAppCards(page).click();
  await fillInAppCard(page, { number: '5555555555554444', cvv: '123' });
  await press(page, 'Save');
  await page.getByText('Ends in xx4444').waitFor();

  await goBack(page);
  await press(page, 'Edit Default Payment');
  // A locator looks its element up anew at each use, so this one still serves after the page was
  // saved, left and opened again.
  const card = page.getByRole('radio', { name: 'Ends in xx1111' });
  await card.click();
  await press(page, 'Save');
  await press(page, 'Edit Default Payment');
  await expect.poll(() => card.isChecked()).toBe(true);
  // Exactly one radio may be checked: the new default has to take the place of the former one, not
  // join it.
  expect(await page.getByRole('radio', { checked: true }).count()).toBe(1);

  await goBack(page);
  await press(page, 'Manage Credit Cards');
  await press(page, 'REMOVE Ends in xx1111');
  await press(page, 'Yes');
  await page.getByText('Ends in xx1111').waitFor({ state: 'detached' });
  // The second card has to outlast the first, which shows that only the card named on the button
  // was removed.
  await page.getByText('Ends in xx4444').waitFor();
  await expectIdle(page);
});

it('keeps a card that reloads gift cards, under another name and another date', async () => {
  const { page } = await openApp();
  await signIn(page);
  await openCreditCards(page);
  await page.getByTestId('add_saved_cc_bttn').click();
  await passFirstCardCheck(page);

  await page.getByTestId('add_cc_nickname').fill('Travel');
  // This American Express number needs a CVV of four digits, so that 123 is refused here although
  // it would do for a Visa card. The ZIP code 674 is two digits short. One tap on "Save" has to
  // bring up both messages, and then 1234 and 67496 get through.
  await typeCard(page, { number: '378282246310005', cvv: '123' });
  await page.getByTestId('add_cc_address_street').fill('1 Main St');
  await page.getByTestId('add_cc_address_city').fill('Larkmoor');
  await press(page, 'State');
  await page.getByRole('option', { name: 'KS' }).click();
  await page.getByTestId('add_cc_phone').fill('7855550142');
  await page.getByTestId('add_cc_address_zip').fill('674');
  await page.getByTestId('inApp_credit_card_terms_condition').click();
  await press(page, 'Save');
  await page.getByText('Please enter a valid CVV number.').waitFor();
  await page.getByText('Please enter a valid ZIP code.').waitFor();
  await page.getByTestId('add_cc_cvv').fill('1234');
  await page.getByTestId('add_cc_address_zip').fill('67496');
  await letGo(page);
  await press(page, 'Save');

  await press(page, 'EDIT Travel xx0005');
  await page.getByTestId('edit_cc_nickname').fill('Holidays');
  // A single digit will do for the month: 9 is listed as 09 further down, beside a year that isn't
  // touched here.
  await page.getByTestId('edit_cc_month').fill('9');
  await page.getByTestId('edit_cc_month').blur();
  await press(page, 'Save');
  await onTop(page.getByText('Holidays xx0005')).waitFor();
  await page.getByText('Exp: 09/2039').waitFor();
  await expectIdle(page);
});

it('holds the cards up to the register, the chosen one first', async () => {
  const { page } = await openApp();
  await signIn(page);
  await page.getByRole('tab', { name: 'Scan' }).click();
  await page.getByText('Scan to earn Rewards').waitFor();
  await page.getByText('6014 0721 0002 1').waitFor();
  await press(page, 'Add to Google Wallet');
  await page.getByRole('button', { name: 'View in Google Wallet' }).waitFor();
  expect(await findFaults(page)).toEqual([]);

  await onTop(page.getByTestId('pin_to_front_gift_card_bttn')).click();
  await press(page, 'Yes');
  const headings = page.getByText(/^Scan to/);
  // The headings trade places only some time after the tap, so the first one is read until it is
  // the card that pays.
  await expect.poll(() => headings.first().innerText()).toBe('Scan to pay and earn Rewards');
  await expect.poll(() => page.getByText('PINNED TO FRONT').count()).toBe(1);

  await page.getByRole('tab', { name: 'Active Rewards' }).click();
  await page.getByText('You have no Active Rewards.').waitFor();
  await page.getByRole('tab', { name: 'Order Slips' }).click();
  await page.getByText('No current order slips').waitFor();
  await page.getByRole('tab', { name: 'My Cards' }).click();
  await page.getByTestId('add_gift_card_bttn').click();
  await page.getByText('Want to add a Ruvo Gift Card?').waitFor();
  await expectIdle(page);
});
