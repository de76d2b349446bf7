/*
 * Tries to make the app switch on a pump twice, or for another amount than the customer saw, by
 * losing answers, tapping twice, changing the limit and closing the app. What the screen says is
 * held against what the sandbox holds for pumps that are on. The cases run one after another in
 * one app, so each has to leave the pump free for the next; finish or a bare wait step does that.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { chooseAmount, choosePump, openFuelTab } from './fuelUp';
import { holdBack, letGo, onTop, press } from './inUse';
import { openApp } from './openApp';

const AUTHORIZE = '/paymentgateway/pg/v6/fuel/transactions/payment/authorize';

/** What the sandbox holds for pumps that are on. */
const readHeld = (page: Page): Promise<{ storeNumber: string; pumpNumber: string; limit: number }[]> =>
  page.evaluate(async () => (await fetch('/sandbox/fuel')).json());

it('switches on one pump at most, for what the screen shows, whatever becomes of the request', async () => {
  const app = await openApp();
  const { page, sandbox } = app;
  await openFuelTab(app);
  // The limit is in cents: the $20 chosen in prepare makes 2000.
  const held = { storeNumber: '01204', pumpNumber: '7', limit: 2000 };
  const isOn = page.getByRole('heading', { name: 'Pump 7 is Activated!' });
  const activate = onTop(page.getByRole('button', { name: 'Activate Pump', exact: true }));
  const prepare = async () => {
    await choosePump(page);
    await chooseAmount(page, '$20');
  };
  const finish = async () => {
    await press(page, 'Got It!');
    await sandbox.setOff('fuel', { step: 'wait' });
    await page.getByRole('tab', { name: 'FUEL' }).click();
  };

  // The answer is lost, or the request is.
  await prepare();
  // The order counts: a dropped request leaves no pump on, while a lost answer leaves one held.
  // The other way round, the empty list would fail.
  for (const [failure, outcome] of [
    [{ drop: true }, []],
    [{ loseAnswer: true }, [held]],
  ] as const) {
    await sandbox.fail({ path: AUTHORIZE, times: 20, ...failure });
    await activate.click();
    await page.getByText('We don’t know whether pump 7 is on. Look at it before you try again.').waitFor();
    // For arrays toMatchObject also compares the length, so a second pump held would fail here.
    expect(await readHeld(page)).toMatchObject(outcome);
    await sandbox.endFailures();
    await press(page, 'OK');
    await letGo(page);
  }
  // Ends what the lost answer left switched on; the next case expects an empty list.
  await sandbox.setOff('fuel', { step: 'wait' });

  // Somebody else was faster.
  await sandbox.setOff('forecourt', { pump: { number: '7', trouble: 'busy' } });
  await activate.click();
  await page.getByText('Pump 7 is in use. Nothing was charged.').waitFor();
  expect(await readHeld(page)).toEqual([]);
  await sandbox.setOff('forecourt', { pump: { number: '7' } });
  await press(page, 'OK');

  // Two taps, and the phone's back button while the pump takes its time. The session has run out besides.
  await sandbox.fail({ path: AUTHORIZE, status: 401 });
  // The route has to be in place before the taps, or the request would be gone before it could be
  // held.
  const turnOn = await holdBack(page, AUTHORIZE);
  await activate.dblclick();
  await page.getByText('Activating...').waitFor();
  await page.keyboard.press('Escape');
  turnOn();
  await isOn.waitFor();
  expect(await readHeld(page)).toMatchObject([held]);
  await finish();

  // The most that a pump gives has changed since the customer saw it.
  await sandbox.setOff('forecourt', { maxFillup: 30 });
  // No amount is chosen this time, so the limit is the most that the pump gives.
  await choosePump(page);
  await page.getByText('Up to $30.00').waitFor();
  await sandbox.setOff('forecourt', { maxFillup: 40 });
  await activate.click();
  await isOn.waitFor();
  // $30.00 was on the screen at the tap, so 3000 has to be held, not the 4000 that the new maximum
  // would allow.
  expect(await readHeld(page)).toMatchObject([{ ...held, limit: 3000 }]);
  await finish();

  // The app is closed while the request is on its way.
  await prepare();
  await sandbox.fail({ path: AUTHORIZE, delayMs: 10_000 });
  // Listening starts before the tap, and the reload waits for it; otherwise the app might close
  // before anything was sent.
  const sent = page.waitForRequest(request => request.url().endsWith(AUTHORIZE));
  await activate.click();
  await sent;
  await page.reload();
  await page.getByRole('tab', { name: 'FUEL' }).click();
  await page.getByText('We don’t know whether pump 7 is on. Look at it before you try again.').waitFor();
  await press(page, 'OK');
  await page.getByRole('button', { name: 'Activate Pump in App' }).waitFor();
  // The request may or may not have taken effect when the app closed, so none and one are both
  // right, but two are not.
  expect((await readHeld(page)).length).toBeLessThanOrEqual(1);
});
