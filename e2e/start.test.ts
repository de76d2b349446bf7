import { expect, it } from 'vitest';
import { expectIdle, noteRequests } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const RED = 'rgb(189, 44, 51)';

/** Notes in the page what colour the start-up view had, since it is gone before anybody could ask. */
function noteStartUp() {
  const look = () => {
    const startUp = document.querySelector('[role=progressbar]');
    if (startUp) document.documentElement.dataset.startUp ??= getComputedStyle(startUp).backgroundColor;
  };
  new MutationObserver(look).observe(document, { childList: true, subtree: true });
}

it.each(['android', 'ios'] as const)('starts red on %s, then shows the signed-out home', async os => {
  const { page } = await openApp({ os });
  await page.addInitScript(noteStartUp);
  await page.reload();

  for (const name of ['Sign In', 'Create Account', 'ABOUT REWARDS', 'FIND A STORE']) {
    await page.getByRole('button', { name }).waitFor();
  }
  await expectIdle(page);
  expect(await page.locator('html').getAttribute('data-start-up')).toBe(RED);
});

it('starts in the tabs for who is signed in, with a token near its end renewed first', async () => {
  const { page, sandbox } = await openApp();
  await sandbox.setOff('tokens', { accessSeconds: 120 });
  await signIn(page);
  await sandbox.setOff('tokens', { accessSeconds: 3600 });
  // What the page before still asks for is none of the start's.
  await page.goto('about:blank');
  const asked = noteRequests(page);
  await page.goto('/app/');

  for (const tab of ['HOME', 'FUEL', 'ORDER', 'REWARDS', 'SCAN']) await page.getByText(tab, { exact: true }).waitFor();
  await expectIdle(page);
  expect(asked.filter(path => path === '/oauth/token')).toHaveLength(1);
  expect(asked.indexOf('/oauth/token')).toBeLessThan(asked.findIndex(path => path.startsWith('/v6/')));
});

it('serves a phone whose clock is two days ahead, longer than a token lasts', async () => {
  const { page } = await openApp();
  await page.clock.setSystemTime(Date.now() + 48 * 60 * 60 * 1000);
  await page.reload();
  await signIn(page);
  for (const _ of ['now', 'at the next start']) {
    await page.getByText('240 PTS EXPIRING').first().waitFor();
    await expectIdle(page);
    await page.reload();
  }
});

it('starts offline, and goes on where the network is back', async () => {
  const { page, sandbox } = await openApp({ isOnline: false });
  const tryAgain = page.getByRole('button', { name: 'Try Again' });
  await tryAgain.click();
  await expectIdle(page);

  await sandbox.setOnline(true);
  await tryAgain.click();
  await page.getByRole('button', { name: 'Sign In' }).waitFor();
  await expectIdle(page);
});

it('shows an upgrade that there is no way around, then a message from the chain', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await sandbox.setOff('upgrade', { verdict: 'FORCE' });
  await page.reload();
  await page.getByRole('button', { name: 'Update Now' }).waitFor();
  await expectIdle(page);

  const close = page.getByRole('button', { name: 'Close' });
  for (const leave of [() => close.click(), () => page.keyboard.press('Escape')]) {
    await page.getByRole('button', { name: 'Tell Me More' }).click();
    await page.getByText('CONTACT US').click();
    await close.waitFor();
    await expectIdle(page);
    await leave();
    await close.waitFor({ state: 'detached' });
    await page.getByRole('button', { name: 'Update Now' }).waitFor();
  }

  await sandbox.setOff('upgrade', { verdict: 'OK' });
  await sandbox.setOff('spotlight', { title: 'Donut Friday' });
  await page.reload();
  await page.getByRole('button', { name: 'Got it!' }).click();
  await page.getByRole('tab', { name: 'Order' }).click();
  await expectIdle(page);
});
