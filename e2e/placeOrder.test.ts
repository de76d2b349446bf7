/*
 * Places orders from checkout to confirmation and compares the sum on the review page with what
 * was charged. A test brings the checkout to its last page, reads the sum, taps the button and
 * then hands that sum to `expectPaid`. The sum has to be read before the tap, because the
 * confirmation takes the place of that page. The tests vary how the order is collected or brought
 * and how it is paid.
 */
import { expect, it } from 'vitest';
import { checkOut, expectPaid, goOn, placeButton, reachReview, readBooks, readSum, startCheckOut } from './checkOut';
import { checkOutDelivery } from './checkOutDelivery';
import { fillInAppCard, openFirstCardForm } from './creditCards';
import { findFaults } from './findFaults';
import { expectIdle, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

/** A purchase is one for the chain's numbers too. */
const expectCounted = (sandbox: Awaited<ReturnType<typeof checkOut>>['sandbox']) =>
  expect.poll(async () => (await sandbox.readEvents()).filter(({ name }) => name === 'purchase').length).toBe(1);

it.each([
  ['at the counter', 'In-store Pickup', '940 Linden Street', 'Skip the line'],
  ['in the car', 'Curbside Pickup', '940 Linden Street', 'Park in a curbside spot'],
  ['in the lane', 'Gorvane Pickup', '1730 12th Avenue', 'Follow the signs'],
  ['at the window', 'Walk-up Window', '503 Hazel Street', 'Come to the walk-up window'],
])('places an order that is collected %s', async (_, pickup, street, words) => {
  const { page, sandbox } = await checkOut({ street });
  await reachReview(page, { pickup });
  const isCurbside = pickup === 'Curbside Pickup';
  // Curbside pickup has one more page, on which the customer may say what to bring along. The
  // other three ways go straight to the button, and their trip options have to come out empty.
  if (isCurbside) {
    await page.getByText('Furry Friends').click();
    await goOn(page);
  }
  await placeButton(page).waitFor();
  await onTop(page.getByText('Road trips xx0017')).waitFor();
  await expectIdle(page);
  expect(await findFaults(page)).toEqual([]);
  const sum = await readSum(page);
  await placeButton(page).click();

  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  await page.getByRole('img', { name: words }).waitFor();
  await expectCounted(sandbox);
  const placing = await expectPaid(page, sum);
  expect(placing?.tripOptions).toEqual(isCurbside ? ['Furry Friends'] : []);
  expect(await findFaults(page)).toEqual([]);
  await onTop(page.getByTestId('close_button')).click();
  await page.getByRole('tab', { name: 'HOME' }).waitFor();
  await expectIdle(page);
});

it('takes an order that is paid at the register, and no money', async () => {
  const { page } = await checkOut();
  await page.getByText('In-store Pickup').click();
  await goOn(page);
  await page.getByText('Pay In Store').click();
  await goOn(page);
  await page.getByText('ASAP - Ready by').click();
  await goOn(page);
  await page.getByText('You pay in the store').waitFor();
  await placeButton(page).click();
  await page.getByRole('img', { name: 'Pay for your order at the register' }).waitFor();
  const { placed, charges } = await readBooks(page);
  // The order is in the books while no charge is, since the money changes hands at the register.
  expect([placed.length, charges.length]).toEqual([1, 0]);
});

it('pays with a saved card, whose last digits the customer sees to the end', async () => {
  const { page } = await openApp();
  await signIn(page);
  await openFirstCardForm(page);
  await fillInAppCard(page);
  await press(page, 'Save');
  await page.getByText('Ends in xx1111').waitFor();
  // Opened anew, the app begins with the tabs.
  await page.reload();
  await startCheckOut(page);
  await reachReview(page, { payment: 'Ends in xx1111' });
  // Another card than usual: once, not always.
  await press(page, 'No');
  await onTop(page.getByText('Ends in xx1111')).waitFor();
  const sum = await readSum(page);
  await placeButton(page).click();
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  await expectPaid(page, sum);
});

it('brings an order with all that was decided on the last page, and no more', async () => {
  const { page, sandbox } = await checkOutDelivery();
  await goOn(page);
  await page.getByRole('radio', { name: '20%' }).click();
  await page.getByRole('radio', { name: 'Yes, Round Up' }).click();
  await press(page, 'EDIT delivery instructions');
  await page.getByRole('radio', { name: 'Leave it at the door' }).click();
  await press(page, 'SAVE delivery instructions');
  // This sum already includes the tip and the rounding up, so the comparison below shows the
  // effect of the promo code alone.
  const before = await readSum(page);
  // A code that is refused, and one that isn't: what was decided stays.
  for (const code of ['SUMMER25', 'LUNCH10']) {
    // The first code is typed after opening the field, the second after "Try Again", which the
    // refusal of the first brings up.
    await press(page, code === 'SUMMER25' ? 'HAVE A PROMO CODE?' : 'Try Again');
    await page.getByTestId('promo_code_txt_field').fill(code);
    await press(page, 'Apply Promo Code');
  }
  await page.getByText('PROMO CODE APPLIED!').waitFor();
  const sum = await readSum(page);
  expect(sum).toBeLessThan(before);
  // Sums are in cents, and rounding up has to hold after the discount too: 2300 passes, 2285 would
  // mean that the total was lowered but not rounded again.
  expect(sum % 100).toBe(0);
  await placeButton(page).click();
  await page.getByText('We are processing your order.').first().waitFor();
  await expectCounted(sandbox);
  const placing = await expectPaid(page, sum);
  expect(placing).toMatchObject({ isContactless: true, instructions: 'Leave it at the door' });
  expect(placing?.tip).toBeGreaterThan(0);
  await page.getByRole('tab', { name: 'HOME' }).waitFor();
  await expectIdle(page);
});

// `as const` keeps the systems as the literals 'android' and 'ios' instead of plain strings, which
// `openApp` is also given elsewhere.
it.each([
  ['Google Pay', 'android'],
  ['Apple Pay', 'ios'],
] as const)('asks %s for the sum on the screen, and hears all of its answers', async (wallet, os) => {
  const { page } = await checkOut({ os });
  await reachReview(page, { payment: wallet });
  await press(page, 'No');
  const sum = await readSum(page);
  const sheet = page.getByRole('dialog', { name: wallet });
  // Goes from the button to one answer on the wallet's sheet, checking the amount on the way: a
  // sum of 2345 has to read $23.45 there. The amount may stand on the sheet more than once, and
  // the last is taken.
  const answer = async (text: string) => {
    await placeButton(page).click();
    await sheet
      .getByText(`$${(sum / 100).toFixed(2)}`)
      .last()
      .waitFor();
    await sheet.getByRole('button', { name: text }).click();
    await letGo(page);
  };
  await answer('Cancel');
  await expectIdle(page);
  await answer('Fail');
  await page.getByText('Your bank declined this card.').waitFor();
  await press(page, 'OK');
  // Neither a cancelled nor a failed payment may leave an order behind. Then the same page has to
  // serve for a third try, at the same sum.
  expect((await readBooks(page)).placed).toEqual([]);
  await answer('Pay');
  await page.getByRole('heading', { name: 'Order Confirmed' }).waitFor();
  await expectPaid(page, sum);
});
