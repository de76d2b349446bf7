/*
 * Opens every dialog of the app's gallery and ends it by touch, by the back button and by
 * keyboard, looking for serious faults in between; further tests check movement, small screens and
 * long words. The table of answers drives the loops: its keys are the dialogs, its values the
 * buttons that end them. openGallery puts the gallery into a frame of a page that plays the phone,
 * so that messages can be sent to it as from outside. That page has a clock of its own, which the
 * tests move on instead of waiting. The tests without the phone around them open the gallery
 * directly.
 */
import { expect, it } from 'vitest';
import { findFaults } from './findFaults';
import { openApp } from './openApp';
import { signIn } from './signIn';

/** What ends each dialog of the gallery by a tap. Two have no such thing: whoever opened them ends them. */
const answers: Readonly<Record<string, string | undefined>> = {
  ADDED_TO_BAG_MODAL: 'Change Store or Order Type',
  AGE_VERIFIED_MODAL: 'Dismiss',
  CHECKOUT_REWARD_REDEMPTION_WARNING_MODAL: 'Continue',
  CONFIRMATION_MODAL: 'OK',
  CURBSIDE_INSTRUCTIONS_MODAL: 'OK, got it!',
  CVV_MODAL: 'Close',
  DEFAULT_PAYMENT_MODAL: 'No',
  EDIT_NAME_MODAL: 'Save',
  ERROR_MODAL: 'OK',
  EXAMPLE_MODAL: 'Close',
  FAVORITE_MODAL: 'Yes',
  LOADING_MODAL: undefined,
  LOCATION_CONFIRMATION_MODAL: 'No, Change Store',
  MENU_ITEM_OPTIONALS_MODAL: 'Save',
  OFFER_DISCLAIMER_MODAL: 'OK',
  ORDER_BAG_FEE_MODAL: 'OK',
  ORDER_CONFIRMATION_MODAL: 'No, Continue Ordering',
  RENAME_FAVORITE_MODAL: 'Save',
  REWARDS_LOADING_MODAL: undefined,
  REWARDS_OFFLINE_DISCLAIMER_MODAL: 'OK',
  REWARD_INAPPLICABLE_MODAL: 'Back to Bag',
  REWARD_OFFER_DETAILS_INFORMATION_MODAL: 'Back to Offer',
  SAVE_WARNING_MODAL: 'No',
  STORE_CONFIRMATION_MODAL: 'Change',
  SUCCESS_MODAL: 'OK',
  VERIFY_ORDER_STORE_LOCATION_MODAL: 'Dismiss',
  WHATS_NEW_MODAL: 'Thanks, Got It',
  EXAMPLE_ACTION_SHEET_MODAL: 'Close',
  EXTRAS_OFFERS_DETAILS_ACTION_SHEET_MODAL: 'Close',
  FUEL_REWARD_INAPPLICABLE_MODAL: 'Continue without Reward',
  OFFER_BAG_DETAILS_ACTION_SHEET_MODAL: 'Close',
  OFFER_DETAILS_ACTION_SHEET_MODAL: 'Close',
  TOBACCO_OFFER_DETAILS_ACTION_SHEET_MODAL: 'Close',
};
const names = Object.keys(answers);
/**
 * Leaves out the dialogs without an answer, since an empty list vanishes in flatMap. The pairs
 * that remain have a text for certain, for the compiler too.
 */
const answered = names.flatMap(name => (answers[name] ? [[name, answers[name]] as const] : []));

/** The gallery in a page of its own, which stands for the phone around the app. */
async function openGallery(os: 'android' | 'ios') {
  const { page } = await openApp({ os, hasOwnClock: true });
  // The dialogs' own requests are answered as a customer's are.
  await signIn(page);
  const body = `<iframe src="/app/?gallery&os=${os}" style="position: fixed; width: 100%; height: 100%; border: 0">`;
  // The surrounding page exists only in this route, which must be in place before the page is
  // opened. Its address has the same origin as the app in the frame, so the session from signing
  // in holds there too.
  await page.route('/phone-around-gallery', route => route.fulfill({ contentType: 'text/html', body }));
  await page.goto('/phone-around-gallery');
  const gallery = await (await page.waitForSelector('iframe')).contentFrame();
  if (!gallery) throw new Error('There is no gallery');
  await gallery.getByRole('button', { name: names[0], exact: true }).waitFor();
  // Nobody here watches the movements.
  await gallery.addStyleTag({ content: '* { transition-duration: 0s !important }' });

  const sample = (name: string) => gallery.getByRole('button', { name, exact: true });
  const dialog = gallery.getByRole('dialog');
  return {
    page,
    gallery,
    dialog,
    sample,
    // A soft expectation notes the fault and lets the loop go on, so one run tells of all the
    // dialogs that have any. The search is confined to the dialog, leaving the gallery behind it
    // out.
    expectFaultless: async (name: string) =>
      expect.soft(await findFaults(gallery, '[role=dialog]'), `serious faults of ${name}`).toEqual([]),
    // Moves the page's clock on by a second, which fires timers that fall due in it, and then
    // polls until no dialog is left. The next one must not open before that, or the locator would
    // find two.
    expectGone: async (name: string) => {
      await page.clock.fastForward(1000);
      await expect.poll(() => dialog.count(), { message: `${name} is gone` }).toBe(0);
    },
    // Sent from the surrounding page to its first frame. The message is delivered only if the
    // frame has the origin given here, which is the sender's own.
    pressBack: () =>
      page.evaluate(() => window.frames[0]?.postMessage({ source: 'ruvo-phone', type: 'hardwareBack' }, origin)),
  };
}

it('leaves the movement to the browser, which goes on while the app is busy', async () => {
  const { page } = await openApp({ path: '?gallery' });
  const sample = page.getByRole('button', { name: 'ERROR_MODAL', exact: true });
  // Tap and look happen in one call inside the page, because a trip back to the test could outlast
  // a movement of 300 milliseconds.
  const movements = await sample.evaluate(async (button: HTMLElement) => {
    button.click();
    while (!document.querySelector('[role=dialog]')) await new Promise(requestAnimationFrame);
    // Lists what the browser itself is moving. A movement made by script, step by step, wouldn't
    // appear here, and the list would come out too short.
    return document
      .getAnimations()
      .flatMap(one =>
        one instanceof CSSTransition ? [[one.transitionProperty, one.effect?.getTiming().duration]] : [],
      );
  });
  expect(movements).toEqual([
    ['opacity', 300],
    ['transform', 300],
  ]);
});

it.each(['android', 'ios'] as const)('ends every dialog by touch on %s', async os => {
  const { gallery, sample, dialog, expectGone } = await openGallery(os);
  // Compares the gallery with the table both ways. A dialog that is new in the gallery fails here
  // instead of going untested, and so does a name that is no longer there.
  const shown = await gallery.getByRole('button', { name: /_MODAL$/ }).allTextContents();
  expect(shown.toSorted()).toEqual(names.toSorted());

  for (const [name, answer] of answered) {
    await sample(name).tap();
    await dialog.waitFor();
    await dialog.getByRole('button', { name: answer, exact: true }).tap();
    await expectGone(name);
  }
});

it('ends every dialog by the hardware back button, but for one that waits, and none has a serious fault', async () => {
  const { page, sample, dialog, expectFaultless, expectGone, pressBack } = await openGallery('android');
  for (const name of names) {
    await sample(name).tap();
    await dialog.waitFor();
    await expectFaultless(name);
    await pressBack();
    // This one ignores the back button: a second later it is still open. Only when the clock has
    // moved on by another minute may it be gone, without any further press. The second matters,
    // since a dialog that was just closing would be counted as well.
    if (name === 'REWARDS_LOADING_MODAL') {
      await page.clock.fastForward(1000);
      expect(await dialog.count()).toBe(1);
      await page.clock.fastForward(60_000);
    }
    await expectGone(name);
  }
});

it('leads the keyboard into every dialog and back, also on a phone without a back button, and none has a serious fault', async () => {
  const { page, sample, dialog, expectFaultless, expectGone } = await openGallery('ios');
  for (const [name, answer] of answered) {
    // Pressing a key on a locator focuses it first, so the sample has the focus when its dialog
    // opens and is where it must return.
    await sample(name).press('Enter');
    await dialog.waitFor();
    // An element contains itself, so the focus may be on the dialog or on anything in it.
    expect(await dialog.evaluate(card => card.contains(document.activeElement)), `${name} has the focus`).toBe(true);
    await page.keyboard.press('Tab');
    expect(await dialog.evaluate(card => card.contains(document.activeElement)), `${name} keeps the focus`).toBe(true);
    await expectFaultless(name);
    await dialog.getByRole('button', { name: answer, exact: true }).press('Enter');
    await expectGone(name);
    // Polled, because the focus may come back a moment after the dialog has gone.
    await expect
      .poll(() => sample(name).evaluate(button => button === document.activeElement), { message: `${name} returns it` })
      .toBe(true);
  }
});

/** Those with the most to say. */
const tallest = [
  'ADDED_TO_BAG_MODAL',
  'CURBSIDE_INSTRUCTIONS_MODAL',
  'LOCATION_CONFIRMATION_MODAL',
  'STORE_CONFIRMATION_MODAL',
  'VERIFY_ORDER_STORE_LOCATION_MODAL',
];

it('keeps every answer in sight on the smallest phone, and large enough for a finger', async () => {
  const { page } = await openApp({ path: '?gallery' });
  await page.setViewportSize({ width: 320, height: 568 });
  for (const name of tallest) {
    // Anew each time: some answers lead on.
    await page.reload();
    await page.getByRole('button', { name, exact: true }).tap();
    const dialog = page.getByRole('dialog');
    await dialog.waitFor();
    // The pins of its map are buttons too.
    const answers = dialog.getByRole('button').filter({ hasText: /^(?!RUVO).+/ });
    // Returns one line for each button that is out of sight or too low, with its text and height,
    // so that a failure names the culprit. An empty list means that all are fine.
    const findLost = () =>
      answers.evaluateAll(buttons =>
        buttons.flatMap(button => {
          const { x, y, width, height } = button.getBoundingClientRect();
          // Probes the middle of the button, two pixels above its lower edge. With a height of 48,
          // a button at 500 is probed at 546, within the 568 of the screen; one at 540 is probed
          // at 586, where nothing is found, and counts as lost. Something lying over that point
          // has the same effect.
          const isInSight = button.contains(document.elementFromPoint(x + width / 2, y + height - 2));
          // Rounded, since layout yields fractions: 43.6 passes as 44, while 43.4 doesn't.
          return isInSight && Math.round(height) >= 44 ? [] : `${button.textContent}: ${height}`;
        }),
      );
    // Once the dialog has come to rest.
    await expect.poll(findLost, { message: name }).toEqual([]);
  }
});

it('breaks a word that is longer than the dialog', async () => {
  const { page } = await openApp({ path: '?gallery' });
  await page.setViewportSize({ width: 320, height: 568 });
  await page.getByRole('button', { name: 'MENU_ITEM_OPTIONALS_MODAL', exact: true }).tap();
  const dialog = page.getByRole('dialog');
  const width = await dialog.getByRole('heading').evaluate(title => {
    // Put in by hand, one word of 32 letters; reading the width right after makes the browser lay
    // it out anew.
    title.textContent = 'Chipotlemayonnaisesandwichspread';
    return title.clientWidth;
  });
  // Without a box the limit is 0, which no width is below, so a dialog that is gone fails the
  // test.
  expect(width).toBeLessThan((await dialog.boundingBox())?.width ?? 0);
});
