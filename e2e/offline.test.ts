import { expect, it } from 'vitest';
import { expectIdle, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

it('keeps card and points at hand without a network, also after a restart', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await page.getByText('1,200').waitFor();
  await expectIdle(page);
  await sandbox.setOnline(false);
  await page.reload();

  await page.getByText('6014 0721 0002 1').waitFor();
  await page.getByRole('img', { name: 'Barcode' }).first().waitFor();
  const rewards = page.getByRole('button', { name: 'YOU HAVE 1,200' });
  await rewards.getByText('BONUS OFFERS').waitFor();
  await rewards.click();
  await rewards.waitFor({ state: 'hidden' });
  await page.keyboard.press('Escape');
  await rewards.click({ trial: true });
  // Nothing is behind the landing, and nothing but it can be reached.
  await page.keyboard.press('Escape');
  await rewards.click({ trial: true });
  expect(await page.getByRole('tab').count()).toBe(0);

  await sandbox.setOnline(true);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByRole('tab', { name: 'Home', selected: true }).click();
  await expectIdle(page);
});

it('pays with points at a register without a network, and tells the gateway later', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await page.getByText('240 PTS EXPIRING').first().waitFor();
  await sandbox.setOnline(false);

  await onTop(page.getByRole('button', { name: 'YOU HAVE 1,200' })).click();
  await press(page, 'View the Rewards Store');
  await press(page, 'OK');
  await onTop(page.getByRole('button', { name: /^Any size coffee/ })).click();
  await press(page, 'Redeem In-Store');
  await press(page, 'Yes');
  await onTop(page.getByText(/left to scan$/)).waitFor();
  await page.getByRole('button', { name: 'YOU HAVE 850' }).waitFor();

  await sandbox.setOnline(true);
  await press(page, 'Try Again');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await expect.poll(async () => (await sandbox.readRewards()).availablePoints).toBe(850);
  await page.getByText('850', { exact: true }).waitFor();
});
