/*
 * Takes the network away in the middle of a walk and checks what the app keeps, sends and shows
 * afterwards. `setOnline` speaks to the sandbox and not to the browser, so the sandbox's own
 * addresses still answer while the app finds no internet. Where one request has to fail in a
 * special way, a page route does it instead. Most walks return by Try Again and then look for what
 * must have survived, or for requests that must not have been sent.
 */
import { expect, it } from 'vitest';
import { inAppCards, openCreditCards, readPasscode, waitForLetter } from './creditCards';
import { choosePayer } from './giftCards';
import { expectIdle, letGo, noteRequests, onTop, press } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

type App = Awaited<ReturnType<typeof openApp>>;

/**
 * The sign has to appear before the network returns, or the app might never notice the gap and the
 * test would prove nothing. It ends when the sign is gone.
 */
async function loseNetworkForAMoment({ page, sandbox }: App) {
  const sign = page.getByText('Oops, no internet.');
  await sandbox.setOnline(false);
  await sign.waitFor();
  await sandbox.setOnline(true);
  await press(page, 'Try Again');
  await sign.waitFor({ state: 'detached' });
  await letGo(page);
}

/**
 * Serves twice: it picks the request whose answer gets lost, and counts how often that request was
 * made.
 */
const REPORT = /\/customer\/offer\/activate$/;

it('keeps card and points at hand without a network, also after a restart', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await page.getByText('1,200').waitFor();
  // The points must have arrived and the app come to rest before the cut, since the reload can
  // show only what was kept by then.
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
  // `count` doesn't wait; the trial click above has made sure that the landing is in use.
  expect(await page.getByRole('tab').count()).toBe(0);

  await sandbox.setOnline(true);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await page.getByRole('tab', { name: 'Home', selected: true }).click();
  await expectIdle(page);
});

it('pays with points at a register without a network, and tells the gateway once, though its answer is lost', async () => {
  const { page, sandbox } = await openApp();
  await sandbox.setOff('forgetful', { active: true });
  // Listens from before the sign-in, so that no report can slip by uncounted.
  const reports = noteRequests(page);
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
  // The new total shows while still offline: 1,200 less 350 for the coffee is 850.
  await page.getByRole('button', { name: 'YOU HAVE 850' }).waitFor();

  await page.route(REPORT, async route => {
    // The gateway gets the request and books it, but the page sees a failure. The route is set
    // before the network returns, so it catches the first report too.
    await route.fetch();
    await route.abort();
  });
  await sandbox.setOnline(true);
  await press(page, 'Try Again');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  // Asks the programme's own book. A reward booked twice would leave 500 there.
  await expect.poll(async () => (await sandbox.readRewards()).availablePoints).toBe(850);
  await page.getByText('850', { exact: true }).waitFor();
  await page.reload();
  await page.getByText('850', { exact: true }).waitFor();
  await expectIdle(page);
  // The route stays through the reload, and a repeated report would be counted here even though it
  // failed.
  expect(reports.filter(path => REPORT.test(path))).toHaveLength(1);
});

it('charges what was typed before the network was gone for a moment', async () => {
  const app = await openApp();
  const { page } = app;
  await signIn(page);
  await page.getByRole('tab', { name: 'SCAN' }).click();
  await page.getByTestId('add_gift_card_bttn').click();
  await press(page, 'Get a new one');
  await choosePayer(page, 'Pay With Select');
  await onTop(page.getByTestId('amount')).fill('20');
  // Cuts in between typing and Continue. The amount isn't typed again, so the balance of $20.00
  // can only come from what the field kept.
  await loseNetworkForAMoment(app);
  await press(page, 'Continue');
  await press(page, 'OK');
  await page.getByTestId('manage_gift_cards_bttn').first().click();
  await page.getByText('Bal: $20.00').waitFor();
});

it('sends no second passcode, which would end the first, to who comes back from the offline page', async () => {
  const app = await openApp();
  const { page } = app;
  await signIn(page);
  await openCreditCards(page);
  await inAppCards(page).click();
  await press(page, 'Continue');
  await waitForLetter(page);
  const code = await readPasscode(page);
  // Three characters are enough to show that the field is kept. Later `fill` replaces the whole
  // content, hence the full code there.
  await page.getByTestId('otp_field').fill(code.slice(0, 3));
  await loseNetworkForAMoment(app);
  await expect.poll(() => page.getByTestId('otp_field').inputValue()).toBe(code.slice(0, 3));
  // This is still the code from the first letter. A second passcode would have ended it, and the
  // card number field wouldn't come.
  await page.getByTestId('otp_field').fill(code);
  await page.getByTestId('add_cc_number').waitFor();
});

it('leaves the way back within reach where a network takes every request and says nothing', async () => {
  const { page } = await openApp();
  await signIn(page);
  await press(page, 'Menu');
  // The handlers neither answer nor abort, so requests hang instead of failing. They are set once
  // the menu is open, so that signing in still works.
  for (const path of ['v6/**', 'generate_204', 'maintenance-status']) await page.route(`**/${path}`, () => {});
  await press(page, 'Personal Info');
  // First the app waits, then it must give up by itself: no error ever reaches it.
  await page.getByRole('progressbar').waitFor();
  await onTop(page.getByText('Oops, no internet.')).waitFor();
  await expectIdle(page);
  await onTop(page.getByRole('button', { name: 'Try Again' })).click({ trial: true });
});

it('says what became of a reward once the customer is back', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await onTop(page.getByRole('button', { name: /^Free refill/ })).click();
  await press(page, 'Redeem In-Store');
  // The app may notice by itself as well, and then takes the question away.
  await page.route(/\/(activate|redeem)$/, async route => {
    // The network goes before the request fails, so the app is already offline when it hears of
    // the failure and can't ask at once whether the reward was activated.
    await sandbox.setOnline(false);
    await route.abort();
  });
  await press(page, 'Yes');
  await page.getByText('Oops, no internet.').waitFor();
  await expectIdle(page);
  expect(await page.getByRole('dialog').count()).toBe(0);
  await sandbox.setOnline(true);
  await press(page, 'Try Again');
  await page.getByRole('heading', { name: 'Is Your Reward Active?' }).waitFor();
});

it('leaves nothing of the pages above the sign that the chain is at work', async () => {
  const { page, sandbox } = await openApp();
  // Sets the half-second interval before the sign-in, with maintenance still off, so that the
  // switch below comes while the dialog is open.
  await sandbox.setOff('maintenance', { active: false, checkEveryMs: 500 });
  await signIn(page);
  await onTop(page.getByRole('button', { name: /^Free refill/ })).click();
  await page.getByRole('dialog').waitFor();
  await sandbox.setOff('maintenance', { active: true, text: 'Back at three.' });
  await onTop(page.getByText('Back at three.')).waitFor();
  // Being covered isn't enough: the dialog must leave the document.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
});

it('opens what a link names as soon as the network is back', async () => {
  const { page, sandbox } = await openApp({ isOnLaptop: true });
  const app = page.frameLocator('iframe');
  await signIn(app);
  await sandbox.setOnline(false);
  await app.getByText('Oops, no internet.').waitFor();
  await page.getByText('Messages and links').click();
  await page.getByRole('button', { name: 'A link to your cards' }).click();
  // Waits until the link has been noted while the app is offline. Were the network back earlier,
  // the test wouldn't show that the link was kept.
  await expect.poll(async () => JSON.stringify(await sandbox.readEvents())).toContain('branch_deep_link_attribution');
  await sandbox.setOnline(true);
  await app.getByRole('button', { name: 'Try Again' }).click();
  await app.getByRole('tab', { name: 'Scan', selected: true }).waitFor();
});

it('takes a question away without an answer', async () => {
  const app = await openApp();
  const { page } = app;
  await signIn(page);
  await press(page, 'Menu');
  await press(page, 'Preferences & Settings');
  await onTop(page.getByText('Verify My Age')).click();
  await page.getByText(/would you also like to receive Tobacco Bonus Offers/).waitFor();
  // Starts once the question is on show, so an empty list at the end means that neither answer was
  // sent for the customer.
  const asked = noteRequests(page);
  await loseNetworkForAMoment(app);
  await page.getByRole('heading', { name: 'Preferences & Settings' }).waitFor();
  await expectIdle(page);
  expect(asked.filter(path => path.includes('age/verify'))).toEqual([]);
});
