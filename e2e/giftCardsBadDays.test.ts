/*
 * Buys a gift card although the first purchase fails, then renames it, takes the name away and
 * removes the card. Failures and delays are set in the sandbox just before the step they are to
 * hit. The pauses between taps are part of the walk, since a button ignores a tap that follows too
 * soon.
 */
import { expect, it } from 'vitest';
import { choosePayer } from './giftCards';
import { expectIdle, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const PURCHASE = '/v6/customer/giftcard/virtual';
const LIST = '/v6/customer/giftcards';

it('buys a card at the second try, gives it a name and lets it go', async () => {
  const { page, sandbox } = await openApp();
  await sandbox.setOff('forgetful', { active: true });
  await signIn(page);
  await page.getByRole('tab', { name: 'SCAN' }).click();
  await page.getByTestId('add_gift_card_bttn').click();
  await press(page, 'Get a new one');
  await choosePayer(page, 'Pay With Select');
  await sandbox.fail({ path: PURCHASE, status: 500 });
  await press(page, 'Continue');
  await press(page, 'OK');
  await letGo(page);
  // The row now bears the card's name, so the choice made before the failure has to have been
  // kept.
  await choosePayer(page, 'Pay With Everyday xx4242');
  await letGo(page);
  await press(page, 'Continue');
  await page.getByText('Your funds have been added to your card.').waitFor();
  await press(page, 'OK');

  await page.getByTestId('manage_gift_cards_bttn').first().click();
  // No amount was typed, so the card comes with the $25 that the form offers by itself.
  const newCard = page.getByText('Bal: $25.00');
  await newCard.waitFor();
  // The old name is on its way when the new one is saved.
  await sandbox.fail({ path: LIST, delayMs: 2500 });
  await newCard.click();
  const rename = async (name: string) => {
    await press(page, 'Edit Card Nickname');
    await page.getByRole('textbox', { name: 'Card nickname' }).fill(name);
    await press(page, 'Save');
    await letGo(page);
  };
  const picnics = onTop(page.getByText('Picnics', { exact: true }));
  await rename('Picnics');
  // As long as the list is held back, so the late answer has had time to come. The new name must
  // still stand after it.
  await page.waitForTimeout(2500);
  await picnics.waitFor();
  // Blanks alone count as no name, so the nickname has to disappear.
  await rename('   ');
  await picnics.waitFor({ state: 'detached' });

  await press(page, 'Remove Card');
  await press(page, 'OK');
  await onTop(page.getByText('Manage Gift Cards')).waitFor();
  // count doesn't wait, so the list must have come up first, as the line before makes sure.
  expect(await newCard.count()).toBe(0);
  await expectIdle(page);
});
