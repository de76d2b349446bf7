/*
 * Follows gift cards through their use: one is bought, made primary, set to reload itself and used
 * at a register, another is added by number and PIN and pays for an order. The sandbox plays the
 * register, and the app learns of that payment when it reads the balance again. Amounts are
 * checked on the screen, and for the order in the sandbox's books as well.
 */
import { expect, it } from 'vitest';
import { checkOut, goOn, placeButton, readBooks, readSum } from './checkOut';
import { findFaults } from './findFaults';
import { choosePayer } from './giftCards';
import { expectIdle, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

it('buys a card, lets it fill itself, and shows all that moves on it', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await page.getByRole('tab', { name: 'SCAN' }).click();
  await page.getByTestId('add_gift_card_bttn').click();
  await press(page, 'Get a new one');
  await page.getByText('Min = $15.00, Max $65.00').waitFor();
  await choosePayer(page, 'Pay With Select');
  // One dollar above the maximum of $65, so it has to be refused.
  await onTop(page.getByTestId('amount')).fill('66');
  await press(page, 'Continue');
  await page.getByText('Please enter a value between $15 and $65').waitFor();
  await onTop(page.getByTestId('amount')).fill('20');
  expect(await findFaults(page)).toEqual([]);
  // Continue was tapped a moment ago, with the amount that was refused; the same button needs its
  // pause before it hears a second tap.
  await letGo(page);
  await press(page, 'Continue');
  await page.getByText('Your funds have been added to your card.').waitFor();
  await press(page, 'OK');

  await page.getByTestId('manage_gift_cards_bttn').first().click();
  await page.getByText('Bal: $20.00').click();
  await press(page, 'Set as Primary Card');
  await press(page, 'OK');
  await page.getByText('This card will now appear first in your list.').waitFor();
  await press(page, 'OK');
  await press(page, 'Set Up Auto Reload');
  await page.getByRole('switch', { name: 'Auto Reload' }).click();
  await choosePayer(page, 'Reload using Select Method');
  await press(page, 'Save');
  await page.getByText('Manage Auto Reload').waitFor();

  // At a register.
  await sandbox.setOff('gift-cards/pay', { cents: 1200 });
  await press(page, 'Read the balance again');
  // $20.00 bought, less $12.00 paid, makes $8.00; the automatic reload adds $25.00, which gives
  // $33.00.
  await onTop(page.getByText('$33.00', { exact: true })).waitFor();
  await press(page, 'View Transactions');
  // The three movements behind that balance: reload, payment and purchase. Exact matching keeps
  // '$20.00' from being found inside a longer text.
  for (const amount of ['$25.00', '-$12.00', '$20.00']) await onTop(page.getByText(amount, { exact: true })).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await expectIdle(page);
});

it('pays for an order with a card that was in a drawer until now', async () => {
  const { page } = await checkOut({ os: 'ios' });
  await page.getByText('In-store Pickup').click();
  await goOn(page);
  await page.getByText('Pay In App').click();
  await goOn(page);
  await onTop(page.getByTestId('add_gift_card_bttn')).click();
  await press(page, 'Add one I already have');
  const [number, pin] = [page.getByTestId('gift_card_number'), page.getByTestId('gift_card_pin')];
  await number.fill('Card 6006491260310108');
  // The field drops the word and the blank, keeps the sixteen digits and sets them in groups of
  // four.
  expect(await number.inputValue()).toBe('6006 4912 6031 0108');
  await pin.fill('11111111');
  await press(page, 'Submit');
  await page.getByText('We can’t find a card with this number and PIN.').waitFor();
  await press(page, 'OK');
  // Only the PIN is typed again: the number has to be still there after the refusal.
  await pin.fill('20262026');
  await letGo(page);
  await press(page, 'Submit');

  await page.getByText('ASAP - Ready by').click();
  await onTop(page.getByText('Ends in xx0108')).click();
  await goOn(page);
  await press(page, 'No');
  // Taken from the review before the order is placed, to be compared with the books in cents.
  const sum = await readSum(page);
  await placeButton(page).click();
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  // One charge and no other: the length of the list counts too, so a credit card that paid a part
  // would fail here.
  expect((await readBooks(page)).charges).toMatchObject([{ kind: 'giftCard', cardId: 31010, cents: sum }]);
});
