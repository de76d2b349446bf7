/*
 * Checks that signing in, a kept session and a guest's search for a store survive failing servers,
 * lost connections and a browser without storage. The sandbox is told what to break just before
 * the step that sends the request, or at the opening of the app if the very first one is to fail.
 * After each break the customer closes the notice and tries again, and expectIdle stands where the
 * app must have come to rest.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { expectIdle, letGo, press } from './inUse';
import { openApp } from './openApp';
import { fillInLogIn, sendLogIn } from './signIn';

/**
 * After a failed try the button is pressed a second time, so it is let go first.
 */
async function pressSignInAgain(page: Page) {
  await letGo(page);
  await press(page, 'Sign In');
}

async function openLogInAgain(page: Page) {
  await pressSignInAgain(page);
  await page.frameLocator('iframe').getByLabel('Email').waitFor();
}

it('lets a customer in and keeps the session while the network comes and goes', async () => {
  const { page, sandbox } = await openApp();
  // Set before anyone signs in, so that the tokens handed out later already have this short life.
  await sandbox.setOff('tokens', { accessSeconds: 120 });

  // A log-in page that fails, then one that never comes.
  await sandbox.fail({ path: '/authorize', status: 500 });
  await press(page, 'Sign In');
  await press(page, 'OK');
  await sandbox.fail({ path: '/authorize', delayMs: 10_000 });
  await pressSignInAgain(page);
  await press(page, 'Close');

  // The connection breaks off once the page is filled in: before the app has its tokens, then before the gateway knows.
  await openLogInAgain(page);
  await sandbox.fail({ path: '/oauth/token', drop: true, times: 20 });
  await sendLogIn(page);
  await page.getByRole('heading', { name: 'Access temporarily unavailable' }).waitFor();
  // The failures are lifted before the next try, or the rest of the twenty would break that one as
  // well.
  await sandbox.endFailures();
  await press(page, 'Close');
  await openLogInAgain(page);
  await sandbox.fail({ path: '/v6/login', drop: true, times: 20 });
  await sendLogIn(page);
  await press(page, 'OK');
  await sandbox.endFailures();

  // The app goes offline beneath the page.
  await openLogInAgain(page);
  await sandbox.setOnline(false);
  // The log-in page lies over the notice, so it is enough that the notice is in the document.
  await page.getByText('Oops, no internet.').waitFor({ state: 'attached' });
  await sandbox.setOnline(true);
  await fillInLogIn(page);
  await expectIdle(page);

  // At the next start the token is near its end, and can't be renewed at once.
  await page.goto('about:blank');
  // The app has been left for an empty page by now, so it is its next start that meets this
  // failure, and not a request still under way.
  await sandbox.fail({ path: '/oauth/token', status: 500 });
  await page.goto('/app/');
  await press(page, 'Try Again');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await expectIdle(page);
  await page.getByText('1,200').waitFor();
});

it('finds a store for a guest whose first token didn’t come', async () => {
  // Handed over at the opening, because the app may ask for its first token before a test could
  // say anything.
  const { page } = await openApp({ failures: [{ path: '/oauth/token', status: 500 }] });
  await press(page, 'FIND A STORE');
  await press(page, 'Use my current location');
  await press(page, 'While using the app');
  await page.getByText('RUVO #571').waitFor();
  await expectIdle(page);
});

it('starts where the browser keeps nothing', async () => {
  const { page } = await openApp();
  // Runs before the page's own scripts, but only from the next load on, hence the reload. Merely
  // reading the property throws here, before any method of the storage is reached.
  await page.addInitScript(() => {
    for (const name of ['localStorage', 'sessionStorage']) {
      Object.defineProperty(window, name, {
        get() {
          throw new DOMException('Access is denied for this document.', 'SecurityError');
        },
      });
    }
  });
  await page.reload();
  await page.getByRole('button', { name: 'Sign In' }).waitFor();
  await expectIdle(page);
  expect(await page.getByRole('button', { name: 'FIND A STORE' }).count()).toBe(1);
});
