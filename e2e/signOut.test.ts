import { expect, it } from 'vitest';
import { expectIdle, noteRequests } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

it.each([
  ['the gateway no longer knows', { path: '/v6/*', status: 404, body: { error: 'CE404' } }],
  ['the identity provider renews nothing for', { path: '/oauth/token', status: 400, body: { error: 'invalid_grant' } }],
])('finds the way in at the next start whom %s', async (_, refusal) => {
  const { page, sandbox } = await openApp();
  await sandbox.setOff('tokens', { accessSeconds: 120 });
  await signIn(page);
  await expectIdle(page);
  await sandbox.setOff('tokens', { accessSeconds: 3600 });
  await sandbox.fail({ ...refusal, times: refusal.status === 404 ? 1000 : 1 });
  const asked = noteRequests(page);
  await page.reload();
  await page.getByRole('button', { name: 'Sign In' }).waitFor();
  await expectIdle(page);
  expect(asked.filter(path => path === '/v6/logout').length).toBeLessThan(2);
});

it('has signed out who closes the app before the gateway answers', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await sandbox.fail({ path: '/v6/logout', delayMs: 8000 });
  await page.getByRole('button', { name: 'Menu' }).click();
  const asked = page.waitForRequest('**/v6/logout');
  await page.getByRole('button', { name: 'Sign Out' }).click();
  await asked;
  await page.reload();
  await page.getByRole('button', { name: 'Sign In' }).waitFor();
});
