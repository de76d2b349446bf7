/*
 * Interrupts a signed-in customer with a lost network, maintenance, an expired token and a sign-in
 * elsewhere, and checks that the app recovers or says why it can't. openMenu brings each walk to
 * the same place, and the text 'Sign Out' serves as the sign that this screen is back. Where time
 * has to pass, the page's own clock is wound forward instead of waiting; the maintenance walk runs
 * in real time with frequent checks.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { expectIdle, noteRequests, setShown } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const MINUTE_MS = 60_000;

/** A customer in the middle of something. */
async function openMenu(page: Page) {
  await signIn(page);
  await page.getByRole('tab', { name: 'Rewards' }).click();
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText('Sign Out').waitFor();
}

it('loses the network in the middle of a screen, and returns to it', async () => {
  const { page, sandbox } = await openApp({ hasOwnClock: true });
  const loseNetwork = async () => {
    await sandbox.setOnline(false);
    // Ten seconds on the page's clock, enough for the app to notice the loss.
    await page.clock.fastForward(MINUTE_MS / 6);
  };
  await openMenu(page);
  await loseNetwork();
  await page.getByText('Oops, no internet.').waitFor();

  await sandbox.setOnline(true);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByText('Sign Out').waitFor();
  await expectIdle(page);

  // The second loss must be noticed like the first.
  await loseNetwork();
  await page.getByText('Oops, no internet.').waitFor();
});

it('closes for maintenance, and opens again on the same screen', async () => {
  const { page, sandbox } = await openApp();
  await sandbox.setOff('maintenance', { active: false, checkEveryMs: 500 });
  // Tokens get their life when they are issued, so this has to come before the sign-in in
  // openMenu.
  await sandbox.setOff('tokens', { accessSeconds: 120 });
  await openMenu(page);
  await sandbox.setOff('maintenance', { active: true, text: 'Back at three.' });
  await page.getByText('Back at three.').waitFor();
  // To renew the token, coming back to the app sets it online for a moment. The chain is closed all the same.
  await setShown(page, false);
  await setShown(page, true);
  await page.getByText('Sign Out').waitFor();
  // The menu may show for a moment, but the notice has to come back while the chain is closed.
  await page.getByText('Back at three.').waitFor();

  await sandbox.setOff('maintenance', { active: false });
  await page.getByText('Sign Out').waitFor();
  await expectIdle(page);
});

it('goes on after a token has run out while the customer was away', async () => {
  const { page, sandbox } = await openApp({ hasOwnClock: true });
  await sandbox.setOff('tokens', { accessSeconds: 300 });
  await openMenu(page);
  // Set after the sign-in: the token in use keeps its 300 seconds, while the next one lasts an
  // hour and needn't be renewed again during the walk.
  await sandbox.setOff('tokens', { accessSeconds: 3600 });

  // What Home still had to ask for may need a new token before the customer is back.
  const asked = noteRequests(page);
  await setShown(page, false);
  // Ten minutes are 600 seconds, twice the life of the token.
  await page.clock.fastForward(10 * MINUTE_MS);
  await setShown(page, true);
  // Exactly one renewal, even if several requests find the token expired together.
  await expect.poll(() => asked.filter(path => path === '/oauth/token')).toHaveLength(1);
  await expectIdle(page);
  await page.getByText('Sign Out').waitFor();
});

it('signs out who has signed in on another phone, and says why', async () => {
  const { page, sandbox } = await openApp({ hasOwnClock: true });
  await openMenu(page);
  await sandbox.setOff('other-device');
  // Half a minute on the page's clock, by which time the app has to have found out.
  await page.clock.fastForward(MINUTE_MS / 2);

  const dialog = page.getByRole('dialog');
  await dialog.getByText('You signed in on another device.').waitFor();
  await dialog.getByRole('button', { name: 'OK', exact: true }).click();
  await dialog.waitFor({ state: 'detached' });
  // Closing the dialog has to leave a guest's screen behind, not the menu that was open.
  await page.getByRole('button', { name: 'Sign In' }).waitFor();
  await expectIdle(page);
});
