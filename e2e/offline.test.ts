import { expect, it } from 'vitest';
import { expectIdle } from './inUse';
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
  const rewards = page.getByRole('button', { name: '1,200' });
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
