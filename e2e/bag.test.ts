/*
 * Fills, changes and empties the bag as a customer would, then does the same while the gateway
 * refuses, loses answers or stays silent. Each test opens the menu afresh and puts something in
 * through the helpers; what it then expects is read from the lines of the bag. Failures come from
 * the sandbox, or from a route in the browser where a request has to hang until the test lets it
 * go. They are set after the bag has what the test needs, since they would hit the filling too.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findFaults } from './findFaults';
import { expectIdle, letGo, onTop, press, setShown } from './inUse';
import { openMenu } from './openMenu';

/**
 * Names the path to the sandbox, and to the browser's routes within a pattern: `**` stands for the
 * host before it, and the last `*` for a query behind it.
 */
const BAG = '/v6/orders/bag';
const chips = 'Add Sea Salt Kettle Chips to bag';

/** The item, what it costs, and how many there are. */
const expectLine = async (page: Page, name: string, price: string, quantity: number) => {
  // The price is that of the whole line, not of one piece: three bags of chips at $2.29 are
  // expected as $6.87. It is matched exactly, so that a longer text with the same digits in it
  // doesn't count.
  const line = page.getByTestId('bag_line').filter({ hasText: name });
  await line.getByText(price, { exact: true }).waitFor();
  await line.getByRole('button', { name: `Quantity: ${quantity}` }).waitFor();
};
const openBag = (page: Page, count: string) => press(page, `Bag, ${count}`);

/**
 * The button is named by the quantity it shows, hence `from`. It is sought on the whole page, so
 * only one line may have that quantity: Playwright refuses to click where two elements match. The
 * option is matched exactly, or 1 would find 10 as well.
 */
async function chooseQuantity(page: Page, from: number, to: number) {
  await page.getByRole('button', { name: `Quantity: ${from}` }).click();
  await page.getByRole('option', { name: String(to), exact: true }).click();
}

/** As it comes, from the menu. */
async function takeBurger(page: Page) {
  await page.getByTestId('menu_tile_Burgers & More').click();
  await page.getByRole('button', { name: /^Porch Light Burger/ }).click();
  await press(page, "I'll Take It");
  await page.getByRole('heading', { name: 'Extras' }).waitFor();
  await letGo(page);
  await press(page, 'Add to Bag');
}

/**
 * Waits for a count of one, so it needs a bag that was empty. The wait also makes sure that the
 * chips are in before a test goes on to break requests.
 */
async function addChips(page: Page) {
  await page.getByTestId('menu_tile_Snacks & Candy').click();
  await press(page, chips);
  await page.getByRole('button', { name: 'Bag, 1 item' }).first().waitFor();
}

it('follows lunch from the menu into the bag, and on to checkout', async () => {
  const { page } = await openMenu();
  await takeBurger(page);
  await page.getByRole('heading', { name: '1 Item Added to Your Bag' }).waitFor();
  expect(await findFaults(page)).toEqual([]);
  await page.getByTestId('recommended_menu_item_bttn').filter({ hasText: 'Sea Salt Kettle Chips' }).click();
  // The price in the sheet tells that the chips have been added. Leaving for the bag before that
  // could show it without them.
  await page.getByRole('dialog').getByText('$2.29').first().waitFor();
  await press(page, 'Go To Bag');

  await expectLine(page, 'Porch Light Burger', '$7.29', 1);
  await expectLine(page, 'Sea Salt Kettle Chips', '$2.29', 1);
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Remove Porch Light Burger');
  await press(page, 'OK');
  // Until the burger has gone both lines have a quantity of 1, and the next step finds its button
  // by that number.
  await expect.poll(() => page.getByTestId('bag_line').count()).toBe(1);
  await chooseQuantity(page, 1, 3);
  await expectLine(page, 'Sea Salt Kettle Chips', '$6.87', 3);

  await press(page, 'Check Out');
  await page.getByRole('heading', { name: 'Last Minute Suggestions' }).waitFor();
  // The bag beneath offers some as well.
  await onTop(page.getByRole('button', { name: 'Add Spring Water to bag' })).click();
  // Pieces are counted, not lines: 3 bags of chips and 1 water make 4.
  await page.getByRole('button', { name: 'Bag, 4 items' }).filter({ visible: true }).waitFor();
  await expectIdle(page);
  expect(await findFaults(page)).toEqual([]);
  await press(page, 'Continue to Checkout');
  await page.getByText('Curbside Pickup').waitFor();
  await expectIdle(page);
});

/** From the choice of bread to the bag. */
async function makeClub(page: Page, bread: string) {
  // Serves a new sandwich and one that is edited, as both pass the same steps. The page must
  // already be at the choice of bread, and from there a tap on the bread leads on by itself, while
  // toppings and sauces want "Next".
  await letGo(page);
  await onTop(page.getByText(bread, { exact: true })).click();
  for (const step of ['Toppings', 'Sauces']) {
    // "Next" is called the same on both steps. Waiting for the heading keeps the second press from
    // landing on the step before.
    await page.getByRole('heading', { name: step }).waitFor();
    await letGo(page);
    await press(page, 'Next');
  }
  await page.getByRole('heading', { name: 'Extras' }).waitFor();
  await letGo(page);
  await press(page, 'Add to Bag');
}

it('makes another sandwich of the one in the bag', async () => {
  const { page } = await openMenu({ os: 'ios' });
  await page.getByTestId('menu_tile_Sandwiches & Salads').click();
  await page.getByRole('button', { name: /^Club/ }).click();
  await makeClub(page, 'Sourdough');
  await press(page, 'Go To Bag');
  await page
    .getByTestId('bag_line')
    .getByText(/Sourdough/)
    .waitFor();
  await press(page, 'Edit Club');
  // The bread of the first round must be marked before another is chosen, which shows that editing
  // starts from the sandwich in the bag and not from an empty one.
  await onTop(page.getByTestId('menu_item_cell_sourdough_selected')).waitFor();
  await makeClub(page, 'Lettuce Wrap');
  await page
    .getByTestId('bag_line')
    .getByText(/Lettuce Wrap/)
    .waitFor();
  await expectLine(page, 'Club', '$7.49', 1);
  // Editing has to replace the line. Had it added one, there would be two here.
  expect(await page.getByTestId('bag_line').count()).toBe(1);
  await expectIdle(page);
});

it('leads from a bread that has run out to another one, and on to checkout', async () => {
  const { page, sandbox } = await openMenu({ os: 'ios' });
  await page.getByTestId('menu_tile_Sandwiches & Salads').click();
  await page.getByRole('button', { name: /^Club/ }).click();
  await makeClub(page, 'Sourdough');
  // The sandwich must be in the bag before the bread runs out, so the mishap waits for this
  // button.
  await page.getByRole('button', { name: 'Go To Bag' }).waitFor();
  await sandbox.setOff('bag', { mishap: 'needsChoice' });
  await press(page, 'Go To Bag');
  await press(page, 'Check Out');
  await page.getByText('Sourdough is unavailable right now.').waitFor();
  await press(page, 'OK');
  // Nothing is opened in between: closing the message has to lead straight to the choice of bread.
  await makeClub(page, 'Lettuce Wrap');
  await expectLine(page, 'Club', '$7.49', 1);
  await press(page, 'Check Out');
  await page.getByRole('heading', { name: 'Last Minute Suggestions' }).waitFor();
});

it('shows the bag that the gateway holds, whatever became of the answer', async () => {
  const { page, sandbox } = await openMenu();
  await addChips(page);
  await openBag(page, '1 item');
  await expectLine(page, 'Sea Salt Kettle Chips', '$2.29', 1);
  // It was known before, and is asked for all the same.
  await page.getByText('YOU MAY ALSO LIKE').waitFor();

  // Refused: nothing has changed.
  await sandbox.fail({ path: BAG, status: 500 });
  await chooseQuantity(page, 1, 2);
  await press(page, 'OK');
  await expectLine(page, 'Sea Salt Kettle Chips', '$2.29', 1);

  // Done, but the answer got lost on its way. Browsers repeat a request over a connection that breaks.
  await sandbox.fail({ path: BAG, loseAnswer: true, times: 2 });
  // Starts from 1 again, because the refused change left it there. Here the change counts although
  // its answer was lost, so the line comes to 4 × $2.29 = $9.16.
  await chooseQuantity(page, 1, 4);
  await expectLine(page, 'Sea Salt Kettle Chips', '$9.16', 4);
  await sandbox.endFailures();
  await expectIdle(page);
});

it('lets the customer read what went wrong, whatever else waits or loads', async () => {
  const { page } = await openMenu({ os: 'ios' });
  await addChips(page);
  await openBag(page, '1 item');
  await press(page, 'Add Spring Water to bag');
  await expect.poll(() => page.getByTestId('bag_line').count()).toBe(2);
  await expectIdle(page);
  let breakOff = () => {};
  let changes = 0;
  // Holds back what the app asks for. A request whose handler neither answers nor continues it
  // stays open, so reading the bag never ends. The first change hangs until `breakOff` is called,
  // and later ones go through to the gateway.
  await page.route(`**${BAG}*`, async route => {
    // From now on nobody is shown the bag.
    if (route.request().method() === 'GET') return;
    changes += 1;
    if (changes > 1) return route.continue();
    breakOff = () => void route.abort('connectionreset');
  });
  const remove = async (name: string) => {
    await press(page, `Remove ${name}`);
    await press(page, 'OK');
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  };
  await remove('Spring Water');
  // Whoever looks at something else meanwhile finds the bag free, and wants to change more.
  await setShown(page, false);
  await setShown(page, true);
  await expectIdle(page);
  await remove('Sea Salt Kettle Chips');
  // Called only after the second removal is confirmed, so that the message about the first one
  // comes while the app has more to do.
  breakOff();
  await page.getByText('No Answer').waitFor();
  await press(page, 'OK');
  await expect.poll(() => changes).toBe(2);
  // The removal of the water was cut off in the browser and never reached the gateway, while that
  // of the chips did. So the water is the one line left.
  await page.getByTestId('bag_line').getByText('Spring Water').waitFor();
  expect(await page.getByTestId('bag_line').count()).toBe(1);
});

it('frees Home for whoever leaves the bag while it still changes', async () => {
  const { page } = await openMenu();
  await addChips(page);
  await page.keyboard.press('Escape');
  await page.getByRole('tab', { name: 'HOME' }).click();
  await openBag(page, '1 item');
  // Reading still works, and only changes hang. The quantity therefore stays in the making for as
  // long as the test runs.
  await page.route(`**${BAG}*`, route => (route.request().method() === 'GET' ? route.continue() : undefined));
  await chooseQuantity(page, 1, 2);
  // Leaving before the change has begun would prove nothing, so the sign of it is awaited first.
  await page.getByRole('progressbar').first().waitFor();
  await page.keyboard.press('Escape');
  // Long before the app gives the gateway up.
  await page.getByRole('tab', { name: 'FUEL' }).click({ timeout: 10_000 });
});

it('says so when nobody knows whether an item is in the bag', async () => {
  const { page, sandbox } = await openMenu();
  await sandbox.fail({ path: BAG, drop: true, times: 20 });
  await takeBurger(page);
  await page.getByText('Is It in Your Bag?').waitFor();
  // Ended before the message is closed, so that whatever the app asks for after OK gets an answer.
  await sandbox.endFailures();
  await press(page, 'OK');
  await expectIdle(page);
  // The sheet has gone too, and the burger is as it was.
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await letGo(page);
  await press(page, 'Add to Bag');
  await press(page, 'Go To Bag');
  // A quantity of 1 tells that the try without an answer hasn't put in a burger of its own.
  await expectLine(page, 'Porch Light Burger', '$7.29', 1);
});

it('offers another try when the bag doesn’t come', async () => {
  const { page, sandbox } = await openMenu();
  await addChips(page);
  // The app forgets what it knew of the bag.
  await page.reload();
  await page.getByRole('button', { name: 'Bag, 1 item' }).waitFor();
  // Set only when the count is back after the reload, as the button with that count is the way
  // into the bag.
  await sandbox.fail({ path: BAG, status: 503, times: 20 });
  await openBag(page, '1 item');
  await press(page, 'OK');
  await page.getByText('We can’t show your bag').waitFor();
  await sandbox.endFailures();
  await press(page, 'Try Again');
  await expectLine(page, 'Sea Salt Kettle Chips', '$2.29', 1);
  await expectIdle(page);
});
