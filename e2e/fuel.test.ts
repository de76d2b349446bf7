/*
 * Walks through buying fuel in the app when nothing goes wrong, once with the payment that is
 * already chosen and once with a credit card added on the way. The page does what a customer does,
 * while the sandbox plays the pump: it is told to lift and hang up the nozzle only after the app
 * has shown the pump as activated. The receipt at the end proves which payment was used.
 */
import { expect, it } from 'vitest';
import { fillInAppCard, passFirstCardCheck } from './creditCards';
import { findFaults } from './findFaults';
import { chooseAmount, choosePump, openFuelTab } from './fuelUp';
import { onTop, press } from './inUse';
import { openApp } from './openApp';

it('fills up in four taps, and has the receipt afterwards', async () => {
  const app = await openApp();
  const { page, sandbox } = app;
  await openFuelTab(app);
  expect(await findFaults(page)).toEqual([]);
  await choosePump(page);
  await chooseAmount(page, '$20');
  await page.getByText('Up to $20.00').waitFor();
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Activate Pump');
  await page.getByRole('heading', { name: 'Pump 7 is Activated!' }).waitFor();
  await page.getByText('Lift the nozzle from the fuel pump.').waitFor();

  await sandbox.setOff('fuel', { step: 'lift', grade: 'Unleaded' });
  await sandbox.setOff('fuel', { step: 'hangUp', gallons: 2 });
  await press(page, 'View Receipt');
  // Exact, so that an amount such as 12 gal can't pass for it.
  await page.getByText('2 gal', { exact: true }).waitFor();
  await page.getByText('Gift card: Ends in xx0017').waitFor();
  await page.getByText('10 pts').first().waitFor();
  expect(await findFaults(page)).toEqual([]);
});

it('pays with a card that was added on the way, though a gift card has the same id', async () => {
  const app = await openApp({ os: 'ios' });
  const { page, sandbox } = app;
  await openFuelTab(app);
  await choosePump(page);
  await press(page, 'CHANGE');
  await onTop(page.getByTestId('add_credit_card_bttn')).click();
  await passFirstCardCheck(page);
  await fillInAppCard(page);
  await press(page, 'Save');
  // Nobody taps the new card: saving it has to select it. The state is polled because isChecked
  // reads it just once, without waiting for true.
  await expect.poll(() => page.getByRole('radio', { name: 'Ends in xx1111' }).isChecked()).toBe(true);
  await press(page, 'Select Payment');
  await press(page, 'Activate Pump');
  await page.getByRole('heading', { name: 'Pump 7 is Activated!' }).waitFor();

  await sandbox.setOff('fuel', { step: 'hangUp' });
  await press(page, 'View Receipt');
  // The kind of card matters here: with an id that a gift card shares, a mix-up would show in this
  // line.
  await page.getByText('Visa: Ends in xx1111').waitFor();
});
