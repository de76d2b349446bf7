/*
 * Taps buttons twice, too early or where something else has just appeared, and checks that nobody
 * orders, pays or activates by accident, while taps that are meant still count. aimAt fixes a spot
 * once, so later taps hit whatever lies there by then. Between holdTime and letTimePass the page's
 * clock moves only when the test moves it, which makes the pauses between taps exact. The tests
 * open the app with its own clock for this. Results are read from the sandbox or shown by a trial
 * click, which checks that a button can be pressed without pressing it.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { checkOut, goOn, placeButton, reachReview, readBooks } from './checkOut';
import { startOrder, storeCard } from './findStores';
import { choosePump, openFuelTab } from './fuelUp';
import { setHaste } from './haste';
import { expectIdle, letGo, onTop, press, stopClock } from './inUse';
import { openApp } from './openApp';
import { openCategory, openMenu } from './openMenu';
import { openWithOrders } from './placedOrder';
import { signIn, signUp } from './signIn';

/**
 * The exact name keeps "Next" from also finding "Next Question".
 */
const named = (page: Page, name: string) => onTop(page.getByRole('button', { name, exact: true }));
const choice = (page: Page, name: string) => onTop(page.getByRole('radio', { name }));

/** Taps where a button is, and later where it was. */
async function aimAt(button: Locator, howFarDown = 0.5) {
  await button.waitFor();
  // Until then the page may still slide in.
  await letGo(button.page());
  // A trial click waits until the button stands still and nothing covers it, so the box read next
  // is its final place.
  await button.click({ trial: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await button.boundingBox()) ?? {};
  // The spot is four fifths across and, unless told otherwise, half-way down: a button 200 wide
  // that begins at 100 is tapped at 260. The numbers are fixed here, so the tap doesn't follow a
  // button that moves or goes away.
  return () => button.page().touchscreen.tap(x + width * 0.8, y + height * howFarDown);
}

/**
 * From now on the customer is in haste, and the page's time goes by only as far as the walk lets it: however busy the machine is,
 * a tap comes when it is meant to. Answers take as long as ever.
 */
async function holdTime(page: Page) {
  await setHaste(page, true);
  await stopClock(page);
}

/**
 * Ends what holdTime began. It has to come before checks that wait for the page, since the page's
 * own timers stand still until then.
 */
async function letTimePass(page: Page) {
  await page.clock.resume();
  await letGo(page);
  await setHaste(page, false);
}

/**
 * Moves the clock on by 20 ms at a time and asks before each step, so no time passes if the
 * condition holds already. The event is met to within one step, and the pauses that follow are
 * counted from there. There is no limit in the loop, so the condition has to be one that the walk
 * really brings about.
 */
async function passTimeUntil(page: Page, hasCome: () => Promise<boolean>) {
  while (!(await hasCome())) await page.clock.runFor(20);
}

/**
 * Looks once without waiting, which is what the conditions of passTimeUntil need.
 */
const isBusy = async (page: Page) => (await page.getByRole('progressbar').count()) > 0;

/** Somebody taps a button twice, and once more where it was when something else has just come. */
async function tapImpatiently(button: Locator, next: Locator, howFarDown?: number) {
  const page = button.page();
  const tap = await aimAt(button, howFarDown);
  await holdTime(page);
  await tap();
  // The second tap comes 60 ms after the first, before the test has begun to look for what comes
  // next.
  await page.clock.runFor(60);
  await tap();
  await passTimeUntil(page, () => next.isVisible());
  // Half a second after the next thing has shown, the third tap falls on the old spot, where a new
  // button may lie by now. If that tap counted, the page would move on and the trial click at the
  // end would find nothing to press.
  await page.clock.runFor(500);
  await tap();
  await letTimePass(page);
  await expectIdle(page);
  // It is still there.
  await next.click({ trial: true });
}

// The first row sets no delay at all. In the second each answer under /v6 comes 1.2 seconds late,
// so the old step stays on screen longer while the taps go on.
it.each([
  ['android', 0],
  ['ios', 1200],
] as const)('leads nobody past a step of the order unread, on %s and with answers %d ms late', async (os, delayMs) => {
  const { page, sandbox } = await openMenu({ os, hasOwnClock: true });
  const go = (name: string, next: Locator) => tapImpatiently(named(page, name), next);
  await openCategory(page, 'Snacks & Candy');
  await press(page, 'Add Trail Mix to bag');
  await press(page, 'Bag, 1 item');
  await named(page, 'Check Out').waitFor();
  // The delay is set only now, so the way to the bag isn't slowed. The high count keeps it up
  // through the many requests of the steps below.
  if (delayMs) await sandbox.fail({ path: '/v6/*', delayMs, times: 1000 });
  // What one step waits for belongs to the following step, so each call both shows that the first
  // tap led on and that the third didn't lead any further.
  await go('Check Out', named(page, 'Continue to Checkout'));
  await go('Continue to Checkout', choice(page, 'In-store Pickup'));
  await page.getByText('In-store Pickup', { exact: true }).click();
  await go('Next', choice(page, 'Pay In App'));
  await page.getByText('Pay In App').click();
  await go('Next', onTop(page.getByText('ASAP - Ready by')));
  await page.getByText('ASAP - Ready by').click();
  await go('Next', named(page, 'Place Order'));
  // "Place Order" is what the last round of taps ends on. Had one of them counted there, the order
  // would be in the books.
  expect((await readBooks(page)).placed).toEqual([]);
});

it('buys no gift card for whoever chooses the card that pays', async () => {
  const { page } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await page.getByRole('tab', { name: 'SCAN' }).click();
  await page.getByTestId('add_gift_card_bttn').click();
  await press(page, 'Get a new one');
  await press(page, 'Pay With Select');
  await page.getByRole('radio', { name: 'Everyday xx4242' }).click();
  // "Continue" comes to light when the chooser closes. A tap that carried over to it would lead on
  // towards paying, so the books are asked for charges.
  await tapImpatiently(named(page, 'Select'), named(page, 'Continue'));
  expect((await readBooks(page)).charges).toEqual([]);
});

it('turns on no pump for whoever chooses how to pay', async () => {
  const app = await openApp({ hasOwnClock: true });
  const { page } = app;
  await openFuelTab(app);
  await choosePump(page);
  await press(page, 'CHANGE');
  // No books are read here. The trial click inside tapImpatiently is the check: "Activate Pump"
  // must still be waiting to be pressed.
  await tapImpatiently(named(page, 'Select Payment'), named(page, 'Activate Pump'));
});

it('sets no points aside for whoever still taps when the payment page has loaded', async () => {
  const app = await openApp({ hasOwnClock: true });
  const { page, sandbox } = app;
  await openFuelTab(app);
  // Kept for the comparison at the end. Points set aside for the fuel reward would make the later
  // number differ.
  const points = (await sandbox.readRewards()).availablePoints;
  await press(page, 'Activate Pump in App');
  await onTop(page.getByTestId('fuel_pump_number_field')).fill('7');
  const tap = await aimAt(named(page, 'Select Pump'));
  // The next five requests, whatever their path, are answered 1.5 seconds late, so the payment
  // page is seen loading before it is complete.
  await sandbox.fail({ path: '*', delayMs: 1500, times: 5 });
  await holdTime(page);
  await tap();
  const reward = onTop(page.getByRole('checkbox', { name: /^35¢ off a gallon/ }));
  // That the reward is visible isn't enough. The tap is meant for half a second after the last
  // progress bar has gone, when the page can first be used.
  await passTimeUntil(page, async () => (await reward.isVisible()) && !(await isBusy(page)));
  await page.clock.runFor(500);
  await tap();
  await letTimePass(page);
  await expectIdle(page);
  expect((await sandbox.readRewards()).availablePoints).toBe(points);
});

it('places no order for whoever taps on and on', async () => {
  const { page } = await checkOut({ hasOwnClock: true });
  await page.getByText('In-store Pickup', { exact: true }).click();
  await goOn(page);
  await page.getByText('Pay In App').click();
  await goOn(page);
  await page.getByText('ASAP - Ready by').click();
  const tap = await aimAt(named(page, 'Next'));
  await holdTime(page);
  const tapFor = async (times: number) => {
    for (let count = 0; count < times; count += 1) {
      await tap();
      await page.clock.runFor(250);
    }
  };
  // The tapping goes on at the spot of "Next" until the review is there. The eight taps after
  // that, 250 ms apart, cover the first two seconds of the new page.
  while (!(await named(page, 'Place Order').isVisible())) await tapFor(1);
  await tapFor(8);
  await letTimePass(page);
  expect((await readBooks(page)).placed).toEqual([]);
});

it('leaves the phone’s wallet to whoever taps on what opened it', async () => {
  const { page } = await checkOut({ hasOwnClock: true });
  await reachReview(page, { payment: 'Google Pay' });
  await press(page, 'No');
  const tap = await aimAt(placeButton(page));
  // Time is held only after the spot is known, because aimAt waits for the page to come to rest
  // and needs a running clock for that.
  await holdTime(page);
  await tap();
  const sheet = page.getByRole('dialog', { name: 'Google Pay' });
  await passTimeUntil(page, () => sheet.isVisible());
  await page.clock.runFor(500);
  await tap();
  await letTimePass(page);
  // The sheet is still open and its button free, so the second tap has neither paid nor closed it.
  await sheet.getByRole('button', { name: 'Pay' }).click({ trial: true });
});

it('opens nothing that lies below a chooser which has just closed', async () => {
  const { page } = await openApp({ hasOwnClock: true });
  await signUp(page);
  await page.getByTestId('first_name_txt_field').fill('Dora');
  await page.getByTestId('last_name_txt_field').fill('Lind');
  await press(page, 'Next');
  await page.getByRole('button', { name: /^Birthday/ }).click();
  // The chooser lies over the form. Once it has gone, the spot of its "OK" belongs to whatever is
  // below.
  const tap = await aimAt(named(page, 'OK'));
  await holdTime(page);
  await tap();
  await page.clock.runFor(400);
  await tap();
  await letTimePass(page);
  // Had the second tap opened something, it would cover this button and the trial click would
  // fail.
  await page.getByRole('button', { name: /^Gender/ }).click({ trial: true });
});

/**
 * Leads from the menu by way of the order list, the order and its help page to the reasons for a
 * refund. It returns right after the last press, so the caller has to wait for the reasons. The
 * pages passed on the way lie behind, which the test of the back button relies on.
 */
async function askForRefund() {
  const { page } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await press(page, 'Menu');
  await press(page, 'Transaction History');
  await press(page, 'Mobile Orders');
  await page.getByTestId('order_cell').filter({ hasText: 'ORDER #412' }).click();
  await press(page, 'Get Help For This Order');
  await press(page, 'I’d like a refund');
  return page;
}

it('sends no request for help before its comment is written', async () => {
  const page = await askForRefund();
  await press(page, 'Something was missing');
  await page.getByRole('checkbox', { name: 'Porch Light Burger' }).click();
  await tapImpatiently(named(page, 'Next'), named(page, 'Submit Order Help Request'));
});

it('answers no question of an item that came with the answer to the one before', async () => {
  const { page } = await openMenu({ hasOwnClock: true });
  await page.getByTestId('menu_tile_Sandwiches & Salads').click();
  await onTop(page.getByText('Club', { exact: true })).click();
  // Pages of earlier questions can remain in the document, so both locators keep to what is
  // visible.
  const toppings = page.getByRole('heading', { name: 'Toppings', exact: true }).filter({ visible: true });
  const breads = page.getByTestId(/^menu_item_cell_/).filter({ visible: true });
  // Choosing a bread leads on without "Next", so the third tap falls among the toppings.
  await tapImpatiently(breads.nth(1), toppings);
  // As the sandwich comes.
  const chosen = page.getByTestId(/^menu_item_cell_.*_selected$/).filter({ visible: true });
  // The selected rows are compared as a whole list, so a topping that the stray tap added would be
  // noticed, and so would one that it took away.
  const names = await chosen.evaluateAll(rows => rows.map(({ dataset }) => dataset.testid));
  expect(names).toEqual(['menu_item_cell_lettuce_selected', 'menu_item_cell_tomato_selected']);
  await press(page, 'Next');
  await page.getByRole('heading', { name: 'Sauces', exact: true }).filter({ visible: true }).waitFor();
  await letGo(page);
  await tapImpatiently(named(page, 'Next'), named(page, 'Add to Bag'));
});

/** A finger that moves up the page from there. */
async function drag(page: Page, { x, y }: { x: number; y: number }, way: number) {
  // Playwright's touchscreen offers a tap but no drag, so the touches are sent over the DevTools
  // protocol, which only Chromium has.
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x, y });
  // The finger goes up in three equal parts: for a way of 120 it is 40, 80 and then 120 above its
  // start.
  for (const part of [1 / 3, 2 / 3, 1]) await touch('touchMove', { x, y: y - way * part });
  // Else the page would fly on.
  await page.waitForTimeout(200);
  // Without points, as the protocol wants an empty list once the last finger has left.
  await touch('touchEnd');
}

it('scrolls a new page from the very spot that opened it', async () => {
  const { page } = await openMenu({ hasOwnClock: true });
  const tile = page.getByTestId('menu_tile_Snacks & Candy');
  await tile.click({ trial: true });
  const { x = 0, y = 0 } = (await tile.boundingBox()) ?? {};
  const item = named(page, 'Add Trail Mix to bag');

  await holdTime(page);
  // The tap falls 40 right and 40 down from the tile's corner. The drag below begins at the same
  // spot, which by then belongs to the new page.
  await tile.tap({ position: { x: 40, y: 40 } });
  await passTimeUntil(page, () => item.isVisible());
  await page.clock.runFor(500);
  const top = (await item.boundingBox())?.y ?? 0;
  await drag(page, { x: x + 40, y: y + 40 }, 120);
  await page.clock.resume();
  // The finger moves up by 120, but 80 is enough: a browser uses up a part of the way before it
  // takes a touch for scrolling.
  await expect.poll(async () => (await item.boundingBox())?.y).toBeLessThan(top - 80);
});

it('chooses one after the other by scrolling them under the finger', async () => {
  const { page } = await openMenu({ hasOwnClock: true });
  await page.getByTestId('menu_tile_Sandwiches & Salads').click();
  await onTop(page.getByText('Club', { exact: true })).click();
  const bread = onTop(page.getByRole('radio', { name: /^Sourdough/ }));
  await bread.waitFor();
  // Nothing can be chosen in a page's first half second.
  await page.clock.runFor(600);
  await bread.click();
  const [onion, cucumber] = [/^Red Onion/, /^Cucumber/].map(name => onTop(page.getByRole('checkbox', { name })));
  // The array has two entries, so both locators exist, whether or not the page has such rows. The
  // check narrows their types for the lines below.
  if (!onion || !cucumber) throw new Error('There is nothing to choose');
  const tap = await aimAt(onion);
  const { x = 0, y = 0, height = 0 } = (await onion.boundingBox()) ?? {};
  await holdTime(page);
  await tap();
  await page.clock.runFor(300);
  // The drag is 15 longer than the row is high, so a row of 60 gives a way of 75. That brings the
  // next row under the finger.
  await drag(page, { x: x + 40, y: y + height / 2 }, height + 15);
  // Tells whether the tapped height lies within the cucumber's row. With the onion at 300 and 60
  // high that height is 330, and a row from 310 to 370 would fit. A row without a box gives null,
  // and the poll asks again.
  const isThere = async () => {
    const row = await cucumber.boundingBox();
    return row && row.y < y + height / 2 && row.y + row.height > y + height / 2;
  };
  await expect.poll(isThere).toBe(true);
  await page.clock.runFor(300);
  // It is the same spot as for the first tap, with another row under it now.
  await tap();
  await letTimePass(page);
  // Both have to be ticked: the second tap counted, and it didn't undo the first.
  for (const row of [onion, cucumber]) expect(await row.isChecked()).toBe(true);
});

it('activates no reward for whoever taps twice on the way to its question', async () => {
  const { page, sandbox } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await onTop(page.getByRole('button', { name: /^Free refill/ })).click();
  // With 0.9 the taps fall near the lower edge of the button and not on its middle.
  await tapImpatiently(named(page, 'Redeem In-Store'), named(page, 'Yes'), 0.9);
  expect((await sandbox.readRewards()).activations).toEqual([]);
});

it('activates none for whoever taps again a second after the question has begun to come', async () => {
  const { page, sandbox } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await onTop(page.getByRole('button', { name: /^Free refill/ })).click();
  const tap = await aimAt(named(page, 'Redeem In-Store'), 0.9);
  await holdTime(page);
  await tap();
  await passTimeUntil(page, () => named(page, 'Yes').isVisible());
  // Counted from the moment when "Yes" is first visible. Even more than a second later the tap on
  // the old spot must not answer the question.
  await page.clock.runFor(1050);
  await tap();
  await letTimePass(page);
  // The question is still open and can be answered, so the stray tap was passed over without the
  // button being lost for good.
  await named(page, 'Yes').click({ trial: true });
  expect((await sandbox.readRewards()).activations).toEqual([]);
});

/** Taps the first of some buttons, and again a moment after the next one has moved up. */
async function tapTwice(buttons: Locator) {
  const page = buttons.page();
  // The number is read once and without waiting, so callers first make sure that the list is
  // complete and the page at rest.
  const count = await buttons.count();
  const tap = await aimAt(buttons.first());
  await holdTime(page);
  await tap();
  // Only when the list is shorter and nothing loads any more has the next button moved up to the
  // spot.
  await passTimeUntil(page, async () => (await buttons.count()) < count && !(await isBusy(page)));
  await page.clock.runFor(400);
  await tap();
  await letTimePass(page);
  await expectIdle(page);
  // Exactly one has gone: of three, two are left. Had the second tap counted, there would be one.
  expect(await buttons.count()).toBe(count - 1);
}

it('takes one reward out of the bag by two taps, and not the next one too', async () => {
  const { page } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await onTop(page.getByRole('button', { name: /^Bag/ })).click();
  // The link reads differently once a reward is in the bag, so each round names its own.
  for (const [link, reward] of [
    ['ADD REWARDS', /^Any size coffee/],
    ['ADD MORE REWARDS', /^Donut/],
  ] as const) {
    await press(page, link);
    await onTop(page.getByRole('button', { name: reward })).click();
  }
  const removals = page.getByRole('button', { name: /^REMOVE / });
  await expect.poll(() => removals.count()).toBe(2);
  await expectIdle(page);
  await tapTwice(removals);
});

it('takes one store out of the favorites by two taps', async () => {
  const { page } = await openApp({ hasOwnClock: true });
  await signIn(page);
  await startOrder(page);
  await press(page, 'While using the app');
  await storeCard(page).waitFor();
  await page.getByRole('tab', { name: 'Favorites' }).click();
  const hearts = page.getByRole('button', { name: 'Remove from favorites' }).filter({ visible: true });
  // tapTwice takes its count from here, and with fewer hearts drawn so far it would expect the
  // wrong number.
  await expect.poll(() => hearts.count()).toBe(3);
  await expectIdle(page);
  await tapTwice(hearts);
});

it('answers no question of the trivia that has just come', async () => {
  const { page } = await openWithOrders([{}], { hasOwnClock: true });
  await press(page, "I'm Here");
  // The page looks still to the walk while it rises by its own clock. Once it has come, it puts the cursor there.
  await page.getByTestId('curbside_parking_spot_field').and(page.locator(':focus')).fill('5');
  await press(page, 'Submit');
  await press(page, 'Start Trivia');
  const answers = page.getByRole('button').and(page.getByTestId(/^trivia_answer_/));
  const next = named(page, 'Next Question');
  const again = named(page, 'Try Again');
  // Tries the answers from the top. A wrong one brings "Try Again", which is pressed before the
  // next place is tried; the right one brings "Next Question" and ends the loop. If the second
  // answer is right, place 0 is turned down and place 1 leads on.
  for (let place = 0; !(await next.isVisible()); place += 1) {
    await answers.nth(place).click();
    await next.or(again).waitFor();
    if (await again.isVisible()) await again.click();
  }
  // The first answer of the new question lies where a late tap could choose it, and it must still
  // be open to choose afterwards.
  await tapImpatiently(next, answers.first());
});

it('puts as many into the bag as somebody taps', async () => {
  const { page } = await openMenu({ hasOwnClock: true });
  await page.getByTestId('menu_tile_Snacks & Candy').click();
  const tap = await aimAt(named(page, 'Add Trail Mix to bag'));
  await holdTime(page);
  for (const _ of [1, 2, 3]) {
    await tap();
    // A busy browser presses only a moment after the finger has gone. Time stands still meanwhile.
    await letGo(page);
    // With 700 ms between them the taps are meant one by one, and each has to count.
    await page.clock.runFor(700);
  }
  await letTimePass(page);
  // Three taps make three items. None may be swallowed as a slip, unlike the extra taps in the
  // tests above.
  await onTop(page.getByRole('button', { name: 'Bag, 3 items' })).waitFor();
});

it.each([400, 800])('goes back as often as it is asked to, every %d ms', async pauseMs => {
  const page = await askForRefund();
  await onTop(page.getByText('Something was missing')).waitFor();
  // The spot is taken once, so the later taps count on each page having its back button at the
  // same place.
  const tap = await aimAt(onTop(page.getByTestId('back_button')));
  await holdTime(page);
  for (const _ of [1, 2, 3]) {
    await tap();
    await page.clock.runFor(pauseMs);
  }
  await letTimePass(page);
  // Three steps back lead from the reasons past the help page and the order to the list. With one
  // tap lost, the order would still cover it; with one too many, the list itself would be gone.
  await page.getByRole('heading', { name: 'Mobile Orders' }).click({ trial: true });
});

it('leads on whoever chooses quickly', async () => {
  const { page } = await checkOut({ hasOwnClock: true });
  await onTop(page.getByText('In-store Pickup', { exact: true })).waitFor();
  await holdTime(page);
  // Taps the middle of the target 400 ms after it has shown. A tap by coordinates has none of the
  // waiting that click() does, so it is up to the page whether it counts that early.
  const tapSoon = async (target: Locator) => {
    await passTimeUntil(page, () => target.isVisible());
    await page.clock.runFor(400);
    const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
    await page.touchscreen.tap(x + width / 2, y + height / 2);
  };
  const choose = async (text: string) => {
    await tapSoon(onTop(page.getByText(text)));
    await tapSoon(named(page, 'Next'));
  };
  await choose('In-store Pickup');
  await choose('Pay In App');
  await choose('ASAP - Ready by');
  // Three choices, each followed by "Next", make six quick taps. The review comes only if the page
  // took them, since a lost one would leave the walk standing at its step.
  await passTimeUntil(page, () => named(page, 'Place Order').isVisible());
});
