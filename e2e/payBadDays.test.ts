/*
 * Breaks the payment gateway in chosen ways while a customer handles cards, passcodes and
 * defaults, and checks that the app claims neither more nor less than it knows. The usual course
 * is to sign in, set a failure on the sandbox, act, read what the customer is told, and then end
 * the failure to see whether the app recovers. Failures are set by path and stay with the sandbox
 * of that one app. They have to be in place before the tap that sends the request.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import {
  fillInAppCard,
  inAppCards,
  openCreditCards,
  openFirstCardForm,
  passFirstCardCheck,
  readPasscode,
  TEST_CARD,
  waitForLetter,
} from './creditCards';
import { expectIdle, goBack, holdBack, letGo, noteRequests, onTop, press, stopClock } from './inUse';
import { openApp } from './openApp';
import { signIn } from './signIn';

const GATEWAY = '/paymentgateway/pg/v6/customer/payment';
const SAVED_CARDS = `${GATEWAY}/creditcards`;
const SAVED_CARD = `${GATEWAY}/creditcard`;
const IN_APP_CARDS = `${GATEWAY}/provision/creditcard`;
const SUPPORTED_CARDS = `${IN_APP_CARDS}/supportedandkey`;
const REMOVE_IN_APP = `${IN_APP_CARDS}/remove`;
const PIN = '/v6/customer/giftcard/*';
const SCAN_TAB = '/v6/application/checkout/home';
const DEFAULT_PAYMENT = '/v6/application/customer/defaultPayment';

/** A browser sends once more by itself what broke off, so that this takes more than one break. */
const BREAKS = { drop: true, times: 20 };
/**
 * Unlike a break, this lets the request take effect and withholds only the reply, so the gateway
 * has done what the app can't be sure of.
 */
const LOSES_ANSWERS = { loseAnswer: true, times: 20 };

type Os = 'android' | 'ios';
const onBoth: Os[] = ['android', 'ios'];

async function openForm(os: Os) {
  const app = await openApp({ os });
  await signIn(app.page);
  await openFirstCardForm(app.page);
  return app;
}

const card = (page: Page, lastFour = '1111') => page.getByText(`Ends in xx${lastFour}`);

it.each([
  ['break off', BREAKS, 'Please check your connection, or try again in a moment.'],
  ['fail', { status: 500 }, 'That’s on our side'],
])('never calls a list of cards empty when its replies %s', async (_, failure, text) => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  // The page draws on two lists, and both have to fail: either one alone could otherwise fill its
  // part or show that part as truly empty.
  for (const path of [SAVED_CARDS, IN_APP_CARDS]) await sandbox.fail({ path, times: 20, ...failure });
  await openCreditCards(page);
  await page.getByText('We couldn’t load your cards').waitFor();
  await page.getByText(text).waitFor();
  expect(await page.getByText('You have no cards.').count()).toBe(0);
  await sandbox.endFailures();
  const ok = page.getByRole('button', { name: 'OK', exact: true });
  // Whether there is a dialog depends on the kind of failure. `isVisible` answers at once and
  // doesn't wait, so a case without a dialog isn't held up.
  if (await ok.isVisible()) await ok.click();
  await press(page, 'Try Again');
  await page.getByText('Everyday xx4242').waitFor();
  // Once the replies arrive, the text is right for one of the two lists: there is a saved card,
  // xx4242, but none for the app. Before, the same text had to be absent.
  expect(await page.getByText('You have no cards.').count()).toBe(1);
  await expectIdle(page);
});

it.each(onBoth)('sends and checks passcodes until one gets through: %s', async os => {
  const { page, sandbox } = await openApp({ os, hasOwnClock: true });
  await signIn(page);
  await openCreditCards(page);
  await sandbox.fail({ path: '/passwordless/start', ...BREAKS });
  await inAppCards(page).click();
  await press(page, 'Continue');
  await page.getByText('Would you like to try again?').waitFor();
  await sandbox.endFailures();
  await press(page, 'Resend Code');
  await waitForLetter(page);

  const field = page.getByTestId('otp_field');
  const message = page.getByTestId('validation_message');
  // The three ways to fail are a broken connection, an error from the server, and a reply that
  // succeeds but carries no token. After each, the field has to be empty and the message has to go
  // with the next digit typed.
  for (const failure of [BREAKS, { status: 500 }, { body: {} }]) {
    await sandbox.fail({ path: '/oauth/token', ...failure });
    await field.fill(await readPasscode(page));
    await message.waitFor();
    await sandbox.endFailures();
    expect(await field.inputValue()).toBe('');
    await field.pressSequentially('1');
    await message.waitFor({ state: 'detached' });
  }
  const code = await readPasscode(page);
  // One digit is held back so that the code isn't sent yet. With 123456 the field holds 12345, and
  // Backspace after a tap on the far left has to leave 1234, not 2345.
  await field.fill(code.slice(0, 5));
  // A finger on any box goes on after the last digit.
  await field.click({ position: { x: 16, y: 28 } });
  await page.keyboard.press('Backspace');
  await expect.poll(() => field.inputValue()).toBe(code.slice(0, 4));
  // The clock stands still before the right code goes in. Otherwise the app could move on to the
  // form by itself before the test has gone back.
  await stopClock(page);
  await field.fill(code);
  await page.getByText('Successfully Verified!').waitFor();
  // Who leaves now isn't taken to the form.
  await goBack(page);
  // Lets the time pass in which the app would have opened the form, so that its absence means
  // something. The clock then runs again for the steps that follow.
  await page.clock.runFor(1500);
  await page.clock.resume();
  expect(await page.getByTestId('add_cc_number').count()).toBe(0);
  // The code was accepted although the customer left, so the form now opens without asking for
  // another.
  await inAppCards(page).click();
  await page.getByTestId('add_cc_number').waitFor();
  await expectIdle(page);
});

// In the first case the reply has no `publicKey` at all; in the second there is a text that can't
// serve as one. Both have to stop the card before it is sent.
it.each([
  ['is missing', { cardTypes: [{ cardType: 'Visa' }] }],
  ['is none', { cardTypes: [{ cardType: 'Visa' }], publicKey: 'bm8ga2V5' }],
])('sends no card when the key %s', async (_, body) => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await sandbox.fail({ path: SUPPORTED_CARDS, body });
  await openFirstCardForm(page);
  await fillInAppCard(page);
  // Noting starts only now, so that what the form itself loaded isn't among the paths.
  const paths = noteRequests(page);
  await press(page, 'Save');
  await page.getByText('Nothing was sent.').waitFor();
  await press(page, 'OK');
  // On an array `toContain` looks for an equal entry, so a request for the supported cards, whose
  // path merely begins the same, wouldn't count.
  expect(paths).not.toContain(IN_APP_CARDS);
  expect(await page.getByTestId('add_cc_number').inputValue()).toBe('4111 1111 1111 1111');
});

it('leaves the form when nothing is known of the gateway', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await sandbox.fail({ path: SUPPORTED_CARDS, ...BREAKS });
  await openFirstCardForm(page);
  await press(page, 'OK');
  await inAppCards(page).waitFor();
  await expectIdle(page);
});

it.each(onBoth)('adds a card once, however often "Save" is tapped and whatever becomes of the answer: %s', async os => {
  const { page, sandbox } = await openForm(os);
  await fillInAppCard(page);
  await sandbox.fail({ path: IN_APP_CARDS, ...LOSES_ANSWERS });
  const paths = noteRequests(page);
  await page.getByRole('button', { name: 'Save' }).dblclick();
  await page.getByText('We don’t know whether your card was saved.').waitFor();
  // Neither the second tap nor the lost answer may lead the app to send again, since the first
  // request has already added the card.
  expect(paths.filter(path => path === IN_APP_CARDS)).toHaveLength(1);
  await sandbox.endFailures();
  await press(page, 'OK');
  await letGo(page);

  // It was: the gateway says so, and the list shows it once.
  await press(page, 'Save');
  await page.getByText('This card is in your account already.').waitFor();
  await press(page, 'OK');
  await press(page, 'Close');
  await card(page).waitFor();
  expect(await card(page).count()).toBe(1);
  await expectIdle(page);
});

it('closes only its own form when the answer comes after the customer has left', async () => {
  const { page } = await openForm('android');
  await fillInAppCard(page);
  // The answer has to be held before "Save" is tapped, and the wait for it has to begin before it
  // is let go. Otherwise it could slip by and `answered` would never settle.
  const letAnswerCome = await holdBack(page, IN_APP_CARDS);
  const answered = page.waitForResponse(`**${IN_APP_CARDS}`);
  await press(page, 'Save');
  await press(page, 'Close');
  await inAppCards(page).waitFor();
  letAnswerCome();
  await answered;
  await letGo(page);
  // A trial click checks that the button could be clicked, without clicking it. It would fail if
  // the late answer had closed this page along with the form.
  await inAppCards(page).click({ trial: true });
  await goBack(page);
  await press(page, 'Manage Credit Cards');
  await card(page).waitFor();
});

it('asks for a new passcode once the last one has run out', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await openCreditCards(page);
  // The short life is set before the first check, because it has to apply to the token which that
  // check brings.
  await sandbox.setOff('tokens', { accessSeconds: 60 });
  await inAppCards(page).click();
  await passFirstCardCheck(page);
  await press(page, 'Close');
  await inAppCards(page).click();
  await page.getByText('Secure your account first.').waitFor();
  await passFirstCardCheck(page);
});

it.each(onBoth)('removes a card when the gateway has, and only then: %s', async os => {
  const { page, sandbox } = await openForm(os);
  await fillInAppCard(page);
  await press(page, 'Save');
  await card(page).waitFor();
  const remove = async () => {
    await press(page, 'REMOVE Ends in xx1111');
    // "Yes" is tapped twice here as well, so a second tap must not upset the removal.
    await page.getByRole('button', { name: 'Yes' }).dblclick();
  };

  await sandbox.fail({ path: REMOVE_IN_APP, status: 500 });
  await remove();
  await press(page, 'OK');
  // After a refusal the card has to be there still. After a lost answer, below, it has to be gone,
  // as the gateway did remove it.
  await card(page).waitFor();

  await sandbox.fail({ path: REMOVE_IN_APP, ...LOSES_ANSWERS });
  await remove();
  await press(page, 'OK');
  await card(page).waitFor({ state: 'detached' });
  await expectIdle(page);
});

it('keeps what was edited until the gateway has it, and leaves nobody’s page for it', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  const stored = { id: 1, lastFour: '0005', type: 'Visa', status: 'ACTIVE', expiration: { month: '07', year: '2039' } };
  // The same list answers both the reading of the cards and, later, the saving of one. It says
  // "Travel" throughout, so "Holidays" can only come from what was typed.
  const list = { addCreditCard: true, creditCards: [{ ...stored, description: 'Travel' }] };
  await sandbox.fail({ path: SAVED_CARDS, body: list, times: 20 });
  await openCreditCards(page);
  await press(page, 'EDIT Travel xx0005');
  const nickname = page.getByTestId('edit_cc_nickname');
  await nickname.fill('Holidays');
  await nickname.blur();
  await sandbox.fail({ path: SAVED_CARD, status: 500 });
  await press(page, 'Save');
  await press(page, 'OK');
  expect(await nickname.inputValue()).toBe('Holidays');
  await letGo(page);

  await sandbox.fail({ path: SAVED_CARD, body: list });
  const letAnswerCome = await holdBack(page, SAVED_CARD);
  const answered = page.waitForResponse(`**${SAVED_CARD}`);
  await press(page, 'Save');
  await press(page, 'Close');
  // By now both the form and the list of cards have been left. The late answer must not close the
  // page beneath, which the trial click at the end checks.
  await goBack(page);
  letAnswerCome();
  await answered;
  await letGo(page);
  await page.getByRole('button', { name: 'Manage Credit Cards' }).click({ trial: true });
});

it('puts the card first that the gateway has first', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await page.getByRole('tab', { name: 'Scan' }).click();
  // A function rather than a value, so that `expect.poll` can read the heading afresh each time.
  const firstHeading = () =>
    page
      .getByText(/^Scan to/)
      .first()
      .innerText();
  const pin = async () => {
    await onTop(page.getByTestId('pin_to_front_gift_card_bttn')).click();
    await press(page, 'Yes');
    await press(page, 'OK');
  };
  await sandbox.fail({ path: PIN, status: 500 });
  await pin();
  expect(await firstHeading()).toBe('Scan to earn Rewards');
  // This time the gateway has pinned the card, though the app isn't told. The new order can't come
  // from the answer, so it has to be asked for.
  await sandbox.fail({ path: PIN, ...LOSES_ANSWERS });
  await pin();
  await expect.poll(firstHeading).toBe('Scan to pay and earn Rewards');
  await expectIdle(page);
});

it('keeps the chosen default until it is saved, or asks before it is lost', async () => {
  const { page, sandbox } = await openApp();
  await signIn(page);
  await press(page, 'Menu');
  await press(page, 'Payment Methods');
  await press(page, 'Edit Default Payment');
  const chosen = page.getByRole('radio', { name: 'From Dad' });
  await chosen.click();
  await sandbox.fail({ path: DEFAULT_PAYMENT, ...BREAKS });
  await press(page, 'Save');
  await press(page, 'OK');
  expect(await chosen.isChecked()).toBe(true);
  await letGo(page);

  // Saved without a word: the gateway is asked, and nothing is left to save.
  await sandbox.endFailures();
  // The choice reaches the gateway but the confirmation doesn't. The app has to find out that
  // "From Dad" is the default already, and that saving it again would change nothing.
  await sandbox.fail({ path: DEFAULT_PAYMENT, ...LOSES_ANSWERS });
  await press(page, 'Save');
  await press(page, 'OK');
  await page.getByText('Choose another way to pay to save it.').waitFor();
  expect(await chosen.isChecked()).toBe(true);

  await sandbox.endFailures();
  const other = page.getByRole('radio', { name: 'Road trips' });
  await other.click();
  // Leaving with an unsaved choice has to raise the question. "Yes" then really saves, as the
  // radio shows when the page is opened again.
  await page.keyboard.press('Escape');
  await page.getByText('Save changes?').waitFor();
  await press(page, 'Yes');
  await press(page, 'Edit Default Payment');
  await expect.poll(() => other.isChecked()).toBe(true);
  await goBack(page);
  await page.getByRole('button', { name: 'Manage Gift Cards' }).click({ trial: true });
});

it.each(onBoth)('has the rewards card ready for the register, whatever becomes of the gateway: %s', async os => {
  const { page, sandbox } = await openApp({ os });
  await signIn(page);
  await sandbox.fail({ path: SCAN_TAB, ...BREAKS });
  await page.getByRole('tab', { name: 'Scan' }).click();
  await page.getByText('We couldn’t update your cards').waitFor();
  const rewardsCard = page.getByText('6014 0721 0002 1');
  await rewardsCard.waitFor();
  await sandbox.endFailures();
  await press(page, 'Try Again');
  await page.getByText('PINNED TO FRONT').waitFor();

  await sandbox.fail({ path: SCAN_TAB, ...BREAKS });
  // The answer is now held rather than failed at once: the rewards card has to appear while the
  // app is still waiting, not only after it has heard of a failure.
  const letAnswerCome = await holdBack(page, SCAN_TAB);
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByRole('tab', { name: 'Scan' }).click();
  // Long before the app gives the gateway up.
  await rewardsCard.waitFor({ timeout: 10_000 });
  letAnswerCome();
  await expectIdle(page);
});

it('lets the digits of a card out to the gateway alone', async () => {
  const { page, sandbox } = await openForm('android');
  const said: string[] = [];
  page.on('console', message => said.push(message.text()));
  // The number is looked for both as typed and as grouped on the screen. The CVV is sought in
  // quotes, because three bare digits could turn up by chance inside some other number.
  const secrets = [TEST_CARD.number, '4111 1111', `"${TEST_CARD.cvv}"`];
  page.on('request', request => {
    // Only requests with this header matter here. Their token and the `ecd` from their body join
    // the secrets, so that what goes to the gateway may not turn up anywhere else.
    const token = request.headers()['payment-authorization'];
    if (token) secrets.push(token.replace('Bearer ', ''), request.postDataJSON().ecd);
  });
  await fillInAppCard(page);
  // The last failure sends the card back in the reply, which would betray an app that logs the
  // bodies it can't make sense of.
  for (const failure of [BREAKS, { status: 500 }, { body: { echo: TEST_CARD } }]) {
    await sandbox.fail({ path: IN_APP_CARDS, ...failure });
    await press(page, 'Save');
    await press(page, 'OK');
    await sandbox.endFailures();
    await letGo(page);
  }
  await press(page, 'Save');
  await card(page).waitFor();

  const kept = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }, document.cookie]));
  const read = async (name: string) => (await page.request.get(`/sandbox/${name}`)).text();
  const told = [...said, kept, await read('events'), await read('reports')].join('\n');
  // Guards against a check that passes because nothing was collected: something about this very
  // form must have been told.
  expect(told).toContain('AddInAppCreditCardScreen');
  // The list starts with three entries and a matching request adds two, so more than four means
  // that at least one such request was seen.
  expect(secrets.length).toBeGreaterThan(4);
  // Comparing the list of leaks with an empty one makes a failure show which secret got out.
  expect(secrets.filter(secret => told.includes(secret))).toEqual([]);
  await expectIdle(page);
});
